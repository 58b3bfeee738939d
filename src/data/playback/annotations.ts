/*
 * Loads two WebVTT files, one with chapter titles and one with pictures, and joins them into
 * chapters that carry a picture address. Both functions load the pair in parallel through the same
 * reader, so one failed load fails the pair. They differ in the join and in failure: one matches
 * by start time and leaves errors to its caller, the other matches by position and reports errors
 * itself.
 */
import { sendError } from '../../core/log/crashReporting';
import { type Cue, vttToJson } from '../../core/webVtt';

/** A chapter: its `part` is its title. */
export type ChapterCue = Cue & { thumbnailUrl: string | null };

type Fetch = (url: string, options?: object) => Promise<{ text: () => Promise<string> }>;

const readCues = async (answer: ReturnType<Fetch>) => vttToJson(await (await answer).text());

type AnnotationsRequest<Fallback> = {
  chaptersUrl?: string;
  thumbnailsUrl?: string;
  errorHandler?: (error: unknown) => Fallback;
};

/** The chapters of a session; each has the picture that begins when it does. */
export async function getAnnotations<Fallback = never>(
  { chaptersUrl = '', thumbnailsUrl = '', errorHandler }: AnnotationsRequest<Fallback>,
  fetchFile: Fetch,
): Promise<ChapterCue[] | Fallback> {
  try {
    const [chapters, thumbnails] = await Promise.all([
      readCues(fetchFile(chaptersUrl, {})),
      readCues(fetchFile(thumbnailsUrl, {})),
    ]);
    // The starts must be exactly equal: a chapter at 60 with pictures at 0 and 61 gets null, not
    // the nearest picture.
    return chapters.map((chapter) => ({
      ...chapter,
      thumbnailUrl: thumbnails.find(({ start }) => start === chapter.start)?.part[0] ?? null,
    }));
  } catch (error) {
    // Without a handler the promise rejects; with one, whatever it returns becomes the result.
    if (!errorHandler) throw error;
    return errorHandler(error);
  }
}

/** The chapters on screen, matched with their pictures by position; nothing after a failure. */
export async function fetchChapters({
  titles,
  thumbnails,
}: {
  titles?: string;
  thumbnails?: string;
}): Promise<ChapterCue[] | undefined> {
  // With either address missing nothing is loaded, and the empty list differs from the undefined
  // of a failure.
  if (!titles || !thumbnails) return [];
  try {
    const [chapters, pictures] = await Promise.all([
      readCues(fetch(titles)),
      readCues(fetch(thumbnails)),
    ]);
    return chapters.map((chapter, index) => {
      // Surplus pictures are ignored, but three chapters with two pictures end in the catch below
      // and give undefined, not two chapters.
      const picture = pictures[index];
      if (!picture) throw new Error('There are fewer chapter pictures than chapters');
      return { ...chapter, thumbnailUrl: picture.part[0] ?? '' };
    });
  } catch (error) {
    sendError(error);
    return undefined;
  }
}
