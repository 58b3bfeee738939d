import { useCallback, useState } from 'react';
import { useTrack } from '../../../analytics/AnalyticsContext';
import { LoginEvents } from '../../../analytics/events/account';
import { $realm } from '../../../core/realm';
import { $authentication } from '../../../core/session';
import { TTS_LABELS } from '../../../i18n/labelKeys';
import { isValidEmail, isValidPassword } from './validation';

const WRONG_COMBINATION = 'invalidUsernamePasswordCombination';
const REALM_WITH_OWN_ACCOUNTS = 'zop.holvik';

type Entries = {
  id: string;
  secret: string;
  hasEmailError: boolean;
  /** The label key of what is wrong with the password. */
  passwordError?: string;
};

const withId = (entries: Entries, id: string): Entries => ({
  ...entries,
  id,
  hasEmailError: !isValidEmail(id),
});

const withSecret = (entries: Entries, secret: string): Entries => ({
  ...entries,
  secret,
  passwordError: isValidPassword(secret) ? undefined : TTS_LABELS.PASSWORD_REQUIRED,
});

/** What the viewer has typed, what is wrong with it, and the sign-in with it. */
export function useLoginForm() {
  const track = useTrack();
  const [entries, setEntries] = useState<Entries>({ id: '', secret: '', hasEmailError: false });
  const [isLoading, setIsLoading] = useState(false);
  const { id, secret, hasEmailError, passwordError } = entries;

  // Spaces around an address are easily typed and not to be seen.
  // A field that is drawn anew reports what it already held: what was said about that stays.
  const changeId = useCallback((text: string) => {
    const address = text.trim();
    setEntries((old) => (old.id === address ? old : withId(old, address)));
  }, []);
  const changeSecret = useCallback(
    (text: string) => setEntries((old) => (old.secret === text ? old : withSecret(old, text))),
    [],
  );
  // Confirmed once more, the same password is worth a new try.
  const submitId = (text: string) => setEntries((old) => withId(old, text.trim()));
  const submitSecret = (text: string) => setEntries((old) => withSecret(old, text));

  const signIn = async () => {
    if (!id || !secret) {
      setEntries(withSecret(withId(entries, id), secret));
      return;
    }
    if (hasEmailError || passwordError || isLoading) return;
    setIsLoading(true);
    const provider = $realm.data.name === REALM_WITH_OWN_ACCOUNTS ? 'holvik' : 'id';
    const userId = await $authentication.authenticate({ id, secret }, provider);
    if (userId) track(LoginEvents.SUCCESS, { id: userId });
    else track(LoginEvents.ERROR, { id: undefined });
    if (userId === null) setEntries((old) => ({ ...old, passwordError: WRONG_COMBINATION }));
    setIsLoading(false);
  };

  return { ...entries, isLoading, changeId, changeSecret, submitId, submitSecret, signIn };
}
