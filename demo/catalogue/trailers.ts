import type { Video } from './types.ts';
import { singleVideos } from './videos.ts';

const FEATURE_SECONDS = 40 * 60;

/** Films that have a trailer; the first two are samples cut short. */
const hasTrailer = ({ id, duration }: Video) => id <= 1002 || duration >= FEATURE_SECONDS;

/** Trailers are played from their film's page and stand in no list. */
export const trailers: Video[] = singleVideos.filter(hasTrailer).map((film) => ({
  ...film,
  id: film.id + 900,
  title: `${film.title}: Trailer`,
  duration: 60,
}));

export const trailerOf = (id: number) => trailers.find((trailer) => trailer.id === id + 900);
