import type { ImageURISource } from 'react-native';
import cardDummy from './card-dummy.png';
import loader from './loader.png';
import playlistDummy from './playlist-dummy.png';
import posterThumbnail from './poster-thumbnail.png';
import profilePlaceholderBlue from './profile-placeholder-blue.png';
import profilePlaceholderRed from './profile-placeholder-red.png';
import sectionThumbnail from './section-thumbnail.png';

/** The pictures that come with the app. */
export const assets = {
  videoPlaceholder: { uri: cardDummy },
  playlistPlaceholder: { uri: playlistDummy },
  posterPlaceholder: { uri: posterThumbnail },
  sectionPlaceholder: { uri: sectionThumbnail },
  loader: { uri: loader },
  profilePlaceholderRed: { uri: profilePlaceholderRed },
  profilePlaceholderBlue: { uri: profilePlaceholderBlue },
} satisfies Record<string, ImageURISource>;
