const MOST = 1_000_000_000;

/** Numbers the playback sessions of this process; no number is given twice. */
class VideoSession {
  #ids: number[] = [];

  get currentVideoSessionId(): number | undefined {
    return this.#ids.at(-1);
  }

  generateSessionId(): number {
    let id: number;
    do id = Math.floor(Math.random() * MOST) + 1;
    while (this.#ids.includes(id));
    this.#ids.push(id);
    return id;
  }

  removeSessionId(id: number): void {
    this.#ids = this.#ids.filter((issued) => issued !== id);
  }
}

export const VideoSessionManager = new VideoSession();
