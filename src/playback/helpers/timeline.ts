import { I18nManager } from 'react-native';
import { vttToJson } from '../../core/webVtt';

/** A share of the timeline; `reversed` for times counted back from the live edge. */
export function getProgressStyle(position: number, total: number, reversed = false): string {
  const share = (position * 100) / total;
  return `${Math.max(0, reversed ? 100 - share : share).toFixed(1)}%`;
}

export const getValueInsideInterval = (value: number, minimum: number, maximum: number) =>
  Math.min(Math.max(value, minimum), maximum);

export const { isRTL } = I18nManager;

/** The chapters with their places on a timeline of so many seconds. */
export async function getAnnotations(
  { titles, thumbnails }: { titles: string; thumbnails: string },
  duration = 0,
) {
  const answers = await Promise.all([fetch(titles), fetch(thumbnails)]);
  const [chapters = [], pictures = []] = (
    await Promise.all(answers.map((answer) => answer.text()))
  ).map(vttToJson);
  return chapters.map((chapter, index) => ({
    ...chapter,
    thumbnailUrl: pictures[index]?.part[0],
    percentage: duration ? (chapter.start / (duration * 1000)) * 100 : undefined,
  }));
}
