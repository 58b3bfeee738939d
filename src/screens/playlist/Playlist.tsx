/*
 * Draws a playlist as two columns, the hero with its button on one side and the list of videos on
 * the other. It requests no data itself: videos, failure and paging arrive as props, and presses
 * leave through playVideoHandler and heroPressHandler. Before the columns appear, the render
 * passes three checks in a fixed order: the composed page, a failure without videos, then the
 * loader. The hero's width here and the list's width in PlaylistVideoCardRows are tuned to each
 * other, so a change to one needs a look at the other.
 */
import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { $authentication } from '../../core/session';
import { ViewType } from '../../data/content/enums';
import type { ContentItem, Id } from '../../data/content/types';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { BUTTON_LABELS, ERROR_DESCRIPTION_LABELS, ERROR_TITLE_LABELS } from '../../i18n/labelKeys';
import { navigate } from '../../navigation/navigationService';
import {
  type AdConfig,
  type HeroLink,
  heroPressHandler,
  playVideoHandler,
} from '../../navigation/playbackFlow';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { Color } from '../../theme/Color';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { PLAYLIST_PAGE_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { Button } from '../../ui/components/button/Button';
import { ErrorView } from '../../ui/components/ErrorView';
import { LinearGradient } from '../../ui/components/LinearGradient';
import { NotLoaded } from '../../ui/components/NotLoaded';
import { PageLoader } from '../../ui/components/PageLoader';
import { HeroBackground } from '../sections/heroes/HeroBackground';
import { HeroDetails } from '../sections/heroes/HeroDetails';
import { ComposedCollectionPage } from './ComposedCollectionPage';
import { PlaylistVideoCardRows } from './PlaylistVideoCardRows';
import type { useMultiVideoDataHook } from './useMultiVideoDataHook';

/**
 * Derived from the hook, so a change to what it returns shows up here as a type error.
 */
type Model = ReturnType<typeof useMultiVideoDataHook>;

type Props = Pick<
  Model,
  'title' | 'isFetching' | 'error' | 'isRefused' | 'onRetry' | 'canPaginate'
> & {
  playlistId: Id;
  /** The watchlist that led here. */
  watchlistId?: Id;
  /**
   * Undefined until the collection has arrived; an empty list means that it came without videos.
   */
  data?: ContentItem[];
  fetchNext: () => void;
  adConfig: AdConfig;
  /**
   * Undefined as long as there is no collection to describe; the videos' column is drawn without
   * it.
   */
  hero?: Model['heroes'][number];
};

const EVERYTHING = {
  showPrimaryCta: 'ENABLED',
  showDescription: 'ENABLED',
  showTitle: 'ENABLED',
} as const;

/**
 * Falls from 1 to 0 over four steps, which Color.gradientFrom combines with the page's background
 * colour for the strip along the top.
 */
const EDGE = [1, 0.75, 0.25, 0];

const HOME_BUTTON = {
  text: BUTTON_LABELS.HOME,
  // Wrapped in a function so that the navigation happens on the press and not when the module
  // loads.
  onPress: () => navigate(STACK_NAMES.Main),
};

/** One collection: what it is on the one side, its videos on the other. */
export const Playlist = memo(function Playlist({
  playlistId,
  watchlistId,
  title,
  isFetching,
  error,
  isRefused,
  onRetry,
  data,
  canPaginate,
  fetchNext,
  adConfig,
  hero,
}: Props) {
  const { settings } = useRealmSettings();

  // Works in two stages: the list passes an item and gets back the handler for its press. The
  // playlist's id goes along as a number, so '42' and 42 both arrive as 42. Whether the user is
  // logged in is read at the press, so it needs no place among the dependencies.
  const onEnterPress = useCallback(
    ({ id, type, subEvents, state, accessLevel }: ContentItem) =>
      () =>
        playVideoHandler({
          adConfig,
          content: {
            id,
            type,
            subEvents,
            state,
            accessLevel,
            playlistId: Number(playlistId),
          },
          isLoggedIn: $authentication.isLoggedIn,
        }),
    [adConfig, playlistId],
  );

  // Stands below the hooks because React needs them called in the same order on each render. It
  // comes before the checks on error and isFetching, so neither of them holds up the composed
  // page.
  if ($realm.hasEnhancedMetadata) {
    return (
      <ComposedCollectionPage id={playlistId} type={ViewType.PLAYLIST} watchlistId={watchlistId} />
    );
  }
  // A failure takes over the page only when there is nothing to show. If 20 videos are there and
  // the request for more fails, the 20 stay.
  if (error && !data?.length) {
    // A refusal gets no retry, just the way home; other failures offer onRetry.
    if (!isRefused) return <NotLoaded onRetry={onRetry} />;
    return (
      <ErrorView
        title={ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE}
        subtitle={ERROR_DESCRIPTION_LABELS.CONTENT_NOT_AVAILABLE}
        buttons={[HOME_BUTTON]}
      />
    );
  }
  // Comes after the failure, so a failed request without videos shows its error even while
  // isFetching is set.
  if (isFetching) {
    return (
      <View style={styles.loading} testID={PLAYLIST_PAGE_ID.PLAYLIST_LOADING}>
        <PageLoader holdsFocus />
      </View>
    );
  }
  // Missing when the collection has no first video to play; the details then stand without a
  // button.
  const button = hero?.primaryButton;
  return (
    <View style={styles.page}>
      <LinearGradient
        colors={Color.gradientFrom(settings?.BG_COLOR ?? theme.BACKGROUND_COLOR, EDGE)}
        style={styles.edge}
      />
      {hero && (
        <HeroBackground
          activeHeroBackground={hero.background}
          section="Playlist"
          hasDeepGradient
          overlay
        />
      )}
      <View style={styles.hero}>
        <FocusGuide autoFocus>
          <View style={styles.details}>
            {hero && <HeroDetails {...hero} heroComponentsDisplay={EVERYTHING} />}
            {button && (
              <Button
                focusKey={`${FocusKeys.PLAYLIST}_BUTTON`}
                size="small"
                text={button.ctaText}
                disableZoom
                style={styles.button}
                textStyle={styles.buttonText}
                onPress={() => heroPressHandler({ link: button.link as HeroLink })}
              />
            )}
          </View>
        </FocusGuide>
      </View>
      <PlaylistVideoCardRows
        playlistTitle={title}
        videos={data}
        canPaginate={canPaginate}
        fetchNext={fetchNext}
        onEnterPress={onEnterPress}
      />
    </View>
  );
});

/** Of a television's picture, cut off at either side. */
const EDGE_SHARE = 0.05;

/**
 * On tvOS the hero takes 0.48 - 0.025 = 0.455 of the width and the list 0.52; elsewhere it is
 * 0.475 and 0.5. Both add up to 0.975, so on a screen 1920 wide the columns fill 1872 and leave 48
 * free.
 */
const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', backgroundColor: theme.BACKGROUND_COLOR },
  edge: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: Styles.GUTTER_XXLARGE,
    zIndex: 1,
    pointerEvents: 'none',
  },
  loading: { height: '100%', justifyContent: 'center', alignItems: 'center' },
  hero: {
    // The videos beside it keep their frames clear of the other edge.
    width: Styles.DEVICE_WIDTH * ((Platform.isTVOS ? 0.48 : 0.5) - EDGE_SHARE / 2),
    height: Styles.DEVICE_HEIGHT,
    justifyContent: 'center',
  },
  details: {
    paddingStart: Styles.DEVICE_WIDTH * EDGE_SHARE,
    paddingEnd: Styles.GUTTER_BIGGER,
    paddingBottom: Styles.GUTTER_XXLARGE,
  },
  // Some languages need more room than English.
  button: { minWidth: em(9), alignSelf: 'flex-start' },
  buttonText: {
    textTransform: theme.TEXT_TRANSFORM,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_BIG,
    maxWidth: Styles.HERO_BUTTON_WIDTH,
  },
});
