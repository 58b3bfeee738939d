/*
 * Shows the mark of the ad industry over a playing ad and, once it is pressed, a panel that
 * explains the ad. The two are separate pieces of state: pressing hides the mark and opens the
 * panel, closing removes just the panel, and the mark returns with the next AD_START from the
 * Yospace plugin. Opening and closing also steer playback, so that a stream which can pause waits
 * while the viewer reads. The parent learns of the panel through onPanelChange, which follows the
 * panel's mounting and unmounting rather than the button presses.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { BackPressComponent } from '../../../focus/BackPressComponent';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { Color } from '../../../theme/Color';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import type { AdIndustryIcon } from '../../../tolvar/container/playerState';
import type { Player } from '../../../tolvar/player/Player';
import { YospaceSsaiEvents } from '../../../tolvar/plugins/ads/yospace';
import { isYospaceSsaiPlugin } from '../../../tolvar/plugins/guards';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';

/** What the ad itself says of why it is shown. */
type Explanation = { altText?: string; staticResource?: string };

export type WhyThisAdProps = {
  player?: Player;
  adIndustryIcon: AdIndustryIcon;
  /**
   * Content of the panel. A picture wins over altText, and with neither the panel falls back to
   * NO_DESCRIPTION.
   */
  iconClickFallbackImage?: Explanation;
  /** Told when the panel opens, and when it has gone for whatever reason. */
  onPanelChange: (isShown: boolean) => void;
};

const NO_DESCRIPTION = 'Description is not available!';

type PanelProps = Pick<WhyThisAdProps, 'onPanelChange'> & {
  explanation?: Explanation;
  onClose: () => void;
};

/**
 * Draws the explanation and the close button. It holds no state of its own: mounting it is what
 * opens the panel, and onClose must make the parent unmount it.
 */
function Panel({ explanation, onClose, onPanelChange }: PanelProps) {
  // The cleanup reports false even when the whole overlay is unmounted without a press on close.
  // Since onPanelChange is a dependency, a callback with a new identity causes a false and then a
  // true while the panel stays open, so callers should pass a stable one.
  useEffect(() => {
    onPanelChange(true);
    return () => onPanelChange(false);
  }, [onPanelChange]);
  return (
    <View style={styles.layer}>
      <BackPressComponent
        callback={() => {
          // The same way out as the close button, so playback resumes on both paths.
          onClose();
          return true;
        }}
      />
      <View style={styles.panel}>
        <View style={styles.description}>
          {explanation?.staticResource ? (
            <Image
              source={{ uri: explanation.staticResource }}
              resizeMode="contain"
              style={styles.picture}
            />
          ) : (
            <Text style={styles.text}>{explanation?.altText ?? NO_DESCRIPTION}</Text>
          )}
        </View>
        <FocusContainer isFocusBoundary>
          <Button
            focusKey={FocusKeys.PLAYER_WHY_THIS_AD_OVERLAY_CLOSE}
            size="small"
            label={TRANSLATION_LABELS.CLOSE}
            backgroundColor={BackgroundColor.PRIMARY}
            forceFocus
            containerStyle={styles.close}
            onPress={onClose}
          />
        </FocusContainer>
      </View>
    </View>
  );
}

/** The mark of the ad industry, and the panel that it opens. */
export function WhyThisAd({
  player,
  adIndustryIcon,
  iconClickFallbackImage,
  onPanelChange,
}: WhyThisAdProps) {
  const [isIconHidden, setIsIconHidden] = useState(false);
  const [isPanelShown, setIsPanelShown] = useState(false);
  // Each ad has a mark of its own.
  useEffect(() => {
    // Without a player or a Yospace plugin nothing is subscribed, and a mark once hidden stays
    // hidden while this component is mounted. The effect runs again when the player changes.
    const plugin = player?.findPlugin(isYospaceSsaiPlugin);
    // Kept in a constant because off must be given the same function that on received.
    const showIcon = () => setIsIconHidden(false);
    plugin?.on(YospaceSsaiEvents.AD_START, showIcon);
    return () => plugin?.off(YospaceSsaiEvents.AD_START, showIcon);
  }, [player]);

  // A mark without a size is drawn 0 by 0. Otherwise it is enlarged by half: 20 by 10 becomes 30
  // by 15.
  const { staticResource: uri, width = 0, height = 0, onClickThrough } = adIndustryIcon;

  const open = () => {
    setIsIconHidden(true);
    setIsPanelShown(true);
    onClickThrough?.();
    // Asked after onClickThrough, so whatever that call changed at once already counts. A playing
    // stream that can pause is paused; one that cannot pause but stands paused is set playing
    // again. In the other two cases playback is left as it is.
    const canPause = player?.getCanDvr();
    if (canPause && !player?.getIsPaused()) void player?.pause();
    else if (!canPause && player?.getIsPaused()) void player.play();
  };
  const close = () => {
    // Goes by the state of the player now, not by who paused it: a stream that was already paused
    // before the panel opened plays on as well.
    if (player?.getIsPaused()) void player.play();
    setIsPanelShown(false);
  };

  return (
    <>
      {!isIconHidden && (
        <View style={styles.place}>
          <FocusableElement focusKey={FocusKeys.PLAYER_WHY_THIS_AD} disableZoom onEnterPress={open}>
            {(focused) => (
              <View style={[styles.icon, focused && styles.iconFocused]}>
                <Image
                  source={{ uri }}
                  resizeMode="contain"
                  style={{ width: width * 1.5, height: height * 1.5 }}
                />
              </View>
            )}
          </FocusableElement>
        </View>
      )}
      {isPanelShown && (
        <Panel explanation={iconClickFallbackImage} onClose={close} onPanelChange={onPanelChange} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Above the button that skips the ad, however high the mark is.
  place: { position: 'absolute', bottom: '12%', right: '5%' },
  icon: {
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: theme.BLACK_TRANSLUCENT,
  },
  iconFocused: { borderColor: theme.WHITE_COLOR },
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 10_000,
    overflow: 'hidden',
    paddingVertical: Styles.GUTTER,
    paddingHorizontal: Styles.GUTTER_BIGGER,
    backgroundColor: Color.withOpacity(theme.BACKGROUND_COLOR, 0.65),
  },
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: '30%',
    height: '100%',
    backgroundColor: Color.withOpacity(theme.BACKGROUND_COLOR, 0.8),
  },
  description: { height: '90%', overflow: 'hidden', padding: Styles.GUTTER },
  picture: { width: '100%', height: '100%' },
  text: { color: theme.WHITE_COLOR, fontFamily: theme.SECONDARY_FONT, fontSize: em(1.2) },
  close: { alignSelf: 'center', width: '50%', marginBottom: Styles.GUTTER, borderRadius: 4 },
});
