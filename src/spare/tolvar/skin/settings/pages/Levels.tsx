/*
 * Shows the quality levels, or in their place the simplified choice, which the second button of
 * the heading opens. `Levels` holds which of the two is shown, while `LevelsList` draws the rows
 * and passes a choice on to the player.
 */
import { useRef, useState } from 'react';
import { usePlayerContext } from '../../../../../tolvar/container/usePlayerContext';
import { BandwidthUsage } from '../../../../../tolvar/player/enums';
import type { QualityLevel } from '../../../../../tolvar/player/types';
import { getLevelLabel, isActiveLevel } from '../../pieces/tracks';
import { SettingsChoice, SettingsNavHeading, SettingsSubHeading, SettingsSubMenu } from '../blocks';
import { BandwidthUsageOptions } from './BandwidthUsageOptions';

type Props = {
  collapseOnSelection: boolean;
  goBack(): void;
  showBitrate: boolean;
  showLevelVariants: boolean;
  showBandwidthUsageOptions: boolean;
};

function LevelsList({ collapseOnSelection, goBack, showBitrate, showLevelVariants }: Props) {
  const { state, controls } = usePlayerContext();
  const { levels, level, levelVariant, levelVariants } = state;

  const choose = (next: QualityLevel, variant: number) => {
    controls.setLevel(next, variant);
    // A level picked by hand ends a mode such as data saver, which would otherwise stay ticked on
    // the simplified page.
    controls.setCurrentBandwidthUsage(BandwidthUsage.AUTO);
    if (collapseOnSelection) goBack();
  };

  // The variant decides both the tick and what a press sets: 720p in the second column calls
  // `setLevel(entry, 1)`.
  const getItems = (currentVariant: number) =>
    levels.map((entry) => (
      <SettingsChoice
        key={entry.id}
        label={getLevelLabel(entry, showBitrate)}
        isActive={isActiveLevel({
          currentBitrate: level?.bitrate,
          levelBitrate: entry.bitrate,
          showLevelVariants,
          currentVariant,
          levelVariant,
        })}
        onClick={() => choose(entry, currentVariant)}
      />
    ));

  // Without variants to tell apart there is one plain list, and its rows stand for variant 0.
  if (!showLevelVariants || levelVariants <= 1) return getItems(0);
  return (
    <div className="kq-settings-menu__multi">
      {Array.from({ length: levelVariants }, (_, variant) => (
        <ul
          // biome-ignore lint/suspicious/noArrayIndexKey: a variant is its place.
          key={variant}
          // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: a menu is a list.
          role="menu"
        >
          <SettingsSubHeading useListItem>
            {variant === 0 ? 'Primary' : 'Backup'}
          </SettingsSubHeading>
          {getItems(variant)}
        </ul>
      ))}
    </div>
  );
}

export function Levels(props: Props) {
  const { collapseOnSelection, goBack, showBandwidthUsageOptions } = props;
  const [isSimplified, setIsSimplified] = useState(false);
  // Shared by two: the heading puts its back button in it, and the page gives that button the
  // focus.
  const backRef = useRef<HTMLButtonElement>(null);

  // Nothing here sets `isSimplified` back, so `goBack` leaves the quality page altogether and
  // doesn't return to the levels.
  if (isSimplified) return <BandwidthUsageOptions {...{ collapseOnSelection, goBack }} />;
  return (
    <SettingsSubMenu refObject={backRef}>
      <SettingsNavHeading
        label="Quality"
        goBack={goBack}
        backRef={backRef}
        more={
          showBandwidthUsageOptions && { label: 'Simplified', open: () => setIsSimplified(true) }
        }
      />
      <LevelsList {...props} />
    </SettingsSubMenu>
  );
}
