import { Image } from 'react-native';
import { formatImage } from '../../../theme/imageUrl';

/** In a box twice as wide as high. */
export const ChannelLogo = ({ url, width }: { url: string; width: number }) => (
  <Image
    source={{ uri: formatImage(url, 'AUTO', Math.floor(width)) }}
    resizeMode="contain"
    style={{ width, height: width / 2 }}
  />
);
