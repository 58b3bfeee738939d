let endedSessions = 0;

/** From now on nothing that was asked before is answered: it may concern the viewer who has left. */
export function dropRunningRequests(): void {
  endedSessions += 1;
}

let handleRefusal = () => {};

/** The session knows what follows when the service no longer renews its tokens. */
export function onSessionRefused(handler: () => void): void {
  handleRefusal = handler;
}

export const tellOfRefusedSession = () => handleRefusal();

let checkIn: () => Promise<unknown> = async () => {
  throw new Error('Nobody can be checked in');
};

/** The session also knows how to get a token where there is none. */
export function onTokenMissing(handler: typeof checkIn): void {
  checkIn = handler;
}

export const getFirstToken = () => checkIn();

/** A step for requests and answers alike, as a viewer can leave while a body is still being read. */
export const withinSession =
  <Input extends unknown[], Answer>(next: (...input: Input) => Promise<Answer>) =>
  async (...input: Input): Promise<Answer> => {
    const session = endedSessions;
    const answer = await next(...input);
    if (session !== endedSessions) throw new Error('The viewer left before the answer came');
    return answer;
  };
