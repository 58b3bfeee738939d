/*
 * Holds three steps toward playing an item: a source becomes an address, the address gets a
 * content type, and the type picks a handler. Each step stands alone and keeps no state between
 * calls. They differ in failure: a source without a resolver throws, an unknown type falls back to
 * the configured default, and a type that nothing plays gives undefined.
 */
import type { HandlerClass, HandlerDefinition, PlayerConfig } from './config';
import { CanPlaySource, SourceTypes } from './enums';
import type { PlayerServices, ResolvedSource, SourceResolver } from './types';

export function createSourceManager(
  resolvers: () => readonly SourceResolver[],
): PlayerServices['sourceManager'] {
  return {
    async resolve(source): Promise<ResolvedSource> {
      if (source.sourceType === SourceTypes.URL) {
        const { url, contentType } = source;
        return { url, contentType };
      }
      // The list is asked for on each call; when two resolvers share a type, the first one wins.
      const resolver = resolvers().find((each) => each.resolutionType === source.resolutionType);
      if (!resolver) throw new Error(`Nothing resolves "${source.resolutionType}" sources.`);
      return resolver.resolve(source);
    },
  };
}

const TYPES_BY_EXTENSION: Record<string, string> = {
  m3u8: 'application/vnd.apple.mpegurl',
  mpd: 'application/dash+xml',
  ism: 'application/vnd.ms-sstr+xml',
  mp4: 'video/mp4',
  m4v: 'video/mp4',
  webm: 'video/webm',
  m4a: 'audio/mp4',
  mp3: 'audio/mpeg',
};

const PATIENCE_MS = 10_000;

/** What servers say about files that they don't know. */
const SAYS_NOTHING = /octet-stream|text\/(plain|html)|application\/json/i;

/** The type of an address that came without one: by its name, else by asking its server. */
export async function detectContentType(
  url: string,
  { enableContentTypeDetection: by, defaultContentType }: PlayerConfig,
  signal: AbortSignal,
): Promise<string> {
  const path = url.split(/[?#]/)[0] ?? '';
  // A path that ends in show.ism/Manifest gives ism: the optional last part keeps the manifest's
  // name from hiding the extension.
  const extension = /\.([a-z0-9]+)(\/manifest)?$/i.exec(path)?.[1]?.toLowerCase() ?? '';
  const named = by.fromExtension && TYPES_BY_EXTENSION[extension];
  if (named) return named;

  const methods = [by.fromHeadRequest && 'HEAD', by.fromGetRequest && 'GET'].filter((on) => !!on);
  for (const method of methods as string[]) {
    const request = new AbortController();
    const stop = () => request.abort();
    // A signal that was aborted earlier fires no event, so it is checked by hand. An abort doesn't
    // throw from here: the remaining requests fail at once and the default type is returned.
    if (signal.aborted) stop();
    signal.addEventListener('abort', stop);
    const patience = setTimeout(stop, PATIENCE_MS);
    try {
      const response = await fetch(url, { method, signal: request.signal });
      const type = response.ok && response.headers.get('content-type');
      if (type && !SAYS_NOTHING.test(type)) return type;
    } catch {
      // The next way may tell, and whoever plays the address says what is wrong with it.
    } finally {
      clearTimeout(patience);
      signal.removeEventListener('abort', stop);
      // Only the headers matter; this ends a GET whose body would otherwise go on loading.
      stop();
    }
  }
  return defaultContentType;
}

/** The first handler that probably plays the type, else the first that may. */
export async function chooseHandler(definitions: readonly HandlerDefinition[], type: string) {
  let maybe: { definition: HandlerDefinition; Handler?: HandlerClass<unknown> } | undefined;
  for (const definition of definitions) {
    let answer: CanPlaySource;
    let Handler: HandlerClass<unknown> | undefined;
    if ('Handler' in definition) {
      Handler = definition.Handler;
      answer = Handler.canPlayType(type);
    } else {
      answer = definition.canPlayType(type);
      // The handler is loaded only when the definition's own answer leaves doubt. After a
      // conclusive answer Handler stays undefined in the result, and the caller has to load it.
      if (answer !== CanPlaySource.NO && !definition.isCanPlayTypeConclusive) {
        Handler = await definition.loadHandler();
        answer = Handler.canPlayType(type);
      }
    }
    if (answer === CanPlaySource.PROBABLY) return { definition, Handler };
    // Kept while the search goes on: MAYBE then PROBABLY gives the second, MAYBE twice gives the
    // first.
    if (answer === CanPlaySource.MAYBE) maybe ??= { definition, Handler };
  }
  return maybe;
}
