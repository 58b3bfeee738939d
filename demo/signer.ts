import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

/** Signs texts so that it knows them again; nobody else can. */
export function createSigner() {
  const key = randomBytes(32);
  const sign = (text: string) => createHmac('sha256', key).update(text).digest('base64url');
  return {
    sign,
    isSigned(text: string, signature = '') {
      const [expected, given] = [Buffer.from(sign(text)), Buffer.from(signature)];
      return given.length === expected.length && timingSafeEqual(given, expected);
    },
  };
}
