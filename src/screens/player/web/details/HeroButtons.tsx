/*
 * Turns the item and the callbacks of the page into up to three buttons within one focus
 * container. A resume position decides whether the first button resumes or plays, and whether a
 * restart button joins it. The stream address decides whether the first button and the favourite
 * one are drawn. Nothing is stored here: each press goes to a callback from the props.
 */
import { StyleSheet, View } from 'react-native';
import { useRealmSettings } from '../../../../core/realm/settingsContext';
import { FocusContainer } from '../../../../focus/FocusContainer';
import { FocusKeys } from '../../../../focus/focusKeys';
import { BUTTON_LABELS } from '../../../../i18n/labelKeys';
import { IconName } from '../../../../icons/IconName';
import { getResumePosition } from '../../../../playback/session/resumePosition';
import { ButtonWithCountdown } from '../../../../player-overlays/ButtonWithCountdown';
import { Styles } from '../../../../theme/styles';
import { HERO_SLIDE_ID, VIDEO_PLAYER_ID } from '../../../../theme/testIds';
import { theme } from '../../../../theme/theme';
import { BackgroundColor } from '../../../../ui/components/button/BaseButton';
import { HeroButton } from './HeroButton';
import type { VideoDetailsProps } from './types';

const ICON = { width: 21, height: 25 };

/** Play, or go on and begin again, and the mark of a favourite. */
export function HeroButtons(props: VideoDetailsProps) {
  const { isLive, streamUrl, onClickPressPlayRestartBtn, onClickResumeVideo } = props;
  const { watchlistsEnabled } = useRealmSettings();
  const isLivePage = isLive();
  const { favourite } = props.video;
  // A live page has no progress here, whatever its item holds, so it gets Play and no restart.
  // Boolean keeps a position of 0 from being drawn as a number by the `hasProgress &&` below: 0
  // becomes false and Play is offered.
  const hasProgress = !isLivePage && Boolean(getResumePosition(props.video));
  // Label, icon and action are chosen together because the action runs on a press and also when
  // the countdown completes. The label serves as the React key too, so a change from Play to
  // Resume mounts a new button with fresh state. With a position of 90 but no stream address,
  // neither is drawn and Restart stands alone.
  const begin = hasProgress
    ? { label: BUTTON_LABELS.RESUME, icon: IconName.RETRY, act: onClickResumeVideo }
    : { label: BUTTON_LABELS.PLAY, icon: IconName.PLAY, act: onClickPressPlayRestartBtn };
  return (
    <View testID={HERO_SLIDE_ID.BUTTON_WRAPPER} style={styles.buttons}>
      <FocusContainer focusKey={FocusKeys.HERO_CTA} shouldStealFocus>
        {streamUrl ? (
          <ButtonWithCountdown
            key={begin.label}
            forceFocus
            focusKey={FocusKeys.RESUME}
            label={begin.label}
            icon={begin.icon}
            iconFocusedColor={theme.BLACK_COLOR}
            backgroundColor={BackgroundColor.TRANSPARENT}
            justifyPosition="alignStart"
            countdownEnabled
            onPress={begin.act}
            onCountdownComplete={begin.act}
            style={styles.button}
            textStyle={styles.text}
            testID={VIDEO_PLAYER_ID.VIDEO_OVERLAY_PLAY_RESUME_BUTTON}
          />
        ) : null}
        {hasProgress && (
          <HeroButton
            {...ICON}
            focusKey={FocusKeys.RESTART}
            label={BUTTON_LABELS.RESTART}
            iconName={IconName.PLAY_CIRCLE}
            onPress={onClickPressPlayRestartBtn}
          />
        )}
        {!isLivePage && streamUrl && !watchlistsEnabled && (
          <HeroButton
            {...ICON}
            focusKey={FocusKeys.FAVOURITE}
            label={
              favourite ? BUTTON_LABELS.REMOVE_FROM_FAVOURITES : BUTTON_LABELS.ADD_TO_FAVOURITES
            }
            iconName={favourite ? IconName.STAR : IconName.STAR_LINE}
            onPress={props.toggleFavourite}
          />
        )}
      </FocusContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { alignItems: 'flex-start', rowGap: Styles.GUTTER_SMALL },
  button: { width: Styles.LARGE_BUTTON_WIDTH },
  text: { fontSize: Styles.FONT_SIZE_SMALL, textTransform: theme.TEXT_TRANSFORM },
});
