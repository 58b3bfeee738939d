/*
 * Looks up the overlay's text by a fixed label and passes it on with access level and radius;
 * until the label is there, the text is undefined.
 */
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps } from '../../adapter';
import { ImageOverlay, type ImageOverlayProps } from './ImageOverlay';

const LABEL = 'signInToWatch';

/** The "imageOverlay" element. */
export function MappedImageOverlay(props: AdapterProps<Omit<ImageOverlayProps, 'text'>>) {
  const { accessLevel, borderRadius } = props;
  const labels = useLabels([LABEL]);
  return (
    <ImageOverlay
      text={labels[LABEL]?.value}
      accessLevel={accessLevel}
      borderRadius={borderRadius}
    />
  );
}
