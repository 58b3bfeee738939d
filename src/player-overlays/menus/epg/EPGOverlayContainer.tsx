/*
 * Wraps the programme sidebar in the player's full-screen menu container, aligned at its end, and
 * redraws it only for chosen props.
 */
import { memo } from 'react';
import type { Id } from '../../../data/content/types';
import type { MenuOverlayProps } from '../../../playback/screen/types';
import { MenuOverlayContainer } from '../MenuOverlayContainer';
import { EPGSidebar } from './EPGSidebar';

type Props = MenuOverlayProps & { channelId?: Id; epgId?: Id };

export const EPGOverlayContainerBase = ({ channelId, epgId, ...menu }: Props) => (
  <MenuOverlayContainer {...menu} fullScreen alignAtEnd>
    <EPGSidebar
      channelId={channelId}
      epgId={epgId}
      closeOverlay={() => menu.animateMenuOverlay(false)}
    />
  </MenuOverlayContainer>
);

/**
 * Compared one by one with ===. Props outside this list can change without a redraw, so whatever
 * the menu comes to depend on belongs here too.
 */
const REDRAWN_FOR = [
  'isVideoPaused',
  'showNextOverlay',
  'showMenuOverlay',
  'isMenuOverlayAnimating',
  'showVideoOverlay',
  'epgId',
  'channelId',
] as const;

/** The channel's programmes, over the half of its picture. */
export const EPGOverlayContainer = memo(EPGOverlayContainerBase, (before, after) =>
  REDRAWN_FOR.every((name) => before[name] === after[name]),
);
