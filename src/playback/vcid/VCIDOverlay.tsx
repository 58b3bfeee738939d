import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { $storage } from '../../core/storage';
import type { Id } from '../../data/content/types';
import { pubnubChannels } from '../../live/channels';
import { pubnubVCIDConfig } from '../../live/config';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import { VCIDManager } from './VCIDManager';
import { getShownId, getShownTime, isMeantFor, readMessage, VCIDPosition } from './vcid';

const MOVE_INTERVAL_IN_MS = 5000;

const PLACES = {
  [VCIDPosition.CENTRE]: { alignItems: 'center', justifyContent: 'center' },
  [VCIDPosition.TOP_LEFT]: { alignItems: 'flex-start', justifyContent: 'flex-start' },
  [VCIDPosition.TOP_RIGHT]: { alignItems: 'flex-end', justifyContent: 'flex-start' },
  [VCIDPosition.BOTTOM_LEFT]: { alignItems: 'flex-start', justifyContent: 'flex-end' },
  [VCIDPosition.BOTTOM_RIGHT]: { alignItems: 'flex-end', justifyContent: 'flex-end' },
} satisfies Record<string, ViewStyle>;
type Place = keyof typeof PLACES;

const places = Object.keys(PLACES) as Place[];
const toPlace = (position?: string): Place =>
  places.find((place) => place === position) ?? VCIDPosition.TOP_RIGHT;
const pickPlace = () => places[Math.floor(Math.random() * places.length)];

/** Shows who is watching, over the picture, whenever the tenant asks for it. */
export function VCIDOverlay({ id, type }: { id: Id; type: string }) {
  const [shown, setShown] = useState<{ exid: string; place?: Place } | null>(null);

  useEffect(() => {
    let expiry: ReturnType<typeof setTimeout> | undefined;
    let moves: ReturnType<typeof setInterval> | undefined;
    let newest = 0;

    const stop = () => {
      newest += 1;
      clearTimeout(expiry);
      clearInterval(moves);
    };

    VCIDManager.setup({ pubnubConfig: pubnubVCIDConfig, channel: pubnubChannels.vcid() });
    VCIDManager.subscribeToVCIDChannel(async (event) => {
      const message = readMessage(event.message);
      if (!message || !isMeantFor(message, id, type)) return;
      stop();
      const current = newest;
      expiry = setTimeout(() => {
        stop();
        setShown(null);
      }, getShownTime(message));
      const { sub } = await $storage.getDecodedToken();
      // Over, or replaced by the next, before the viewer was known.
      if (current !== newest || !sub) return;
      setShown({ exid: getShownId(sub, message.exidFormat), place: toPlace(message.position) });
      if (message.position !== VCIDPosition.DYNAMIC) return;
      moves = setInterval(
        () => setShown((now) => now && { ...now, place: pickPlace() }),
        MOVE_INTERVAL_IN_MS,
      );
    });
    return () => {
      stop();
      VCIDManager.unsubscribeFromVCIDChannel();
    };
  }, [id, type]);

  if (!shown) return null;
  return (
    <View style={[styles.layer, PLACES[shown.place ?? VCIDPosition.TOP_RIGHT]]}>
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
