/*
 * Picks the settings page for the chosen option and draws nothing if none is chosen. It checks the
 * settings context again on each render, so an open page disappears when, for example, casting
 * starts and its choice is gone. The pages share goBack and collapseOnSelection; only the text
 * tracks also report an item of their own.
 */
import { MenuOption, type SubMenuItem } from './enums';
import { AudioTracks } from './pages/AudioTracks';
import { BandwidthUsageOptions } from './pages/BandwidthUsageOptions';
import { Levels } from './pages/Levels';
import { PlaybackSpeed } from './pages/PlaybackSpeed';
import { useSettingsContext } from './SettingsContext';
import { TextTracks } from './text-tracks/TextTracks';

type Props = {
  activeMenu?: MenuOption;
  goBack(): void;
  selectSubMenuItem(item?: SubMenuItem): void;
};

/** The page that was chosen, for as long as the player has something to offer on it. */
export function SubMenu({ activeMenu, goBack, selectSubMenuItem }: Props) {
  const settings = useSettingsContext();
  const { collapseOnSelection, playbackSpeeds, hideTextTracks, hideAudioTracks } = settings;
  const { hideQualityLevels, ...quality } = settings.qualityLevelsOptions;
  const common = { collapseOnSelection, goBack };

  switch (activeMenu) {
    case MenuOption.PLAYBACK_SPEED:
      if (!playbackSpeeds?.length) return null;
      return <PlaybackSpeed {...common} playbackSpeeds={playbackSpeeds} />;
    case MenuOption.QUALITY:
      // The full list of levels comes first. The bandwidth options get a page of their own only
      // when the levels are hidden.
      if (!hideQualityLevels) return <Levels {...common} {...quality} />;
      return quality.showBandwidthUsageOptions && <BandwidthUsageOptions {...common} />;
    case MenuOption.TEXT_TRACKS:
      return !hideTextTracks && <TextTracks {...common} selectSubMenuItem={selectSubMenuItem} />;
    case MenuOption.AUDIO_TRACKS:
      return !hideAudioTracks && <AudioTracks {...common} />;
    default:
      return null;
  }
}
