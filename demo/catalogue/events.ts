/*
 * Builds the demo's live events around one moment, so that there is something running, something
 * about to begin and something to come whenever the demo is started. createEvents places hand-made
 * events shortly before or after that moment, adds the match and the test transmissions, and then
 * turns each row of the calendar into an event some days ahead. All of them pass through one inner
 * helper that fills in defaults. Times are worked out once per call and don't move on with the
 * clock; the same moment in the same time zone gives the same times again.
 */
import { MATCH } from './matches.ts';
import { readTable } from './table.ts';

/**
 * Fields without a question mark are filled for each event, with empty lists where there is
 * nothing to tell, so readers can loop over broadcasters and bouts without a check.
 */
export type LiveEvent = {
  id: number;
  title: string;
  description: string;
  genre: string;
  /**
   * Two words: a setting such as "pitch" or "harbour", then dawn, day, dusk or night.
   */
  mood: string;
  location: string;
  /** Milliseconds. */
  start: number;
  /**
   * Milliseconds like the start, and worked out from it by adding the length, so an event may well
   * end on the next day.
   */
  end: number;
  /**
   * "GRANTED" unless an event says otherwise; the only other value used here is "GEOBLOCKED". A
   * blocked event may name several broadcasters, one, or none at all, as 2061 does, so a screen
   * can't count on having one to show.
   */
  accessLevel: string;
  audioOnly: boolean;
  /** Logos by picture id; "missing" is one that can't be loaded. */
  broadcasters: { name: string; logo: string }[];
  /**
   * Filled for the two boxing nights, 2021 and 2025, and empty for the rest.
   */
  bouts: Bout[];
  epgId?: string;
  /**
   * Left out rather than false where it doesn't apply, so test for truth and not for false.
   */
  premiere?: boolean;
};

/**
 * The title repeats the surnames in the order of the fighters. It is written by hand, so a change
 * to one needs a change to the other.
 */
type Bout = {
  id: number;
  title: string;
  fighters: { id: string; name: string; from: string }[];
};

/**
 * Lengths are written in minutes and kept in milliseconds: 90 becomes 5,400,000.
 */
const MINUTE = 60_000;

