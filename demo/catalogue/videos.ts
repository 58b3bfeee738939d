/*
 * Keeps the catalogue's single videos as text tables and turns them into `Video` objects while the
 * module loads. Each table goes through `readVideos`, which has `readTable` cut it into cells and
 * `seconds` convert the length. Films and test videos come out as two separate arrays in table
 * order, so that a reader such as trailers.ts can take the films alone. The ids tie the rows to
 * other files: `special` in streams.ts and `ofVideos` in titles.ts refer to the same numbers, so a
 * renumbered row would lose its stream plan or its translated names.
 */
import { readTable } from './table.ts';
import type { Video } from './types.ts';

// id | length | genre | mood | title | description
const films = `
1001 | 2:00 | drama | harbour dusk | Harbour Lights | On the last night before the old lighthouse goes dark, its keeper rows out to settle a promise made forty years ago.
1002 | 2:00 | drama | river dawn | The Ferryman's Daughter | Nell has crossed the Ouden ten thousand times and never once got off on the far side. This morning she does.
1003 | 1:00 | sea | sea dawn | Low Water | When the tide runs out further than anyone remembers, a drowned village lends back one of its secrets.
1004 | 1:00 | sea | sea day | Slack Tide | Two brothers who have not spoken since the funeral share one small boat and no wind at all.
1005 | 1:00 | sea | sea night | High Water | The storm bell rings in Dunmarrow, and everybody who swore to leave the town runs back to save it.
1006 | 104:00 | thriller | street night | The Locked Arcade | A night watchman counts eleven mannequins on every round. Tonight he counts twelve.
1007 | 97:00 | drama | street dusk | Members of the Swallow Club | Seven retired acrobats meet every Thursday to play cards, until one of them suggests a last performance.
1008 | 88:00 | comedy | field day | The Understudy's Goat | A village theatre loses its leading man and finds that the only one who knows the moves eats hay.
1009 | 76:00 | history | room night | The Lost Reel | A projectionist searches three countries for the missing ending of the first film she ever saw.
1010 | 91:00 | drama | mountain dusk | Thirty-Four Hairpins | A cyclist written off at thirty-four trains in secret on the one road her doctor forbade.
1011 | 69:00 | mystery | island night | The Lantern Isles | Every autumn one island too many appears on the chart. This year the surveyor has gone ashore.
1012 | 83:00 | sport | pitch night | Away Supporters | Eleven fans, one borrowed van and a cup tie nine hundred kilometres from home.
1013 | 112:00 | drama | desert day | The Salt Road | A widow takes over her husband's caravan route and learns why he always came home with empty hands.
1014 | 95:00 | mystery | forest night | What the Charcoal Burner Saw | The only witness has lived alone in the Halgrin woods for thirty years, and he will talk to nobody but the dog.
1015 | 101:00 | romance | city dusk | Platform Nine, Tuesdays | They share a bench, a newspaper and one train a week. Then the timetable changes.
1016 | 52:00 | nature | snow day | The White Hare's Winter | Five months on the Tessaly plateau with an animal that survives by never being noticed.
1017 | 118:00 | adventure | mountain dawn | The Long Rope | Two rival guides are tied together by an avalanche warning, one good rope and a shared bad knee.
1018 | 49:00 | food | room day | Bread, Slowly | Three bakers, three ovens and one sourdough starter that has outlived four owners.
1019 | 93:00 | comedy | street day | Mrs Pellow Parks the Bus | Forced into early retirement, the best driver of Line 6 takes her bus along.
1020 | 107:00 | scifi | space night | Quiet Orbit | The crew of a weather station loses contact with the ground and discovers how much it enjoys that.
1021 | 58:00 | music | stage night | The Accordion Repairer | In a cellar workshop in Port Averley, broken instruments come back with new songs in them.
1022 | 86:00 | family | river day | Otter Street | When a family of otters moves into the town canal, the mayor wants them out and the school wants them in.
1023 | 99:00 | thriller | snow night | The Night Plough | A snowplough driver picks up a stranger on a closed pass, and the radio describes him ten minutes later.
1024 | 54:00 | science | sky night | A Map of the Dark | Astronomers, moth counters and a lamplighter on what we lose when the night gets brighter.
1025 | 90:00 | drama | field dusk | The Hired Piano | A concert grand is delivered to the wrong farm, and nobody at the farm is in a hurry to say so.
1026 | 110:00 | history | sea day | The Amber Fleet | Six wooden ships, a frozen gulf and the merchant's clerk who talked an admiral out of a war.
1027 | 81:00 | comedy | room dusk | Five Keys to the Same Flat | The letting agency made a small mistake. The five new tenants decide to sit it out.
1028 | 47:00 | nature | forest day | Under the Beech | One tree, four seasons and more than two thousand residents, most of them smaller than a thumbnail.
1029 | 96:00 | crime | harbour night | Cargo of Umbrellas | Customs officer Ilka Voss opens a container of umbrellas in the driest summer on record.
1030 | 103:00 | romance | island day | The Postmistress of Skerrow | She reads no letters, she only weighs them. One weighs far too much for its single page.
1031 | 62:00 | travel | mountain day | Narrow Gauge | Across Halgrin by a railway so slow that passengers get off to pick berries and catch up.
1032 | 89:00 | family | sky day | The Kite Thief | Somebody is stealing the most beautiful kites in Dunmarrow, and ten-year-old Wen knows it is the wind.
1033 | 115:00 | drama | city night | Ninety-Two Floors | A lift breaks down on New Year's Eve with the architect, the caretaker and the heir on board.
1034 | 51:00 | food | harbour day | The Last Smokehouse | Herring, alder wood and a recipe that was never written down, because the family cannot agree on it.
1035 | 94:00 | thriller | field night | The Scarecrow Census | An official sent to count scarecrows finds that the numbers go up overnight.
1036 | 78:00 | music | street night | Brass After Midnight | The town band is banned from rehearsing before ten in the evening. So it rehearses after.
1037 | 106:00 | adventure | desert dusk | Seven Wells | A well digger's map, an impatient nephew and a race against a company with better trucks.
1038 | 57:00 | science | sea day | The Glass Sponge | Nine hundred metres down, a living reef older than any cathedral is filmed for the first time.
1039 | 87:00 | comedy | mountain day | The Wrong Summit | An entire expedition celebrates on the neighbouring mountain and has to decide whom to tell.
1040 | 98:00 | crime | street dusk | The Umbrella Stand Murder | Retired inspector Aldous Finn wanted a quiet auction. He bought the evidence instead.
1041 | 92:00 | drama | room day | The Translator's Silence | In the middle of a peace conference the interpreter stops speaking, and forty delegates hold their breath.
1042 | 53:00 | nature | river dusk | Eels Know the Way | From a village ditch to the far side of an ocean, following the most stubborn traveller in Europe.
1043 | 109:00 | scifi | city dawn | Spare Sunday | The calendar gains an extra day that only a handful of people can remember.
1044 | 84:00 | family | snow dusk | Grandfather's Sledge | It has no brakes, it has won eleven races, and this winter it belongs to Mika.
1045 | 100:00 | romance | stage dusk | Prompt Corner | For twenty years she has whispered his lines to him from the dark. Tonight she gives him new ones.
1046 | 113:00 | drama | harbour dawn | The Pilot Boat | Storms do not frighten Captain Oda Fennimore. The young pilot who is to replace her does.
1047 | 90:00 | mystery | room night | The Eleventh Guest | Dinner for ten at Wexholm House, and the extra place card is written in the host's own hand.
1048 | 56:00 | travel | island dawn | Mail Boat to the End of the World | Twelve islands, two hundred letters, one cake that must not arrive tilted.
1049 | 85:00 | comedy | field day | Tractor Ballet | A dairy cooperative enters the national dance festival with what it has in the barn.
1050 | 105:00 | thriller | sea night | Wrong by a Century | The navigator is sure of the ship's position. The lighthouse ahead belongs to another time.
1051 | 59:00 | history | city day | The Women Who Wired the City | In 1911 four sisters brought electric light to Port Averley, street by street and against every by-law.
1052 | 97:00 | drama | forest dusk | The Honey Hunters | A father and daughter climb for wild honey and for the conversation they have been avoiding.
1053 | 91:00 | scifi | desert night | Listening Post | At the edge of the salt flats, a technician is paid to hear nothing. After six years, she hears it.
1054 | 55:00 | food | field day | Seventeen Kinds of Pear | An orchard keeper grafts forgotten fruit and serves it to the people who forgot it.
1055 | 88:00 | family | harbour day | The Tugboat Choir | They pull tankers by day and sing bass by night, and the regional final is on a working Saturday.
1056 | 102:00 | crime | snow day | Footprints to the Sauna | Nine sets of footprints lead in, eight lead out. Constable Runa Thorsby counts again.
1057 | 95:00 | sport | mountain dawn | The Lanterne Rouge of Halgrin | He has finished last in nine mountain races and drawn a bigger crowd every year.
1058 | 50:00 | nature | sky dusk | Starlings over the Stadium | Half a million birds choose a football ground as their bed, and the season has to work around them.
1059 | 108:00 | drama | river night | The Bridge Keeper's Alibi | The bridge can be raised only by hand, only by her, and it was raised at the hour of the crime.
1060 | 93:00 | romance | city day | Two Tickets to the Matinee | Every Wednesday a stranger leaves a paid seat at the box office for whoever needs it most.
1061 | 1:00 | shorts | harbour dawn | Rope | A splice, a knot and a pair of hands that have done it since 1961.
1062 | 1:00 | shorts | room day | Eleven Teacups | One for each cousin, and one crack that nobody has owned up to.
1063 | 1:00 | shorts | street day | The Tram Bell | Line 2 loses its voice, and a whole neighbourhood oversleeps.
1064 | 2:00 | shorts | sky day | Weather Balloon | From a school yard to the edge of space, with a packed lunch on board.
1065 | 1:00 | shorts | field dawn | First Frost | A gardener runs against the thermometer with forty old bed sheets.
1066 | 1:00 | shorts | sea dusk | Message, Bottle | It took nineteen years to travel two hundred metres.
1067 | 2:00 | shorts | city night | Window Cleaner, Thirtieth Floor | He waves at the same desk every month. Today somebody waves back.
1068 | 1:00 | shorts | forest day | How to Fold a Map | A father, a daughter, a picnic table and the north wind.
1069 | 1:00 | shorts | stage night | Curtain | Everything that happens in the ten seconds before it rises.
1070 | 2:00 | shorts | snow dawn | The School Bus on Skis | Four pupils, one reindeer crossing and never a day late.
1071 | 1:00 | shorts | room night | Night Baker | The whole town smells of bread by five. This is why.
1072 | 1:00 | shorts | river day | Stepping Stones | There used to be nine. A small engineer sets out to fix that.
1073 | 2:00 | shorts | pitch day | The Groundsman's Line | The straightest white line in the county, drawn with string and stubbornness.
1074 | 1:00 | shorts | island dusk | Population: Three | On the smallest of the Lantern Isles, the vote for mayor ends in a tie.
1075 | 1:00 | shorts | mountain night | Signal Fire | Twelve peaks, twelve matches, one birthday greeting.
1076 | 2:00 | shorts | desert dawn | Shade | A single tree, seen by everyone who has to share it.
1077 | 60:00 | travel | river dawn | Downstream | Six hundred kilometres on the Ouden in a boat built from a garden shed.
1078 | 60:00 | nature | mountain dusk | Halgrin in Every Light | One mountain filmed at each hour of the year, in the finest picture we have ever shown.
1079 | 60:00 | nature | sea day | The Kelp Forest | Among swaying towers forty metres tall, a seal pup learns to hide.
1080 | 94:00 | sport | pitch dusk | One Town, Two Keepers | Dunmarrow's twin goalkeepers have never played on the same side. The cup final needs them both.
1081 | 51:00 | music | stage dusk | The Midsummer Recordings | A sound engineer invites nine strangers to a barn to make a record in a single night.
1082 | 104:00 | comedy | island day | Ministry of Small Islands | A government office with one desk, one boat and an opinion on everything.
1083 | 48:00 | science | forest dawn | The Slime That Solved the Maze | It has no brain and no hurry, and it redesigned a railway.
1084 | 99:00 | adventure | snow dawn | Eight Dogs North | With the supply plane grounded, a veterinary student drives the medicine over the ice herself.
1085 | 82:00 | family | forest day | The Mushroom Minister | Nine-year-old Pia is elected by her class to speak for the forest, and she takes the job seriously.
1086 | 111:00 | history | mountain day | The Cheese Tunnel | Two valleys, one mountain and a smuggling route that fed half a kingdom.
1087 | 53:00 | food | street night | Noodles at Two in the Morning | Taxi drivers, nurses and one insomniac judge share the only lit counter in town.
1088 | 96:00 | crime | river dusk | The Regatta Affair | The winning boat crosses the line without its cox, and the insurance office sends its gentlest investigator.
1089 | 57:00 | travel | city dusk | Last Tram to Everywhere | A night on every line of Port Averley, with the people who only travel after dark.
1090 | 90:00 | drama | sea dawn | The Weight of Nets | Three generations, one trawler and a letter from the bank that nobody wants to open.
`;

