/*
 * Draws the screen where captions are styled: a preview, and below it a panel with two columns and
 * a reset button. The left column lists the fields of the style, the right one the values that the
 * active field offers. Moving focus on the left changes the active field and so refills the right;
 * a press on the right changes the setting, which comes back from the hook as new preview styles.
 * No state is held here, so preview and ticks both follow what the hook returns.
 */
import { memo } from 'react';
import { Text as NativeText, StyleSheet, type TextStyle, View } from 'react-native';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { TTS_LABELS } from '../../i18n/labelKeys';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { BackgroundColor } from '../../ui/components/button/BaseButton';
import { Button } from '../../ui/components/button/Button';
import { Text } from '../../ui/components/Text';
import { panelColor } from './OptionRow';
import { StylingOptionTrack } from './StylingOptionTrack';
import type { LanguagePayload } from './types';
import { useClosedCaptionOptionsData } from './useClosedCaptionOptionsData';

/**
 * Starts each focus key on this screen. VideoLanguageOverlay looks for this prefix in the current
 * key when it opens, and then puts focus on its entry for caption styles; with another prefix,
 * focus would land in a list of languages.
 */
const ROOT = FocusKeys.OVERLAY_CAPTION_OPTIONS;

/** How captions look: each choice shows at once, in the preview and on the picture. */
export const ClosedCaptionsOptionsOverlay = memo(function ClosedCaptionsOptionsOverlay({
  payload,
}: {
  /**
   * Needed whole, since going back opens the languages again with the same payload.
   */
  payload: LanguagePayload;
}) {
  // The back key is registered inside this hook, so it is in place even when the columns are left
  // out.
  const data = useClosedCaptionOptionsData(payload);
  // activeOption is a copy from the moment its field took focus, so its value can be old once
  // another has been chosen. That is why the right column compares with
  // changedSettings[activeOption.type]: with fontStyle active, the tick goes to the option whose
  // value equals changedSettings.fontStyle.value.
  const { activeOption, changedSettings, renderedOptions } = data;
  // The React key of a row on the right begins with its type, so that rows of two fields with the
  // same identifier are not taken for one another when the field changes. Only the first field
  // asks for focus, which also makes it the active one.
  return (
    <FocusContainer focusKey={ROOT} isFocusBoundary>
      <View style={[styles.window, data.windowStyles]}>
        <View style={[styles.background, data.backgroundStyles]}>
          <NativeText numberOfLines={1} style={[styles.preview, data.fontStyles as TextStyle]}>
            {data.previewLabel}
          </NativeText>
        </View>
      </View>
      <View style={styles.panel}>
        <View style={styles.header}>
          <Text subheading numberOfLines={2} style={styles.title}>
            {data.titleLabel}
          </Text>
          <Icon
            name={IconName.SETTING}
            width={Styles.ICON_SIZE_LARGE}
            height={Styles.ICON_SIZE_LARGE}
            fill={theme.GREY_COLOR}
          />
        </View>
        {data.hasClosedCaptionOptions && (
          <View style={styles.columns}>
            <View style={styles.column}>
              {Object.entries(changedSettings).map(([field, option], index) => (
                <StylingOptionTrack
                  key={field}
                  option={option}
                  activeOption={activeOption}
                  isSelectOption
                  focusKey={`${ROOT}-${field}-${index}`}
                  forceFocus={index === 0}
                  onFocusChange={data.onOptionSelect}
                />
              ))}
            </View>
            <View style={styles.column}>
              {renderedOptions.map((option, index) => (
                <StylingOptionTrack
                  key={`${option.type}-${option.identifier}`}
                  option={option}
                  activeOption={changedSettings[activeOption.type]}
                  focusKey={`${ROOT}-${option.identifier}-${index}`}
                  onChange={data.onTabOptionSelect}
                />
              ))}
            </View>
          </View>
        )}
        <Button
          focusKey={`${ROOT}-reset`}
          testID={GENERIC_TEST_ID.RESET_SETTINGS}
          label={TTS_LABELS.RESET}
          toUpperCase
          accessibilityLabel={TTS_LABELS.RESET}
          size="medium"
          backgroundColor={BackgroundColor.SECONDARY}
          isFocusRestorable={false}
          containerStyle={styles.reset}
          style={styles.resetButton}
          onPress={data.handleReset}
        />
      </View>
    </FocusContainer>
  );
});

/**
 * The preview takes 0.6 of the device's width and the panel half: at a width of 1920, that is 1152
 * and 960. Both columns have flex 1 and share the panel's inner width equally, however long their
 * labels are.
 */
const styles = StyleSheet.create({
  window: { width: Styles.DEVICE_WIDTH, alignItems: 'center', marginTop: Styles.GUTTER },
  background: { width: Styles.DEVICE_WIDTH * 0.6 },
  preview: { textAlign: 'center' },
  panel: {
    width: Styles.DEVICE_WIDTH / 2,
    minHeight: em(8),
    marginTop: Styles.GUTTER_BIG,
    padding: Styles.GUTTER,
    zIndex: 1,
    backgroundColor: panelColor,
  },
  header: { flexDirection: 'row', justifyContent: 'space-between', padding: Styles.GUTTER_SMALL },
  title: { flexShrink: 1, fontSize: em(1.3) },
  columns: { flexDirection: 'row', columnGap: Styles.GUTTER },
  column: { flex: 1 },
  reset: { alignSelf: 'center', width: '30%', marginTop: Styles.GUTTER },
  resetButton: { marginBottom: 0 },
});
