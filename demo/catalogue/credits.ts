/*
 * Turns two hand-written text tables into lookups for the small print of a title, one for films
 * and one for series. Both take the same path: readTable cuts the text into rows of cells, and
 * each row becomes a number and its Credits in a Map. This happens once, when the module is first
 * loaded, so importers share the same Maps and the same cast arrays. Cells count by position
 * alone, which is why both tables have to keep the column order given above the films.
 */
import { readTable } from './table.ts';

/** What the poster of a title says in small print. */
export type Credits = {
  /**
   * Number() makes this from the cell without a check, so a cell that holds words would end up as
   * NaN.
   */
  year: number;
  /** From what age on it is suitable: "6+". */
  certificate: string;
  /**
   * One string even where a whole unit directed, as with series 8: unlike the cast it isn't split
   * at commas.
   */
  director: string;
  /**
   * In the order of the table. An entry needn't be one person: row 1018 gives two entries, because
   * "and" stays inside a name and only a comma parts them.
   */
  cast: string[];
};

// id | year | certificate | director | cast
const ofFilms = `
1001 | 2024 | 6+ | Maren Oduya | Tobias Fennimore, Ilse Brandholt, Kofi Marsh
1002 | 2023 | 6+ | Jon Averill | Nell Hartigan, Osei Lund, Petra Voll
1003 | 2022 | 6+ | Sanne Lindqvale | Ada Thorsby, Milo Brusk
1004 | 2022 | 6+ | Sanne Lindqvale | Gus Fennimore, Ivo Fennimore
1005 | 2022 | 6+ | Sanne Lindqvale | Ada Thorsby, Gus Fennimore, Runa Kell
1006 | 2021 | 16+ | Viktor Asmund | Desmond Okello, Clara Wick, Otto Brusk
1007 | 2019 | 12+ | Lotte Merriweather | Hanna Dravik, Bertil Quist, Moira Sands
1008 | 2020 | 6+ | Percy Holm | Wilf Tansley, Dora Plum, a goat named Hamlet
1009 | 2018 | 12+ | Inês Calder | Margit Lowen, Aurelio Banks
1010 | 2022 | 6+ | Teddy Okello-Marsh | Jonna Tarrow, Henrik Sool, Bea Castell
1011 | 2017 | 12+ | Ruth Skerry | Edmund Vale, Sunniva Garrow
1012 | 2021 | 6+ | Carlo Bright | Mo Adeyemi, Fliss Turner, Big Len
1013 | 2024 | 12+ | Yara Benhaddou | Samira Khalil, Idris Touré, Old Hassan
1014 | 2020 | 16+ | Viktor Asmund | Bertil Quist, Lena Aske, Bruno the dog
1015 | 2023 | 6+ | Lotte Merriweather | Clara Wick, Jonas Petrie
1016 | 2019 | 0+ | Henrik Sool | Moira Sands
1017 | 2016 | 12+ | Astrid Halgrin | Henrik Sool, Marco Tessari, Bea Castell
1018 | 2022 | 0+ | Milo Tarrant | Agnes Rye, Paul Ober and Josefa Lind
1019 | 2021 | 6+ | Percy Holm | Dora Plum, Wilf Tansley, the Line 6 choir
1020 | 2024 | 12+ | Noor Vance | Idris Touré, Petra Voll, Kofi Marsh
1021 | 2018 | 0+ | Ruth Skerry | Anselm Gray
1022 | 2023 | 0+ | Fliss Turner | Pia Lund, Wilf Tansley, nine otters
1023 | 2022 | 16+ | Astrid Halgrin | Lena Aske, Desmond Okello
1024 | 2021 | 0+ | Noor Vance | Osei Lund
1025 | 2017 | 6+ | Jon Averill | Margit Lowen, Edmund Vale, Hanna Dravik
1026 | 2015 | 12+ | Viktor Asmund | Jonas Petrie, Aurelio Banks, Clara Wick
1027 | 2020 | 12+ | Percy Holm | Fliss Turner, Mo Adeyemi, Bea Castell
1028 | 2019 | 0+ | Henrik Sool | Ilse Brandholt
1029 | 2023 | 12+ | Maren Oduya | Runa Kell, Otto Brusk, Moira Sands
1030 | 2021 | 6+ | Lotte Merriweather | Sunniva Garrow, Tobias Fennimore
1031 | 2018 | 0+ | Carlo Bright | Marco Tessari
1032 | 2022 | 0+ | Fliss Turner | Wen Adeyemi, Dora Plum
1033 | 2024 | 12+ | Yara Benhaddou | Samira Khalil, Bertil Quist, Jonas Petrie
1034 | 2020 | 0+ | Milo Tarrant | the Sands family
1035 | 2019 | 16+ | Viktor Asmund | Edmund Vale, Lena Aske
1036 | 2021 | 6+ | Ruth Skerry | The Dunmarrow Town Band
1037 | 2016 | 12+ | Yara Benhaddou | Idris Touré, Old Hassan, Kofi Marsh
1038 | 2023 | 0+ | Sanne Lindqvale | Petra Voll
1039 | 2018 | 6+ | Percy Holm | Marco Tessari, Wilf Tansley, Henrik Sool
1040 | 2022 | 12+ | Maren Oduya | Aurelio Banks, Margit Lowen
1041 | 2023 | 12+ | Inês Calder | Hanna Dravik, Osei Lund
1042 | 2020 | 0+ | Henrik Sool | Moira Sands
1043 | 2024 | 12+ | Noor Vance | Clara Wick, Mo Adeyemi
1044 | 2019 | 0+ | Astrid Halgrin | Mika Sool, Bertil Quist
1045 | 2017 | 6+ | Lotte Merriweather | Ilse Brandholt, Aurelio Banks
1046 | 2024 | 12+ | Sanne Lindqvale | Moira Sands, Kofi Marsh, Gus Fennimore
1047 | 2016 | 12+ | Ruth Skerry | Edmund Vale, Sunniva Garrow, Clara Wick
1048 | 2021 | 0+ | Carlo Bright | postman Ivo Fennimore
1049 | 2022 | 6+ | Percy Holm | Dora Plum, Jonas Petrie, the Long Acre dairy
1050 | 2023 | 16+ | Viktor Asmund | Tobias Fennimore, Lena Aske
1051 | 2018 | 6+ | Inês Calder | Hanna Dravik
1052 | 2020 | 12+ | Yara Benhaddou | Idris Touré, Samira Khalil
1053 | 2022 | 12+ | Noor Vance | Petra Voll, Desmond Okello
1054 | 2019 | 0+ | Milo Tarrant | orchard keeper Agnes Rye
1055 | 2023 | 0+ | Fliss Turner | Otto Brusk, Wilf Tansley, twelve tugboat captains
1056 | 2021 | 12+ | Astrid Halgrin | Runa Kell, Henrik Sool, Bertil Quist
1057 | 2020 | 6+ | Teddy Okello-Marsh | Marco Tessari
1058 | 2018 | 0+ | Henrik Sool | Kofi Marsh
1059 | 2024 | 12+ | Maren Oduya | Margit Lowen, Desmond Okello
1060 | 2022 | 6+ | Lotte Merriweather | Samira Khalil, Jonas Petrie
1077 | 2023 | 0+ | Carlo Bright | Jonna Tarrow
1078 | 2024 | 0+ | Astrid Halgrin | Petra Voll
1079 | 2021 | 0+ | Sanne Lindqvale | Ilse Brandholt
1080 | 2022 | 6+ | Teddy Okello-Marsh | Mo Adeyemi, Wen Adeyemi, Big Len
1081 | 2019 | 0+ | Ruth Skerry | nine strangers and Anselm Gray
1082 | 2020 | 6+ | Percy Holm | Aurelio Banks, Fliss Turner
1083 | 2023 | 0+ | Noor Vance | Osei Lund
1084 | 2021 | 12+ | Astrid Halgrin | Lena Aske, Marco Tessari, eight dogs
1085 | 2024 | 0+ | Fliss Turner | Pia Lund, Bertil Quist
1086 | 2017 | 12+ | Inês Calder | Edmund Vale, Bea Castell
1087 | 2022 | 0+ | Milo Tarrant | the regulars of Lantern Street
1088 | 2019 | 12+ | Maren Oduya | Clara Wick, Osei Lund
1089 | 2021 | 0+ | Carlo Bright | the night crews of seven tram lines
1090 | 2023 | 12+ | Sanne Lindqvale | Gus Fennimore, Runa Kell, Ada Thorsby
`;

