const MOST = 1_000_000_000;

/** The numbers of this process's playback sessions; none is given twice. */
const given = new Set<number>();

export const VideoSessionManager = {
  generateSessionId(): number {
    let id: number;
    do id = Math.floor(Math.random() * MOST) + 1;
    while (given.has(id));
    given.add(id);
    return id;
  },
};
