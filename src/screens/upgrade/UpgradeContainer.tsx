/*
 * Draws a full-screen notice with the app's name, the store to go to and a button that leads
 * there. The app's entry is picked from the store table by the operating system; where there is no
 * entry, the line about the store is left out and the button restarts the app instead. A link that
 * can't be opened sets an error flag, which changes only the button's text.
 */
import { useState } from 'react';
import { Linking, Platform as NativePlatform, StyleSheet, View } from 'react-native';
import { Logo } from '../../auth/sign-in/frame/Logo';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { restartApp } from '../../device/lifecycle';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../navigation/withMappedNavigationProps';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Button } from '../../ui/components/button/Button';
import { ImageBackground } from '../../ui/components/ImageBackground';
import { LinearGradient } from '../../ui/components/LinearGradient';
import { Text } from '../../ui/components/Text';
import { getStoreTable } from './storeTable';

/**
 * The width asked of the image source; the picture itself is drawn at the size of the device.
 */
const BACKGROUND_WIDTH = 1280;

/**
 * Called only when the system has a store entry, so the last case stands for the other Android
 * devices and not for web televisions.
 */
function getStoreName() {
  if (Platform.isTVOS) return 'App Store';
  // Fire TV shares the android entry of the table, so it has to be told apart here. It gets this
  // name in the text but no button.
  return Platform.isFireTV ? 'Amazon Store' : 'Play Store';
}

/** Says that this version is served no longer, and leads to the newest one. */
function UpgradeComponent() {
  const { settings } = useRealmSettings();
  const { translate } = useTranslate();
  // The initialiser runs on the first render only, so later redraws reuse the same table.
  const [stores] = useState(() => getStoreTable($realm.dataRaw));
  // Goes from false to true and is not set back. The button still calls update after that, so
  // another press tries the link again.
  const [hasError, setHasError] = useState(false);
  // The table holds ios and android alone; for another system this is undefined, though its type
  // doesn't say so. Both the update and the text below depend on that check.
  const store = stores[NativePlatform.OS];
  // Web televisions have no entry of their own.
  const { displayName: appName = '' } =
    [store, ...Object.values(stores)].find((entry) => entry?.displayName) ?? {};

  // The link ends where the id belongs: one ending in "id=" with the id "abc" opens "id=abc". A
  // missing id adds nothing, where a bare template would add the word "undefined".
  const update = () => {
    // Web televisions have no store: the newest version is what they load.
    if (!store) restartApp();
    else Linking.openURL(`${store.link}${store.appId ?? ''}`).catch(() => setHasError(true));
  };
  // Later children lie over earlier ones: the picture, then the gradient that darkens it towards
  // the bottom, then the column of text.
  return (
    <ScreenContainer screenName={STACK_NAMES.Upgrade}>
      <ImageBackground
        source={getSourceImage(settings?.LANDING_BG_WEB, BACKGROUND_WIDTH, 'AUTO')}
        width={Styles.DEVICE_WIDTH}
        height={Styles.DEVICE_HEIGHT}
        containerStyle={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 1)']}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.column}>
        <View style={styles.logo}>
          <Logo height={Styles.FONT_SIZE_TITLE * 4} style={styles.logoPicture} />
        </View>
        <Text style={styles.line}>
          {translate(TRANSLATION_LABELS.APP_VERSION_OUTDATED, { appName })}
        </Text>
        {store && (
          <Text style={styles.line}>
            {translate(TRANSLATION_LABELS.APP_VERSION_UPDATE, { platform: getStoreName() })}
          </Text>
        )}
        {!Platform.isFireTV && (
          <View style={styles.buttons}>
            <Button
              size="small"
              forceFocus
              toUpperCase
              text={
                hasError
                  ? translate(TRANSLATION_LABELS.AN_ERROR_OCCURED)
                  : translate(TRANSLATION_LABELS.APP_UPDATE, { appName })
              }
              onPress={update}
            />
          </View>
        )}
      </View>
    </ScreenContainer>
  );
}

export const UpgradeContainer = withMappedNavigationProps(UpgradeComponent);

const styles = StyleSheet.create({
  column: { flex: 1, padding: 40, paddingBottom: 200, justifyContent: 'center' },
  logo: {
    alignItems: 'center',
    marginVertical: Styles.PADDING,
    paddingBottom: Styles.FONT_SIZE_TITLE,
  },
  logoPicture: { width: '100%' },
  line: {
    textAlign: 'center',
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_BIG,
    marginBottom: 20,
  },
  buttons: { marginTop: Styles.GUTTER_BIG * 2, alignItems: 'center' },
});
