import type { MediaPlayerClass } from 'dashjs';

/** A part of a stream, by its address and the bytes asked for. */
const toKey = (url: string, range = '') => `${url} ${range}`;

/** As far as the cache needs to know the engine. */
type Shaka = { net: { NetworkingEngine: { RequestType: { SEGMENT: number } } } };
type ShakaRequest = { uris: string[]; headers: Record<string, string> };
type ShakaResponse = { data: BufferSource; originalRequest: ShakaRequest };
type ShakaEngine = {
  getNetworkingEngine(): {
    registerRequestFilter(
      filter: (type: number, request: ShakaRequest) => void | Promise<void>,
    ): void;
    registerResponseFilter(filter: (type: number, response: ShakaResponse) => void): void;
  } | null;
};

type DashRequest = {
  url: string;
  headers?: Record<string, string>;
  customData?: object;
};

type Access = { writeToCache?: boolean; readFromCache?: boolean };

/** Milliseconds after which a part on its way to one engine is no longer waited for. */
const PATIENCE = 2000;

const isDashSegment = ({ customData }: DashRequest) =>
  /Segment$/.test((customData as { request?: { type: string } })?.request?.type ?? '');

/**
 * Keeps the newest parts of a stream that one engine has loaded, so that another plays them without
 * loading them again: it is sent to the copy.
 */
export class ResponseCacheController {
  private readonly parts = new Map<string, { copy: string; size: number }>();
  private readonly onTheirWay = new Map<string, { arrival: Promise<void>; end(): void }>();
  private total = 0;

  /** Bytes. */
  constructor(private size: number) {}

  private expect(key: string) {
    let end = () => {};
    const arrival = new Promise<void>((resolve) => {
      end = resolve;
      setTimeout(resolve, PATIENCE);
    });
    this.onTheirWay.set(key, { arrival, end });
  }

  /** Without data the part could not be loaded. */
  private write(key: string, data?: BufferSource) {
    this.drop(key);
    if (data && data.byteLength <= this.size) {
      const copy = URL.createObjectURL(new Blob([data]));
      this.parts.set(key, { copy, size: data.byteLength });
      this.total += data.byteLength;
    }
    for (const oldest of this.parts.keys()) {
      if (this.total > this.size) this.drop(oldest);
    }
    this.onTheirWay.get(key)?.end();
    this.onTheirWay.delete(key);
  }

  /** The address of the copy, also of a part that is just being loaded. */
  private async read(key: string): Promise<string | undefined> {
    await this.onTheirWay.get(key)?.arrival;
    return this.parts.get(key)?.copy;
  }

  private drop(key: string) {
    const part = this.parts.get(key);
    if (!part) return;
    URL.revokeObjectURL(part.copy);
    this.parts.delete(key);
    this.total -= part.size;
  }

  release() {
    this.onTheirWay.clear();
    for (const key of [...this.parts.keys()]) this.drop(key);
  }

  configureDash(engine: MediaPlayerClass, { writeToCache, readFromCache }: Access) {
    const getKey = ({ url, headers }: DashRequest) => toKey(url, headers?.Range);
    if (readFromCache) {
      engine.addRequestInterceptor(async (request) => {
        const copy = isDashSegment(request) && (await this.read(getKey(request)));
        // The copy holds the bytes of the range only.
        const { Range: _, ...headers } = request.headers ?? {};
        return copy ? Object.assign(request, { url: copy, headers }) : request;
      });
    }
    if (writeToCache) {
      engine.addRequestInterceptor(async (request) => {
        if (isDashSegment(request)) this.expect(getKey(request));
        return request;
      });
      engine.addResponseInterceptor(async (response) => {
        const { request, status = 0, data } = response;
        const isWhole = status >= 200 && status < 300 && data instanceof ArrayBuffer;
        if (isDashSegment(request)) this.write(getKey(request), isWhole ? data : undefined);
        return response;
      });
    }
  }

  configureShaka(shaka: Shaka, engine: ShakaEngine, { writeToCache, readFromCache }: Access) {
    const network = engine.getNetworkingEngine();
    const { SEGMENT } = shaka.net.NetworkingEngine.RequestType;
    const getKey = ({ uris, headers }: ShakaRequest) => toKey(uris[0] ?? '', headers.Range);
    if (readFromCache) {
      network?.registerRequestFilter(async (type, request) => {
        const copy = type === SEGMENT && (await this.read(getKey(request)));
        if (!copy) return;
        request.uris = [copy];
        delete request.headers.Range;
      });
    }
    if (writeToCache) {
      network?.registerRequestFilter((type, request) => {
        if (type === SEGMENT) this.expect(getKey(request));
      });
      network?.registerResponseFilter((type, { data, originalRequest }) => {
        if (type === SEGMENT) this.write(getKey(originalRequest), data);
      });
    }
  }
}
