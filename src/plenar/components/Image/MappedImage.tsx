/*
 * Draws an image element with Image, taking the image type from ComponentsContext and renaming
 * source and blur to the props used there.
 */
import { useContext } from 'react';
import type { AdapterProps } from '../../adapter';
import { CardContext } from '../../context/CardContext';
import { ComponentsContext } from '../../context/ComponentsContext';
import { Image, type ImageProps } from './Image';

export type ImageAttributes = Omit<ImageProps, 'url' | 'type' | 'blurRadius'> & {
  source?: string;
  blur?: number;
};

/** The "image" element. A card that shows another item has a picture of its own. */
export function MappedImage({
  source,
  blur,
  borderRadius,
  resizeMode,
  width,
  height,
  dimensionsMultiplier,
  testID,
}: AdapterProps<ImageAttributes>) {
  // Serves as the key: another id mounts a new Image, so the measured size and the failed address
  // of the previous item are not carried over.
  const { id } = useContext(CardContext);
  const { imageType } = useContext(ComponentsContext);
  return (
    <Image
      key={id}
      url={source}
      blurRadius={blur}
      borderRadius={borderRadius}
      resizeMode={resizeMode}
      width={width}
      height={height}
      dimensionsMultiplier={dimensionsMultiplier}
      type={imageType}
      testID={testID}
    />
  );
}
