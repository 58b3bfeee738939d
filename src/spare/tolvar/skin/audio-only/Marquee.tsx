import { useLayoutEffect, useRef } from 'react';
import './audio-only.css';

/** Pixels between the end of the text and its beginning. */
const GAP = 10;

/** The way depends on the text, so no style sheet can hold it. */
function addKeyframes(from: string, to: string) {
  const style = document.createElement('style');
  const steps = `{ 0% { transform: ${from} } 100% { transform: ${to} } }`;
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
    // Out at the side where it begins, so that its end comes into view.
    const sign = getComputedStyle(box).direction === 'rtl' ? '' : '-';
    const distance = `translateX(${sign}${box.scrollWidth + GAP}px)`;
    let removeKeyframes: (() => void) | undefined;
    // The style sheet lets it glide out; from then on it comes round again and again.
    const scroll = () => {
      box.removeAttribute('style');
      removeKeyframes = addKeyframes(`translateX(${sign ? '' : '-'}100%)`, distance);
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
      {/* Made anew for each text, which else begins where the last one was on its way to. */}
      <div key={text} ref={content} className="kq-marquee__content">
        <span>{text}</span>
      </div>
    </div>
  );
}
