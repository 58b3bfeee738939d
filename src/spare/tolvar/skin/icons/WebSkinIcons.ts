import './icons.css';

export {
  AdsSkipAdIcon,
  CaretDown,
  CheckIcon,
  ChevronLeft,
  ChevronRight,
  Close,
  CogIcon,
  HeadphonesIcon,
  InfoIcon,
  OpenInNewIcon,
  ShareIcon,
  TextTracksIcon,
} from './menuIcons';
export {
  ForwardIcon,
  ForwardTenIcon,
  InstantReplayIcon,
  NudgeBackwardIcon,
  NudgeForwardIcon,
  PauseIcon,
  PlayIcon,
  PlayNextIcon,
  PlayPreviousIcon,
  ReplayIcon,
  ReplayTenIcon,
  RewindIcon,
} from './playbackIcons';
export {
  AirPlayConnectedIcon,
  AirPlayDisconnectedIcon,
  AirPlayIcon,
  CastConnectedIcon,
  CastConnectingIcon,
  CastDisconnectedIcon,
  ChromecastIcon,
  EnterFullscreenIcon,
  ExitFullscreenIcon,
  PictureInPictureIcon,
} from './screenIcons';
export { VolumeIcon } from './VolumeIcon';
