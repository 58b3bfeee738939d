import type { PictureKind } from './types.ts';

export const picture = (origin: string, kind: PictureKind, id: string | number) =>
  `${origin}/images/original/${kind}/${id}.jpg`;

/** An address that answers 404, as a broadcaster's logo now and then does. */
export const missingPicture = (origin: string) => `${origin}/images/original/logo/missing.jpg`;
