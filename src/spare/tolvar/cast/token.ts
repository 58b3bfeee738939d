import { jwtDecode } from 'jwt-decode';
import type { TokenPayload } from '../../../core/session/tokenPayload';

export function isTokenPayload(payload: unknown): payload is TokenPayload {
  const { aud, env, sub } = (payload ?? {}) as Partial<TokenPayload>;
  return Boolean(aud?.length && env && sub);
}

function readPayload(token: string): unknown {
  try {
    return jwtDecode(token);
  } catch {
    throw new Error('Unable to decode JWT token.');
  }
}

/** The claims of a token, whose signature only the service can judge. */
export function decodeToken(token: string): TokenPayload {
  const payload = readPayload(token);
  if (!isTokenPayload(payload)) throw new Error('The provided JWT token failed validation!');
  return payload;
}
