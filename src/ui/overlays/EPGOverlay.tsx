/*
 * Places the guide's sidebar at the end side of its container. The navigation object arrives in
 * the payload and is provided again through the context, so that what is rendered inside can read
 * it there.
 */
import { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../data/content/types';
import { setFocusRef } from '../../focus/state';
import { EPGSidebar } from '../../player-overlays/menus/epg/EPGSidebar';
import { useOverlay } from './OverlayContext';

type Payload = {
  channelId?: Id;
  epgId?: Id;
  /**
   * May be undefined, as the context's own type allows.
   */
  navigation: ContextType<typeof NavigationContext>;
};

/** The playing channel's programmes, beside its picture. */
export function EPGOverlay({ payload }: { payload: Payload }) {
  const { closeOverlay } = useOverlay();
  return (
    <NavigationContext.Provider value={payload.navigation}>
      <View style={styles.side}>
        <EPGSidebar
          channelId={payload.channelId}
          epgId={payload.epgId}
          closeOverlay={() => setFocusRef?.(closeOverlay())}
        />
      </View>
    </NavigationContext.Provider>
  );
}

const styles = StyleSheet.create({ side: { alignSelf: 'flex-end' } });
