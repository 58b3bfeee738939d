/*
 * Feeds the advertising parts of the skin from the player. Each adapter turns context values into
 * the props of one component; state and actions come from the player context, the progress of the
 * break from the time context. An adapter that returns false or undefined has no props to give,
 * and its component is not drawn.
 */
import {
  usePlayerContext,
  usePlayerTimeContext,
} from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import { AdsIndustryIconButton } from '../ads/AdsIndustryIconButton';
import { AdsLearnMore } from '../ads/AdsLearnMore';
import { AdsSkipAd } from '../ads/AdsSkipAd';
import { BreakStatus, BreakStatusContainer } from '../ads/BreakStatus';

export const ConnectedAdsIndustryIconButton = connect(AdsIndustryIconButton, () => {
  const { isPlayingBreak, adIndustryIcon, isOverlayActive } = usePlayerContext().state;
  // Takes both a running break and an icon; with either one lacking the result is false.
  return isPlayingBreak && !!adIndustryIcon && { industryIcon: adIndustryIcon, isOverlayActive };
});

export const ConnectedAdsLearnMore = connect(AdsLearnMore, () => {
  const { player, state } = usePlayerContext();
  // The prop isPlayingBreak below is filled from isPlayingClickableBreak, not from the state of
  // its own name that the icon reads. Hidden means casting without a link: while casting with a
  // link, or when not casting, isHidden is false.
  const { isCasting, clickThroughUrl, isPlayingClickableBreak } = state;
  return {
    player,
    isHidden: isCasting && !clickThroughUrl,
    isPlayingBreak: isPlayingClickableBreak,
    clickThroughUrl,
  };
});

export const ConnectedAdsSkipAd = connect(AdsSkipAd, () => {
  const { player, state, controls } = usePlayerContext();
  const { isOverlayActive, isBreakSkippable } = state;
  const { breakStatus } = usePlayerTimeContext();
  return {
    isOverlayActive,
    breakStatus,
    isBreakSkippable,
    onClick: controls.skipCurrentAd,
    player,
  };
});

export const ConnectedBreakStatus = connect(BreakStatus, () => {
  const { breakStatus } = usePlayerTimeContext();
  // Outside a break there is no status, and taking it apart below would throw.
  if (!breakStatus) return undefined;
  const { breakClipCount, breakClipIndex } = breakStatus;
  const { currentBreakClipDuration, currentBreakClipTime } = breakStatus;
  return { breakClipCount, breakClipIndex, currentBreakClipDuration, currentBreakClipTime };
});

export const ConnectedBreakStatusContainer = connect(BreakStatusContainer, () => ({
  isOverlayActive: usePlayerContext().state.isOverlayActive,
}));
