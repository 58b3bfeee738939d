type ChosenTracks = {
  /** A language, and what tells the sound from others in it: a commentary, or a description. */
  audio?: string;
  audioName?: string;
  /** A language; an empty one stands for none. */
  subtitles?: string;
};

let chosen: ChosenTracks = {};

/**
 * What the viewer has chosen to hear and read holds until they leave the player, through breaks,
 * errors and all that follows; a language that one item lacks is there again with the next.
 */
export const getChosenTracks = () => chosen;

export function keepChosenTracks(change: ChosenTracks): void {
  chosen = { ...chosen, ...change };
}

/** The next visit begins with what is preferred. */
export function forgetChosenTracks(): void {
  chosen = {};
}
