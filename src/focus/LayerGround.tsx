import type { ReactNode } from 'react';
import { useSyncExternalStore } from 'react';
import { type StyleProp, TVFocusGuideView, type ViewStyle } from 'react-native';
import { BACK_LAYERS } from './backKey';
import { engine } from './state';

type Props = { style?: StyleProp<ViewStyle>; testID?: string; children: ReactNode };

function watchLayers(tell: () => void) {
  engine.onLayersChange = tell;
  return () => {
    engine.onLayersChange = undefined;
  };
}

const isCovered = () => engine.hasLayer(BACK_LAYERS.OVERLAY, BACK_LAYERS.SCREEN_SAVER);

/** Holds all pages, and is closed to the remote while a layer lies over them. */
export const LayerGround = (props: Props) => (
  <TVFocusGuideView {...props} focusable={!useSyncExternalStore(watchLayers, isCovered)} />
);
