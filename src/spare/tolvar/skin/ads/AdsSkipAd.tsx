/*
 * Draws the skip button of an ad: a countdown first, then a label that can be clicked. The time
 * comes from breakStatus, but only isBreakSkippable decides whether a click counts.
 */
import type { ReactNode } from 'react';
import type { BreakStatus } from '../../../../tolvar/container/playerTime';
import type { Player } from '../../../../tolvar/player/Player';
import { isGoogleImaClientSidePlugin } from '../../../../tolvar/plugins/guards';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import { AdsSkipAdIcon } from '../icons/WebSkinIcons';
import './ads.css';

type Props = {
  breakStatus?: BreakStatus;
  isBreakSkippable?: boolean;
  isOverlayActive?: boolean;
  onClick(): void;
  player?: Player;
  icon?: ReactNode;
  label?: string;
  labelPattern?: string;
};

/** Counts down to the moment from which it skips the ad. */
export function AdsSkipAd(props: Props) {
  const { breakStatus, isBreakSkippable = false, isOverlayActive, onClick, player } = props;
  const { label = 'Skip Ad', labelPattern = 'Skip in %REMAINING%s' } = props;
  // A missing status or value becomes -1, which stands for an ad that can't be skipped. 0 still
  // draws the button, as "Skip in 0s", until isBreakSkippable is set.
  const { whenSkippable = -1 } = breakStatus ?? {};
  // These ads bring a button of their own.
  const skipsItself = player?.findPlugin(isGoogleImaClientSidePlugin)?.getIsPlayingLinearBreak();
  if (whenSkippable < 0 || skipsItself) return null;
  // With aria-disabled the button keeps its focus and still gets clicks, so the handler has to
  // check the flag itself.
  return (
    <button
      type="button"
      aria-disabled={!isBreakSkippable}
      className={css('kq-skip-ad-container', {
        'kq-skip-ad-container__overlay-active': isOverlayActive,
        'kq-skip-ad-container__skippable': isBreakSkippable,
      })}
      onClick={() => isBreakSkippable && onClick()}
    >
      <span>
        {isBreakSkippable ? label : labelPattern.replace('%REMAINING%', String(whenSkippable))}
      </span>
      {isBreakSkippable && (props.icon ?? <AdsSkipAdIcon />)}
    </button>
  );
}
