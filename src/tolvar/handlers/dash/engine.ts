import type { MediaPlayerClass, MediaType, Representation } from 'dashjs';
import { fromEventPattern } from 'rxjs';
import { type CodecReplacements, replaceCodecs } from '../replaceCodecs';

/*
 * The engine throws at questions about a stream that it doesn't have yet. Handler, track
 * controllers and statistics ask it through these.
 */

export const fromEngine = <E = unknown>(dash: MediaPlayerClass, type: string) =>
  fromEventPattern<E>(
    (listener) => dash.on(type, listener),
    (listener) => dash.off(type, listener),
  );

export const hasStream = (dash: MediaPlayerClass) => dash.isReady() && !!dash.getActiveStream();

export const readTrack = (dash: MediaPlayerClass, type: MediaType) =>
  (hasStream(dash) && dash.getCurrentTrackFor(type)) || undefined;

/** The first name that the manifest gives a track. */
export const readLabel = ([label]: readonly (string | { text: string })[] = []) =>
  typeof label === 'string' ? label : label?.text;

export const readRepresentation = (dash: MediaPlayerClass, type: MediaType) =>
  (hasStream(dash) && dash.getCurrentRepresentationForType(type)) || undefined;

/** All qualities of the picture, also those that a limit rules out: a place in the list lasts. */
export const readQualities = (dash: MediaPlayerClass): Representation[] =>
  hasStream(dash) ? dash.getRepresentationsByTypeUnfiltered('video') : [];

export function setQuality(dash: MediaPlayerClass, index: number) {
  const quality = readQualities(dash)[index];
  if (quality) dash.setRepresentationForTypeById('video', quality.id);
}

export const readSource = (dash: MediaPlayerClass): string | undefined => {
  const source = dash.isReady() && dash.getSource();
  return typeof source === 'string' ? source : undefined;
};

/** For devices that refuse codecs which they can play under another name. */
export const replaceCodecsInManifests = (dash: MediaPlayerClass, codecs: CodecReplacements) =>
  dash.addResponseInterceptor(async (response) => {
    const { data } = response;
    if (typeof data === 'string') response.data = replaceCodecs(data, codecs);
    return response;
  });

type DashRequest = { type: string; mediaType: string | null; retryAttempts: number };
const NEEDED = ['MPD', 'MediaSegment', 'InitializationSegment'];
/** Parts of a live stream may be asked for a moment too soon. */
const ATTEMPTS_AT_MISSING = 3;

/** Tells of a stream's parts that the server refuses, and spares it further attempts. */
export const watchRefusals = (
  dash: MediaPlayerClass,
  tell: (refusal: { isManifest: boolean; status: number }) => void,
) =>
  dash.addResponseInterceptor((response) => {
    const { status = 0 } = response;
    const customData = response.request.customData as
      | { request?: Partial<DashRequest> }
      | undefined;
    const { type = '', mediaType, retryAttempts = 0 } = customData?.request ?? {};
    const isRefused =
      status >= 400 &&
      status < 500 &&
      (status !== 404 || retryAttempts >= ATTEMPTS_AT_MISSING) &&
      NEEDED.includes(type) &&
      mediaType !== 'text';
    if (!isRefused) return Promise.resolve(response);
    tell({ isManifest: type === 'MPD', status });
    // Without an answer the engine doesn't ask again.
    return new Promise(() => {});
  });
