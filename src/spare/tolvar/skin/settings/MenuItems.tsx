/*
 * Lists the pages of the settings menu that have something to offer, followed by the switch for
 * playing the queue on. The settings context decides which entries show, and a click hands the
 * entry's option to the parent, which opens the page. The switch acts on the player's controls
 * directly and opens nothing.
 */
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { Toggle } from '../controls/Toggle';
import { LeadsOn, SettingsItem, SettingsSubMenu } from './blocks';
import { MenuOption } from './enums';
import { useSettingsContext } from './SettingsContext';

type Props = { onClick(option: MenuOption): void; isMenuOpen: boolean };

/** The main list. */
export function MenuItems({ onClick, isMenuOpen }: Props) {
  const { state, controls } = usePlayerContext();
  const { queueItems, isCasting, isAutoplayQueueEnabled } = state;
  const settings = useSettingsContext();
  const { hideQualityLevels, showBandwidthUsageOptions } = settings.qualityLevelsOptions;
  // With a single item there is no next one to play, and the switch is also left out while
  // casting.
  const hasQueue = queueItems.length > 1 && !isCasting;

  // The order here is the order on screen. Quality stays when the levels are hidden but the
  // bandwidth options are not, since its page can show either.
  const entries = [
    { option: MenuOption.PLAYBACK_SPEED, label: 'Playback speed', shown: settings.playbackSpeeds },
    { option: MenuOption.AUDIO_TRACKS, label: 'Audio', shown: !settings.hideAudioTracks },
    { option: MenuOption.TEXT_TRACKS, label: 'Subtitles/CC', shown: !settings.hideTextTracks },
    {
      option: MenuOption.QUALITY,
      label: 'Quality',
      shown: !hideQualityLevels || showBandwidthUsageOptions,
    },
  ];

  return (
    <SettingsSubMenu className="kq-settings-menu__menu-items" focusable={isMenuOpen}>
      {entries.map(
        ({ option, label, shown }) =>
          shown && (
            <SettingsItem key={option} onClick={() => onClick(option)}>
              <span>{label}</span>
              <LeadsOn />
            </SettingsItem>
          ),
      )}
      {!settings.hideAutoplayQueueToggle && hasQueue && (
        <SettingsItem
          isActive={isAutoplayQueueEnabled}
          onClick={() => controls.toggleIsAutoplayQueueEnabled()}
        >
          <span>Autoplay next</span>
          <span aria-hidden="true">
            <Toggle checked={isAutoplayQueueEnabled} focusable={false} clickable={false} />
          </span>
        </SettingsItem>
      )}
    </SettingsSubMenu>
  );
}
