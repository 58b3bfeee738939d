/*
 * Builds the series, seasons and episodes from plain text tables when the module loads. Each entry
 * in texts pairs a series with its table and the id of its first video; readSeasons walks the
 * table and numbers episodes by their position. allSeries holds the result as a tree, and
 * allSeasons and episodes flatten it in the same order. Because video ids come from positions, the
 * order of lines is part of the data: playlists and rows name episodes by number, and a line added
 * in the middle of a table moves all ids after it in that series.
 */
import { readTable } from './table.ts';
import type { Video } from './types.ts';

/**
 * The finished form, without the table and the first video id that it was built from.
 */
export type Series = {
  /**
   * Also written into each episode, as episode.series, which is how release dates tell the archive
   * series from the rest.
   */
  id: number;
  title: string;
  description: string;
  /**
   * Handed down to all episodes of the series, and compared with other genres when related items
   * are chosen.
   */
  genre: string;
  mood: string;
  /**
   * In the order of the table. The list can be empty, and related items pass over such a series.
   */
  seasons: Season[];
};

/**
 * One part of a series, opened by a line with an equals sign in the table.
 */
export type Season = {
  /**
   * Written by hand in the table, not counted. Rows refer to a season by this id alone, without
   * its series, so it has to be unique across all series.
   */
  id: number;
  /**
   * Counted from 1 within the series, so it follows the order of the lines and not the id: season
   * 74 of The Lightkeepers has number 4.
   */
  seasonNumber: number;
  title: string;
  description: string;
  /**
   * May be empty: season 232 of The Tin Orchestra has a heading and no episode lines.
   */
  episodes: Video[];
};

// A line "= season id | title | description" opens a season; its episodes follow: mood | title | description.
const lightkeepers = `
= 71 | The First Winter | A former cartographer takes the worst-paid post on the coast: second keeper of the Skerrow light.
island dusk | The Advertisement | "Must tolerate silence, fog and Mr Garrow." Ines Calder applies by return of post.
sea night | Two Hundred and Six Steps | On her first watch Ines learns that the lamp is the least demanding thing in the tower.
island day | The Goat Question | Supplies arrive with one passenger too many, and it has already eaten the logbook.
sea dawn | A Light Where None Should Be | Something answers the lighthouse from the open sea, in perfect time.
room night | Garrow's Chair | Nobody has sat in the third chair since the storm of '09. Tonight a guest does.
sea night | The Longest Night | With the lamp broken and a convoy on its way, the island lights every fire it has.
= 72 | The Relief Boat | Spring brings a new keeper, an old inspector and a chart that nobody will admit to having drawn.
harbour dawn | Passengers for Skerrow | Three people board the relief boat. The manifest lists two.
island day | The Inspector's Gloves | He runs a white finger along every shelf, and finds what Ines had hidden there.
sea day | Rule Forty-One | Keepers may not leave the rock for any reason. The schoolteacher's rowing boat is sinking.
island dusk | Eggs for the Queen | A royal yacht asks for breakfast, and the hens are on strike.
sea night | The Second Chart | Laid over each other, the two maps show a reef that moves.
harbour night | All Hands, No Boat | The trial of Mr Garrow begins without its most important witness.
= 73 | Signals | The telegraph reaches the island, and with it the rest of the world, mostly at inconvenient hours.
island dawn | Dot, Dot, Dash | The first message is for a man who does not exist. He answers it.
room dusk | The Operator | Wilhelmina Stroud can send forty words a minute and keep a secret for years.
sea day | Crossed Lines | Two love letters, one wire, and the wrong brother at the harbour wall.
island night | Storm Office | When the forecast says calm, Ines trusts the seals instead.
harbour day | The Price of a Word | A newspaper pays by the letter, and the whole island starts to talk.
sea night | Silence on the Line | The cable is cut a mile out. Somebody on Skerrow owns a very good knife.
= 74 | The Last Lamp | Electric light is coming to the coast, and the keepers have one summer to decide what they are without the flame.
harbour day | Men with Measuring Tapes | The engineers are polite, punctual and staying in Ines's room.
island day | The Oil Account | Eleven barrels are missing from the books, and one barrel too many stands in the cellar.
sea dusk | What the Gannets Know | For the first time in a century the birds leave early.
island dusk | A Vote on the Rock | Nine islanders, ten opinions and a ballot box that used to be a bread bin.
sea night | Fog, Third Day | The new lamp fails, the old one is in pieces, and a ferry is calling out of the white.
sea dawn | Keeper of the Light | Ines climbs the two hundred and six steps once more, this time to say good morning.
`;