// For those who build players: each is streamed in its own way.
const tests = `
1091 | 2:00 | test card | sea dusk | Test Transmission: Three Sizes | One film in three sizes and two languages, in one format only.
1092 | 1:30 | test card | city day | Test Transmission: With Breaks | A film that stops twice for the kettle, the ferry and an umbrella.
1093 | 2:00 | test card | stage night | Test Transmission: Coloured Lines | Subtitles that bring paint of their own, some of it for the whole room.
1094 | 2:00 | test card | sky night | Test Transmission: Marks in Time | Says what happens while it happens, in three ways.
1095 | 2:00 | test card | island dusk | Test Transmission: Lines Within | Subtitles in two ways of writing, within the stream itself.
1096 | 0:24 | test card | river dusk | Test Transmission: Free for All | A few seconds in codecs that every browser may have.
`;

/**
 * Lengths are written as minutes and seconds and never with hours, so the minutes may go far
 * beyond 59: "104:00" becomes 104 * 60 = 6240. Keep to that form when adding a row. Only the first
 * two parts are read, so a length written as "1:44:00" would be taken for 1 minute and 44 seconds,
 * that is 104, and nothing would report it. A film with such a value would also fall below the
 * 2400 seconds from which trailers.ts gives it a trailer, unless its id is 1002 or lower.
 */
