/*
 * Lays out the bar above the sign-in screens in three cells of equal width. The first is empty and
 * balances the last, which keeps the logo in the middle whatever the language button does. The
 * logo's width follows the tenant's scale, while the instructions for the button arrive from the
 * PIN panel through PinLoginContext.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusGuide } from '../../../focus/FocusGuide';
import { Styles } from '../../../theme/styles';
import { LoginLanguageToggle } from './LoginLanguageToggle';
import { Logo } from './Logo';
import { PinLoginContext } from './PinLoginContext';
import { useLogoWidth } from './useLogoWidth';

type Props = {
  focusKeySuffix: string;
  /**
   * True isn't enough to see the button: LoginLanguageToggle still draws nothing where the tenant
   * has fewer than two languages.
   */
  showLanguageToggle: boolean;
  showLogo?: boolean;
  /** The language button then waits for the PIN's instructions, which it speaks. */
  withPinLogin?: boolean;
  forceFocus?: boolean;
};

/** The bar above the sign-in screens: the logo in its middle, the language at its end. */
export function LoginHeader({
  focusKeySuffix,
  showLanguageToggle,
  showLogo = true,
  withPinLogin = false,
  forceFocus,
}: Props) {
  // A scale of "0" gives 0 and one that isn't a number gives NaN; both mean no logo. The Boolean()
  // below is needed because React would render a bare 0 or NaN as text, which React Native doesn't
  // allow outside a Text.
  const logoWidth = useLogoWidth();
  // Without a provider above, the context's default has no instructions, and a header with
  // withPinLogin set would hold its language button back for good.
  const { instructions } = useContext(PinLoginContext);
  return (
    <FocusGuide autoFocus style={styles.row}>
      <View style={[styles.row, styles.bar]}>
        <View style={styles.cell} />
        <View style={[styles.cell, styles.middle]}>
          {showLogo && Boolean(logoWidth) && (
            <Logo style={{ width: logoWidth, height: Styles.LOGO_WIDTH / 2 }} />
          )}
        </View>
        <View style={[styles.cell, styles.end]}>
          <View style={styles.language}>
            {showLanguageToggle && (instructions || !withPinLogin) && (
              <LoginLanguageToggle
                focusKeySuffix={focusKeySuffix}
                forceFocus={forceFocus}
                accessibilityLabelAppendix={instructions}
              />
            )}
          </View>
        </View>
      </View>
    </FocusGuide>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row' },
  /** Many televisions cut off the edges of the picture. */
  bar: { marginTop: Styles.GUTTER, paddingHorizontal: Styles.GUTTER },
  cell: { flex: 1 },
  middle: { alignItems: 'center' },
  end: { alignItems: 'flex-end' },
  language: { minWidth: Styles.BUTTON_WIDTH },
});