/**
 * Twelve episodes from 1411 on, so season 161 holds 1411 to 1416 and season 162 holds 1417 to
 * 1422. Playlist 309 lists exactly this run with from(1411, 12); a thirteenth episode would need a
 * larger count there.
 */
const coldHarbour = `
= 161 | Low Season | In a seaside town that closes in October, inspector Ilka Voss opens a case that everybody would rather leave until Easter.
street dusk | Closed Until Easter | A hotel without guests reports one missing.
harbour night | The Wave Machine | The leisure pool is drained for the winter, and it is not empty.
room night | Half Board | Every witness tells the same story, down to the soup.
street day | Donkey Licence | The man who rents out the beach donkeys knows who was on the sand at four in the morning.
sea night | Pier's End | The last lamp on the pier goes out twice a night, and Voss stops believing in coincidence.
harbour dawn | High Season | The first coaches arrive, and so does the one person who could not have done it.
= 162 | The Ghost Train | The funfair's oldest ride reopens after thirty years, with a carriage that was never on the plans.
street night | Admission Free | Forty people go into the tunnel. The ticket clerk has kept forty-one stubs.
room day | Papier Mache | A skeleton expert is called in to tell the paint from the bone.
city day | The Showman's Daughter | She inherited the wheel, the debts and a key with no door.
harbour dusk | Candyfloss | A sweet trail leads Voss to a warehouse that has burned down before.
street dusk | Hall of Mirrors | One suspect, eight reflections, and a partner who fires at the wrong one.
sea dawn | Lights Out at the Fair | Voss rides the ghost train alone, and the story finally comes round to where it began.
`;

/**
 * Eight episodes, 1431 to 1438. Playlists pick single ones by number: 1433, the seaweed sauce, is
 * in playlist 42, while 304 takes five others. Swapping two lines would put different films into
 * those lists without any error.
 */
const copperPan = `
= 171 | One Pan, Eight Kitchens | Cook Milo Tarrant travels with a single copper pan and lets strangers decide what goes into it.
harbour day | The Harbour Master's Stew | It feeds twenty, takes five hours and may be stirred only clockwise.
mountain day | Dumplings at the Pass | At two thousand metres water boils early and arguments start late.
island day | A Sauce Made of Seaweed | Three sisters on Skerrow collect lunch before the tide does.
field day | Plum Day | A village stops work, shuts the school and cooks jam until the last pot is full.
city night | The Night Shift Omelette | Behind the main station, eggs are fried for train drivers at a quarter past three.
snow day | Soup for Skiers | A hut, a blizzard and forty hungry people with only potatoes between them.
river dusk | Smoke on the Ouden | Trout, juniper and a boat that doubles as the oven.
room dusk | Home | Milo cooks for his grandmother, who taught him everything and is not impressed.
`;

/**
 * Six episodes, 1441 to 1446, all named by one row of the docs section. Playlist 42 picks 1441,
 * 1442 and 1444, the ones that stand first, second and fourth here.
 */
const wildSkerrow = `
= 181 | A Year on the Edge | Twelve months among the birds, seals and one very determined weasel of the northern isles.
island dawn | The Return | In one March night forty thousand puffins come home, and all of them want the same burrow.
sea day | Salt Nursery | Seal pups have eighteen days to learn what the tide will do to them.
island day | Short Summer | Flowers, bees and chicks share eleven weeks of warmth.
sea dusk | The Gannet School | The first dive is forty metres straight down, and there is no second lesson.
island dusk | Storm Month | When the waves reach the cliff tops, the small and the clever move inland.
snow night | Dark Water | Under winter ice and northern lights, a night hunter is filmed for the first time.
`;

/**
 * Six episodes in one season, 1451 to 1456. The next series starts at 1461, which leaves four free
 * ids, 1457 to 1460.
 */
const nightDesk = `
= 191 | The Graveyard Shift | Between midnight and six, the smallest radio station on the coast is run by four people who cannot stand one another and would be lost apart.
room night | Dead Air | For eleven seconds nobody says anything. It becomes the station's most popular programme.
street night | The Traffic Report | There is one car. Bettina decides to follow it.
room night | Requests | The same caller asks for the same waltz every night, and Anselm has finally lost the record.
city night | Power Cut | With the town dark and the transmitter on a car battery, the weather girl reads her diary.
room dusk | The Consultant | He recommends youth, pace and a new jingle. They recommend the stairs.
room dawn | Six O'Clock | The morning team is late, and the night desk discovers daylight.
`;

