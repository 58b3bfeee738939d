/*
 * Works out when the watched programme starts and ends, from the chosen past programme if there is
 * one, otherwise from the page address, with the guide's current programme standing in for a
 * missing start.
 */
import { getPageAddress } from '../../../device/page';
import type { WrapperProps } from './types';

const toDate = (time?: string | number | null) => {
  // Null has to become NaN first: new Date(null) would be a valid date in 1970.
  const date = new Date(time ?? Number.NaN);
  return Number.isNaN(date.getTime()) ? undefined : date;
};

/** The stretch of a channel's stream that the viewer came for. */
export function getProgrammeBoundaries({
  video,
  pastProgramme,
}: Pick<WrapperProps, 'video' | 'pastProgramme'>) {
  if (pastProgramme) {
    const { startDate, endDate } = pastProgramme;
    return {
      startOfProgramme: toDate(startDate),
      endOfProgramme: toDate(endDate),
      isLiveProgramme: false,
    };
  }
  const query = new URLSearchParams(getPageAddress().split('?')[1]);
  // A missing parameter parses to NaN and so ends as undefined.
  const read = (name: string) => toDate(Number.parseInt(query.get(name) ?? '', 10));
  const endOfProgramme = read('endOfProgramme');
  return {
    startOfProgramme: query.has('startOfProgramme')
      ? read('startOfProgramme')
      : toDate(video.programmingInfo?.currentProgramme?.startDate),
    endOfProgramme,
    isLiveProgramme: !endOfProgramme || endOfProgramme.getTime() > Date.now(),
  };
}
