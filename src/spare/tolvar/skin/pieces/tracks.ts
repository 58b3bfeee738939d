import type { QualityLevel, TextTrack } from '../../../../tolvar/player/types';

type Level = Pick<QualityLevel, 'height' | 'bitrate'> & { label?: string };

/** "720p (2500kbps)"; the engine's own choice keeps its name. */
export function getLevelLabel({ label, height, bitrate }: Level, showBitrate = true): string {
  if (label?.toLowerCase() === 'auto') return label;
  return showBitrate ? `${height}p (${Math.round(bitrate / 1000)}kbps)` : `${height}p`;
}

type LevelChoice = {
  currentBitrate?: number;
  levelBitrate: number;
  showLevelVariants?: boolean;
  /** The one that the list is about. */
  currentVariant?: number;
  levelVariant?: number;
};

export function isActiveLevel(choice: LevelChoice): boolean {
  const { currentBitrate, levelBitrate, showLevelVariants, currentVariant, levelVariant } = choice;
  return currentBitrate === levelBitrate && (!showLevelVariants || currentVariant === levelVariant);
}

/** The kinds that there are, in order of first appearance. */
export const getTextTrackTypes = (tracks: readonly TextTrack[] = []): string[] => [
  ...new Set(tracks.map(({ kind }) => kind)),
];
