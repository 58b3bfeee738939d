/*
 * Fetches the data for a start in one request, sent with the stored tokens if there are any, and
 * stores a new token pair if the answer brings one. Callers need no error handling of their own:
 * on failure they get an object whose fields are all null.
 */
import { fetchWithRetry } from '../../core/http/fetchWithRetry';
import { $http } from '../../core/http/instances';
import { builtInRealmSettings } from '../../core/realm/builtInSettings';
import type { RealmSettings } from '../../core/realm/types';
import { $authentication } from '../../core/session';
import { SESSION_EXPIRED } from '../../core/session/AuthenticationService';
import { $storage } from '../../core/storage';
import { StorageKeys } from '../../core/storage/types';
import type { NavigationMenu } from '../../data/content/menu/types';
import { type AccountPreferences, START_PREFERENCES } from '../../data/user/account/types';
import type { LabelFile } from '../../i18n/Translation';

/** Everything a start needs, in one answer. All fields are null when the service gave none. */
export type InitialisationData = {
  /** A new token pair, for a start without one or with one that ran out. */
  authentication?: { authorisationToken: string; refreshToken?: string } | null;
  labels: LabelFile | null;
  preferences: Partial<AccountPreferences> | null;
  settings: RealmSettings | null;
  content: unknown;
  menu: { menus: NavigationMenu[] } | null;
};

async function getIdentity(): Promise<Record<string, string>> {
  const [authToken, refreshToken] = await Promise.all([
    $storage.get(StorageKeys.AUTH_TOKEN),
    $storage.get(StorageKeys.REFRESH_TOKEN),
  ]);
  const Realm = builtInRealmSettings.realm;
  // Both tokens and the realm are needed for the Authorization header. With only one token stored,
  // the request goes out with the realm alone, as for a start without a session.
  return authToken && refreshToken && Realm
    ? { Authorization: `Mixed ${authToken} ${refreshToken}`, Realm }
    : { Realm };
}

export async function getInitialisationData(): Promise<InitialisationData> {
  try {
    // Only the first 'v2' in the address is replaced, so a base ending in /v2 gives /v1/init/. The
    // usual authorisation is switched off because getIdentity builds its own header.
    const data = await fetchWithRetry<InitialisationData>(
      `${$http.baseUrl.replace('v2', 'v1')}/init/`,
      {
        useAuth: false,
        headers: await getIdentity(),
        queryParams: { lk: 'language', pk: START_PREFERENCES, menuTargetPlatform: 'TV' },
      },
    );
    if (data.authentication) {
      // Read before setTokenKeys replaces the stored token, as sub and gue must describe the
      // session before; isGuest, asked afterwards, describes the new one.
      const { sub, gue: wasGuest } = await $storage.getDecodedToken();
      await $authentication.setTokenKeys(data.authentication);
      // Whose session has ended starts as a guest, and learns why.
      if (sub && !wasGuest && $authentication.isGuest) $authentication.alert(SESSION_EXPIRED);
    }
    return data;
  } catch (error) {
    console.warn('GetInitialisationData failed', error);
    // Reached also when storing the new tokens fails, since that happens inside the same try; the
    // answer already received is then given up.
    return {
      authentication: null,
      labels: null,
      preferences: null,
      settings: null,
      content: null,
      menu: null,
    };
  }
}
