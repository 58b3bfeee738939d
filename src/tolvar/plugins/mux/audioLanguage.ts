/*
 * Sends the language of the current audio track to the service under a configurable field. A
 * language known before monitoring starts is held and sent at the MONITORING event, because
 * updateVideoMetadata would drop it earlier.
 */
import { EventTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { MuxPlugin } from './MuxPlugin';
import { MuxPluginEvents } from './MuxPluginEvents';

/** "en" for "en-GB"; nothing for what is no language. */
function getLanguage(lang?: string): string | undefined {
  if (!lang || lang.toLowerCase() === 'und') return undefined;
  try {
    // EN-gb is first put in order as en-GB and then cut to en. A malformed tag throws and counts
    // as no language.
    return Intl.getCanonicalLocales(lang)[0]?.split('-')[0];
  } catch {
    return undefined;
  }
}

/** Tells the service in which language the viewer listens. */
export function configureAudioTrackLanguageTracking(
  player: Player,
  plugin: MuxPlugin,
  field: string,
) {
  /** Known before the service watches. */
  let heldLanguage: string | undefined;
  const tell = (language: string) => plugin.updateVideoMetadata({ [field]: language });

  player.on(EventTypes.AUDIO_TRACK_CHANGE, (_, { currentAudioTrack }) => {
    const language = getLanguage(currentAudioTrack?.lang);
    if (!language) return;
    if (plugin.getIsMonitoring()) tell(language);
    else heldLanguage = language;
  });
  player.on(EventTypes.LOAD_REQUEST, () => {
    // Keeps the former item's language from being told for the next.
    heldLanguage = undefined;
  });
  plugin.on(MuxPluginEvents.MONITORING, () => {
    if (heldLanguage) tell(heldLanguage);
    heldLanguage = undefined;
  });
}
