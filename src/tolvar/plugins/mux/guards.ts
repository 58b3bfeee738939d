/*
 * Recognises the script by the mux property it leaves on an element or engine, and an item's
 * custom data by its mux entry.
 */
import type { MediaInfo } from '../../player/types';
import type { AttachedMux, MuxData } from './types';

const hasMux = (target: unknown): target is { mux: AttachedMux } =>
  !!(target as { mux?: unknown } | null | undefined)?.mux;

/** Whether the service watches the element. */
export const isMuxVideoElement = (
  element?: HTMLElement,
): element is HTMLVideoElement & { mux: AttachedMux } =>
  element instanceof HTMLVideoElement && hasMux(element);

/** Whether it watches the engine. */
export const isMuxShakaPlayer = hasMux;

/**
 * Checks that the key is there, not that it has a value.
 */
export const isCustomDataWithMux = (
  customData: MediaInfo['customData'],
): customData is { mux: { data: MuxData } } => !!customData && 'mux' in customData;
