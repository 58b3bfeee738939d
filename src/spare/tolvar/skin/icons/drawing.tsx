import type { ReactNode, SVGProps } from 'react';

export type IconProps = SVGProps<SVGSVGElement>;

/** An icon that takes all that an SVG element takes; a class given to it replaces its own. */
export const drawing =
  (name: string, viewBox: string, shapes: ReactNode, fixed?: IconProps) => (props: IconProps) => (
    <svg
      xmlns="http://www.w3.org/2000/svg"
      aria-hidden="true"
      className={`kq-icon kq-icon--${name}`}
      viewBox={viewBox}
      {...fixed}
      {...props}
    >
      {shapes}
    </svg>
  );

/** An icon that always looks the same. */
export function fixedDrawing(...definition: Parameters<typeof drawing>) {
  const Drawing = drawing(...definition);
  return () => <Drawing />;
}

/** A drawing of the given width, seen in a mirror. */
export const mirrored = (width: number, shapes: ReactNode) => (
  <g transform={`matrix(-1 0 0 1 ${width} 0)`}>{shapes}</g>
);
