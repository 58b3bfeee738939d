import type { FighterMediaTypes, FightOutcome, WinMethod } from './enums';

type ExternalSource = { id: string | number };

/** One fighter as the statistics table has them; any part can be missing. */
export type FighterProfile = {
  fighterID: string | number;
  externalSource?: ExternalSource;
  firstName?: string;
  lastName?: string;
  wins?: number;
  losses?: number;
  draws?: number;
  age?: number;
  /** Pounds, inches and inches; each with its metric twin. */
  weight?: number;
  weightMetric?: number;
  height?: number;
  heightMetric?: number;
  armReach?: number;
  armReachMetric?: number;
  fighterGallery?: { mediaType: FighterMediaTypes; imgUrl?: string }[];
  /** The first is the last one fought. */
  fights?: {
    date?: string | number[];
    outcome?: FightOutcome;
    winMethod?: WinMethod;
    opponent?: { firstName?: string; lastName?: string };
  }[];
  records?: { winsStreak?: number; winsByKo?: number; winsBySubmission?: number };
  significantStrikes?: { landedPerMin?: number };
  grappling?: { takedownAvg?: number };
};

/** One fight of a fight card; the red corner comes first. */
export type SubEvent = {
  id: string | number;
  title?: string;
  details?: {
    participants?: {
      /** "fm" and the id that the statistics table knows. */
      fighterId?: string;
      name?: string;
      description?: string;
      thumbnailUrl?: string;
    }[];
  };
};
