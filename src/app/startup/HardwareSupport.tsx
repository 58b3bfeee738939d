/*
 * Shows a message about an unsupported system version and, when the viewer presses OK, records
 * that and resets the navigation to the route that was meant to open. The callback that takes the
 * acknowledgement comes from the provider through a context, while the route comes in as a prop,
 * so the screen itself keeps no state.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { ALERTS } from '../../i18n/labelKeys';
import { useLabels } from '../../i18n/useLabels';
import { getDefaultRoute, getSectionTarget, resetTo } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../navigation/withMappedNavigationProps';
import { Styles } from '../../theme/styles';
import { Button } from '../../ui/components/button/Button';
import { Text } from '../../ui/components/Text';

type Acknowledge = (hasAcknowledged: boolean) => void;

/**
 * The empty default lets the screen work without a provider: the optional call in goOn is then
 * skipped and only the navigation happens.
 */
const HardwareSupportedContext = createContext<{
  setHasAcknowledgedCompatibilityWarning?: Acknowledge;
}>({});

export function HardwareSupportedContextProvider({
  value,
  children,
}: {
  value: Acknowledge;
  children?: ReactNode;
}) {
  // Keeps the same object until the callback changes; a new one on each render would make every
  // consumer of the context render again.
  const record = useMemo(() => ({ setHasAcknowledgedCompatibilityWarning: value }), [value]);
  return (
    <HardwareSupportedContext.Provider value={record}>{children}</HardwareSupportedContext.Provider>
  );
}

const MESSAGE = 'tvSoftwareVersionNotSupported';

/** Says that the television's system is too old, and goes on once the viewer has read it. */
function IncompatibilityMessageComponent({ resetToRoute }: { resetToRoute: string }) {
  const { setHasAcknowledgedCompatibilityWarning } = useContext(HardwareSupportedContext);
  const labels = useLabels([MESSAGE, ALERTS.OK]);
  const goOn = () => {
    // The acknowledgement comes before the move, so whoever holds it has been told by the time the
    // next route opens.
    setHasAcknowledgedCompatibilityWarning?.(true);
    resetTo(resetToRoute, getSectionTarget(STACK_NAMES.Main, getDefaultRoute()));
  };
  return (
    <ScreenContainer screenName={STACK_NAMES.IncompatibilityMessage}>
      <View style={styles.screen}>
        <View style={styles.message}>
          <Text style={styles.text}>{labels[MESSAGE].value}</Text>
          <Button forceFocus onPress={goOn} text={labels[ALERTS.OK].value.toUpperCase()} />
        </View>
      </View>
    </ScreenContainer>
  );
}

/**
 * getLanding puts resetToRoute among the route's params, whereas the component reads it as a prop;
 * this wrapper stands between the two.
 */
export const IncompatibilityMessage = withMappedNavigationProps(IncompatibilityMessageComponent);

const styles = StyleSheet.create({
  screen: { height: Styles.DEVICE_HEIGHT, justifyContent: 'center' },
  message: { alignItems: 'center' },
  text: {
    textAlign: 'center',
    fontSize: Styles.FONT_SIZE_TITLE,
    paddingBottom: Styles.PADDING_SMALL,
  },
});
