import debounce from 'lodash.debounce';

/** So few letters find too much to be worth a quick answer. */
const FEW_LETTERS_MS = 2000;
const LETTERS_MS = 1000;
/** The length at which a search says most, and is sent at once. */
const TELLING_LENGTH = 3;

/** Sends what is typed once it is worth it; a newer text always takes the place of one that waits. */
export function createTypingPause(send: (text: string) => void) {
  const afterFewLetters = debounce(send, FEW_LETTERS_MS);
  const afterLetters = debounce(send, LETTERS_MS);
  const cancel = () => {
    afterFewLetters.cancel();
    afterLetters.cancel();
  };
  return {
    cancel,
    /** Sends at once what waits, if anything does. */
    flush() {
      afterFewLetters.flush();
      afterLetters.flush();
    },
    type(text: string) {
      if (text.length === 0 || text.length === TELLING_LENGTH) {
        cancel();
        send(text);
      } else if (text.length < TELLING_LENGTH) {
        afterLetters.cancel();
        afterFewLetters(text);
      } else {
        afterFewLetters.cancel();
        afterLetters(text);
      }
    },
  };
}
