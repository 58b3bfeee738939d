let endedSessions = 0;

/** From now on nothing that was asked before is answered: it may concern the viewer who has left. */
export function dropRunningRequests(): void {
  endedSessions += 1;
}

/** A step for requests and answers alike, as a viewer can leave while a body is still being read. */
export const withinSession =
  <Input extends unknown[], Answer>(next: (...input: Input) => Promise<Answer>) =>
  async (...input: Input): Promise<Answer> => {
    const session = endedSessions;
    const answer = await next(...input);
    if (session !== endedSessions) throw new Error('The viewer left before the answer came');
    return answer;
  };