const seconds = (length: string) => {
  // `map` also passes the index to its callback, but `Number` looks at its first argument only, so
  // it can be handed over directly; `parseInt` would take the index for a number base. The
  // defaults step in for a part that is absent: "5" gives a single part, `rest` becomes 0 and the
  // result is 300. They do not replace a part that is present but no number. "x:30" makes
  // `minutes` NaN, and the NaN goes on into the duration, where comparisons such as `duration >
  // 60` are simply false.
  const [minutes = 0, rest = 0] = length.split(':').map(Number);
  // For "1:30" this is 1 * 60 + 30 = 90, which for test video 1092 is also what `contentSeconds`
  // finds: 30 parts of 4 seconds, less 30 seconds of adverts. The result matters at its edges,
  // because `planStream` compares the duration it is given with 60. A video of "1:00" is exactly
  // 60, not more, and gets the short plan of 15 parts; one of "2:00" is 120 and gets the usual
  // plan of 30. The seconds are not held below 60, so "1:75" would count as 135.
  return minutes * 60 + rest;
};

/**
 * Cells are taken by position, in the order named above the films, so row 1003 gives the title
 * "Low Water", the genre "sea", the mood "sea dawn" and a duration of 60. The defaults let a row
 * that is too short pass without an error, only with fields left unfilled. A bar within a
 * description would end it there, as further cells are dropped; within a title it would push the
 * rest into the description. `episode` is not set, so these videos belong to no series. Ids are
 * not compared, and a repeated one would yield two videos.
 */