// day from today | hour | minutes | genre | mood | place | title | description
const calendar = `
0 | 23 | 60 | music | sky night | Averley Observatory | Strings under the Dome | A quartet plays beneath the open roof, weather permitting and probably regardless.
1 | 11 | 90 | running | mountain dawn | Halgrin | The Goat Track Relay | Four runners a team, nine hundred metres up and one bell to ring at the top.
1 | 15 | 110 | football | pitch day | Wexholm | Wexholm Town - Ouden United | Third against fourth, and the two captains are married to each other's sisters.
1 | 20 | 110 | football | pitch night | Dunmarrow | Dunmarrow Owls - Skerrow Mariners | The Owls have not lost at home since the floodlights were repaired.
1 | 21 | 120 | music | stage night | Averley Hall | An Evening of Waltzes | The city orchestra turns, and turns, and turns. Bring a partner or borrow one.
2 | 10 | 60 | kids | harbour day | Port Averley | Pip's Big Harbour Party | Songs, tugboats and an enormous cake in the shape of a crane.
2 | 14 | 150 | rowing | river day | Lock Nine | Ouden Regatta: Heats | Thirty-two boats, one narrow bridge and a commentator who has rowed it.
2 | 19 | 110 | football | pitch dusk | Tessaly | Tessaly Stars - Halgrin Ibex | The highest derby in the league, played where the ball flies further.
3 | 12 | 60 | food | field day | Long Acre | The Great Marrow Weigh-In | Last year's champion weighed as much as its grower. He has been eating since.
3 | 18 | 90 | talk | stage dusk | Parvel Studios | The Lightkeepers: The Reunion | The cast returns to the rock, and the goat gets its own chair.
3 | 20 | 110 | football | pitch night | Port Averley | Averley Rovers - Wexholm Town | The Rovers open their new stand, all four rows of it.
4 | 9 | 240 | cycling | mountain day | Halgrin | Tour of the Passes, Stage 1 | One hundred and forty kilometres and thirty-four hairpins before lunch.
4 | 20 | 120 | music | field dusk | Ouden Valley | Live at the Barn: Harvest Session | Nine bands, one stage of hay bales and a strict curfew for the cows.
5 | 9 | 240 | cycling | mountain dusk | Tessaly | Tour of the Passes, Stage 2 | The gravel stage. Everybody hates it, everybody watches it.
5 | 15 | 110 | football | pitch day | Skerrow | Skerrow Mariners - Averley Rovers | Kick-off depends on the ferry.
5 | 21 | 75 | science | sky night | Tessaly Plateau | Meteors, Live | Six cameras and one very patient astronomer look for a hundred shooting stars an hour.
6 | 9 | 240 | cycling | mountain dawn | Halgrin | Tour of the Passes, Final Stage | Nine seconds separate the first three riders, and it has begun to snow.
6 | 14 | 120 | rowing | river dusk | Port Averley | Ouden Regatta: Finals | The last five hundred metres run between two rows of brass bands.
6 | 20 | 110 | football | pitch night | Ouden | Ouden United - Dunmarrow Owls | The meeting that decides who spends the winter on top.
7 | 18 | 60 | news | city night | Parvel News | Election Night on the Isles | Three thousand votes, twelve islands and one boat that collects the boxes.
7 | 20 | 150 | classical | stage dusk | Averley Hall | The Sea Symphony | A hundred singers, a wind machine and an oboe that plays the gulls.
8 | 12 | 90 | running | snow day | Tessaly | Winter Opener | The first snow race of the year, on shoes that are mostly nails.
8 | 19 | 110 | football | pitch night | Halgrin | Halgrin Ibex - Wexholm Town | Bring a blanket. Bring two.
9 | 20 | 120 | film | stage night | Parvel Studios | The Orchard Wars: First Night | The first episode with the cast, the writers and a suspicious amount of cider.
10 | 15 | 110 | football | pitch day | Dunmarrow | Coast Cup Semi-Final | Dunmarrow's twins guard opposite goals for the last time.
11 | 20 | 110 | football | pitch dusk | Skerrow | Coast Cup: The Other Semi-Final | If it is a draw again, the lighthouse keeper tosses the coin.
12 | 20 | 90 | comedy | stage night | The Cellar, Port Averley | Night Desk Live | The radio station that nobody listens to, in front of people who do.
14 | 16 | 130 | football | pitch dusk | Port Averley | Coast Cup Final | Ninety minutes, one silver lantern and forty years of waiting for somebody.
16 | 11 | 60 | food | harbour day | Port Averley | The Great Herring Supper | One table, two hundred metres long. Bring your own chair.
18 | 20 | 100 | music | island dusk | Skerrow | Songs for the Last Ferry | The concert ends when the ferry leaves, and the ferry has never left on time.
20 | 10 | 180 | rowing | river dawn | Lock Nine | The Lock Sprint | Eleven seconds of rowing and a very long queue.
22 | 21 | 75 | comedy | stage night | The Cellar, Port Averley | Night Desk Live: The Second Night | Last time the microphone fell into the soup.
24 | 20 | 110 | football | pitch dusk | Skerrow | Skerrow Mariners - Ouden United | The ferry has promised to wait.
27 | 19 | 120 | music | harbour dusk | Port Averley | Harbour Proms | An orchestra on a barge, an audience on everything else.
30 | 12 | 90 | food | room day | Copper Pan Kitchen | Milo Cooks Live | One pan, one hour and whatever the first caller has at home.
33 | 20 | 110 | football | pitch night | Wexholm | Wexholm Town - Tessaly Stars | The captains' wives play first.
36 | 9 | 240 | cycling | mountain dusk | Halgrin | The Thirty-Four Hairpins | Up, down, and up again for those who forgot their gloves.
39 | 21 | 60 | science | sky night | Averley Observatory | Saturn Through the Big Lens | Bring a coat. It is four degrees in the dome, and worth it.
42 | 20 | 120 | music | stage dusk | Averley Hall | The Accordion Gala | Forty accordions and one triangle.
45 | 15 | 110 | football | pitch day | Port Averley | Averley Rovers - Skerrow Mariners | The return match that both towns have been talking about since the last one.
48 | 10 | 60 | kids | harbour day | Port Averley | Pip's Lantern Parade | Every boat carries a light, and so does every child.
52 | 19 | 90 | film | stage dusk | Parvel Studios | First Night: The Salt Road, Part Two | The whole cast, the desert wind machine and three real camels.
56 | 20 | 110 | football | pitch night | Tessaly | Tessaly Stars - Dunmarrow Owls | Played at two thousand metres, commented out of breath.
60 | 20 | 150 | classical | stage night | Averley Hall | The Long Night of Quartets | It ends when the last viola player does.
`;

