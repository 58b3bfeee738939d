/**
 * What the session needs of the app around it. The app reads the session everywhere, so it hands
 * itself in at its start instead of being imported here.
 */
export type SessionHost = {
  /** A message with one button. The text is a label key or ready. */
  alert: (subtitle: string) => void;
  /** Tells that something could not be done now. */
  tellFailure: () => void;
  /** Tells the crash reports whose session this is. */
  reportUser: (user: { id?: string; provider: string }) => void;
  reportError: (error: unknown) => void;
  /** Loads what the new session sees and opens its first screen. */
  enter: (signIn: SignInKind) => Promise<void>;
  /** Empties what the store holds of the viewer. */
  forgetViewer: () => void;
  requestGuestContent: () => void;
  /** The start-up request, which may bring a session of its own. */
  requestStartData: () => Promise<unknown>;
  /** Opens the first screen for somebody who is not signed in. */
  leave: (isOpenToGuests: boolean) => Promise<void>;
};

/** The two ways to sign in name a custom section differently to the choice of a profile. */
type SignInKind = 'credentials' | 'pin';
