export { ConnectedContentOverlay } from '../../../../tolvar/layers/ConnectedContentOverlay';
export { ConnectedResizingLogo } from '../../../../tolvar/layers/ConnectedResizingLogo';
export { ConnectedTextTrack } from '../../../../tolvar/layers/ConnectedTextTrack';
export {
  ConnectedAdsIndustryIconButton,
  ConnectedAdsLearnMore,
  ConnectedAdsSkipAd,
  ConnectedBreakStatus,
  ConnectedBreakStatusContainer,
} from './ads';
export { ConnectedAnnotations, ConnectedVodAnnotations } from './annotations';
export {
  ConnectedControlBar,
  ConnectedControlBarWithControls,
} from './ConnectedControlBarWithControls';
export {
  ConnectedLoader,
  ConnectedLogo,
  ConnectedOverlay,
  ConnectedPoster,
  ConnectedTitle,
  ConnectedTooltip,
  ConnectedTopBar,
} from './layers';
export {
  ConnectedAutoplayNextCountdown,
  ConnectedForward,
  ConnectedLive,
  ConnectedNudge,
  ConnectedPlayNext,
  ConnectedPlayPause,
  ConnectedPlayPrevious,
  ConnectedRewind,
} from './playback';
export {
  ConnectedInstantReplayButton,
  ConnectedInstantReplayTitle,
  ConnectedReplayPlayer,
  ConnectedReplayWrapper,
} from './replay';
export {
  ConnectedAirPlayButton,
  ConnectedChromecastButton,
  ConnectedChromecastModal,
  ConnectedFullscreen,
  ConnectedPictureInPictureButton,
  ConnectedPictureInPictureModal,
} from './screens';
export { ConnectedSeekBar, ConnectedTime, ConnectedVolume } from './sliders';
export { ConnectedContextMenu, ConnectedErrorModal } from './tools';
export { ConnectedAudioMenu, ConnectedLevelsMenu, ConnectedTextTrackMenu } from './tracks';