// For those who build players: each is streamed in its own way.
const testTransmissions: [id: number, title: string, description: string][] = [
  [2070, 'Test Transmission: Round the Bay', 'Live in one format only, with marks in time.'],
  [2071, 'Test Transmission: No Way Back', 'Live, with a minute to look back on.'],
  [2072, 'Test Transmission: Marks in Time', 'Live, and says what happens while it happens.'],
];

const fighter = (id: string, name: string, from: string) => ({ id, name, from });

/**
 * Gives the three bouts of an evening the numbers first, first + 1 and first + 2. Two evenings
 * therefore need starting numbers at least three apart: 31 gives 31 to 33, and 41 gives 41 to 43.
 * The fighters keep their own ids on both evenings, so an id such as "fm101" stands for the same
 * fighter in different bouts.
 */
const bouts = (first: number): Bout[] => [
  {
    id: first,
    title: 'Tarrow v Lindqvale',
    fighters: [
      fighter('fm101', 'Jonna Tarrow', 'Port Averley'),
      fighter('fm102', 'Sanne Lindqvale', 'Wexholm'),
    ],
  },
  {
    id: first + 1,
    title: 'Okello-Marsh v Dravik',
    fighters: [
      fighter('fm103', 'Teddy Okello-Marsh', 'Dunmarrow'),
      fighter('fm104', 'Ilya Dravik', 'Tessaly'),
    ],
  },
  {
    id: first + 2,
    title: 'Fennimore v Brusk',
    fighters: [
      fighter('fm105', 'Gus Fennimore', 'Skerrow'),
      fighter('fm106', 'Otto Brusk', 'Halgrin'),
    ],
  },
];

/** The last full or half hour before a moment: nothing on a timetable begins at 12:33. */
const lastHalfHour = (time: number) => {
  const date = new Date(time);
  // Sets seconds and milliseconds to zero as well and returns the new time as a number, not a
  // Date. 12:13 becomes 12:00, and 12:30 stays as it is, because only minutes below 30 go back to
  // the full hour.
  return date.setMinutes(date.getMinutes() < 30 ? 0 : 30, 0, 0);
};

/**
 * The list isn't sorted by start: 2021, three days ahead, stands before 2022, which is already
 * running. Whoever needs the order of time has to sort.
 */
