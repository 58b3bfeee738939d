/*
 * Offers the quality levels, either as one list or as a section for each variant of the stream.
 * `getItems` builds the entries for both forms, and the menu components draw them. Being wrapped
 * in `memo`, the menu is redrawn when a prop is a new value, not when the `levels` array is
 * changed in place.
 */
import { memo, type ReactNode } from 'react';
import type { QualityLevel } from '../../../../tolvar/player/types';
import { CogIcon } from '../icons/WebSkinIcons';
import { getLevelLabel, isActiveLevel } from '../pieces/tracks';
import { Menu, MultiMenu, type SkinMenuItem } from './Menu';

type Props = {
  levels?: QualityLevel[];
  level?: QualityLevel;
  setLevel(level: QualityLevel, variant?: number): void;
  showLevelVariants?: boolean;
  showBitrate?: boolean;
  levelVariant?: number;
  levelVariants?: number;
  icon?: ReactNode;
};

/**
 * `currentVariant` is the variant whose section is being built, while `levelVariant` in the props
 * is the one in use. The plain list has no section, so `setLevel` then gets undefined as its
 * variant.
 */
function getItems(props: Props, currentVariant?: number): SkinMenuItem[] {
  const { levels = [], level, setLevel, showLevelVariants, showBitrate, levelVariant } = props;
  // Sorting works in place, so the copy protects the caller's array. Taller levels come first and
  // bitrate settles ties: 720 at 3,000,000, 720 at 2,000,000, then 360.
  return [...levels]
    .sort((a, b) => b.height - a.height || b.bitrate - a.bitrate)
    .map((entry) => ({
      label: getLevelLabel(entry, showBitrate),
      onClick: () => setLevel(entry, currentVariant),
      isActive: isActiveLevel({
        currentBitrate: level?.bitrate,
        levelBitrate: entry.bitrate,
        showLevelVariants,
        currentVariant,
        levelVariant,
      }),
    }));
}

export const LevelsMenu = memo((props: Props) => {
  const { levels, showLevelVariants, levelVariants, icon } = props;
  if (showLevelVariants) {
    // One level is enough here, as it may be offered by several variants.
    if (!levels?.length) return null;
    return (
      <MultiMenu
        name="Quality"
        className="kq-menu--levels kq-menu--multi-levels kq-menu--with-check"
        icon={<CogIcon />}
        headings={['Primary', 'Backup']}
        sections={Array.from({ length: levelVariants ?? 0 }, (_, variant) =>
          getItems(props, variant),
        )}
      />
    );
  }
  const items = getItems(props);
  // One quality and the automatic choice are no choice.
  if (items.length <= 2) return null;
  return (
    <Menu
      name="Quality"
      className="kq-menu--levels kq-menu--with-check"
      icon={icon ?? <CogIcon />}
      items={items}
    />
  );
});
