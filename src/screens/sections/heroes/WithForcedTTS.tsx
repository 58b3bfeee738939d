import { type ReactNode, useEffect } from 'react';
import { TextToSpeech } from '../../../focus/textToSpeech';

type Props = {
  accessibilityLabel: string;
  heroActionsFocused: boolean;
  children: ReactNode;
};

/** Speaks a button that stays in focus while the hero around it changes. */
export function WithForcedTTS({ accessibilityLabel, heroActionsFocused, children }: Props) {
  useEffect(() => {
    if (!heroActionsFocused) return;
    TextToSpeech.cancel();
    TextToSpeech.speak(accessibilityLabel);
  }, [accessibilityLabel, heroActionsFocused]);
  return children;
}
