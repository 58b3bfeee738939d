/*
 * Places the programme sidebar in the player's full-screen menu container or in a hosted menu half
 * a screen wide. Both pass on only the ids of the source; the sidebar fetches for itself. The
 * player's form is memoised on a fixed list of props.
 */
import { memo } from 'react';
import type { Id } from '../../../data/content/types';
import type { MenuOverlayProps } from '../../../playback/screen/types';
import { Styles } from '../../../theme/styles';
import { HostedMenu, type HostedPayload } from '../HostedMenu';
import { MenuOverlayContainer } from '../MenuOverlayContainer';
import { EPGSidebar } from './EPGSidebar';

type Source = { channelId?: Id; epgId?: Id };

const EPGOverlayContainerBase = ({ channelId, epgId, ...menu }: MenuOverlayProps & Source) => (
  <MenuOverlayContainer {...menu} fullScreen alignAtEnd>
    <EPGSidebar channelId={channelId} epgId={epgId} />
  </MenuOverlayContainer>
);

/**
 * The props compared before a redraw. A change in one that is not named here draws nothing by
 * itself, so a new prop that affects the picture has to be added.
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

/**
 * Half the screen, the same width that the sidebar's panel gives itself.
 */
export const EPGOverlay = ({
  payload: { navigation, channelId, epgId },
}: {
  payload: HostedPayload & Source;
}) => (
  <HostedMenu navigation={navigation} width={Styles.DEVICE_WIDTH / 2}>
    {() => <EPGSidebar channelId={channelId} epgId={epgId} />}
  </HostedMenu>
);