// The same by series; the year is that of the first season.
const ofSeries = `
7 | 2021 | 12+ | Ruth Skerry | Sunniva Garrow, Edmund Vale, Wilhelmina Stroud
8 | 1976 | 0+ | The Averley Street Unit | The people of Port Averley
9 | 2026 | 12+ | Lotte Merriweather | Clara Wick, Jonas Petrie
10 | 2022 | 16+ | Maren Oduya | Runa Kell, Desmond Okello, Moira Sands
11 | 2023 | 0+ | Milo Tarrant | Milo Tarrant
12 | 2024 | 0+ | Henrik Sool | Ilse Brandholt
13 | 2023 | 12+ | Percy Holm | Bettina Krall, Anselm Gray, Fliss Turner
14 | 2020 | 0+ | Fliss Turner | Wilf Tansley
15 | 2024 | 6+ | Ruth Skerry | Anselm Gray, Dora Plum, Big Len
`;

/**
 * Keys are converted to numbers because a Map doesn't convert when it compares: get(1016) finds
 * its row, get("1016") wouldn't. If two rows had the same number, the later one would win without
 * a word. Missing text cells fall back to empty strings, and an empty cast still gives a list with
 * one empty name, since splitting an empty string yields one piece. Row 1019 becomes the year
 * 2021, "6+", its director and three names, trimmed because splitting at the comma leaves the
 * space after it.
 */
const read = (text: string) =>
  new Map(
    readTable(text).map(
      ([id, year, certificate = '', director = '', cast = '']): [number, Credits] => [
        Number(id),
        {
          year: Number(year),
          certificate,
          director,
          cast: cast.split(',').map((name) => name.trim()),
        },
      ],
    ),
  );

/**
 * Holds 1001 to 1060 and 1077 to 1090; for a number between those, get gives undefined, so callers
 * need an answer for titles without credits.
 */
export const filmCredits = read(ofFilms);
/**
 * A Map of its own because series are numbered separately, here 7 to 15. A caller has to know
 * which kind of title it has before it picks the Map.
 */
export const seriesCredits = read(ofSeries);
