/*
 * Shows two ways to sign in from a phone side by side: an address with a PIN and its countdown,
 * and a QR code that holds both. The PIN, its expiry and the means to renew it come in as props,
 * so the panel keeps no state of its own. useTexts resolves the labels, and useSpokenInstructions
 * joins them with the PIN into one text, which is spoken here or passed through PinLoginContext to
 * the header's language button. Enter on the footer leads to the e-mail form where that is
 * offered.
 */
import { useRoute } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { $authentication } from '../../../core/session';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { spell, TextToSpeech } from '../../../focus/textToSpeech';
import { TTS_LABELS } from '../../../i18n/labelKeys';
import { useIsRTL } from '../../../i18n/RTLContext';
import { useLabels } from '../../../i18n/useLabels';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { AUTHORIZATION_PAGE_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';
import { PinLoginContext } from '../frame/PinLoginContext';
import { type CountdownState, Pin } from './constants';
import { PinLoginCountdown } from './PinLoginCountdown';
import { QrCode } from './QrCode';

/**
 * Defined once for the module, so useLabels gets the same array at each render. The as const keeps
 * the keys' literal types, from which text() takes its parameter type; a new label has to be added
 * here before it can be read there.
 */
const LABELS = [
  'pinLoginTitle',
  'pinLoginUrlInstruction',
  'pinLoginUrl',
  'pinLoginPinInstruction',
  'pinLoginGoToEmail',
  'pinLoginSwipeDown',
  'pinLoginPressDown',
  'pinLoginQRInstruction',
  'pinLoginDescription',
  TTS_LABELS.SOMETHING_WENT_WRONG,
] as const;

/** Lets a screen reader rest between two ways to sign in. */
const PAUSE = ` \n\n${' '.repeat(6)}`;

/**
 * Gives the labels names by their place on the panel, so that the drawn and the spoken
 * instructions use the same words.
 */
function useTexts() {
  const labels = useLabels(LABELS);
  const text = (key: (typeof LABELS)[number]) => labels[key].value;
  // Compared with its own key below. The empty text that replaces a missing one makes the footer
  // leave out the line.
  const description = text('pinLoginDescription');
  return {
    title: text('pinLoginTitle'),
    urlInstruction: text('pinLoginUrlInstruction'),
    url: text('pinLoginUrl'),
    pinInstruction: text('pinLoginPinInstruction'),
    qrInstruction: text('pinLoginQRInstruction'),
    emailHint: text('pinLoginGoToEmail'),
    switchHint: text(Platform.isTVOS ? 'pinLoginSwipeDown' : 'pinLoginPressDown'),
    // A key without a text stands for itself.
    description: description === 'pinLoginDescription' ? '' : description,
    failure: text(TTS_LABELS.SOMETHING_WENT_WRONG),
  };
}

/** Says how to sign in: by the language button when there is one, else at once. */
function useSpokenInstructions(pin: string, texts: ReturnType<typeof useTexts>) {
  // The flag decides who speaks. True, the context's default, makes this panel speak by itself;
  // false leaves it to the language button, which reads out the stored instructions as part of its
  // label.
  const { instructions, setInstructions, shouldHideLanguageToggleButton } =
    useContext(PinLoginContext);
  const { title, urlInstruction, url, pinInstruction } = texts;
  // Follows the order in which the viewer acts: open the address, then enter the PIN. The PIN goes
  // through spell, as it isn't a word to be read.
  const onPhone = [title, urlInstruction, url, pinInstruction, spell(pin)].join(' ');
  // Three blocks with two pauses between them: the address with the PIN, the QR code, and the way
  // to the e-mail form.
  const spoken = [onPhone, texts.qrInstruction, `${texts.emailHint} ${texts.switchHint}`].join(
    PAUSE,
  );
  // Storing the instructions can run this effect again, as they are among its own dependencies.
  // The check for stored ones keeps that from going round in circles.
  useEffect(() => {
    // Without a PIN there is nothing to explain yet. Storing a text now would also bring up the
    // header's language button too early, since it waits for the instructions.
    if (!pin) return;
    if (!instructions) setInstructions(spoken);
    // The language button says the same words in this case, and speaking here as well would give
    // them twice.
    if (!shouldHideLanguageToggleButton) return;
    // A new PIN or a change of language comes through here again. What is still being said about
    // the old one has to stop before the new text starts.
    TextToSpeech.cancel();
    TextToSpeech.speak(spoken);
  }, [pin, spoken, instructions, setInstructions, shouldHideLanguageToggleButton]);
}

type Props = {
  countdownState: CountdownState;
  /**
   * Empty while there is none. The row then shows no characters, and the failure text takes their
   * place if hasFailed is set.
   */
  pin: string;
  /** No PIN could be had. */
  hasFailed: boolean;
  pinExpiryTime: number;
  /**
   * Handed to the countdown as its callback; the sign-in screen passes the renew of usePairing.
   */
  requestPinAndAnchor: () => void;
  onSwitchToEmail: () => void;
};

/** How to sign this television in from a phone: an address with a PIN, or a picture of both. */
export function PinLogin(props: Props) {
  const { pin } = props;
  // React Native turns 'row' around in a right-to-left layout, so there it takes 'row-reverse' to
  // have 1 2 3 4 start with the 1 on the left.
  const isRTL = useIsRTL();
  // A route without params is normal here and counts as not being a sign-up.
  const { params } = useRoute();
  const texts = useTexts();
  useSpokenInstructions(pin, texts);
  // Two things rule e-mail out: a sign-in by PIN only, or a route opened for signing up. The
  // footer is then an empty box that keeps the focus, and Enter on it does nothing.
  const isEmailOffered =
    !$authentication.isPinLoginOnly() && !(params as { isSignUp?: boolean } | undefined)?.isSignUp;
  // A PIN of the standard length is spread over the width of the column. A shorter or longer one
  // is packed, with a fixed gap after each character: were the standard 6, a PIN of 4 would stand
  // together at the start and not be pulled apart. With no PIN the row isn't spread either.
  const isSpread = pin.length === Pin.STANDARD_PIN_LENGTH;

  return (
    <View style={styles.panel}>
      <View style={styles.columns}>
        <View style={styles.column}>
          <Text style={styles.instruction} testID={AUTHORIZATION_PAGE_ID.PIN_LOGIN_INSTRUCTION}>
            {texts.urlInstruction}
          </Text>
          <Text style={styles.url} testID={AUTHORIZATION_PAGE_ID.PIN_LOGIN_URL_LINK}>
            {texts.url}
          </Text>
          <Text style={styles.instruction} testID={AUTHORIZATION_PAGE_ID.PIN_LOGIN_PIN_INSTRUCTION}>
            {texts.pinInstruction}
          </Text>
          <View
            // Read from left to right in every language.
            style={[styles.pin, isRTL && styles.reversed, isSpread && styles.spread]}
            testID={AUTHORIZATION_PAGE_ID.PIN_LOGIN_PIN}
          >
            {[...pin].map((character, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a character may stand in it twice
              <Text key={index} style={[styles.character, !isSpread && styles.packed]}>
                {character}
              </Text>
            ))}
            {!pin && props.hasFailed && <Text style={styles.instruction}>{texts.failure}</Text>}
          </View>
          <PinLoginCountdown
            endTime={props.pinExpiryTime}
            countdownState={props.countdownState}
            countdownCallback={props.requestPinAndAnchor}
          />
        </View>
        <View style={[styles.column, styles.picture]}>
          <Text style={styles.instruction}>{texts.qrInstruction}</Text>
          <View style={styles.code}>
            <QrCode text={`${texts.url}?pin=${pin}`} size={em(14)} />
          </View>
        </View>
      </View>
      <FocusableElement
        focusKey={FocusKeys.PIN_LOGIN}
        onEnterPress={() => isEmailOffered && props.onSwitchToEmail()}
        enableParallax={false}
        accessibilityLabel={isEmailOffered ? texts.emailHint : undefined}
      >
        {() =>
          isEmailOffered ? (
            <View style={styles.footer}>
              {texts.description ? (
                <Text style={styles.instruction}>{texts.description}</Text>
              ) : null}
              <View style={styles.hint}>
                <Text
                  style={styles.instruction}
                  testID={AUTHORIZATION_PAGE_ID.PIN_LOGIN_SWITCH_TO_EMAIL}
                >
                  {texts.emailHint}
                </Text>
                <Icon
                  name={IconName.CHEVRON_DOWN}
                  width={Styles.ICON_SIZE}
                  height={Styles.ICON_SIZE}
                />
              </View>
            </View>
          ) : (
            // Something must hold the focus, or the remote reaches what lies below.
            <View style={styles.footer} />
          )
        }
      </FocusableElement>
    </View>
  );
}

/**
 * The fixed height of pin keeps the countdown in its place while the characters are missing. In
 * code, the box of em(16) around a picture of em(14) leaves a white rim on each side, the quiet
 * zone that scanners need to find a QR code; enlarging the picture alone would eat it up.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', paddingTop: Styles.GUTTER_LARGER },
  columns: { flexDirection: 'row', justifyContent: 'center' },
  column: { width: em(25), marginHorizontal: Styles.GUTTER_LARGE },
  picture: { alignItems: 'center' },
  instruction: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE },
  url: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_BIGGER,
    fontWeight: 'bold',
    marginTop: Styles.GUTTER_SMALL,
    marginBottom: Styles.GUTTER_BIGGER,
  },
  pin: {
    flexDirection: 'row',
    alignItems: 'center',
    height: em(5),
    marginVertical: Styles.GUTTER_SMALL,
  },
  reversed: { flexDirection: 'row-reverse' },
  spread: { justifyContent: 'space-between' },
  character: { color: theme.WHITE_COLOR, fontSize: em(3.5), fontWeight: 'bold' },
  packed: { marginEnd: Styles.GUTTER },
  code: {
    width: em(16),
    height: em(16),
    borderRadius: 25,
    marginTop: Styles.GUTTER,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.WHITE_COLOR,
  },
  footer: {
    alignItems: 'center',
    marginTop: Styles.GUTTER_BIGGER,
    // What has no size can't hold the focus.
    minWidth: Styles.GUTTER,
    minHeight: Styles.GUTTER,
  },
  hint: { flexDirection: 'row', alignItems: 'center', gap: Styles.GUTTER_SMALL },
});
