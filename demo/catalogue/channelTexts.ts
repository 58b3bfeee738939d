/**
 * The shows of each channel, and the days they fill.
 * A show: name in the plans | genre | mood | title | description | episodes, in turn.
 * A plan: the hour at which each show starts, from 6 in the morning to 6 the next.
 */
export type ChannelText = {
  /**
   * Other ids grow out of this one. Channel 201 gets the live item 201 + 1800 = 2001, pictures
   * such as "201-sunrise", and programmes from 201 * 10000 = 2010000 upwards. Three digits are
   * needed for the seven-digit programme ids, and each channel has room for 10000 slots before it
   * would run into the next one's numbers. It must be unique: `createSchedule` keys its map by it,
   * so a second channel with the same id would replace the first one's programmes. Changing it
   * therefore changes the ids of the channel's pictures, programmes and live item together.
   */
  id: number;
  /**
   * Serves as text and not as a key: shows are found by the channel's id and the short name in the
   * plan, so a channel can be renamed without moving any programme. It also appears in the error
   * that `schedule` throws when a plan mentions an unlisted show. A plan entry "9 picnic" on
   * channel 201 would end in: Parvel One has no show "picnic". That message is the quickest way
   * back to the entry with the typing mistake.
   */
  name: string;
  /**
   * Describes the channel as a whole and is copied to `Channel` as it stands. Each show brings its
   * own description in the table below, and neither stands in for the other: a show whose cell is
   * missing gets an empty text, not this one. Since this field is not split, a semicolon is plain
   * punctuation here, while in the last cell of a show it starts another episode.
   */
  description: string;
  /**
   * Each entry writes it as "#" and six hexadecimal digits, such as #0B5FA5. The type is a plain
   * string, so the compiler would also accept a colour name or a short form; keeping to the one
   * notation lets a reader of the field rely on it. `channels` copies the value without parsing or
   * checking it.
   */
  colour: string;
  /**
   * The genre of the channel itself, which its shows need not share: Wild Shore is "nature", yet
   * it lists documentary, science, travel and film shows as well. The two are kept apart in
   * `Channel`, where this one stays at the top and each show carries the second cell of its row.
   * There is no inheritance between them, so a show without a genre gets an empty string. Anything
   * that filters programmes by genre has to look at the show, because a programme refers to its
   * channel by id alone.
   */
  genre: string;
  /**
   * Two words, a place and then a time of day, as in "city dusk"; the second is dawn, day, dusk or
   * night throughout the table. The shows use the same pair in their third cell, so Parvel One is
   * "city dusk" while its First Ferry is "harbour dawn". A new entry should keep the order and the
   * single space, because the type is a plain string and a swapped or misspelt pair would still
   * compile. As with the genre, a show does not fall back on the channel's mood.
   */
  mood: string;
  /** Whether it is part of the viewer's plan; it is where nothing is said. */
  accessLevel?: 'DENIED';
  /**
   * Worded as a negative so that channels with a logo can leave it out; Radio Kettle is the one
   * that sets it. `channels` copies what is there and adds no default, so elsewhere the field is
   * `undefined` and not `false`. Test whether it is truthy: a comparison with `false` would miss
   * the channels that say nothing.
   */
  hasNoLogo?: boolean;
  /** Off the air for so many hours before and after the service's start. */
  pause?: number;
  /**
   * One show a line. The first cell is what the plans call it, and may hold only letters, digits
   * and underscores: the plan reader stops at a hyphen, so "9 first-ferry" would look for "first"
   * and throw. Names must be unique within the channel, as the first match wins. Episodes are
   * split at semicolons, trimmed and used in turn, starting over after the last. With five
   * episodes, turn 5 gives 5 % 5 = 0, the first again. A semicolon at the end would add an episode
   * without a name.
   */
  shows: string;
  /**
   * Only starts are written; a show ends where the next begins, and the last one runs until the
   * next day's first. Starts must therefore rise, or a programme would end before it began. Hours
   * are decimal and go on past midnight: "16.25" is 16:15, and "25.5" is 1530 minutes, so 01:30 on
   * the following day. A colon would be misread, since "16:15 short" matches as "15 short". Each
   * plan opens at 6, because the plan of the day before reaches exactly that far: "28 sunrise"
   * lasts from 04:00 to 06:00.
   */
  weekday: string;
  /**
   * Used when the plan's own day is a Saturday or Sunday in the server's time zone. Because a plan
   * runs from 6 to 6, the weekend begins at six on Saturday morning and lasts until six on Monday.
   * On Parvel One, Saturday at 03:00 still belongs to Friday's "27 doorstep", and Monday at 04:00
   * to Sunday's "28 doorstep". Both plans draw on the same shows and share one count of turns, so
   * episodes carry on across the change. A schedule spans twelve days and so reads both plans,
   * which means that an unknown name in either one stops it.
   */
  weekend: string;
};

