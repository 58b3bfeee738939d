type SpeechOptions = {
  /** Said before what is waiting, and even while the viewer moves on. */
  readFirst?: boolean;
  forceRead?: boolean;
};

/** The app's own screen reader. This build has none: it is asked everywhere and stays silent. */
export const TextToSpeech = {
  get isEnabled(): boolean {
    return false;
  },
  speak(_text: string, _onSpoken?: () => void, _options?: SpeechOptions): void {},
  cancel(): void {},
  /** The device's setting; it does not give this build a voice. */
  setTTSEnabled(_isEnabled: boolean): void {},
};

/** "e n", so that a screen reader says the letters. */
export const spell = (text: string): string => [...text].join(' ');
