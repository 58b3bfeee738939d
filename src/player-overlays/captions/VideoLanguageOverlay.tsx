import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { Overlays } from '../../data/overlay/model';
import { nameOfLanguage } from '../../device/video/tracks';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { currentFocusKeyRef } from '../../focus/state';
import { BUTTON_LABELS, TTS_LABELS } from '../../i18n/labelKeys';
import { getLanguageName } from '../../i18n/languages';
import { useTranslate } from '../../i18n/TranslationContext';
import {
  updateUserAudioLanguage,
  updateUserSubtitleLanguage,
} from '../../playback/session/trackLanguages';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { EventTypes } from '../../tolvar/player/enums';
import { defaultGenerateLabel } from '../../tolvar/player/localization';
import { Text } from '../../ui/components/Text';
import { useOverlay } from '../../ui/overlays/OverlayContext';
import { HostedMenu } from '../menus/HostedMenu';
import { MenuList } from '../menus/MenuList';
import { overlayOverride } from '../web/styles';
import { OptionRow, panelColor } from './OptionRow';
import type { LanguagePayload, TrackChoice } from './types';

const STYLES_KEY = 'CAPTION_STYLES';

type Track = { label: string; lang: string };

type ListProps<Entry> = TrackChoice<Entry> & {
  player: LanguagePayload['player'];
  /** The player's word for another choice among these. */
  change: 'AUDIO_TRACK_CHANGE' | 'TEXT_TRACK_CHANGE';
  title: string;
  /** The first part of its rows' focus keys. */
  name: string;
  forceFocus: boolean;
  /** Told of the language that the viewer wants from now on, and of the track's name. */
  onChoose: (language?: string, name?: string) => void;
};

/** A label that only names the language does so in the language's own words. */
function getName({ label, lang }: Track) {
  // Older browsers name no languages.
  const ownName = nameOfLanguage(lang) ?? getLanguageName(lang, lang);
  return ownName && label === defaultGenerateLabel(lang, Platform.lang) ? ownName : label || lang;
}

const isSame = (one?: Track, other?: Track) =>
  one?.lang === other?.lang && one?.label === other?.label;

/** The languages of one kind; the player follows at once, and the list stays for another try. */
function TrackList<Entry extends Track>(props: ListProps<Entry>) {
  const { tracks, title, name, forceFocus, getActiveTrack, setTrack, onChoose } = props;
  const { player, change } = props;
  // Where nothing plays, the first entry stands for it, if it is there for that.
  const getChosen = () => getActiveTrack() ?? tracks.find(({ lang }) => !lang);
  const [chosen, setChosen] = useState(getChosen);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the lists stay as they were opened
  useEffect(() => {
    // A sound may bring its subtitles along.
    const changes = player?.createSubscriptionContext();
    changes?.on(EventTypes[change], () => setChosen(getChosen()));
    return () => changes?.unsubscribe();
  }, [player, change]);
  const index = tracks.findIndex((track) => isSame(track, chosen));
  const [firstFocus] = useState(forceFocus && Math.max(0, index));
  return (
    <View style={styles.column}>
      <Text heading style={styles.title}>
        {title}
      </Text>
      <MenuList
        rows={tracks}
        getKey={(track) => `${name}-${tracks.indexOf(track)}`}
        getSpokenLabel={getName}
        forceFocus={firstFocus}
        onPress={(track) => {
          setTrack(track);
          setChosen(track);
          onChoose(track.lang || undefined, track.label);
        }}
        renderRow={(track, isFocused) => (
          <OptionRow
            text={getName(track)}
            isFocused={isFocused}
            isSelected={isSame(track, chosen)}
            hasTick
          />
        )}
      />
    </View>
  );
}

/** The languages of sound and subtitles, and the way to how the latter look. */
export function VideoLanguageOverlay({ payload }: { payload: LanguagePayload }) {
  const { audio, subtitles, navigation, player } = payload;
  const { translate } = useTranslate();
  const { openOverlay } = useOverlay();
  const [isBackFromStyles] = useState(() =>
    currentFocusKeyRef.current.startsWith(FocusKeys.OVERLAY_CAPTION_OPTIONS),
  );
  const hasSound = audio.tracks.length > 0;
  return (
    <HostedMenu navigation={navigation}>
      {() => (
        <View style={styles.menu}>
          {hasSound && (
            <FocusContainer>
              <TrackList
                {...audio}
                player={player}
                change="AUDIO_TRACK_CHANGE"
                name={FocusKeys.AUDIO_TRACK_SELECTION}
                title={translate(TTS_LABELS.AUDIO)}
                forceFocus={!isBackFromStyles}
                onChoose={updateUserAudioLanguage}
              />
            </FocusContainer>
          )}
          <FocusContainer>
            <TrackList
              {...subtitles}
              player={player}
              change="TEXT_TRACK_CHANGE"
              name={FocusKeys.SUBTITLE_TRACK_SELECTION}
              title={translate(TTS_LABELS.SUBTITLES)}
              forceFocus={!isBackFromStyles && !hasSound}
              onChoose={updateUserSubtitleLanguage}
            />
          </FocusContainer>
          {subtitles.tracks.length > 1 && (
            <FocusableElement
              focusKey={STYLES_KEY}
              forceFocus={isBackFromStyles}
              accessibilityLabel={translate(BUTTON_LABELS.CLOSED_CAPTION_CUSTOMISATION)}
              disableZoom
              style={styles.besideLists}
              onEnterPress={() => openOverlay(Overlays.CaptionSettings, payload, overlayOverride)}
            >
              {(isFocused) => (
                <OptionRow
                  text={translate(BUTTON_LABELS.CLOSED_CAPTION_CUSTOMISATION)}
                  isFocused={isFocused}
                  isSelected
                />
              )}
            </FocusableElement>
          )}
        </View>
      )}
    </HostedMenu>
  );
}

const COLUMN_WIDTH = em(15);
const TITLE_HEIGHT = em(1.8);

const styles = StyleSheet.create({
  // At the top: below, subtitles show what has been chosen.
  menu: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    columnGap: Styles.GUTTER_SMALL,
    marginTop: Styles.GUTTER,
    paddingTop: Styles.GUTTER,
    paddingEnd: Styles.GUTTER,
    backgroundColor: panelColor,
  },
  column: { width: COLUMN_WIDTH, maxHeight: Styles.DEVICE_HEIGHT * 0.6 },
  // In line with the words below.
  title: { height: TITLE_HEIGHT, marginStart: 2 * Styles.GUTTER, fontSize: Styles.FONT_SIZE_BIG },
  besideLists: { marginTop: TITLE_HEIGHT + Styles.GUTTER },
});
