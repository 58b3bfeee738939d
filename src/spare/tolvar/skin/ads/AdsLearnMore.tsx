/*
 * Shows a button that leads to the page of the ad now playing. An effect sets its classes by hand,
 * because the width it needs for the ad's frame can only be read from the drawn element. A click
 * tells the Yospace plugin, if there is one, before the page opens.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import type { Player } from '../../../../tolvar/player/Player';
import {
  isGoogleImaClientSidePlugin,
  isGoogleImaDaiPlugin,
  isYospaceSsaiPlugin,
} from '../../../../tolvar/plugins/guards';
import '../base.css';
import { OpenInNewIcon } from '../icons/WebSkinIcons';
import './ads.css';
import { isPage, openPage } from './openPage';

type Props = {
  label?: string;
  player?: Player;
  /** An ad with a page of its own is playing. */
  isPlayingBreak?: boolean;
  clickThroughUrl?: string;
  isHidden?: boolean;
  icon?: ReactNode;
};

/** Google's ads are drawn in a frame that would cover the button. */
function findAdFrame(player: Player) {
  const plugins = [
    player.findPlugin(isGoogleImaDaiPlugin),
    player.findPlugin(isGoogleImaClientSidePlugin),
  ];
  // The first active plugin decides, and the DAI one is asked first. Without an active plugin, a
  // container or a frame the result is empty.
  return plugins
    .find((plugin) => plugin?.getIsActive())
    ?.getAdContainer()
    ?.querySelector('iframe');
}

export function AdsLearnMore(props: Props) {
  const { label = 'Learn More', icon = <OpenInNewIcon /> } = props;
  const { player, isPlayingBreak, clickThroughUrl, isHidden } = props;
  const element = useRef<HTMLButtonElement>(null);

  useEffect(() => {
    const info = element.current;
    if (!player || !info) return;
    const isShown = !isHidden && !!isPlayingBreak;
    info.classList.toggle('kq-ad__info--in', isShown);
    if (!isShown) return;
    const frame = findAdFrame(player);
    // The frame gets the button's own width, measured after the class that shows it has been set.
    if (frame) frame.style.width = `${info.clientWidth}px`;
    info.classList.toggle('kq-ad__info--clickthrough', !!clickThroughUrl);
  }, [player, isHidden, isPlayingBreak, clickThroughUrl]);

  const open = () => {
    // An address that isn't http or https is neither reported nor opened.
    if (!isPage(clickThroughUrl)) return;
    player?.findPlugin(isYospaceSsaiPlugin)?.onClickThroughClicked();
    openPage(clickThroughUrl);
  };
  return (
    <button type="button" ref={element} className="kq-ad__info" onClick={open}>
      <span className="kq-ad__info-label">{label}</span>
      {icon}
    </button>
  );
}
