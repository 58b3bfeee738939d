/*
 * Shows the viewer's watchlists as a grid of cards, straight from the store's `watchlist` slice.
 * Records are turned into grid items, put into rows and drawn as `WatchlistCard`; a press leads to
 * the screen of that list. Further pages are requested through the store as the grid asks for
 * them. The component sends no first request itself: `fetch` serves as the retry of the error
 * page.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EContentType } from '../../../data/content/enums';
import { WatchlistActions } from '../../../data/user/watchlist/actions';
import { isUnanswered } from '../../../data/user/watchlist/selectors';
import type { WatchlistRecord } from '../../../data/user/watchlist/types';
import { FocusKeys } from '../../../focus/focusKeys';
import { ERROR_TITLE_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { navigate } from '../../../navigation/navigationService';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { getStore } from '../../../store';
import { useStore } from '../../../store/useStore';
import { ACCOUNT_PAGE_CARDS_PER_ROW } from '../../../theme/grid';
import { ScreenTitle } from '../../../ui/components/ScreenTitle';
import { AccountScreenTitles } from '../AccountScreen';
import { AccountError, AccountLoader } from '../grid/AccountViews';
import { CardGrid, CardRow } from '../grid/CardGrid';
import { getGridVideoRows } from '../grid/gridRows';
import { NoContentPage } from './NoContentPage';
import { WatchlistCard } from './WatchlistCard';

/** As items of a list, which go by id and type. */
const getWatchlistsRows = (watchlists: WatchlistRecord[]) =>
  getGridVideoRows(
    watchlists.map((watchlist) => ({
      ...watchlist,
      id: watchlist.watchlistExternalId,
      type: EContentType.WATCHLIST,
    })),
    ACCOUNT_PAGE_CARDS_PER_ROW,
  );

/**
 * Without a store the optional call does nothing.
 */
const fetch = () => getStore()?.dispatch(WatchlistActions.fetchRequest());

/**
 * Takes the record first and returns the press handler, the form in which `CardRow` gets it. The
 * name travels along, so the next screen can show its title before the list's content has arrived.
 */
const open =
  ({ watchlistExternalId, name }: WatchlistRecord) =>
  () =>
    navigate(ROUTE_NAMES.Watchlist, { watchlistExternalId, watchlistTitle: name });

export function Watchlists() {
  const { translate } = useTranslate();
  const { ids, data, error, isFetching, isFetchingNext, pagingInfo } = useStore(
    (state) => state.watchlist,
  );
  // The order comes from `ids` and the records from `data`. An id without a record adds nothing:
  // with ids a, b and c and no record for b, the rows hold a and c. The memo keeps the rows while
  // only flags such as `isFetchingNext` change.
  const rows = useMemo(() => getWatchlistsRows(ids.flatMap((id) => data[id] ?? [])), [ids, data]);

  const fetchNext = () => {
    // Stops at the last page, before any paging info is there, and while a page is on its way, so
    // that repeated calls from the grid don't request the same page twice.
    if (!pagingInfo?.moreDataAvailable || isFetchingNext) return;
    // Marks where the last page ended; it goes back unchanged with the request for the next one.
    const { lastSeen } = pagingInfo;
    getStore()?.dispatch(WatchlistActions.fetchNextRequest({ lastSeen }));
  };

  // Unlike the screen of a single list, this one gives way to the loader during a full fetch even
  // if it has rows. Fetching a further page has its own flag and leaves the grid standing.
  if (isFetching) return <AccountLoader />;
  const title = <ScreenTitle title={AccountScreenTitles.WATCHLISTS} />;
  // Retry is offered only if there is nothing to show and the request went unanswered. Otherwise
  // no rows means the plain message below, and with rows an error stays unmentioned.
  if (!rows.length && isUnanswered(error)) return <AccountError title={title} onRetry={fetch} />;
  return (
    <>
      {title}
      {rows.length ? (
        <CardGrid
          rows={rows}
          canPaginate={pagingInfo?.moreDataAvailable}
          fetchNext={fetchNext}
          isFetchingNext={isFetchingNext}
          hasShortFooter
          focusKeyItemType={FocusKeys.WATCHLISTS_SUFFIX}
          renderItem={({ item, index }) => (
            <CardRow
              items={item.videos}
              // A list keeps its id when its pictures change.
              extraData={item.videos}
              index={index}
              rowCount={rows.length}
              focusKeyItemType={FocusKeys.WATCHLISTS_CARD_ROW}
              keyExtractor={({ id }) => `${id}`}
              onEnterPress={open}
              renderItem={(card) => (
                <WatchlistCard cardContent={card.item} focused={card.focused} />
              )}
            />
          )}
        />
      ) : (
        <View style={styles.empty}>
          <NoContentPage message={translate(ERROR_TITLE_LABELS.NO_CONTENT_AVAILABLE)} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ empty: { flex: 1, justifyContent: 'center' } });
