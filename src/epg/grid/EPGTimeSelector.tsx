/*
 * Draws three buttons, back, today and forward, that ask the page to change the hours in sight.
 * The component holds no hours itself: visibleTimeRange comes in, its two ends decide which arrows
 * work, and presses go out through handleFetchRequest and goToToday. When new hours switch off the
 * arrow that has focus, a layout effect hands the focus to the today button, which is never
 * disabled here.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FocusableElementProps } from '../../focus/FocusableElement';
import { useFocus } from '../../focus/FocusContext';
import { currentFocusKeyRef } from '../../focus/state';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { IconName } from '../../icons/IconName';
import { customisation } from '../../theme/customisation';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { BackgroundColor } from '../../ui/components/button/BaseButton';
import { Button } from '../../ui/components/button/Button';
import { EPG_MARGIN_LEFT, EPG_WIDTH } from '../epgConstants';
import { showNextArrow, showPreviousArrow } from '../epgTimeUtils';
import { TimeSelectHandlerAction } from './timeSelect';

const { EPG_GO_BACK, EPG_GO_FORWARD, EPG_TODAY } = TRANSLATION_LABELS;

type Props = {
  focusKeyPrefix: string;
  /**
   * Both are strings for Date.parse; the start decides on the back arrow and the end on the
   * forward arrow.
   */
  visibleTimeRange: [start: string, end: string];
  /** Takes the element that focus from outside goes to. */
  focusableRef?: FocusableElementProps['focusableRef'];
  goToToday: () => void;
  /**
   * Called in every render, once per arrow, so the outer call must only build the handler; the
   * work belongs in the function it returns.
   */
  handleFetchRequest: (action: TimeSelectHandlerAction) => () => void;
};

const looks = {
  size: 'small',
  backgroundColor: BackgroundColor.TRANSLUCENT,
  disableZoom: true,
  zoomRatio: 1,
} as const;

/**
 * Spread after looks, so a key added to both would take its value from here.
 */
const arrow = {
  iconOnly: true,
  defaultButtonStyles: true,
  iconWidth: Styles.ICON_SIZE_BIG,
  iconHeight: Styles.ICON_SIZE_BIG,
} as const;

/** Moves the guide two hours back or forth, or to the present. */
export function EPGTimeSelector(props: Props) {
  const { focusKeyPrefix, visibleTimeRange, focusableRef, goToToday, handleFetchRequest } = props;
  const [from, to] = visibleTimeRange;
  const { translate } = useTranslate();
  const { setFocus } = useFocus();
  const canGoBack = showPreviousArrow(Date.parse(from));
  const canGoForward = showNextArrow(Date.parse(to));
  // Built from the label's key and not from its translation, so the focus keys do not change with
  // the language.
  const getKey = (label: string) => `${focusKeyPrefix}_${label}`;
  const [backKey, todayKey, forwardKey] = [EPG_GO_BACK, EPG_TODAY, EPG_GO_FORWARD].map(getKey);

  // An arrow that has led as far as it goes leaves the remote's reach with the focus on it.
  useLayoutEffect(() => {
    // Read from a ref, so a mere move of focus does not run this effect; it runs when one of its
    // dependencies changes.
    const focused = currentFocusKeyRef.current;
    // If a step forward makes canGoForward false while forwardKey has focus, focus goes to
    // todayKey; with focus on a back arrow that still works, nothing moves.
    const isStranded =
      (!canGoBack && focused === backKey) || (!canGoForward && focused === forwardKey);
    if (isStranded && todayKey) setFocus(todayKey);
  }, [canGoBack, canGoForward, backKey, todayKey, forwardKey, setFocus]);

  const today = translate(EPG_TODAY).toUpperCase();
  return (
    <View
      style={[styles.selector, customisation.centredLiveIndicator ? styles.centred : styles.atEnd]}
    >
      <View style={[styles.button, !canGoBack && styles.disabled]}>
        <Button
          {...looks}
          {...arrow}
          icon={IconName.LEFT_ARROW}
          focusKey={backKey}
          tooltipText={translate(EPG_GO_BACK)}
          accessibilityLabel={translate(EPG_GO_BACK)}
          disabled={!canGoBack}
          onPress={handleFetchRequest(TimeSelectHandlerAction.PREV)}
        />
      </View>
      <View style={[styles.button, styles.today]}>
        <Button
          {...looks}
          text={today}
          focusKey={todayKey}
          focusableRef={focusableRef}
          accessibilityLabel={today}
          onPress={goToToday}
        />
      </View>
      <View style={[styles.button, !canGoForward && styles.disabled]}>
        <Button
          {...looks}
          {...arrow}
          icon={IconName.RIGHT_ARROW}
          focusKey={forwardKey}
          tooltipText={translate(EPG_GO_FORWARD)}
          accessibilityLabel={translate(EPG_GO_FORWARD)}
          disabled={!canGoForward}
          onPress={handleFetchRequest(TimeSelectHandlerAction.NEXT)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  selector: { flexDirection: 'row' },
  centred: {
    justifyContent: 'center',
    width: EPG_WIDTH,
    marginStart: EPG_MARGIN_LEFT,
    marginBottom: Styles.GUTTER_BIGGER,
  },
  atEnd: { justifyContent: 'flex-end', marginTop: em(5), paddingHorizontal: Styles.GUTTER_BIG },
  button: { marginHorizontal: Styles.GUTTER },
  disabled: { opacity: 0.3 },
  today: { marginHorizontal: Styles.GUTTER + Styles.FOCUS_SPACER },
});