/**
 * The ids run on from one season to the next: 221 holds 1461 to 1466 and 222 holds 1467 to 1472.
 * An extra episode in the first season would therefore move all six of the second.
 */
const pip = `
= 221 | Pip Learns the Ropes | The smallest tugboat in Port Averley has a loud horn, a big heart and a lot to learn.
harbour day | Pip and the Very Big Ship | It is four hundred times his size, and it is afraid of the dark.
harbour day | Pip Loses His Toot | Without a horn, how do you say good morning?
sea day | Pip and the Lost Cloud | A little cloud has missed the wind, and somebody has to tow it home.
harbour dusk | Pip Stays Up Late | Who switches on the stars? Pip is going to find out.
island day | Pip's Island Picnic | Seven gulls are invited. Seventy come.
sea dawn | Pip to the Rescue | The old ferry is stuck, and for once small is just the right size.
= 222 | Pip Sails On | New friends, new harbours and a crane who is scared of heights.
harbour day | Pip and the Shy Crane | Greta can lift anything except her own eyes.
snow day | Pip in the Ice | The harbour has turned hard and white, and everyone can walk on Pip's road.
river day | Pip Goes Up the River | The water tastes different here, and the boats are made of leaves.
sea dusk | Pip and the Whale's Song | It is very long, very low and missing its last note.
harbour night | Pip's Lantern Parade | Every boat carries a light. Pip carries the matches, very carefully.
harbour dawn | Pip's Birthday Splash | Nobody has said a word about it all day. Nobody at all.
`;

// One street a year since 1976: mood | street | what its year was about.
const streetAYear = `
street day | Chandler Row | Rope, tar and the last candle maker in the old port.
street day | Mill Steps | One hundred and twelve stairs and no handrail.
harbour day | Herring Quay | The year the fish did not come.
street dusk | Tanner's Bend | A street that everyone can smell and no one will leave.
city day | Station Approach | Arrivals, departures and a flower stall that sees it all.
street night | Lamplighter Lane | Eleven gas lamps against the council.
field day | Allotment Way | The great marrow war and its peace treaty.
street day | Bellfounder Street | The casting of a bell, from sand to first note.
river day | Washhouse Walk | Mondays, sheets and the town's real parliament.
city dusk | Picture House Passage | Saturday matinees in the front row of history.
street day | Cobbler's Corner | Three shoemakers, six boots, one customer.
harbour dusk | Customs Hill | What people hide in prams.
street day | Orchard Terrace | The new estate that kept its apple trees.
snow day | Upper Pass Road | Cut off for nineteen days, and sorry when it ended.
city day | Tram Depot Road | The night cleaners of Line 2.
street day | Schoolhouse Lane | Four pupils become five, and the school stays open.
river dusk | Eel Bridge | A family fishes from its kitchen window.
street dusk | Needle Street | Tailors, rivals and one wedding dress.
city night | Market Hall Yard | What happens between midnight and the first carrot.
harbour day | Netmaker's Green | Knots that are handed down like surnames.
street day | Dovecote Close | Racing pigeons and a very long engagement.
field dusk | Long Acre | The last horse plough and the man behind it.
city day | Exchange Street | Thirty telephones and the women who knew everything.
street day | Glassblower's Yard | Nine hundred degrees, and then it snowed.
river day | Lock Cottages | The keeper, the barges and the heron.
street night | Cinema Steps | The last picture show sells out at last.
city dusk | Linden Avenue | Saving sixty trees, one chain at a time.
street day | Pump Square | A well is opened, and so are several old quarrels.
island day | Ferry Landing | Waiting, as a way of life.
street day | Baker's Dozen | Thirteen houses that share one oven.
city day | Ring Road, Exit 4 | The people who live under the noise.
harbour night | Fog Signal Road | Nobody sleeps, everybody is grateful.
street dusk | Widow's Walk | A street of captains' wives, a century on.
field day | Fairground Field | Empty for fifty weeks and then very much not.
street day | Printer's Court | The final edition of the Averley Courier.
city night | Neon Street | A sign maker bends his last letter.
river dawn | Rowing Club Lane | Eight women over seventy and one boat.
street day | Clockmaker's Row | Every window shows a different time.
snow dusk | Sledge Hill | The council bans it. The council is not fast enough.
street day | Button Factory Lofts | Artists move in where their grandmothers worked.
city day | Terminus | Last stop, first home.
street dusk | Sycamore Street | A street party that was meant to last an afternoon.
harbour day | Container Road | Ten thousand boxes and one garden.
street day | Quiet Street | The year we clapped from windows.
field day | Solar Close | The village that sends its neighbours the bill.
river day | Otter Street | New residents move into the canal.
city dusk | Platform Gardens | Beans and roses along the disused line.
street day | Repair Lane | Nothing is thrown away here, not even an argument.
harbour dawn | Tide Gate | Building a wall, hoping never to need it.
street day | Chandler Row, Again | Fifty years on, the cameras return to where it all began.
`;

