import { $translation, translate } from '../../i18n/translationService';

/** The texts of the player's own controls, by its names for them. */
const LABELS = {
  player_audio_and_subtitles_button: 'audioAndSubtitles',
  player_epg_button: 'tvPlayerEPG',
  player_pause_button: 'pause',
  player_play_button: 'play',
  player_stats_button: 'fightCardsTab',
  adsCountdownAd: 'adsCountdownAd',
  adsCountdownOf: 'adsCountdownOf',
  annotations: 'annotations',
  audioTracks: 'audio',
  captions: 'subtitle',
  fastForward: 'fastForward',
  goLive: 'goLive',
  info: 'info',
  live: 'live',
  moreVideos: 'moreEpisodes',
  nowPlaying: 'nowPlaying',
  playingLive: 'playingLive',
  rewind: 'rewind',
  skipIntro: 'skipIntro',
  skipCredits: 'skipCredits',
  tvPlayerEPG: 'playerEPGButton',
  addToWatchlist: 'addToWatchlist',
  off: 'off',
  audioOnlyBadge: 'audioOnlyBadge',
  unknown: 'unknown',
};

export const getPlayerLabels = (isFavourite: boolean): Record<string, string> => ({
  ...Object.fromEntries(Object.entries(LABELS).map(([name, key]) => [name, translate(key)])),
  // Not every label file has words of its own for the button.
  watchlist: translate($translation.labels.watchlist ? 'watchlist' : 'addToWatchlist'),
  favourite: translate(isFavourite ? 'removeFromFavourites' : 'addToFavourites'),
});