export const createEvents = (startedAt: number): LiveEvent[] => {
  const today = new Date(startedAt);
  // Counts in calendar days and not in steps of 24 hours, so 20 o'clock stays 20 o'clock when the
  // clocks change in between. A day past the end of the month rolls over: from 20 June, day 14
  // asks for 34 June and gets 4 July. The hour is that of this machine's time zone, not of a
  // viewer's zoneOffset.
  const at = (day: number, hour: number) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + day, hour).getTime();

  // The five texts are all plain strings, so the compiler won't notice two of them swapped: genre,
  // mood, place, title, description. What is passed as more is spread last and wins over the
  // defaults, which is how an event becomes blocked or audio only. The end is worked out from the
  // start argument, so a start given in more would not move it.
  const event = (
    id: number,
    [genre, mood, location, title, description]: [string, string, string, string, string],
    start: number,
    minutes: number,
    more: Partial<LiveEvent> = {},
  ): LiveEvent => ({
    id,
    title,
    description,
    genre,
    mood,
    location,
    start,
    end: start + minutes * MINUTE,
    accessLevel: 'GRANTED',
    audioOnly: false,
    broadcasters: [],
    bouts: [],
    ...more,
  });
  // Between 20 and just under 50 minutes before the demo started. Started at 12:33, it gives 12:13
  // and then 12:00; started at 12:49, it gives 12:29 and also 12:00. With a length of 240 minutes,
  // such an event still has more than three hours to run.
  const justBefore = lastHalfHour(startedAt - 20 * MINUTE);

  // Numbers must not meet. Calendar rows get theirs from their position: the first thirty take
  // 2030 to 2059, and the next goes on at 2100, past the hand-made 2060 and 2061 and the test
  // transmissions from 2070. A row put in the middle renumbers all rows after it, so new ones
  // belong at the end. Event 2020 isn't rounded to the half hour: it begins 30 seconds after the
  // demo does, so the change from waiting to live can be watched.
  return [
    event(
      2020,
      [
        'football',
        'pitch dusk',
        'Port Averley',
        'Averley Rovers - Tessaly Stars',
        'The teams are in the tunnel. Kick-off in a moment.',
      ],
      startedAt + 30_000,
      120,
    ),
    event(
      2021,
      [
        'boxing',
        'stage night',
        'Pier Nine, Port Averley',
        'Pier Nine Fight Night: The Rematch',
        'Three bouts, one ring built over the water and a crowd that arrives by boat.',
      ],
      at(3, 21),
      180,
      { bouts: bouts(31) },
    ),
    event(
      2022,
      [
        'football',
        'pitch night',
        'Halgrin',
        'Halgrin Ibex - Skerrow Mariners',
        'Top of the table against the team that travelled nineteen hours to be here.',
      ],
      justBefore,
      240,
      {
        accessLevel: 'GEOBLOCKED',
        broadcasters: [
          { name: 'Highland Eleven', logo: 'highland-eleven' },
          { name: 'Skerrow Local', logo: 'skerrow-local' },
        ],
      },
    ),
    event(
      2023,
      [
        'radio',
        'room night',
        'Studio 2, Port Averley',
        'Night Desk Radio',
        'Four people, one kettle and the records that callers swear they remember.',
      ],
      justBefore,
      240,
      { audioOnly: true },
    ),
    event(
      2024,
      [
        'nature',
        'island day',
        'Skerrow',
        'Puffin Watch',
        'Eleven cameras in forty thousand burrows. Somebody is always at home.',
      ],
      justBefore,
      240,
      { epgId: 'puffin-watch' },
    ),
    event(
      2025,
      [
        'boxing',
        'stage night',
        'Pier Nine, Port Averley',
        'Pier Nine Fight Night',
        'The ring stands over the water and the bell came off a ferry. Three bouts tonight.',
      ],
      justBefore,
      240,
      { bouts: bouts(41) },
    ),
    event(
      2026,
      [
        'film',
        'stage dusk',
        'Parvel Studios',
        'First Night: Two Tickets to the Matinee',
        'A premiere with the whole cast in the stalls and an empty seat in row three.',
      ],
      justBefore,
      240,
      { premiere: true },
    ),
    event(
      2027,
      [
        'rowing',
        'river day',
        'Lock Nine',
        'Ouden Regatta: Qualifying',
        'Single sculls in a side wind, with swans.',
      ],
      justBefore,
      240,
      {
        accessLevel: 'GEOBLOCKED',
        broadcasters: [
          { name: 'River Channel', logo: 'river-channel' },
          { name: 'Lockside TV', logo: 'missing' },
          { name: 'Ouden Eight', logo: 'ouden-eight' },
        ],
      },
    ),
    event(
      2060,
      [
        'cycling',
        'harbour dusk',
        'Port Averley',
        'The Quayside Criterium',
        'Fifty laps, eleven corners and one tram that keeps to its timetable.',
      ],
      at(1, 19),
      90,
      {
        accessLevel: 'GEOBLOCKED',
        broadcasters: [{ name: 'River Channel', logo: 'river-channel' }],
      },
    ),
    event(
      2061,
      [
        'comedy',
        'stage night',
        'The Cellar, Port Averley',
        'The Ferry Is Cancelled',
        'A show about waiting, for everybody who made it across in time.',
      ],
      at(2, 20),
      80,
      { accessLevel: 'GEOBLOCKED' },
    ),
    event(
      MATCH.eventId,
      ['football', 'pitch night', 'Port Averley', MATCH.title, MATCH.description],
      lastHalfHour(startedAt - 90 * MINUTE),
      330,
    ),
    ...testTransmissions.map(([id, title, description]) =>
      event(
        id,
        ['test card', 'harbour night', 'Parvel Studios', title, description],
        justBefore,
        7 * 24 * 60,
      ),
    ),
    ...readTable(calendar).map(
      ([day, hour, minutes, genre = '', mood = '', location = '', title = '', text = ''], index) =>
        event(
          // From 2060 on stand events that are told apart by their numbers.
          (index < 30 ? 2030 : 2070) + index,
          [genre, mood, location, title, text],
          at(Number(day), Number(hour)),
          Number(minutes),
        ),
    ),
  ];
};
