/*
 * Holds loaded bytes as object URLs and rewrites later requests to point at them. Both configure
 * methods hook an engine's network layer and come down to the same key, address plus byte range,
 * so one instance given to two engines serves the second from what the first wrote. Writing drops
 * the oldest parts once the total passes the limit, and release gives up the rest.
 */
import type { MediaPlayerClass } from 'dashjs';

/** A part of a stream, by its address and the bytes asked for. */
const toKey = (url: string, range = '') => `${url} ${range}`;

/** As far as the cache needs to know the engine. */
type Shaka = { net: { NetworkingEngine: { RequestType: { SEGMENT: number } } } };
type ShakaRequest = { uris: string[]; headers: Record<string, string> };
type ShakaResponse = { data: BufferSource; originalRequest: ShakaRequest };
type ShakaEngine = {
  getNetworkingEngine(): {
    registerRequestFilter(filter: (type: number, request: ShakaRequest) => void): void;
    registerResponseFilter(filter: (type: number, response: ShakaResponse) => void): void;
  } | null;
};

type Access = { writeToCache?: boolean; readFromCache?: boolean };

/**
 * Keeps the newest parts of a stream that one engine has loaded, so that another plays them without
 * loading them again: it is sent to the copy.
 */
export class ResponseCacheController {
  /**
   * A Map goes through its keys in the order of insertion, so the oldest part comes first.
   */
  private readonly parts = new Map<string, { copy: string; size: number }>();
  private total = 0;

  /** Bytes. */
  constructor(private size: number) {}

  /**
   * Dropping the key first revokes an earlier copy, keeps the total right and moves a repeated
   * part to the newest place.
   */
  private write(key: string, data: BufferSource) {
    this.drop(key);
    // A part larger than the whole limit would push out all others and then itself.
    if (data.byteLength > this.size) return;
    const copy = URL.createObjectURL(new Blob([data]));
    this.parts.set(key, { copy, size: data.byteLength });
    this.total += data.byteLength;
    // With a limit of 100 and parts of 60 and 30, writing 40 makes 130. Dropping the 60 leaves 70,
    // and the loop stops.
    for (const oldest of this.parts.keys()) {
      if (this.total <= this.size) return;
      this.drop(oldest);
    }
  }

  private drop(key: string) {
    const part = this.parts.get(key);
    if (!part) return;
    // The browser keeps the bytes of an object URL until it is revoked, so deleting the entry
    // alone would not free them.
    URL.revokeObjectURL(part.copy);
    this.parts.delete(key);
    this.total -= part.size;
  }

  release() {
    for (const key of [...this.parts.keys()]) this.drop(key);
  }

  configureDash(engine: MediaPlayerClass, { writeToCache, readFromCache }: Access) {
    if (readFromCache) {
      engine.addRequestInterceptor(async (request) => {
        // Range is part of the key but must not go along to the copy.
        const { Range: range, ...headers } = request.headers ?? {};
        const part = this.parts.get(toKey(request.url, range));
        // The copy holds these bytes only.
        return part ? Object.assign(request, { url: part.copy, headers }) : request;
      });
    }
    if (writeToCache) {
      engine.addResponseInterceptor(async (response) => {
        const { request, data } = response;
        // Responses that are not binary, such as text, pass through without being kept.
        if (data instanceof ArrayBuffer)
          this.write(toKey(request.url, request.headers?.Range), data);
        return response;
      });
    }
  }

  configureShaka(shaka: Shaka, engine: ShakaEngine, { writeToCache, readFromCache }: Access) {
    // Without a networking engine nothing is registered, and playback goes on uncached.
    const network = engine.getNetworkingEngine();
    const { SEGMENT } = shaka.net.NetworkingEngine.RequestType;
    if (readFromCache) {
      network?.registerRequestFilter((type, request) => {
        // Only the first address counts for the key, here and when writing.
        const [url = ''] = request.uris;
        const part = this.parts.get(toKey(url, request.headers.Range));
        if (type !== SEGMENT || !part) return;
        request.uris = [part.copy];
        delete request.headers.Range;
      });
    }
    if (writeToCache) {
      network?.registerResponseFilter((type, { data, originalRequest }) => {
        const { uris, headers } = originalRequest;
        if (type === SEGMENT) this.write(toKey(uris[0] ?? '', headers.Range), data);
      });
    }
  }
}
