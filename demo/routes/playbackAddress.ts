import { createSigner } from '../signer.ts';

const signer = createSigner();

/** Where the stream addresses of an item are asked. Only this service can make one. */
export const playbackAddress = (origin: string, kind: 'vod' | 'live', id: number) => {
  const path = `/api/playback/${kind}/${id}`;
  return `${origin}${path}?sig=${signer.sign(path)}`;
};

export const isPlaybackAddress = (path: string, signature?: string) =>
  signer.isSigned(path, signature);
