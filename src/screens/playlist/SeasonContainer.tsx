/*
 * Opens the season route on the composed page, after settling from the route's type whether the
 * service is asked for a playlist or a season.
 */
import { ViewType } from '../../data/content/enums';
import { isContentTypePlaylist } from '../../data/content/predicates';
import type { Id } from '../../data/content/types';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../navigation/withMappedNavigationProps';
import { ComposedCollectionPage } from './ComposedCollectionPage';

/**
 * With type, ViewType.PLAYLIST is used if isContentTypePlaylist accepts it, and ViewType.SEASON
 * otherwise. A route without a series leaves seriesId undefined.
 */
type Props = { id: Id; type?: string; watchlistId?: Id; series?: { seriesId?: Id } };

/** Some playlists are kept like a season, and open as one. */
const SeasonScreen = ({ id, type, watchlistId, series }: Props) => (
  <ScreenContainer screenName={STACK_NAMES.Season}>
    <ComposedCollectionPage
      id={id}
      type={isContentTypePlaylist(type) ? ViewType.PLAYLIST : ViewType.SEASON}
      seriesId={series?.seriesId}
      watchlistId={watchlistId}
    />
  </ScreenContainer>
);

export const SeasonContainer = withMappedNavigationProps(SeasonScreen);