const readVideos = (table: string): Video[] =>
  readTable(table).map(
    ([id, length = '', genre = '', mood = '', title = '', description = '']) => ({
      id: Number(id),
      title,
      description,
      duration: seconds(length),
      genre,
      mood,
    }),
  );

/**
 * The table is read right here, so `films`, `seconds` and `readVideos` must already be initialised
 * above. Everyone who imports the array shares it: trailers.ts filters it and spreads each film
 * into a new object, which leaves it as it is, whereas sorting it in place would reorder it for
 * all. A trailer's id is its film's plus 900, so 1006 leads to 1906, and new films should stay
 * clear of that range. Some rows depend on their stream plan: 1077 plays 900 parts of 4 seconds,
 * the 3600 seconds of its "60:00".
 */
export const singleVideos = readVideos(films);
/**
 * Being separate from the films, these get no trailers, which are made from `singleVideos` alone.
 * Their ids, 1091 to 1096, are the keys by which `special` in streams.ts finds the formats,
 * captions, breaks or codecs that their descriptions speak of, so a new row here needs an entry
 * there to differ from the usual stream. The length has to fit that entry as well: 1096 plays 6
 * parts of 4 seconds, hence "0:24". None of them has a row in titles.ts, so `titlesOf` offers no
 * other names for them.
 */
export const testVideos = readVideos(tests);
