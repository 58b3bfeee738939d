/*
 * Wraps the player's page in one element, lifted by a class while the playlist is open on a
 * matching route, and marks the body on Tizen while it is mounted.
 */
import { type ReactNode, useEffect } from 'react';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { isOverlayWithSubtitlesOffsetRoute } from '../../store/overlaySelectors';
import { useStore } from '../../store/useStore';
import { useDeviceSubtitleSetting } from './deviceSubtitleSetting';
import './scene.css';

type Props = {
  /** The controls are open, with the next videos below them. */
  hasOpenPlaylist: boolean;
  children?: ReactNode;
};

/** Holds all that the player's page shows. */
export function Scene({ hasOpenPlaylist, children }: Props) {
  // The hook stands first: behind hasOpenPlaylist it would be skipped in some renders, which React
  // forbids.
  const isLifted = useStore(isOverlayWithSubtitlesOffsetRoute) && hasOpenPlaylist;
  useDeviceSubtitleSetting();
  useEffect(() => {
    if (!deviceFlags.isTizen) return undefined;
    const { classList } = document.body;
    classList.add('tizen-player');
    return () => classList.remove('tizen-player');
  }, []);
  return <div className={isLifted ? 'scene videoControlsPlaylistOpen' : 'scene'}>{children}</div>;
}
