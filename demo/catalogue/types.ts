/** Who looks at the catalogue, and when. Items differ by it: progress, favourites, access, language. */
export type Audience = {
  /** "http://127.0.0.1:8080": the start of every picture and playback address. */
  origin: string;
  /** Milliseconds; what is on air follows from it. */
  now: number;
  /** The language of menus, row titles and heroes: "en", "fr", "de", "ar" or "zh". */
  language?: string;
  /** Milliseconds from the viewer's local time to UTC. */
  zoneOffset?: number;
  viewer?: {
    guest: boolean;
    /** Seconds watched and when, by video id. */
    progress: Map<number, { seconds: number; watchedAt: number }>;
    /** Newest first. */
    favourites: number[];
    favouriteChannels: Set<number>;
  };
};

export type ItemType = 'VOD' | 'LIVE' | 'PLAYLIST' | 'VOD_SERIES' | 'VOD_SEASON' | 'SECTION_LINK';

export type Item = { id: number; type: ItemType; [field: string]: unknown };

export type ItemRef = { type: ItemType | 'EPG'; id: number };

export type PictureKind =
  | 'still'
  | 'poster'
  | 'cover'
  | 'hero'
  | 'title'
  | 'channel'
  | 'avatar'
  | 'logo'
  | 'crest'
  | 'icon'
  | 'background';

/** A picture that some answer names: {origin}/images/original/{kind}/{id}.jpg */
export type PictureNeeded = {
  kind: PictureKind;
  id: string;
  title: string;
  /** "drama", "nature", "food" and so on. */
  genre: string;
  /** A place and a time of day: "harbour dusk", "snow day", "stage night". */
  mood: string;
};

/** One video as it is written down in the catalogue. */
export type Video = {
  id: number;
  title: string;
  description: string;
  /** Seconds. */
  duration: number;
  genre: string;
  mood: string;
  episode?: { series: number; season: number; seasonNumber: number; episodeNumber: number };
};
