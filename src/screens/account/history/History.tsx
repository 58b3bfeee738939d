/*
 * Shows the history section as rows of cards grouped by day. Mounting requests the first page; the
 * outcome comes back through the store, where useAccountVideos reads the state and the flat list,
 * and useDateGroupRows supplies the rows to draw. From these it picks an error, a loader, an empty
 * message or the grid, while the title is also spoken.
 */
import { useIsFocused } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { AnalyticsContext } from '../../../analytics/AnalyticsContext';
import { HistoryEvents } from '../../../analytics/events/browsing';
import { removeProtectedData } from '../../../analytics/removeProtectedData';
import { ContentActions } from '../../../data/content/actions';
import { ContentSection, EContentType, Endpoints } from '../../../data/content/enums';
import { FocusKeys } from '../../../focus/focusKeys';
import { TextToSpeech } from '../../../focus/textToSpeech';
import { ERROR_TITLE_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { getStore } from '../../../store';
import { ACCOUNT_CARDS_PER_PAGE } from '../../../theme/grid';
import { HISTORY_PAGE_ID } from '../../../theme/testIds';
import { AccessibilityLabels } from '../../../ui/components/accessibilityLabels';
import { ScreenTitle } from '../../../ui/components/ScreenTitle';
import { AccountScreenTitles } from '../AccountScreen';
import { AccountError, AccountLoader, AccountView, NoResults } from '../grid/AccountViews';
import { CardGrid } from '../grid/CardGrid';
import { useAccountVideos } from '../grid/useAccountVideos';
import { useDateGroupRows } from './dayRows';
import { HistoryDayRow } from './HistoryDayRow';

const REQUEST = { endpoint: Endpoints.HISTORY, section: ContentSection.HISTORY };
const NEXT_PAGE = { ...REQUEST, bucketId: `${EContentType.VOD}.${ContentSection.HISTORY}` };

const retry = () => getStore()?.dispatch(ContentActions.fetchContentRequest(REQUEST));

/** Says where the viewer is, and whether there is anything here. */
function useSpokenTitle(count: number) {
  // A screen behind another stays silent. Coming to the front runs the effect again, so the title
  // is spoken on each return.
  const isInFront = useIsFocused();
  const { translate } = useTranslate();
  useEffect(() => {
    if (!isInFront) return;
    const title = translate(AccountScreenTitles.HISTORY);
    TextToSpeech.speak(count ? title : `${title} - ${translate(ERROR_TITLE_LABELS.NO_RESULTS)}`);
  }, [isInFront, count, translate]);
}

export function History() {
  const { analytics } = useContext(AnalyticsContext);
  const { hasError, isFetching, isFetchingNext, videos, canPaginate } = useAccountVideos(
    ContentSection.HISTORY,
  );
  const rows = useDateGroupRows();
  // The flat list, not the day rows, decides whether there is anything to show; before it is
  // loaded the count is 0.
  const count = videos?.length ?? 0;
  useSpokenTitle(count);

  // Runs once per mount, not each time the screen comes to the front. Favourite, by contrast,
  // sends no first request of its own.
  useEffect(() => {
    getStore()?.dispatch(
      ContentActions.fetchContentRequest({
        ...REQUEST,
        sectionProps: { resultPerPage: ACCOUNT_CARDS_PER_PAGE, bucketPerPage: 1 },
      }),
    );
  }, []);

  const fetchNext = () => {
    // The grid below is given canPaginate as a constant true, so the end of the list is recognised
    // here alone. Without this check, reaching the end would track and request a page when none is
    // left, or again while one is on its way.
    if (!canPaginate || isFetchingNext) return;
    analytics?.track(HistoryEvents.LOAD_MORE, removeProtectedData(NEXT_PAGE));
    getStore()?.dispatch(ContentActions.fetchContentNextPageRequest(NEXT_PAGE));
  };

  // An error is tested first, so it is shown even during a fetch, and the empty message comes only
  // after both, when the count can be relied on.
  if (hasError) {
    const title = (
      <ScreenTitle
        title={AccountScreenTitles.HISTORY}
        testID={HISTORY_PAGE_ID.ERROR_TITLE}
        accessibilityLabel={AccessibilityLabels.HISTORY_TITLE}
      />
    );
    return <AccountError title={title} onRetry={retry} testID={HISTORY_PAGE_ID.ERROR_MESSAGE} />;
  }
  if (isFetching) return <AccountLoader />;
  if (!count) return <NoResults />;
  // Rows of one day share a timestamp, so the key adds the first video's id: videos 1 to 4 of day
  // 2000, at three a row, give 2000-1 and 2000-4. Each row also learns its index and the number of
  // rows.
  return (
    <AccountView>
      <ScreenTitle title={AccountScreenTitles.HISTORY} testID={HISTORY_PAGE_ID.TITLE} />
      <CardGrid
        rows={rows}
        canPaginate
        fetchNext={fetchNext}
        isFetchingNext={isFetchingNext}
        focusKeyItemType={FocusKeys.HISTORY_SUFFIX}
        keyExtractor={({ timestamp, videos: [first] }) => `${timestamp}-${first?.id}`}
        renderItem={({ item, index }) => (
          <HistoryDayRow {...item} index={index} rowCount={rows.length} />
        )}
      />
    </AccountView>
  );
}
