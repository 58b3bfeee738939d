import { useMemo } from 'react';
import { usePlayerContext } from '../container/usePlayerContext';
import { Logo, type LogoProps } from './Logo';
import { useResizeObserver } from './useResizeObserver';

type Props = Omit<LogoProps, 'ref'> & {
  /** Gives the address of a picture in the size that is shown. */
  transformUrl?(
    url: string,
    width: number,
    height: number,
    hasWidth: boolean,
    hasHeight: boolean,
  ): string;
};

/** The stream's logo, from an address that matches its size on the screen. */
export function ConnectedResizingLogo({ transformUrl, ...given }: Props) {
  const { logo } = usePlayerContext().state;
  const { setRef, width, height, error } = useResizeObserver();
  const hasWidth = !!(logo?.width || given.width);
  const hasHeight = !!(logo?.height || given.height);
  const shown = useMemo(() => {
    if (error || !logo?.url || !transformUrl) return logo;
    return { ...logo, url: transformUrl(logo.url, width, height, hasWidth, hasHeight) };
  }, [transformUrl, logo, width, height, hasWidth, hasHeight, error]);

  return shown ? <Logo ref={setRef} {...shown} {...given} /> : null;
}
