import { Platform } from '../../../core/platform/Platform';
import { $realm } from '../../../core/realm';
import { AvailabilityState } from '../../../core/realm/enums';
import { DeviceSubtitleSetting } from '../../../data/app/appLifecycle';
import { localeToLanguageString } from '../../../i18n/locale';
import {
  getAudioTrackMatchingLanguage,
  getTrackFromActiveLocale,
} from '../../../playback/session/findTrack';
import { findSubtitleByLangOnly } from '../../../playback/session/trackLanguages';
import type { TextTrack } from '../../player/types';
import { shouldUseDeviceCaptionSettings } from '../deviceSubtitleSetting';
import type { ChosenTracks } from '../types';
import type { StoreProps, Wrapper } from './types';

type Preferences = StoreProps['userPreferences'];

/** The captions that the viewer's preferences ask for. */
export function getPreferredTextTrack(
  tracks: TextTrack[],
  preferences: Preferences,
): TextTrack | undefined {
  const language = preferences?.data?.subTitleLanguage;
  const preferred = language === 'false' ? undefined : language;
  if (!preferred && !shouldUseDeviceCaptionSettings) return undefined;
  const find = (wanted?: string) => tracks.find(({ lang }) => lang === wanted);
  const wanted = localeToLanguageString(preferred || Platform.locale());
  const { language: base, region } = Platform.defaultRealmLocale;
  return find(wanted) ?? findSubtitleByLangOnly(tracks, wanted) ?? find(`${base}-${region}`);
}

/** Where the television has a caption switch of its own, that one decides. */
export function showPreferredTextTrack({ held, props }: Wrapper) {
  const isOn =
    !shouldUseDeviceCaptionSettings || props.deviceSubtitleSetting === DeviceSubtitleSetting.ON;
  held.player?.setCurrentTextTrack((isOn && held.preferredTextTrack) || undefined);
}

export const getChosenTracks = ({ held }: Wrapper): ChosenTracks => ({
  audio: held.player?.getCurrentAudioTrack()?.lang,
  captions: held.player?.getCurrentTextTrack()?.lang,
});

const findByLang = <Track extends { lang?: string }>(tracks: Track[], wanted?: string) =>
  wanted ? tracks.find(({ lang }) => lang === wanted) : undefined;

/** Sound and captions to begin with, once the stream has told which there are. */
export function chooseTracks(wrapper: Wrapper) {
  const { held, props } = wrapper;
  const { player } = held;
  if (!player) return;
  const { userPreferences, deviceSubtitleSetting, isAnimatedHero, chosenTracks } = props;
  const sounds = player.getAudioTracks();
  player.setCurrentAudioTrack(
    findByLang(sounds, chosenTracks?.audio) ??
      getAudioTrackMatchingLanguage(userPreferences?.data?.audioLanguage, sounds) ??
      getTrackFromActiveLocale(sounds),
  );

  const captions = player.getTextTracks();
  if (!captions.length || isAnimatedHero) return;
  const isStoredChoiceKept =
    shouldUseDeviceCaptionSettings &&
    !deviceSubtitleSetting &&
    $realm.data.settings.persistClosedCaptions === AvailabilityState.ENABLED;
  if (isStoredChoiceKept) return;
  const wanted = chosenTracks
    ? findByLang(captions, chosenTracks.captions)
    : getPreferredTextTrack(captions, userPreferences);
  wrapper.hold({ preferredTextTrack: wanted ?? null });
  showPreferredTextTrack(wrapper);
}
