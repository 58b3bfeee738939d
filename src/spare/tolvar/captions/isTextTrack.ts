/** Whether something is a track of the page, with its cues at hand. */
export function isTextTrack(track: object): track is TextTrack {
  const { activeCues, cues } = track as Partial<TextTrack>;
  return activeCues !== undefined && cues !== undefined;
}
