import type { ResolvedSource } from '../tolvar/player/types';

export async function fetchJson(address: string) {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`${address} answered ${answer.status}`);
  return answer.json();
}

/** Asks where an item's stream is, afresh for every load, as the app does. */
export async function resolveSample(
  { id }: { id: string },
  index = 0,
  format: 'hls' | 'dash' = 'hls',
): Promise<ResolvedSource> {
  const { playerUrlCallback } = await fetchJson(`/api/v2/${id}?includePlaybackDetails=URL`);
  const streams = await fetchJson(playerUrlCallback);
  const { url, ads } = [streams[format]].flat()[index];
  return { url, ads };
}

/** Those that films have in files of their own; one has them within its stream. */
export const getSampleCaptions = (id: string) =>
  id.startsWith('vod') && id !== 'vod/1095'
    ? ['en', 'fr', 'ar'].map((lang) => ({
        kind: 'subtitles',
        label: '',
        lang,
        src: `/media/${id.replace('/', '-')}/${lang}.vtt`,
      }))
    : [];

/** The sound of a stream in all its languages, without the pictures. */
export async function takeSound({ url }: ResolvedSource): Promise<ResolvedSource> {
  const lines = (await (await fetch(url)).text()).split('\n');
  const sounds = lines
    .filter((line) => line.startsWith('#EXT-X-MEDIA:TYPE=AUDIO'))
    .map((line) => line.replace(/URI="([^"]+)"/, (_, path) => `URI="${new URL(path, url)}"`));
  const [first = ''] = sounds.map((line) => /URI="([^"]+)"/.exec(line)?.[1]);
  const master = [
    '#EXTM3U',
    ...sounds,
    '#EXT-X-STREAM-INF:BANDWIDTH=40000,CODECS="mp4a.40.2",AUDIO="sound"',
    // Under the very address of its first language, the engine would never leave that one.
    `${first}#main`,
  ].join('\n');
  const contentType = 'application/vnd.apple.mpegurl';
  return { url: URL.createObjectURL(new Blob([master], { type: contentType })), contentType };
}