/**
 * The order matters: `createSchedule` pairs each channel with the text at the same index, so
 * `channels` must not be sorted or filtered on its own. A `pause` drops whole programmes that
 * touch its window, without trimming them. With 20 hours and a start at noon, the window runs from
 * 16:00 yesterday to 08:00 tomorrow. On weekday plans, yesterday's "14 quay" ends at 19:00 and
 * goes, while "12 parade" ends at 14:00 and stays. Tomorrow's "6 quay" goes too, so the channel
 * returns at 12:00. Dropped programmes still use up their ids and episode turns.
 */
export const channelTexts: ChannelText[] = [
  {
    id: 201,
    name: 'Parvel One',
    description: 'The channel everybody agrees on: drama, laughter and the evening you planned.',
    colour: '#0B5FA5',
    genre: 'drama',
    mood: 'city dusk',
    shows: `
sunrise | magazine | harbour dawn | First Ferry | Breakfast on board with guests who have somewhere to be. | The Baker and the Boxer; Sea Legs; A Choir of Plumbers; The Man Who Names Storms; Twelve Cups of Tea
valley | drama | mountain day | Tessaly Valley | Three families, one spring and a feud over who may bottle it. | The Well; Bad Blood, Good Water; A Buyer from the City; The Dry Week; Signed in Ink; What Martha Saw
quiz | quiz | stage day | The Last Word | Four players, one long word and not enough vowels. | Quarter-Final One; Quarter-Final Two; The Librarians; Return of the Champion; The Beekeepers
lanterns | drama | island dusk | The Lightkeepers | Two keepers, one lamp and a rock in the sea. | The Advertisement; Two Hundred and Six Steps; The Goat Question; A Light Where None Should Be; Garrow's Chair
voss | crime | harbour night | Cold Harbour Road | Inspector Voss investigates the quiet months of a loud town. | Closed Until Easter; The Wave Machine; Half Board; Donkey Licence; Pier's End
late | talk | city night | Up Late with Bettina Krall | Conversation, a live band and a sofa that has seen things. | The Astronaut's Mother; Nobody Sings Tonight; An Apology to Geese; The Long Interview
movie | film | stage night | The Big Picture | The film of the evening, in full and without a hurry. | The Salt Road; Quiet Orbit; The Pilot Boat; Ninety-Two Floors; The Amber Fleet
doorstep | reality | street day | On the Doorstep | Neighbours swap houses for a day and never look at their hedge the same way. | The Drummer Next Door; Number 14 and Number 41; A Question of Gravel; The Borrowed Ladder
`,
    weekday:
      '6 sunrise 9 doorstep 10 valley 11 quiz 12 sunrise 13 valley 14 doorstep 15 movie 17 quiz 18 doorstep 19 valley 20 lanterns 21 voss 22 late 23.5 movie 25.5 valley 27 doorstep 28 sunrise',
    weekend:
      '6 doorstep 8 sunrise 11 quiz 12 valley 15 movie 17 quiz 18 doorstep 20 movie 22 voss 23 late 24.5 movie 26.5 valley 28 doorstep',
  },
  {
    id: 202,
    name: 'Parvel News',
    description: 'What happened, what it means and whether you need an umbrella.',
    colour: '#B3261E',
    genre: 'news',
    mood: 'city day',
    shows: `
brief | news | city dawn | The Morning Brief | Everything that changed overnight, in the order that matters. | Headlines and Harbours; Markets at the Open; The Papers; The Road to Work
hour | news | city day | News on the Hour | Reports from the coast, the capital and the places in between. | Midday Edition; Afternoon Edition; From the Regions; The World in Brief
weather | weather | sky day | Weather Room | Fronts, gusts and the honest chance of a dry weekend. | The Long Look; Wind and Waves; Snow Line; Between Two Fronts
floor | politics | room day | Floor Debate | Both sides of the question, with the same number of minutes. | The Ferry Subsidy; Who Owns the Beach?; Night Trains; The Price of Milk; A Bridge Too Dear
lens | documentary | street dusk | Second Look | One story that we reported a year ago, and what became of it. | The Village That Moved; The Strike at Pier Four; After the Flood; The Class of Forty
tonight | news | city night | The Ten O'Clock Table | The day's reporters compare notes, live and unbuttoned. | The Day in Full; The Question Nobody Asked; Letters to the Table; Friday's Table
night | news | city night | Overnight | For night workers, new parents and the far side of the world. | First Edition; The Quiet Hours; Asia Opens; Before the Birds
`,
    weekday:
      '6 brief 9 hour 10 weather 10.5 floor 12 hour 13 lens 14 hour 15.5 weather 16 floor 17 hour 19 lens 20 hour 21.5 weather 22 tonight 23.5 night 27 lens 28 night',
    weekend:
      '6 brief 10 lens 11 weather 11.5 floor 13 hour 15 lens 16 hour 18 floor 19.5 weather 20 hour 22 tonight 23.5 night 28 lens 29 night',
  },
  {
    id: 203,
    name: 'Duskline',
    description: 'Crime, suspicion and people who should have gone home earlier.',
    colour: '#4A2C6F',
    genre: 'crime',
    mood: 'street night',
    shows: `
finn | crime | street dusk | Inspector Finn Retires | He keeps trying. People keep getting poisoned. | The Umbrella Stand; The Sunday Sailor; A Slice of Almond Cake; The Choirmaster's Watch; Bowls at Dawn
cold | documentary | room night | Box 19 | Archivists reopen the case files that nobody signed off. | The Vanishing Orchestra; The Bank with Two Doors; Who Was Mr Lund?; The Honest Forger
night | thriller | snow night | The Night Plough | A closed pass, a stranger and a radio that knows too much. | Kilometre Nine; Chains; The Passenger; White Line
court | drama | room day | Quayside Chambers | Five barristers share one clerk, one kettle and no secrets. | The Mooring Dispute; A Witness in Wellingtons; Costs; The Silent Juror; Leave to Appeal
voss | crime | harbour night | Cold Harbour Road | Inspector Voss investigates the quiet months of a loud town. | High Season; Admission Free; Papier Mache; The Showman's Daughter; Hall of Mirrors
film | film | city night | Midnight Feature | A thriller, a blanket and all the lights off. | The Locked Arcade; Wrong by a Century; The Eleventh Guest; Cargo of Umbrellas
true | documentary | street night | Clean Getaways | Famous escapes, told by the people who had to sweep up. | Two Nuns and a Tractor; The Tunnel Under the Bakery; Forty Metres of Bed Sheet
`,
    weekday:
      '6 court 8 finn 10 cold 11 true 12 court 14 finn 16 voss 17 cold 18 court 19 finn 20.5 voss 21.5 night 22.5 film 24.5 true 25.5 finn 27 court 29 cold',
    weekend:
      '6 cold 8 court 10 finn 13 true 14 film 16 finn 18 voss 20 night 21 film 23 voss 24 film 26 finn 28 court',
  },
  {
    id: 204,
    name: 'Wild Shore',
    description: 'Nature at eye level, from the kelp forest to the snow line.',
    colour: '#1E6B52',
    genre: 'nature',
    mood: 'island day',
    shows: `
dawn | nature | forest dawn | Dawn Chorus | An hour of birdsong, filmed where it is sung. | The Beech Wood; Reed Beds; A Town Garden; The Skerrow Cliffs; Larks over Long Acre
skerrow | nature | island day | Wild Skerrow | A year with the birds and seals of the northern isles. | The Return; Salt Nursery; Short Summer; The Gannet School; Storm Month; Dark Water
vet | documentary | field day | The Shore Vets | Seals, swans and one very cross badger arrive before breakfast. | A Pup Called Tuesday; The Swan on the Motorway; Oil; Night Call; Released
deep | science | sea day | Below Forty Metres | The divers who map what the charts leave white. | The Glass Sponge; Wreck Gardens; Slow Sharks; The Warm Current
trails | travel | mountain day | Long Way Round | On foot, in good company and rarely by the shortest path. | The Tessaly Ridge; Bog Boards; Salt Flats by Night; The Pilgrim's Shortcut
film | film | sky dusk | Wild Hour | A whole film about one animal and its very particular life. | The White Hare's Winter; Eels Know the Way; Starlings over the Stadium; The Kelp Forest
small | nature | field dawn | Small Wonders | Beetles, mosses and other giants. | The Moss Piglet; Ant Weather; A Puddle's Year; The Spider Who Sails
`,
    weekday:
      '6 dawn 8 small 9 vet 10 trails 11 skerrow 12 deep 13 film 14 vet 15 small 16 trails 17 skerrow 18 vet 19 deep 20 skerrow 21 film 22 trails 23 deep 24 skerrow 26 film 28 dawn',
    weekend:
      '6 dawn 9 small 10 skerrow 13 vet 15 trails 17 film 18 vet 20 skerrow 22 deep 23 film 25 trails 28 dawn',
  },
  {
    id: 205,
    name: 'Final Third',
    description: 'Football, rowing, mountain racing and the arguments afterwards.',
    colour: '#C2570C',
    genre: 'sport',
    mood: 'pitch night',
    shows: `
warm | sport | pitch dawn | Warm-Up | Team news, sore knees and the first predictions of the day. | Monday's Bruises; The Fitness Test; Bus Leaves at Noon; Who Starts in Goal?
match | football | pitch night | Coast League Live | The match of the day, with every minute and no excuses. | Dunmarrow Owls - Averley Rovers; Wexholm Town - Ouden United; Skerrow Mariners - Tessaly Stars; Halgrin Ibex - Averley Rovers; Dunmarrow Owls - Skerrow Mariners
classic | football | pitch day | Rewound | Great games of the past, including the fog. | The Seven-All; The Dog on the Pitch; Final Without a Crowd; The Corner That Went In
row | rowing | river dawn | Oarsome Rivers | Eight rowers, one cox and a river with its own ideas. | Heats on the Ouden; The Lock Sprint; Repechage; Regatta Day
peak | running | mountain dawn | Vertical Kilometre | Races that go up until there is no more up. | Halgrin North Face; Tessaly by Torchlight; The Goat Track; Season Finale
desk | talk | stage night | Extra Time | Three former players and one spreadsheet disagree. | The Offside Episode; Does Grass Matter?; Letters from the Away End; Table Talk
skills | sport | pitch day | The Back Garden Cup | Children, washing lines and astonishing free kicks. | Under the Washing; Gran in Goal; The Hedge Rule; Penalties Before Tea
`,
    weekday:
      '6 warm 8 classic 10 row 11 skills 12 warm 13 peak 14 classic 16 row 17 skills 18 desk 19.5 match 22 desk 23 classic 25 peak 26 row 28 classic',
    weekend:
      '6 skills 8 warm 9 peak 11 row 13 match 15.5 desk 16.5 match 19 warm 19.5 match 22 desk 23.5 classic 26 match 28.5 skills',
  },
  {
    id: 206,
    name: 'Little Lantern',
    description: 'Kind, funny and over before the soup gets cold.',
    colour: '#D08700',
    genre: 'kids',
    mood: 'sky day',
    shows: `
pip | kids | harbour day | Pip the Tugboat | Small boat, big harbour. | Pip and the Very Big Ship; Pip Loses His Toot; Pip and the Lost Cloud; Pip's Island Picnic; Pip and the Shy Crane
moles | kids | field day | The Mole Brothers Dig | Every hole leads somewhere, usually to the neighbours. | To the Seaside; Under the School; The Wrong Cellar; A Tunnel for Two; Treasure, Probably
why | science | sky day | Ask Auntie Gravity | Why is the sea salty, and may I test it? | Bubbles; Why Cats Land; The Biggest Number; Rainbows for Lunch; Sticky Things
story | kids | room dusk | One More Story | Somebody's grandparent reads until you sleep. | The Bear Who Lost Tuesday; A Hat for the Moon; Seven Slippers; The Quiet Dragon
make | kids | room day | Cardboard City | Boxes, glue and a mayor who is a sock. | The Bridge; Traffic for Snails; The Tallest Tower; A Zoo of Spoons
otter | family | river day | Otter Street | The canal has new residents, and they are in class 2b. | Moving In; The Mayor's Wet Shoe; School Trip; The Great Fish Mystery
sleep | kids | sky night | Starboat | A little boat drifts through the night sky, very slowly. | Past the Moon; Cloud Harbour; The Sleepy Comet; Home by Morning
`,
    weekday:
      '6 pip 7 moles 8 why 8.5 make 9.5 pip 10.5 otter 11.5 story 12 moles 13 make 14 why 15 otter 16 pip 17 moles 18 otter 18.5 story 19 sleep 22 story 23 sleep',
    weekend:
      '6 pip 8 moles 9 make 10 otter 12 why 13 pip 15 moles 16 make 17 otter 18 pip 18.5 story 19 sleep 22 story 23 sleep',
  },
  {
    id: 207,
    name: 'Copper & Salt',
    description: 'Good food, honest kitchens and nobody shouting.',
    colour: '#A8442A',
    genre: 'food',
    mood: 'room day',
    shows: `
pan | food | room day | Copper Pan | One cook, one pan and a different kitchen every week. | The Harbour Master's Stew; Dumplings at the Pass; Plum Day; The Night Shift Omelette; Soup for Skiers
bread | food | room dawn | Up with the Bakers | Flour, fire and the best gossip in town. | Rye; The Long Proof; Buns for the Regatta; Salt, Forgotten
market | food | street day | What's Ripe? | Straight from the stall to the stove, with whatever is left. | Leeks; The First Strawberries; Ugly Carrots; A Crate of Quinces; Walnuts
table | food | field dusk | Tables in the Field | Forty strangers eat dinner where it grew. | Beside the Ouden; Among the Bees; Rain Plan; Harvest Night
swap | competition | stage day | Lunchbox Swap | Two offices trade lunch, and then recipes, and then insults. | Firefighters and Florists; Pilots and Plumbers; The Tax Office; Schools Special
wine | travel | mountain day | The Slow Glass | Vineyards, cider presses and one excellent tap for water. | Steep Slopes; Last of the Perry Pears; The Cellar Cat; Spring Water
cheap | food | street night | Three Coins for Dinner | A feast for four with what is in your coat pocket. | Chickpeas; Yesterday's Bread; One Cabbage; Egg Night
`,
    weekday:
      '6 bread 8 market 9 pan 10 cheap 11 swap 12 pan 13 table 14 wine 15 market 16 bread 17 swap 18 cheap 19 pan 20 table 21 wine 22 pan 23 cheap 24 table 26 market 28 bread',
    weekend:
      '6 bread 9 market 10 pan 13 swap 15 table 17 wine 18 cheap 19 pan 21 table 22 wine 23 swap 25 pan 28 bread',
  },
  {
    id: 208,
    name: 'Matinee Lane',
    description: 'Feature films from the first cup of coffee to the last train.',
    colour: '#7A1F45',
    genre: 'film',
    mood: 'stage dusk',
    shows: `
early | film | room dawn | Coffee and a Film | Something gentle to begin with. | Mrs Pellow Parks the Bus; The Honey Hunters; The Hired Piano; Otter Street
noon | film | city day | The Noon Feature | A proper story for a long lunch. | The Postmistress of Skerrow; The Amber Fleet; Platform Nine, Tuesdays; Seven Wells
family | film | sky day | Everybody Sits Down | The film that no one in the family has to be talked into. | The Kite Thief; Grandfather's Sledge; The Tugboat Choir; The Mushroom Minister
evening | film | stage night | Main Feature | Curtain up at eight, phones in the bowl. | The Pilot Boat; Thirty-Four Hairpins; Spare Sunday; The Regatta Affair; Two Tickets to the Matinee
late | film | city night | Last Showing | Darker, stranger and worth staying up for. | What the Charcoal Burner Saw; Listening Post; The Scarecrow Census; The Lantern Isles
talk | talk | stage dusk | In the Foyer | What everyone says on the way out. | Endings; The Extra in Row Three; Who Wrote the Rain?; Dubbing the Dog
`,
    weekday:
      '6 early 8 early 10 talk 10.5 noon 12.5 noon 14.5 family 16.5 noon 18.5 talk 20 evening 22 evening 24 late 26 late 28 noon',
    weekend:
      '6 early 8 family 10 family 12 noon 14 family 16 noon 18 talk 18.5 family 20.5 evening 22.5 evening 24.5 late 26.5 late 28.5 noon',
  },
  {
    id: 209,
    name: 'Bandstand',
    description: 'Concerts, rehearsals and the songs that escaped from them.',
    colour: '#0E7490',
    genre: 'music',
    mood: 'stage night',
    shows: `
wake | music | city dawn | First Coffee, First Record | One host, one turntable and no hurry. | Side A; The Scratched One; Requests from the Bus; Strings Attached
barn | music | field dusk | Live at the Barn | Nine musicians, one evening and a roof that joins in. | The Ouden Sisters; Brass After Midnight; Cello and Rain; The Fennimore Five; Hurdy-Gurdy Night
lesson | music | room day | Learn It by Sunday | A beginner, an instrument and four days until the concert. | The Trombone; Musical Saw; Church Organ; Spoons
hall | classical | stage dusk | Averley Hall | The city orchestra in full flight. | The Sea Symphony; Night Pieces; An Evening of Waltzes; New Scores; Winter Concert
roots | documentary | street dusk | Where Songs Come From | Following a tune back to the kitchen where it started. | The Washing Song; A Lullaby in Four Ports; The Miners' March; Borrowed Tunes
club | electronic | city night | Cellar Door | Dance music for people who mean to go home soon. | Resident's Night; Low Ceiling; The Four O'Clock Set; Lights Up
`,
    weekday:
      '6 wake 9 lesson 10 roots 11 hall 13 barn 14 lesson 15 roots 16 wake 18 lesson 19 roots 20 hall 22 barn 23 club 27 barn 28 hall',
    weekend:
      '6 wake 10 roots 11 barn 13 lesson 15 hall 17 roots 18 barn 20 hall 22.5 barn 24 club 28 wake',
  },
  {
    id: 210,
    name: 'Far Orbit',
    description: 'Space, science and the pleasure of finding out.',
    colour: '#27348B',
    genre: 'science',
    mood: 'space night',
    shows: `
sky | science | sky night | Tonight's Sky | What is up there, and where to stand. | The Moon's Better Side; Meteors After Supper; Saturn Returns; A Comet, Perhaps
lab | science | room day | Mistakes Were Made | The accidents that turned into discoveries. | The Wrong Beaker; Glue That Didn't; A Window Left Open; Upside-Down Map
orbit | scifi | space night | Station Seven | Six people, one recycled joke and four hundred kilometres of nothing. | Laundry Day; The Green Light; Visitor; Oxygen Politics; A Birthday Without Down
build | engineering | city day | Built by Tuesday | Bridges, tunnels and the people who lie awake under them. | The Leaning Crane; Tide Gate; A Tunnel Meets Itself; Nine Hundred Bolts
brain | science | forest day | Odd Minds | Octopuses, slime moulds and your uncle. | The Slime That Solved the Maze; Crows with Grudges; Why We Hum; Asleep on the Wing
dark | documentary | sky night | A Map of the Dark | In search of the last unlit places. | The Lamplighter; Moth Counters; The Island Without Lamps; Star Tax
`,
    weekday:
      '6 lab 8 build 9 brain 10 sky 10.5 dark 12 lab 13 build 14 brain 15 orbit 16 dark 17 lab 18 build 19 brain 20 orbit 21 sky 21.5 dark 23 orbit 25 lab 27 build 28 brain',
    weekend:
      '6 brain 8 lab 10 build 12 orbit 15 dark 16 lab 18 brain 19 build 20 orbit 22 sky 22.5 dark 24 orbit 27 lab 28 build',
  },
  {
    id: 211,
    name: 'The Attic',
    description: 'Old films, older stories and things found under dust sheets.',
    colour: '#6B4F2A',
    genre: 'history',
    mood: 'room dusk',
    shows: `
street | documentary | street day | A Street a Year | Fifty years of Port Averley, one street at a time. | Chandler Row; Herring Quay; Lamplighter Lane; Picture House Passage; Needle Street; Neon Street
find | history | room day | Under the Dust Sheet | A family opens its attic, and an expert tries to keep calm. | The Admiral's Teeth; Forty Clocks; A Map with a Mistake; The Doll's Passport
digs | history | field day | Mud Season | Archaeologists, one field and the landowner's sandwiches. | The Bronze Button; A Road to Nowhere; The Monks' Brewery; Rain Stopped Trench
ships | history | sea dusk | What Sank and Why | What sank, why, and who swam. | The Amber Fleet; Forty Pianos; The Captain's Cat; Last Seen off Skerrow
reel | film | room night | Silent Night In | Films without a word, with live piano. | The Ferryman's Hat; A Trip to the Glacier; The Lost Reel; Two Left Feet
kings | drama | room dusk | The Small Court | The poorest royal house in Europe tries to keep up appearances. | The Borrowed Crown; Soup Again; A Visit from the Rich Cousins; The Duke Takes a Job
`,
    weekday:
      '6 street 8 find 10 digs 11 ships 12 kings 14 street 15 find 16 digs 17 ships 18 street 19 find 20 kings 21.5 ships 22.5 reel 24 street 26 kings 28 digs',
    weekend:
      '6 find 9 digs 11 street 14 ships 16 kings 19 find 20 street 22 reel 24 kings 27 ships 28 street',
  },
  {
    id: 212,
    name: 'Slow Water',
    description: 'Rivers, railways and snowfall, filmed in one go. Nothing happens, beautifully.',
    colour: '#3C6E7F',
    genre: 'slow',
    mood: 'river dawn',
    shows: `
river | slow | river dawn | Down the Ouden | The whole river, at the speed of the river. | Source to Mill; Mill to Lock Nine; The Reed Channels; Through the City; Into the Sea
train | slow | mountain day | Cab View | The line ahead, without a word. | Halgrin Narrow Gauge; The Coast Line; Night Sleeper North; Twelve Tunnels
snow | slow | snow day | It Is Snowing | On a village, for hours. | The Square; The Churchyard Wall; The Frozen Ferry
fire | slow | room night | The Stove | Birch, then oak, then embers. | Birch; Oak; Embers
sheep | slow | field day | Counting Sheep | They cross the road. There are a great many. | The Lower Gate; Shearing Week; Up to the Summer Grass
harbour | slow | harbour dusk | Harbour Camera | Boats leave, boats return, a gull looks in. | Averley Basin; The Fish Dock; Last Ferry; Fog
`,
    weekday: '6 river 10 train 13 sheep 15 harbour 18 train 20 river 23 fire 27 snow',
    weekend: '6 sheep 9 river 14 train 17 harbour 20 snow 22 fire 27 river',
  },
  {
    id: 213,
    name: 'Matinee Club',
    description: 'First nights, restored classics and the good seats. Members only.',
    colour: '#8A1538',
    genre: 'film',
    mood: 'stage dusk',
    accessLevel: 'DENIED',
    shows: `
short | shorts | room day | Before the Feature | Short films for latecomers. | Rope; Eleven Teacups; Weather Balloon; Curtain
noon | film | city day | The Two O'Clock | A film, a biscuit and nobody talking. | Mrs Pellow Parks the Bus; The Hired Piano; The Wrong Summit; Two Tickets to the Matinee
first | film | stage night | First Night | Shown here before it is shown anywhere. | The Salt Road; Quiet Orbit; Spare Sunday; Ninety-Two Floors
archive | film | room dusk | From the Vault | Restored frame by frame, scratches included. | The Lost Reel; A Trip to the Glacier; The Amber Fleet
talk | talk | stage dusk | The Front Row | What the director meant, and what we saw. | Endings; Dogs in Film; The Long Take; Who Needs a Plot?
`,
    weekday:
      '6 archive 8.5 short 9 noon 11 talk 11.5 archive 14 noon 16.25 short 17 talk 18 archive 20.25 first 22.5 talk 23 first 25.5 archive 28 short',
    weekend:
      '6 short 7 archive 10 noon 12.5 talk 14 noon 16.5 first 19 talk 20.25 first 23 first 25.5 archive 28 short',
  },
  {
    id: 214,
    name: 'Radio Kettle',
    description: 'The wireless with pictures: two presenters, one studio camera and a lot of tea.',
    colour: '#3E7B4F',
    genre: 'radio',
    mood: 'room day',
    hasNoLogo: true,
    shows: `
up | talk | room dawn | Kettle On | Wakes you gently and forgives you for lying down again. | Porridge Debate; The Late Milkman; Listeners' Dreams; Birdsong Bingo
tunes | music | room day | Three Records | A guest brings three records and leaves with two. | A Locksmith; A Retired Spy, Possibly; The Lollipop Lady; A Beekeeper
chat | talk | street day | Phone-In | The lines are open, which is how the trouble starts. | Is Soup a Drink?; Neighbours' Trees; Lost Gloves; The Best Bench
ship | weather | sea night | The Shipping Hour | Gales, fog and good visibility, read as poetry. | Skerrow, Westerly Six; Fog on the Ouden; Rising Slowly; Good
night | music | room night | Low Volume | For people who share a wall. | Piano; Rain and Clarinet; Nothing Above a Whisper
`,
    weekday:
      '6 up 9.5 tunes 10.25 chat 12 ship 12.25 tunes 13 chat 15 tunes 15.75 up 18 ship 18.25 chat 20 tunes 21.5 night 24 ship 24.25 night',
    weekend:
      '6 night 9 up 12 ship 12.25 tunes 14 chat 17 tunes 18 ship 18.25 up 21 night 24 ship 24.25 night',
  },
  {
    id: 215,
    name: 'Harbour Festival',
    description: 'On the air when the festival is on. In between, the harbour rests.',
    colour: '#00798C',
    genre: 'music',
    mood: 'harbour dusk',
    pause: 20,
    shows: `
quay | music | harbour day | Quayside Sessions | Whoever steps off the ferry with an instrument. | The Herring Sisters; Two Tubas; Anselm and Friends; Knots
parade | documentary | street day | Boats on Parade | Every boat that floats, and one that no longer does. | Tugs; Dinghies; The Bathtub Class; Lanterns
main | music | stage night | Main Stage | The big names, the big speakers, the big umbrella. | Brass After Midnight; The Tin Orchestra; The Tugboat Choir; Harbour Proms
`,
    weekday: '6 quay 12 parade 14 quay 19 main 24 quay',
    weekend: '6 parade 10 quay 16 parade 18 main 25 quay',
  },
];
