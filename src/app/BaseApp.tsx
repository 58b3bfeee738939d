/*
 * Assembles the root of the app. One start-up hook supplies the data, which is handed down through
 * nested contexts, with the screens and the layers above them innermost. Tenant settings, labels
 * and analytics wrap the store and focus providers, so those can read them too. One value travels
 * back up: the hardware context hands out a state setter, and its result is fed to the hook on the
 * next render.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Provider as StoreProvider } from 'react-redux';
import { AnalyticsContext } from '../analytics/AnalyticsContext';
import { deviceFlags } from '../core/platform/deviceFlags';
import { setPlatformIntegrations } from '../core/platform/integrations';
import { RealmContext } from '../core/realm/realmContext';
import { SettingsContext } from '../core/realm/settingsContext';
import { platformIntegrations } from '../device/hostIntegrations';
import { FocusContextWrapper } from '../focus/FocusContext';
import { registerMediaKeys } from '../focus/remoteKeys';
import { LabelsContext } from '../i18n/LabelsContext';
import { RTLContextProvider } from '../i18n/RTLContext';
import { TranslationContextProvider } from '../i18n/TranslationContext';
import { AppKeyboardOverlay } from '../keyboard/AppKeyboardOverlay';
import { CustomKeyboardContextProvider } from '../keyboard/contexts';
import { AppStateContextProvider } from '../navigation/appState';
import { ImageTypeContext } from '../theme/imageUrl';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { Loader } from '../ui/components/Loader';
import { OverlayContextWrapper } from '../ui/overlays/OverlayContext';
import { AppContainer } from './navigation/AppContainer';
import { Overlay } from './overlays/Overlay';
import { ScreenSaver } from './screen-saver/ScreenSaver';
import { HardwareSupportedContextProvider } from './startup/HardwareSupport';
import { useBaseAppData } from './startup/useBaseAppData';

// Tizen delivers media keys only to apps that registered them. At module level this happens once,
// not on each render.
if (deviceFlags.isTizen) registerMediaKeys();

// Imported modules are evaluated before this line, so one that read the integrations while loading
// would come too early; reading them during render is fine.
setPlatformIntegrations(platformIntegrations);

type Data = ReturnType<typeof useBaseAppData>;

/** The tenant's settings, words and looks, for everything below. */
function TenantContexts({ data, children }: { data: Data; children: ReactNode }) {
  const { analytics } = data;
  // Context consumers compare values by identity. A new object on each render would re-render them
  // all, so this one changes only with analytics itself.
  const analyticsRecord = useMemo(() => ({ analytics }), [analytics]);
  return (
    <SettingsContext.Provider value={data.realmRawData}>
      <LabelsContext.Provider value={data.labelsContext}>
        <RealmContext.Provider value={data.realmData}>
          <RTLContextProvider value={data.isRTL}>
            <TranslationContextProvider
              value={data.labelsContext.labels}
              userLanguage={data.userLanguage}
            >
              <AnalyticsContext.Provider value={analyticsRecord}>
                <ImageTypeContext.Provider value={data.imageTypeContext}>
                  {children}
                </ImageTypeContext.Provider>
              </AnalyticsContext.Provider>
            </TranslationContextProvider>
          </RTLContextProvider>
        </RealmContext.Provider>
      </LabelsContext.Provider>
    </SettingsContext.Provider>
  );
}

/** All contexts that screens read, and the layers that lie over each other. */
export function BaseApp() {
  // The state lives here, above the provider that passes on its setter, because the start-up hook
  // needs it as an argument.
  const [hasAcknowledged, setHasAcknowledged] = useState(false);
  // The hook runs outside the providers returned below, so it cannot read their contexts.
  const data = useBaseAppData(hasAcknowledged);
  // AppContainer is mounted from the first render and learns through isAppReady when data has
  // arrived. The layers after it are siblings, and later siblings paint over earlier ones unless a
  // zIndex says otherwise.
  return (
    <TenantContexts data={data}>
      <StoreProvider store={data.store}>
        <FocusContextWrapper>
          <HardwareSupportedContextProvider value={setHasAcknowledged}>
            <AppStateContextProvider>
              <OverlayContextWrapper>
                <CustomKeyboardContextProvider>
                  <AppContainer isAppReady={data.isReady} />
                  <Overlay />
                  <AppKeyboardOverlay />
                  <ScreenSaver />
                  {data.isTurning && (
                    <Loader
                      containerStyle={[styles.cover, { backgroundColor: theme.BACKGROUND_COLOR }]}
                    />
                  )}
                </CustomKeyboardContextProvider>
              </OverlayContextWrapper>
            </AppStateContextProvider>
          </HardwareSupportedContextProvider>
        </FocusContextWrapper>
      </StoreProvider>
    </TenantContexts>
  );
}

/**
 * Between siblings of equal zIndex the later one lies on top, which is why the loader comes last.
 */
const styles = StyleSheet.create({ cover: { zIndex: Styles.SCREEN_SAVER_Z_INDEX } });
