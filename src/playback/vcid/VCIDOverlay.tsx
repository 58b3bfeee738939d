/*
 * Draws the viewer's id over the picture while a request from the tenant runs. The effect hands
 * showOnRequest a filter for this item and a way to read the user id, and what comes back through
 * setShown decides whether anything is drawn. Its cleanup ends timers and subscription when the
 * item changes or the overlay goes.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { $storage } from '../../core/storage';
import type { Id } from '../../data/content/types';
import { pubnubChannels } from '../../live/channels';
import { pubnubVCIDConfig } from '../../live/config';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import { type ShownVCID, showOnRequest, type VCIDPlace } from './showOnRequest';
import { VCIDManager } from './VCIDManager';
import { isMeantFor } from './vcid';

/**
 * The layer is a column, so alignItems places the id across and justifyContent places it down.
 */
const PLACES: Record<VCIDPlace, ViewStyle> = {
  CENTRE: { alignItems: 'center', justifyContent: 'center' },
  TOP_LEFT: { alignItems: 'flex-start', justifyContent: 'flex-start' },
  TOP_RIGHT: { alignItems: 'flex-end', justifyContent: 'flex-start' },
  BOTTOM_LEFT: { alignItems: 'flex-start', justifyContent: 'flex-end' },
  BOTTOM_RIGHT: { alignItems: 'flex-end', justifyContent: 'flex-end' },
};

/** Shows who is watching, over the picture, whenever the tenant asks for it. */
export function VCIDOverlay({ id, type }: { id: Id; type: string }) {
  const [shown, setShown] = useState<ShownVCID | null>(null);

  useEffect(() => {
    // Setup has to come first: subscribing uses the channel and the client kept there, and does
    // nothing without a client.
    VCIDManager.setup({ pubnubConfig: pubnubVCIDConfig, channel: pubnubChannels.vcid() });
    return showOnRequest(
      {
        isMeantFor: (message) => isMeantFor(message, id, type),
        getUserId: async () => (await $storage.getDecodedToken()).sub,
      },
      setShown,
    );
  }, [id, type]);

  if (!shown) return null;
  return (
    <View style={[styles.layer, PLACES[shown.place]]}>
      <Text style={styles.text}>{shown.exid}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, padding: Styles.GUTTER_LARGER, pointerEvents: 'none' },
  text: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_BIG,
  },
});
