/*
 * Buttons that carry a word instead of an icon alone: one skips the intro or credits, the other
 * returns to the live edge. Both decide for themselves whether to appear and render nothing when
 * they have no use, so the row of controls can always include them. WordButton gives them their
 * common look and focus behaviour.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { SKIP_MARKER_TYPES } from '../../../data/content/enums';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { usePlayerContext, usePlayerTimeContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { styles } from '../styles';
import { findSkipMarker } from './skipMarkers';

type Props = {
  focusKey: string;
  text: string;
  onPress: () => void;
  /**
   * Drawn before the text, and called with the focus state so that an icon can change colour with
   * it.
   */
  children?: (focused: boolean) => ReactNode;
};

const WordButton = ({ focusKey, text, onPress, children }: Props) => (
  <FocusableElement
    focusKey={focusKey}
    accessibilityLabel={text}
    ttsOnPress
    disableZoom
    onEnterPress={onPress}
  >
    {(focused) => (
      <View style={[styles.wordButton, focused && styles.wordButtonFocused]}>
        {children?.(focused)}
        <Text numberOfLines={1} style={[styles.word, focused && styles.wordFocused]}>
          {text}
        </Text>
      </View>
    )}
  </FocusableElement>
);

/** Leads past the intro or the credits while they play. */
export function SkipMarker() {
  const { translate } = useTranslate();
  const { skipMarkers } = useVideoContext();
  const { seekTo } = usePlayerContext().controls;
  // Of the place that the viewer has chosen: its picture may take a while.
  const marker = findSkipMarker(skipMarkers, usePlayerTimeContext().optimisticCurrentTime);
  if (!marker) return null;
  // Any type other than the intro gets the label for credits. Markers are in milliseconds and
  // seekTo takes seconds, so a stop at 15000 seeks to 15. The search demands a time strictly
  // before the stop, so at 15 the button is gone.
  const isIntro = marker.skipMarkerType === SKIP_MARKER_TYPES.INTRO;
  return (
    <WordButton
      focusKey={FocusKeys.PLAYER_SKIP_CREDITS}
      text={translate(isIntro ? BUTTON_LABELS.SKIP_INTRO : BUTTON_LABELS.SKIP_CREDITS)}
      onPress={() => seekTo(marker.stopTimeMs / 1000)}
    />
  );
}

/** Back to what is on air at this moment. */
export function GoLive() {
  const { translate } = useTranslate();
  // Translated once, on mounting, and reused through the frequent renders that the time context
  // brings.
  const [text] = useState(() => translate(BUTTON_LABELS.GO_LIVE));
  const { state, controls } = usePlayerContext();
  const { isPlayingBreak } = state;
  const { live, atLiveEdge } = usePlayerTimeContext();
  // Must stay below the hooks, which have to run on each render. Offered only in a live stream
  // that has fallen behind, and not during a break.
  if (!live || atLiveEdge || isPlayingBreak) return null;
  return (
    <WordButton focusKey={FocusKeys.PLAYER_GO_LIVE} text={text} onPress={() => controls.seekTo(0)}>
      {(focused) => (
        <Icon
          name={IconName.LIVE_DOT}
          width={Styles.ICON_SIZE}
          height={Styles.ICON_SIZE}
          fill={focused ? theme.GO_LIVE_DOT_COLOR : theme.GREY_COLOR}
        />
      )}
    </WordButton>
  );
}
