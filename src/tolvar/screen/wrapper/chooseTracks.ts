import { Platform } from '../../../core/platform/Platform';
import { $realm } from '../../../core/realm';
import { AvailabilityState } from '../../../core/realm/enums';
import { DeviceSubtitleSetting } from '../../../data/app/appLifecycle';
import { findChosen, findNamed } from '../../../device/video/tracks';
import { localeToLanguageString } from '../../../i18n/locale';
import { getChosenTracks, keepChosenTracks } from '../../../playback/session/chosenTracks';
import {
  getAudioTrackMatchingLanguage,
  getTrackFromActiveLocale,
} from '../../../playback/session/findTrack';
import {
  findSubtitleByLangOnly,
  getDefaultLanguage,
} from '../../../playback/session/trackLanguages';
import type { TextTrack } from '../../player/types';
import { shouldUseDeviceCaptionSettings } from '../deviceSubtitleSetting';
import type { StoreProps, Wrapper } from './types';

type Preferences = StoreProps['userPreferences'];

/** The captions that the viewer's preferences ask for; a television's own switch asks for some. */
function findPreferredCaptions(tracks: TextTrack[], preferences: Preferences, isSwitchOn: boolean) {
  const language = preferences?.data?.subTitleLanguage;
  const preferred = language === 'false' ? undefined : language;
  if (!preferred && !isSwitchOn) return undefined;
  const find = (wanted?: string) =>
    tracks.find(({ lang }) => lang === wanted) ?? findSubtitleByLangOnly(tracks, wanted);
  const wanted = localeToLanguageString(preferred || Platform.locale());
  return find(wanted) ?? find(getDefaultLanguage());
}

const findOwnChoice = <Track extends { lang: string }>(tracks: Track[], chosen?: string) =>
  tracks[
    findChosen(
      tracks.map(({ lang }) => lang),
      chosen,
    )
  ];

function findCaptions(tracks: TextTrack[], { props, held }: Wrapper): TextTrack | undefined {
  const { userPreferences, deviceSubtitleSetting } = props;
  const { subtitles } = getChosenTracks();
  // Until the television has told of its switch, it is like any other.
  const setting = shouldUseDeviceCaptionSettings ? deviceSubtitleSetting : null;
  if (subtitles === '' || setting === DeviceSubtitleSetting.OFF) return undefined;
  const isStoredChoiceKept =
    shouldUseDeviceCaptionSettings &&
    !setting &&
    $realm.data.settings.persistClosedCaptions === AvailabilityState.ENABLED;
  return (
    findOwnChoice(tracks, subtitles) ??
    (isStoredChoiceKept ? held.player?.getCurrentTextTrack() : undefined) ??
    findPreferredCaptions(tracks, userPreferences, setting === DeviceSubtitleSetting.ON)
  );
}

function chooseCaptions(wrapper: Wrapper) {
  const { player } = wrapper.held;
  const tracks = player?.getTextTracks() ?? [];
  if (!tracks.length || wrapper.props.isAnimatedHero) return;
  player?.setCurrentTextTrack(findCaptions(tracks, wrapper));
}

/** Sound and captions to begin with, once the stream has told which there are. */
export function chooseTracks(wrapper: Wrapper) {
  const { player } = wrapper.held;
  if (!player) return;
  const preferred = wrapper.props.userPreferences?.data?.audioLanguage;
  const sounds = player.getAudioTracks();
  const { audio, audioName } = getChosenTracks();
  const sound =
    findOwnChoice(sounds, audio) ??
    getAudioTrackMatchingLanguage(preferred, sounds) ??
    getTrackFromActiveLocale(sounds);
  player.setCurrentAudioTrack(findNamed(sounds, sound, ({ label }) => label === audioName));
  chooseCaptions(wrapper);
}

/** Where the television has a caption switch of its own, that one decides. */
export function followCaptionSwitch(wrapper: Wrapper) {
  // Who turns it on wants captions, though they were off in the player.
  if (getChosenTracks().subtitles === '') keepChosenTracks({ subtitles: undefined });
  chooseCaptions(wrapper);
}
