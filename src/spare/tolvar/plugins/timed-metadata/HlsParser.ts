export type ParsedPlaylist = { custom: { dateRanges: Record<string, string>[] } };

/** Milliseconds before a failed playlist is asked for again. */
const PAUSE = 5000;

/** `ID="a",DURATION=6.0` as a record. */
const parseAttributes = (text: string): Record<string, string> =>
  Object.fromEntries(
    [...text.matchAll(/([A-Z0-9-]+)=("([^"]*)"|[^,]*)/g)].map(([, name, plain, quoted]) => [
      name,
      quoted ?? plain ?? '',
    ]),
  );

/** Reads an HLS playlist, and a live one again and again. */
export class HlsParser {
  private end?: AbortController;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private onPlaylist: (playlist: ParsedPlaylist) => void) {}

  start(url: string) {
    this.stop();
    this.end = new AbortController();
    this.read(url, this.end.signal);
  }

  stop() {
    this.end?.abort();
    clearTimeout(this.timer);
  }

  private async read(url: string, signal: AbortSignal) {
    let pause = PAUSE;
    try {
      const response = await fetch(url, { signal });
      const lines = (await response.text()).split(/\r?\n/);
      if (signal.aborted) return;
      const variant = lines.findIndex((line) => line.startsWith('#EXT-X-STREAM-INF'));
      const address = lines.slice(variant + 1).find((line) => line && !line.startsWith('#'));
      if (variant >= 0 && address) {
        // All qualities have the same date ranges.
        await this.read(new URL(address, response.url || url).href, signal);
        return;
      }
      if (response.ok) {
        const dateRanges = lines
          .filter((line) => line.startsWith('#EXT-X-DATERANGE:'))
          .map((line) => parseAttributes(line.slice('#EXT-X-DATERANGE:'.length)));
        this.onPlaylist({ custom: { dateRanges } });
        if (lines.includes('#EXT-X-ENDLIST')) return;
        const duration = lines.find((line) => line.startsWith('#EXT-X-TARGETDURATION:'));
        pause = Number(duration?.split(':')[1]) * 1000 || PAUSE;
      }
    } catch {
      // The element plays on without, and the next attempt may succeed.
    }
    if (!signal.aborted) this.timer = setTimeout(() => this.read(url, signal), pause);
  }
}
