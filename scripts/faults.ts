/**
 * Asked for each error that no test has caught. What a test has set going may still log while its
 * file closes: Vitest drops that word, and would end the run red over it.
 */
export const isFault = ({ message }: { message: string }) =>
  !/Closing rpc while "onUserConsoleLog" was pending/.test(message);
