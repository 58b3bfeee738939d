/*
 * Reshapes a raw profile into the record that the statistics card reads. transformFighterStats is
 * the entry point and gathers what the small helpers make of single fields. Each helper has its
 * own answer for missing input: a dash, an empty text or undefined.
 */
import {
  FighterMediaTypes,
  type FightOutcome,
  FightOutcomeLabel,
  type WinMethod,
  WinMethodLabel,
} from './enums';
import type { FighterProfile } from './types';

const INCHES_PER_FOOT = 12;
const SHORTEST_STREAK = 3;

/**
 * Builds a lookup from name to label that gives undefined for a missing or unknown name.
 * Object.hasOwn keeps inherited properties out: without it 'toString' would find a function.
 */
export const labelIn =
  <Name extends string>(labels: Record<Name, string>) =>
  (name?: Name): string | undefined =>
    name && Object.hasOwn(labels, name) ? labels[name] : undefined;

const mapWinMethods = labelIn<WinMethod>(WinMethodLabel);
const mapFightOutcome = labelIn<FightOutcome>(FightOutcomeLabel);

/** "win - koTko": label keys, each translated by itself. */
function getFightResult(outcome?: FightOutcome, method?: WinMethod): string {
  // Without a known outcome the result is a dash, even if the method is known. A known outcome
  // with an unknown method stands alone, as "win".
  const result = mapFightOutcome(outcome);
  const manner = mapWinMethods(method);
  if (!result) return '-';
  return manner ? `${result} - ${manner}` : result;
}

/** 71 gives 5' 11". */
export function getHeightInFeet(height?: number): string {
  // Only a missing height gives a dash. Zero would give 0' 0", so transformFighterStats tests for
  // it before calling.
  if (height === undefined || height === null) return '-';
  // Rounded before it is split: 71.6 becomes 72 and gives 6' 0", while rounding the remainder
  // alone would give 5' 12".
  const inches = Math.round(height);
  return `${Math.floor(inches / INCHES_PER_FOOT)}' ${inches % INCHES_PER_FOOT}"`;
}

/**
 * The first picture of a type counts; the fallback covers both a type not found and an entry
 * without imgUrl.
 */
const getFighterImage = (
  gallery: FighterProfile['fighterGallery'],
  type: FighterMediaTypes,
): string => gallery?.find(({ mediaType }) => mediaType === type)?.imgUrl ?? '';

/**
 * Zero counts as not measured: 180 with ' lbs' gives "180 lbs", 0 gives no figure.
 */
const withUnit = (value: number | undefined, unit: string) => (value ? `${value}${unit}` : '');

/**
 * The default covers undefined only, but null compares as less than 3 and so gives no streak
 * either.
 */
function getStreak(winsStreak = 0) {
  return winsStreak >= SHORTEST_STREAK ? `${winsStreak}-Fight Win Streak` : undefined;
}

/** A fighter as the statistics card shows them. */
export function transformFighterStats(profile: FighterProfile) {
  const { fighterGallery, fights, records, wins, losses, draws } = profile;
  // Without fights the empty object steps in, so the four names become undefined where
  // destructuring nothing would throw.
  const { date, outcome, winMethod, opponent } = fights?.[0] ?? {};
  // externalSource passes through because getFighterByCorner pairs records with participants by
  // it. The opponent is cut to an initial and a last name, Jon Smith to "J Smith"; trim removes
  // the space left when one of them is missing.
  return {
    externalSource: profile.externalSource,
    fighterId: profile.fighterID,
    headerData: {
      redCornerPhoto: getFighterImage(fighterGallery, FighterMediaTypes.RED_CORNER),
      blueCornerPhoto: getFighterImage(fighterGallery, FighterMediaTypes.BLUE_CORNER),
      profilePhoto: getFighterImage(fighterGallery, FighterMediaTypes.PROFILE_PHOTO),
      firstName: profile.firstName,
      lastName: profile.lastName,
      record: [wins, losses, draws].map((count) => count ?? 0).join('-'),
      streak: getStreak(records?.winsStreak),
    },
    lastFight: {
      date,
      result: getFightResult(outcome, winMethod),
      outcome: mapFightOutcome(outcome),
      method: mapWinMethods(winMethod),
      opponent: opponent && `${opponent.firstName?.[0] ?? ''} ${opponent.lastName ?? ''}`.trim(),
    },
    data: {
      age: profile.age,
      weight: withUnit(profile.weight, ' lbs'),
      weightMetric: withUnit(profile.weightMetric, ' kg'),
      height: profile.height ? getHeightInFeet(profile.height) : '',
      heightMetric: withUnit(profile.heightMetric, ' cm'),
      reach: withUnit(profile.armReach, '"'),
      reachMetric: withUnit(profile.armReachMetric, ' cm'),
    },
    stats: {
      winsByKo: records?.winsByKo,
      sigStrikes: profile.significantStrikes?.landedPerMin,
      winsBySub: records?.winsBySubmission,
      takedowns: profile.grappling?.takedownAvg,
    },
  };
}

/**
 * Derived from the function, so a field added there reaches the readers of the record without a
 * second definition.
 */
export type FighterStatsRecord = ReturnType<typeof transformFighterStats>;
