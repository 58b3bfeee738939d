import { useContext } from 'react';
import { ScreenContainerContext } from '../focus/ScreenContainer';
import { Styles } from '../theme/styles';
import { HeroVideoContext } from './HeroVideoContext';

/** The width beside the sidebar; a full-screen preview lies over the sidebar too. */
export function useVisibleContainerWidth() {
  const { hasSidebar } = useContext(ScreenContainerContext);
  const { isFullScreen } = useContext(HeroVideoContext);
  const isSidebarInSight = hasSidebar && !isFullScreen;
  return {
    visibleWidth: Styles.DEVICE_WIDTH - (isSidebarInSight ? Styles.SIDEBAR_COLLAPSED : 0),
  };
}
