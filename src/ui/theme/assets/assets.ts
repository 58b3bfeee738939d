import type { ImageURISource } from 'react-native';
import cardDummy from './card-dummy.svg';
import loader from './loader.svg';
import playlistDummy from './playlist-dummy.svg';
import posterThumbnail from './poster-thumbnail.svg';
import profilePlaceholderBlue from './profile-placeholder-blue.svg';
import profilePlaceholderRed from './profile-placeholder-red.svg';
import sectionThumbnail from './section-thumbnail.svg';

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