/**
 * A heading followed directly by another heading gives a season without episodes. Season 232 still
 * takes season number 2 but uses up no video id: 231 holds 1481 to 1483, and 233 goes on with 1484
 * to 1486.
 */
const tinOrchestra = `
= 231 | First Movement | A scrapyard, a bankrupt conservatory and thirty-one instruments made of what was lying around.
street day | The Bathtub Cello | It holds its tune and, if you are not careful, forty litres.
street dusk | Percussion Section Wanted | Nobody in Dunmarrow has ever hit anything in time. Then the coal merchant calls.
stage night | Opening Night, Slight Rain | Tin roofs are excellent critics.
= 232 | Interval | The orchestra is on tour. New episodes follow when it finds its way back.
= 233 | Last Movement | Home again, with more dents and an invitation to Averley Hall.
stage dusk | The Invitation | Evening dress is requested. Somebody owns a tie.
city night | Lost Property | The entire brass section is on the wrong tram.
stage night | Encore | One more, and then really the last one.
`;

/**
 * What has to be written by hand for a series. The seasons are left out because readSeasons makes
 * them from the text, counting video ids up from firstVideo.
 */
type SeriesText = Omit<Series, 'seasons'> & { firstVideo: number; text: string };

/**
 * Reads the table in one pass from top to bottom. A heading opens a season and each following line
 * becomes an episode of the season opened last, so the result depends on line order alone.
 */
const readSeasons = ({ id, genre, firstVideo, text }: SeriesText): Season[] => {
  const seasons: Season[] = [];
  // Lives outside the loop and is not reset at a heading, which keeps the ids unique across the
  // seasons of a series.
  let nextVideo = firstVideo;
  // A cell that a short line does not have becomes an empty string, so startsWith below can be
  // called on any line and titles are never undefined.
  for (const [first = '', title = '', description = ''] of readTable(text)) {
    // The season opened last, or undefined as long as no heading has been read.
    const current = seasons.at(-1);
    // Only the first character tells a heading from an episode, so a mood must not begin with an
    // equals sign.
    if (first.startsWith('=')) {
      // Taken before the push, so the first season gets 1 and not 0.
      const seasonNumber = seasons.length + 1;
      // Number ignores the space left after the sign is cut off: '= 71' leaves ' 71' and gives 71.
      // An id that is no number would become NaN without an error.
      seasons.push({ id: Number(first.slice(1)), seasonNumber, title, description, episodes: [] });
    } else if (current) {
      // An episode line above the first heading has no season to go to; it is skipped and uses up
      // no id. The episodes taken out here are the season's own array, so the push below fills the
      // season in place.
      const { id: season, seasonNumber, episodes } = current;
      // The duration is in seconds and derived from the id, so it varies between episodes yet is
      // the same at each start. The remainder lies between 0 and 28, which gives 22 to 50 minutes:
      // for 1201, 8407 % 29 is 26, so 48 minutes or 2880 seconds. The mood is the line's own first
      // cell, the genre that of the series. The episode number is worked out before the push adds
      // the entry, so it starts at 1.
      episodes.push({
        id: nextVideo,
        title,
        description,
        duration: (22 + ((nextVideo * 7) % 29)) * 60,
        genre,
        mood: first,
        episode: { series: id, season, seasonNumber, episodeNumber: episodes.length + 1 },
      });
      // Counts episodes only. A heading leaves it alone, so headings can be added without moving
      // any id.
      nextVideo += 1;
    }
  }
  return seasons;
};

