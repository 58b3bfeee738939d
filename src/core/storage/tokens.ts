import { jwtDecode } from 'jwt-decode';
import type { TokenPayload } from '../session/tokenPayload';
import { StorageKeys, type StoredTokens, type TextStorage } from './types';

function isForRealm(token: string | null | undefined, realm: string | null | undefined): boolean {
  if (!token || !realm) return false;
  try {
    const { aud } = jwtDecode(token);
    return Array.isArray(aud) ? aud.includes(realm) : aud === realm;
  } catch (error) {
    console.warn('The stored token cannot be read', error);
    return false;
  }
}

/** Whether a token belongs to the realm; one that does not takes the stored pair with it. */
async function validTokenCheck(
  token: string | null | undefined,
  realm: string | null | undefined,
  remove: TextStorage['remove'],
): Promise<boolean> {
  const isValid = isForRealm(token, realm);
  if (!isValid) {
    await remove(StorageKeys.AUTH_TOKEN);
    await remove(StorageKeys.REFRESH_TOKEN);
  }
  return isValid;
}

/** The stored pair, if it is one of this realm. */
export async function getTokens(storage: TextStorage): Promise<StoredTokens> {
  const [refresh, auth, realm] = await Promise.all([
    storage.get(StorageKeys.REFRESH_TOKEN),
    storage.get(StorageKeys.AUTH_TOKEN),
    storage.get(StorageKeys.REALM),
  ]);
  const isValid = await validTokenCheck(refresh, realm, storage.remove);
  return isValid
    ? { authToken: auth ?? null, refreshToken: refresh ?? null }
    : { authToken: null, refreshToken: null };
}

/** The claims of the stored authorisation token; an empty record without a readable one. */
export async function getDecodedToken(storage: TextStorage): Promise<Partial<TokenPayload>> {
  const token = await storage.get(StorageKeys.AUTH_TOKEN);
  if (!token) return {};
  try {
    return jwtDecode<TokenPayload>(token);
  } catch (error) {
    console.warn('There is no readable authorisation token', error);
    return {};
  }
}
