import { cloneElement, memo, type ReactElement } from 'react';
import type { ImageAttributes } from '../Image/MappedImage';

export type ImageElement = ReactElement<ImageAttributes>;

type Props = Pick<
  ImageAttributes,
  'blur' | 'width' | 'height' | 'dimensionsMultiplier' | 'testID'
> & { image: ImageElement };

/**
 * The hero's image element once more, in another look. Pages make their elements anew each time they
 * are drawn; the picture is fetched and blurred anew only when it is another one.
 */
export const HeroPicture = memo(
  ({ image, ...look }: Props) => cloneElement(image, { ...look, resizeMode: 'contain' }),
  (drawn, next) => drawn.image.props.source === next.image.props.source,
);
