import { picture } from './pictures.ts';
import { readTable } from './table.ts';

const MINUTE = 60_000;
/** The match has come this far when the service starts: there is something to see, and more to come. */
const MINUTES_PLAYED = 67;
const BREAK_MINUTES = 17;

const home = { id: 'rovers', name: 'Averley Rovers' };
const away = { id: 'owls', name: 'Dunmarrow Owls' };
export const teams = [home, away];

export const MATCH = {
  id: '4207',
  /** The live item that shows it. */
  eventId: 2028,
  title: `${home.name} - ${away.name}`,
  description: 'A full house, a new pitch and two teams that cannot stand each other.',
};

// minute | kind | period | team | player | player coming on | minutes added
const story = readTable(`
0 | START_PHASE | FIRST_HALF
9 | GOAL | FIRST_HALF | owls | Fennimore
23 | YELLOW_CARD | FIRST_HALF | rovers | Tarrow
31 | GOAL_PENALTY | FIRST_HALF | rovers | Okello-Marsh
45 | INJURY_TIME | FIRST_HALF | | | | 2
47 | END_PHASE | FIRST_HALF
45 | START_PHASE | SECOND_HALF
52 | SUBSTITUTION | SECOND_HALF | owls | Brusk | Lindqvale
58 | GOAL_OWN | SECOND_HALF | rovers | Dravik
64 | PENALTY_MISSED | SECOND_HALF | rovers | Tarrow
68 | GOAL | SECOND_HALF | rovers | Tarrow
71 | YELLOW_CARD | SECOND_HALF | owls | Holm
75 | SUBSTITUTION | SECOND_HALF | rovers | Okello-Marsh | Teel
81 | RED_YELLOW_CARD | SECOND_HALF | owls | Holm
86 | GOAL | SECOND_HALF | rovers | Teel
90 | INJURY_TIME | SECOND_HALF | | | | 4
94 | END_PHASE | SECOND_HALF
`);

/** Everything that happens in the match, each event with its moment. */
export const matchEvents = (startedAt: number) => {
  const kickOff = startedAt - (MINUTES_PLAYED + BREAK_MINUTES) * MINUTE;
  return story.map(([minute, type, periodName, team, player, playerOn, added], index) => {
    const sinceKickOff = Number(minute) + (periodName === 'SECOND_HALF' ? BREAK_MINUTES : 0);
    return {
      id: `${MATCH.id}-${index + 1}`,
      type,
      periodName,
      gameClockSec: Number(minute) * 60,
      injuryMinute: Number(added ?? 0),
      time: new Date(kickOff + sinceKickOff * MINUTE).toISOString(),
      vodTime: sinceKickOff * 60,
      ...(team && { teamFromId: team }),
      ...(player && { playerFrom: { lastName: player } }),
      ...(playerOn && { playerTo: { lastName: playerOn } }),
    };
  });
};

/** The match as it stands. */
export function matchSoFar(startedAt: number, now: number, origin: string) {
  const [homeTeam, awayTeam] = teams.map(({ id, name }) => ({
    id,
    name,
    logo: picture(origin, 'crest', id),
  }));
  const events = matchEvents(startedAt).filter(({ time }) => Date.parse(time) <= now);
  return { homeTeam, awayTeam, events };
}
