import { createContext } from 'react';
import type { ImageType } from './imageType';

/** The format in which this device takes pictures from the resizer. */
export const ImageTypeContext = createContext<{ imageType: ImageType | null }>({
  imageType: null,
});
