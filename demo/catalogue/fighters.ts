/*
 * Answers with one fighter's statistics, taken from a text table that is read once when the module
 * loads. The lookup goes by id, the remaining cells are picked by position and turned into
 * numbers, and metric values are worked out from pounds and inches on each call. An unknown id
 * gives undefined.
 */
import { picture } from './pictures.ts';
import { readTable } from './table.ts';

// id | first name | last name | wins | losses | draws | age | pounds | inches | reach | streak | by ko | by submission | strikes a minute | takedowns | last fight | outcome | method | opponent
const fighters = readTable(`
101 | Jonna | Tarrow | 14 | 2 | 0 | 27 | 125 | 65 | 66.5 | 5 | 6 | 3 | 4.82 | 1.4 | 2026-08-15 | WIN | KO_TKO | Vera Holm
102 | Sanne | Lindqvale | 11 | 4 | 1 | 31 | 125 | 67 | 68 | 1 | 2 | 7 | 3.1 | 3.65 | 2026-06-20 | LOSS | DECISION_SPLIT | Aino Marsh
103 | Teddy | Okello-Marsh | 21 | 6 | 0 | 34 | 185 | 73.5 | 76 | 3 | 15 | 1 | 5.4 | 0.6 | 2026-09-05 | WIN | TKO_STOPPAGE | Bram Teel
104 | Ilya | Dravik | 18 | 3 | 2 | 29 | 185 | 72 | 74.5 | 0 | 4 | 9 | 2.95 | 4.1 | 2026-05-02 | DRAW | DECISION_MAJORITY | Karl Stenn
105 | Gus | Fennimore | 9 | 0 | 0 | 23 | 155 | 70 | 71 | 9 | 5 | 4 | 4.1 | 2.2 | 2026-10-10 | WIN | SUBMISSION | Piet Loom
106 | Otto | Brusk | 26 | 11 | 1 | 38 | 155 | 68 | 69 | 0 | 17 | 2 | 3.77 | 0.9 | 2026-07-18 | NO_CONTEST | OVERTURNED | Ned Farrow
`);

/**
 * Keeps one decimal: 66.5 inches of reach are 168.91 cm, which becomes 1689.1, then 1689, then
 * 168.9.
 */
const round = (value: number) => Math.round(value * 10) / 10;

/** The statistics of a fighter, in the form of the external table. */
export function fighterProfile(wanted: string, origin: string) {
  // Ids are compared as text, so '101' finds a row and '0101' does not.
  const row = fighters.find(([id]) => id === wanted);
  if (!row) return undefined;
  const [id = '', firstName, lastName, ...rest] = row;
  // After the id and both names are taken off, positions 0 to 6 are wins to reach, so a new column
  // before the streak shifts every slice below. The zero defaults cover cells absent from a short
  // row, not text that fails to parse, which becomes NaN.
  const [wins, losses, draws, age, weight = 0, height = 0, armReach = 0] = rest
    .slice(0, 7)
    .map(Number);
  const [winsStreak, winsByKo, winsBySubmission, landedPerMin, takedownAvg] = rest
    .slice(7, 12)
    .map(Number);
  const [date, outcome, winMethod, opponent = ''] = rest.slice(12);
  // Splits at each space and keeps two parts: 'Vera Holm' gives Vera and Holm, and a third word
  // would be dropped.
  const [opponentFirst, opponentLast] = opponent.split(' ');
  const imgUrl = picture(origin, 'avatar', `fm${id}`);
  return {
    fighterID: Number(id),
    externalSource: { id: Number(id) },
    firstName,
    lastName,
    wins,
    losses,
    draws,
    age,
    weight,
    weightMetric: round(weight * 0.4536),
    height,
    heightMetric: round(height * 2.54),
    armReach,
    armReachMetric: round(armReach * 2.54),
    fighterGallery: ['RED_CORNER', 'BLUE_CORNER', 'PROFILE_PHOTO'].map((mediaType) => ({
      mediaType,
      imgUrl,
    })),
    fights: [
      { date, outcome, winMethod, opponent: { firstName: opponentFirst, lastName: opponentLast } },
    ],
    records: { winsStreak, winsByKo, winsBySubmission },
    significantStrikes: { landedPerMin },
    grappling: { takedownAvg },
  };
}
