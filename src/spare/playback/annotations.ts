import { vttToJson } from '../../core/webVtt';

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
