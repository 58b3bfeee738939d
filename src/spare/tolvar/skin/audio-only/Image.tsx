import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { css } from '../../../../tolvar/layers/css';
import './audio-only.css';

/** A picture over a placeholder, which goes when the picture is there. */
export function Image({ src, alt, ...rest }: ComponentProps<'img'>) {
  const picture = useRef<HTMLImageElement>(null);
  const [isLoaded, setIsLoaded] = useState(false);

  useEffect(() => {
    const element = picture.current;
    if (!element || !src) return;
    element.onload = () => setIsLoaded(true);
    element.onerror = () => setIsLoaded(false);
    // Only now: one from the browser's cache may be there at once.
    element.src = src;
  }, [src]);

  return (
    <div className={css('kq-image', { 'kq-image--ready': isLoaded && !!src })}>
      <img {...rest} ref={picture} className="kq-image__thumbnail" alt={alt} />
      <div className="kq-image__placeholder" />
    </div>
  );
}
