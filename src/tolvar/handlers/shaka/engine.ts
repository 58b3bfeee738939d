import { fromEventPattern } from 'rxjs';
import type shaka from 'shaka-player/dist/shaka-player.dash';
import type { ShakaEvents } from './ShakaEvents';

export type ShakaPlayer = shaka.Player;
/** A quality of the picture together with a language of the sound. */
export type Variant = shaka.extern.Track;
export type ShakaError = Pick<shaka.util.Error, 'severity' | 'category' | 'code' | 'data'>;

export const fromEngine = <E = unknown>(engine: ShakaPlayer, type: ShakaEvents) =>
  fromEventPattern<E>(
    (listener) => engine.addEventListener(type, listener),
    (listener) => engine.removeEventListener(type, listener),
  );

export const readActiveVariant = (engine: ShakaPlayer) =>
  engine.getVariantTracks().find(({ active }) => active);

export const readBitrate = ({ videoBandwidth, bandwidth }: Variant) => videoBandwidth || bandwidth;

/** The qualities of the picture, lowest first, each once: with the sound that plays. */
export function readQualities(engine: ShakaPlayer): Variant[] {
  const active = readActiveVariant(engine);
  return engine
    .getVariantTracks()
    .filter(({ videoId }) => videoId !== null)
    .sort((one, other) => one.bandwidth - other.bandwidth)
    .filter(({ audioId }) => !active || audioId === active.audioId);
}

/** The name under which a table of the engine has a value. */
export const getEnumValueAsString = (table: object, value: unknown): string =>
  Object.entries(table).find(([, entry]) => entry === value)?.[0] ?? '';
