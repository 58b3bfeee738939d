/*
 * The player's own face, for pages with a pointer: plain components, the ones that are joined to the
 * player's container, icons and settings. Nothing else of the skin is used from outside.
 */

export {
  TEXT_TRACK_TEXT_CLASSNAME,
  TEXT_WRAPPER_CONTAINER_CLASSNAME,
} from '../../../tolvar/captions/drawCue';
export { ContentOverlay } from '../../../tolvar/layers/ContentOverlay';
export { Logo } from '../../../tolvar/layers/Logo';
export {
  TEXT_CONTAINER_CLASSNAME,
  TEXT_WRAPPER_CLASSNAME,
  TEXT_WRAPPER_CLASSNAME_DEFAULT,
  TextTrack,
} from '../../../tolvar/layers/TextTrack';
export { AdsIndustryIconButton } from './ads/AdsIndustryIconButton';
export { AdsLearnMore } from './ads/AdsLearnMore';
export { AdsSkipAd } from './ads/AdsSkipAd';
export {
  BreakStatus,
  BreakStatusContainer,
  BreakStatusVariables,
  DEFAULT_LABEL_PATTERN,
} from './ads/BreakStatus';
export { ConnectedAudioLang } from './audio-only/ConnectedAudioLang';
export { ConnectedAudioOnlyOverlay } from './audio-only/ConnectedAudioOnlyOverlay';
export { ConnectedThumbnail } from './audio-only/ConnectedThumbnail';
export { COUNTDOWN_DEFAULT_LABELS, CountDown } from './audio-only/CountDown';
export { Image } from './audio-only/Image';
export * from './connected';
export { ContextMenu } from './context-menu/ContextMenu';
export { ContextMenuIcon, ContextMenuItem } from './context-menu/ContextMenuItem';
export {
  CopyImaStreamId,
  CopyStreamUrl,
  DEFAULT_OPTIONS,
  LoopVideo,
  ToggleStats,
} from './context-menu/options';
export { Annotations } from './controls/Annotations';
export { AutoplayNextCountdown } from './controls/AutoplayNextCountdown';
export {
  AirPlayButton,
  ChromecastButton,
  Forward,
  Fullscreen,
  PictureInPictureButton,
  PlayNext,
  PlayPause,
  PlayPrevious,
  Rewind,
} from './controls/buttons';
export {
  CenterControls,
  ControlBar,
  ControlBarSection,
  ControlBarSectionPosition,
} from './controls/ControlBar';
export { Live } from './controls/Live';
export { Nudge } from './controls/Nudge';
export {
  DEFAULT_DELIMITER,
  DEFAULT_TIME_LABEL_PATTERN,
  Time,
  TimeVariables,
} from './controls/Time';
export { Title } from './controls/Title';
export { Toggle } from './controls/Toggle';
export { Tooltip, TooltipPosition } from './controls/Tooltip';
export { TopBar } from './controls/TopBar';
export { VodAnnotations } from './controls/VodAnnotations';
export { Volume } from './controls/Volume';
export { ErrorModal } from './error-modal/ErrorModal';
export * from './icons/WebSkinIcons';
export { Loader } from './layers/Loader';
export { ChromecastModal, Modal, PictureInPictureModal } from './layers/Modal';
export { OverlayLite } from './layers/OverlayLite';
export { Poster } from './layers/Poster';
export { AudioMenu } from './menus/AudioMenu';
export { LevelsMenu } from './menus/LevelsMenu';
export { Menu, MultiMenu } from './menus/Menu';
export { TextTrackMenu } from './menus/TextTrackMenu';
export { Button } from './pieces/Button';
export { Overlay } from './pieces/Overlay';
export { PlayCountdown } from './pieces/PlayCountdown';
export { Slider } from './pieces/Slider';
export { InstantReplayButton } from './replay/InstantReplayButton';
export { InstantReplayTitle } from './replay/InstantReplayTitle';
export { ReplayPlayer } from './replay/ReplayPlayer';
export { ReplayWrapper } from './replay/ReplayWrapper';
export { SeekBar } from './seek-bar/SeekBar';
export {
  SettingsActiveItem,
  SettingsHeading,
  SettingsItem,
  SettingsSubHeading,
} from './settings/blocks';
export { MenuItems } from './settings/MenuItems';
export { AudioTracks } from './settings/pages/AudioTracks';
export { Levels } from './settings/pages/Levels';
export { PlaybackSpeed } from './settings/pages/PlaybackSpeed';
export { Settings } from './settings/Settings';
export {
  SettingsContext,
  SettingsContextProvider,
  useSettingsContext,
} from './settings/SettingsContext';
export { SettingsMenu } from './settings/SettingsMenu';
export { SubMenu } from './settings/SubMenu';
export { TextTracks } from './settings/text-tracks/TextTracks';