/** Each street is a season of its own with one film in it. */
const streetSeasons = readTable(streetAYear)
  .map(
    ([mood, title, description], index) =>
      `= ${801 + index} | ${1976 + index}: ${title} | ${description}\n${mood} | ${title} | ${description}`,
  )
  .join('\n');

/**
 * Each firstVideo opens a block of ids that has to end before another block begins: Cold Harbour
 * Road may run from 1411 to 1430, because Copper Pan starts at 1431. If two blocks met, two
 * episodes would share an id, and lookups by id, such as the map of release dates, would keep just
 * one of them. The fifty streets take the seasons 801 to 850 and the films 1301 to 1350; the year
 * goes into the season's title, while the film keeps the bare street name.
 */
const texts: SeriesText[] = [
  {
    id: 7,
    title: 'The Lightkeepers',
    description:
      'Four winters, one lamp and a rock in the sea: the keepers of Skerrow guard the shipping lane and, with less success, their secrets.',
    genre: 'drama',
    mood: 'island dusk',
    firstVideo: 1201,
    text: lightkeepers,
  },
  {
    id: 8,
    title: 'A Street a Year',
    description:
      'Since 1976 the same film-makers have spent each year in a single street of Port Averley. Fifty streets, and hardly a quiet one.',
    genre: 'documentary',
    mood: 'street day',
    firstVideo: 1301,
    text: streetSeasons,
  },
  {
    id: 9,
    title: 'The Orchard Wars',
    description:
      'Two cider dynasties, one hedge and a wedding that ought to settle everything. Coming soon.',
    genre: 'drama',
    mood: 'field dusk',
    firstVideo: 1401,
    text: '',
  },
  {
    id: 10,
    title: 'Cold Harbour Road',
    description:
      'Inspector Ilka Voss investigates the quiet months of a loud seaside town, where everybody has an alibi and nobody has a coat warm enough.',
    genre: 'crime',
    mood: 'harbour night',
    firstVideo: 1411,
    text: coldHarbour,
  },
  {
    id: 11,
    title: 'Copper Pan',
    description:
      'One cook, one pan and a different kitchen every week. The recipes are short, the stories take longer.',
    genre: 'food',
    mood: 'room day',
    firstVideo: 1431,
    text: copperPan,
  },
  {
    id: 12,
    title: 'Wild Skerrow',
    description:
      'The wildest year of the northern isles, filmed from burrows, cliffs and a boat that was really too small.',
    genre: 'nature',
    mood: 'island day',
    firstVideo: 1441,
    text: wildSkerrow,
  },
  {
    id: 13,
    title: 'Night Desk',
    description:
      'A comedy about a radio station that nobody listens to, and the four people who keep it awake.',
    genre: 'comedy',
    mood: 'room night',
    firstVideo: 1451,
    text: nightDesk,
  },
  {
    id: 14,
    title: 'Pip the Tugboat',
    description:
      'Small boat, big harbour. Adventures for everyone who still needs a hand with their shoes.',
    genre: 'kids',
    mood: 'harbour day',
    firstVideo: 1461,
    text: pip,
  },
  {
    id: 15,
    title: 'The Tin Orchestra',
    description:
      'Thirty-one people, thirty-one instruments from the scrapyard, and a conductor who used to sell insurance.',
    genre: 'music',
    mood: 'stage dusk',
    firstVideo: 1481,
    text: tinOrchestra,
  },
];

/**
 * The order of texts becomes the order of the 'All series' row, and related items take the first
 * series that fits.
 */
export const allSeries: Series[] = texts.map((entry) => {
  // Takes the two building fields off, so that the raw table does not travel along with the
  // series. readSeasons still gets the whole entry, as it needs both.
  const { firstVideo, text, ...series } = entry;
  // A series with an empty text gets an empty list of seasons and can still be listed.
  return { ...series, seasons: text ? readSeasons(entry) : [] };
});

/**
 * Each season is copied and given its series, so that a season found by id leads back to its title
 * and genre. The seasons inside that series are the ones without the extra field, so the objects
 * form no circle. Copy and source share one episodes array, and a change to it shows in both.
 */
export const allSeasons = allSeries.flatMap((series) =>
  series.seasons.map((season) => ({ ...season, series })),
);

/**
 * Ordered by series, season and line, and release dates depend on that: apart from the archive
 * series, each episode comes a day after the one before it, and the last in this list is dated the
 * day before the service starts. Moving a series within texts therefore changes dates as well.
 */
export const episodes: Video[] = allSeasons.flatMap((season) => season.episodes);
