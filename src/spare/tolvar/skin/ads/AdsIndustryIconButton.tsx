/*
 * Draws an ad's icon as a button at one of the named places and opens the ad's page on a click. A
 * click first reports to the ad, then opens the page, then hides the icon until another icon
 * object comes in.
 */
import { useState } from 'react';
import type { AdIndustryIcon } from '../../../../tolvar/container/playerState';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './ads.css';
import { isPage, openPage } from './openPage';

type Props = { industryIcon?: AdIndustryIcon; isOverlayActive?: boolean };

const PLACES = ['left', 'right', 'top', 'bottom'];
/**
 * Anything but the four names falls back to the usual side: a yPosition of "12px" gives "bottom".
 */
const getPlace = (wanted: string | undefined, usual: string) =>
  wanted && PLACES.includes(wanted) ? wanted : usual;

/** The small mark of an ad. It goes once its page has been opened. */
export function AdsIndustryIconButton({ industryIcon, isOverlayActive }: Props) {
  const [seen, setSeen] = useState({ icon: industryIcon, isClicked: false });
  // Setting state during rendering makes React start over at once, so a click on the last icon
  // can't hide the next. Icons are compared by identity, not by content.
  if (seen.icon !== industryIcon) setSeen({ icon: industryIcon, isClicked: false });
  if (!industryIcon || seen.isClicked) return null;

  const { clickThroughUrl, onClickThrough, xPosition, yPosition, width, height } = industryIcon;
  const { staticResource, hoverText = '' } = industryIcon;
  const open = () => {
    if (!isPage(clickThroughUrl)) return;
    onClickThrough?.();
    openPage(clickThroughUrl);
    setSeen({ icon: industryIcon, isClicked: true });
  };
  return (
    <button
      type="button"
      aria-label={hoverText || 'Why this ad'}
      className={css(
        'kq-ad__industry-icon',
        `kq-ad__industry-icon--${getPlace(xPosition, 'right')}-${getPlace(yPosition, 'bottom')}`,
        { 'kq-ad__industry-icon__overlay-active': isOverlayActive && yPosition === 'bottom' },
      )}
      style={{ width, height }}
      disabled={!isPage(clickThroughUrl)}
      onClick={open}
    >
      {staticResource && (
        <img src={staticResource} className="kq-ad__industry-icon--img" title={hoverText} alt="" />
      )}
    </button>
  );
}
