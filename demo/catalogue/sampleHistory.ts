// What every signed-in viewer has watched before the service starts: video, seconds, hours ago.
const watched: [number, number, number][] = [
  [1064, 80, 3],
  [1061, 60, 4],
  [1067, 30, 5],
  [1070, 100, 22],
  [1073, 55, 23],
  [1076, 120, 27],
  [1065, 20, 46],
  [1071, 60, 47],
  [1062, 40, 50],
  [1069, 60, 98],
  [1074, 25, 99],
  [1066, 35, 101],
  [1072, 60, 170],
];

/** The one video that guests have begun as well. */
const begun: [number, number, number] = [1002, 45, 1];

type Watched = { seconds: number; watchedAt: number };

export const sampleHistory = (startedAt: number, isGuest = false): Map<number, Watched> =>
  new Map(
    [begun, ...(isGuest ? [] : watched)].map(([id, seconds, hours]) => [
      id,
      { seconds, watchedAt: startedAt - hours * 3_600_000 },
    ]),
  );

/** What every signed-in viewer likes before the service starts, newest first: two pages of them. */
export const sampleFavourites = [
  1016, 1024, 1031, 1046, 1022, 1058, 1017, 1042, 1055, 1028, 1033, 1048, 1021, 1084, 1019, 1066,
];
