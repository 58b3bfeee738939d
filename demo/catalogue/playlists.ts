/**
 * Holds the hand-picked collections as one fixed list, built when the module loads. Each is made
 * by playlist, which fills in the usual type and tags and lets a single entry override them; from
 * writes out runs of consecutive video ids. The videos are bare numbers that nothing here checks
 * against the catalogue, and their order is kept as written. A collection may be empty, as 301 is.
 */
export type Playlist = {
  id: number;
  title: string;
  description: string;
  genre: string;
  mood: string;
  videos: number[];
  playlistType: 'BASIC' | 'SEASON';
  tags: string[];
};

/**
 * Takes a count, not a last id: from(1061, 16) gives 1061 to 1076.
 */
const from = (first: number, count: number) => Array.from({ length: count }, (_, i) => first + i);

/**
 * The optional fields are spread last, so they win over the defaults. Collection 309 passes only
 * playlistType and so becomes a 'SEASON' while its tags stay ['crime'].
 */
const playlist = (
  id: number,
  title: string,
  genre: string,
  mood: string,
  description: string,
  videos: number[],
  more: Partial<Playlist> = {},
): Playlist => ({
  id,
  title,
  description,
  genre,
  mood,
  videos,
  playlistType: 'BASIC',
  tags: [genre],
  ...more,
});

/**
 * The order matters to createRelated, which takes the first collection that fits: for a drama that
 * is 42, because 'sea' is kin to 'drama' and 42 stands before 300. Home and browse rows name these
 * entries by id, so an id that changes here has to change there too.
 */
export const playlists: Playlist[] = [
  playlist(
    42,
    'Salt Air',
    'sea',
    'sea dusk',
    'Twenty-five stories in which somebody ought to have listened to the harbour master.',
    [
      ...[1001, 1002, 1046, 1026, 1029, 1034, 1038, 1048, 1050, 1055, 1079, 1090, 1030],
      ...[1003, 1004, 1005, 1061, 1066, 1074, 1082, 1411, 1433, 1441, 1442, 1444],
    ],
  ),
  playlist(
    300,
    'Three Tides',
    'sea',
    'sea dawn',
    'One village, one day, three short films: low water, slack tide and high water.',
    [1003, 1004, 1005],
  ),
  playlist(
    301,
    'Letters from the Ice',
    'documentary',
    'snow dawn',
    'Our winter expedition has only just set out. The first film arrives with the first post.',
    [],
  ),
  playlist(
    302,
    'One-Minute Stories',
    'shorts',
    'room dusk',
    'Short enough for the kettle. Long enough to forget it.',
    from(1061, 16),
  ),
  playlist(
    303,
    'Rain on the Window',
    'mystery',
    'room night',
    'Locked rooms, wet coats and one guest who knows too much.',
    [1047, 1006, 1040, 1011, 1014, 1059, 1035, 1056],
  ),
  playlist(
    304,
    'Hungry Already',
    'food',
    'room day',
    'Watch these after dinner, or regret it.',
    [1018, 1034, 1054, 1087, 1431, 1432, 1434, 1435, 1437],
  ),
  playlist(
    305,
    'Higher Ground',
    'adventure',
    'mountain dawn',
    'Thin air, long views and a great many bad decisions about footwear.',
    [1017, 1039, 1057, 1078, 1031, 1086, 1023],
  ),
  playlist(
    306,
    'The Whole Sofa',
    'family',
    'sky day',
    'Films that work at six, at sixteen and at sixty.',
    [1022, 1032, 1044, 1055, 1085, 1008, 1019],
  ),
  playlist(
    307,
    'Slow Mornings',
    'nature',
    'forest dawn',
    'Quiet pictures for a loud week. Best with the curtains still closed.',
    [1028, 1016, 1042, 1058, 1079, 1077, 1083],
  ),
  playlist(
    308,
    'Turn It Up',
    'music',
    'stage night',
    'Accordions, brass and a barn full of microphones.',
    [1021, 1036, 1081, 1055],
  ),
  playlist(
    309,
    'The Voss Files',
    'crime',
    'harbour night',
    'Every case of inspector Ilka Voss, from the umbrellas to the ghost train.',
    [1029, ...from(1411, 12)],
    { playlistType: 'SEASON' },
  ),
  playlist(
    310,
    'Further Out',
    'scifi',
    'space night',
    'Strange signals, spare days and the quietest space station in orbit.',
    [1020, 1043, 1053, 1024],
  ),
  playlist(
    311,
    'Love, Eventually',
    'romance',
    'city dusk',
    'Slow trains, late letters and people who nearly said it.',
    [1015, 1030, 1045, 1060],
  ),
];
