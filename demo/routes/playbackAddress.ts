import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

const key = randomBytes(32);

const sign = (path: string) => createHmac('sha256', key).update(path).digest('hex');

/** Where the stream addresses of an item are asked. Only this service can make one. */
export const playbackAddress = (origin: string, kind: 'vod' | 'live', id: number) => {
  const path = `/api/playback/${kind}/${id}`;
  return `${origin}${path}?sig=${sign(path)}`;
};

export const isSigned = (path: string, signature = '') => {
  const expected = Buffer.from(sign(path));
  const given = Buffer.from(signature);
  return given.length === expected.length && timingSafeEqual(given, expected);
};
