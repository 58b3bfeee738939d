import { useLayoutEffect, useRef } from 'react';
import './audio-only.css';

/** Pixels between the end of the text and its beginning. */
const GAP = 10;

/** The way depends on the text, so no style sheet can hold it. */
function addKeyframes(distance: string) {
  const style = document.createElement('style');
  const steps = `{ 0% { transform: translateX(100%) } 100% { transform: ${distance} } }`;
  style.textContent = `@keyframes kq-marquee ${steps} @keyframes kq-marquee-small ${steps}`;
  document.head.append(style);
  return () => style.remove();
}

/** One line that moves when there is no room for all of it. */
export function Marquee({ text }: { text: string }) {
  const content = useRef<HTMLDivElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text has another width.
  useLayoutEffect(() => {
    const box = content.current;
    if (!box || box.scrollWidth <= box.clientWidth) return;
    const distance = `translateX(${-(box.scrollWidth + GAP)}px)`;
    let removeKeyframes: (() => void) | undefined;
    // The style sheet lets it glide out; from then on it comes round again and again.
    const scroll = () => {
      box.removeAttribute('style');
      removeKeyframes = addKeyframes(distance);
      box.classList.add('kq-marquee__scroll');
    };
    box.style.transform = distance;
    box.addEventListener('transitionend', scroll, { once: true });
    return () => {
      box.removeEventListener('transitionend', scroll);
      removeKeyframes?.();
    };
  }, [text]);

  return (
    <div className="kq-marquee">
      <div ref={content} className="kq-marquee__content">
        <span>{text}</span>
      </div>
    </div>
  );
}
