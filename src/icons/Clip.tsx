import { type ReactNode, useId } from 'react';
import { ClipPath, Defs, G, Rect } from 'react-native-svg';

/** Shows of its content what lies within a box at the frame's origin. */
export function Clip(box: { width: number; height: number; children: ReactNode }) {
  const id = useId();
  return (
    <>
      <Defs>
        <ClipPath id={id}>
          <Rect width={box.width} height={box.height} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>{box.children}</G>
    </>
  );
}
