/*
 * Offers three ways of using the bandwidth in place of a list of levels. A press goes through
 * `choose`, which sets the mode, may set the level too, and then leads back if the caller wants
 * that.
 */
import { usePlayerContext } from '../../../../../tolvar/container/usePlayerContext';
import { AUTO_LEVEL } from '../../../../../tolvar/player/defaultConfig';
import { BandwidthUsage } from '../../../../../tolvar/player/enums';
import { SettingsChoice, SettingsHeading, SettingsSubMenu } from '../blocks';

/**
 * Without `goBack` the page has no heading, and a choice leaves it open.
 */
type Props = { collapseOnSelection: boolean; goBack?(): void };

const MODES = [
  { label: 'Auto', mode: BandwidthUsage.AUTO },
  { label: 'Data saver', mode: BandwidthUsage.DATA_SAVER },
  { label: 'Higher picture quality', mode: BandwidthUsage.HIGHER_PICTURE_QUALITY },
];

/** Quality for those who don't think in lines and bits. */
export function BandwidthUsageOptions({ collapseOnSelection, goBack }: Props) {
  const { state, controls } = usePlayerContext();
  const { bandwidthUsage, levels } = state;

  const choose = (mode: BandwidthUsage) => {
    controls.setCurrentBandwidthUsage(mode);
    // The level is taken from the player's own list; if that has no automatic one, data saver
    // changes the mode alone.
    const automatic = levels.find(({ id }) => id === AUTO_LEVEL.id);
    if (mode === BandwidthUsage.DATA_SAVER && automatic) controls.setLevel(automatic);
    if (collapseOnSelection) goBack?.();
  };

  return (
    <SettingsSubMenu>
      {goBack && <SettingsHeading onClick={goBack}>Simplified Quality</SettingsHeading>}
      {MODES.map(({ label, mode }) => (
        <SettingsChoice
          key={mode}
          label={label}
          isActive={mode === bandwidthUsage}
          onClick={() => choose(mode)}
        />
      ))}
    </SettingsSubMenu>
  );
}
