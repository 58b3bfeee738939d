import { useEffect, useState } from 'react';
import { Image } from 'react-native';

/** Width by height of a picture; nothing until the system knows it. */
export function useImageAspectRatio(url?: string | null): number | undefined {
  const [ratio, setRatio] = useState<number>();
  useEffect(() => {
    if (!url) return undefined;
    let isCurrent = true;
    setRatio(undefined);
    Image.getSize(
      url,
      (width, height) => {
        if (isCurrent && height) setRatio(width / height);
      },
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [url]);
  return ratio;
}
