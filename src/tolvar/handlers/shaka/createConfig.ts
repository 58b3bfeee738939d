import type shaka from 'shaka-player/dist/shaka-player.dash';
import { mergeSettings } from '../../player/config';

type Partly<T> = {
  [Key in keyof T]?: T[Key] extends (...args: never[]) => unknown ? T[Key] : Partly<T[Key]>;
};

export type ShakaHandlerConfig = { shakaConfig?: Partly<shaka.extern.PlayerConfiguration> };

const DEFAULTS: ShakaHandlerConfig = {
  // Five failures in a row end a stream: together they take half a minute.
  shakaConfig: { streaming: { retryParameters: { maxAttempts: 4 } } },
};

/** The engine's settings: those given hold. */
export const createConfig = (config?: ShakaHandlerConfig): ShakaHandlerConfig =>
  mergeSettings(DEFAULTS, config);
