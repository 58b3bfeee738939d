/*
 * Shows one watchlist as a grid of cards that are either opened or, in editing mode, removed after
 * a question. `useWatchlist` supplies the items, the state of the requests and the actions;
 * `WatchlistBody` turns them into a loader, an error page, a grid or an empty page. A press goes
 * to `openItem` or to `confirmRemoval`, depending on the mode. Removal itself runs through the
 * store, and the list is fetched again afterwards.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import type { ContentItem, Id } from '../../../data/content/types';
import { isUnanswered } from '../../../data/user/watchlist/selectors';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { ALERTS, ERROR_TITLE_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { showAlert } from '../../../navigation/showAlert';
import { withMappedNavigationProps } from '../../../navigation/withMappedNavigationProps';
import { getState } from '../../../store';
import { ACCOUNT_PAGE_CARDS_PER_ROW } from '../../../theme/grid';
import { Styles } from '../../../theme/styles';
import { WATCHLIST_PAGE_ID } from '../../../theme/testIds';
import { theme, VIDEO_CARD_FULL_GRADIENT } from '../../../theme/theme';
import { getBaseVideoCardProps } from '../../../ui/cardImages';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { VideoCard } from '../../../ui/components/cards/VideoCard';
import { Loader } from '../../../ui/components/Loader';
import { ScreenTitle } from '../../../ui/components/ScreenTitle';
import { Text } from '../../../ui/components/Text';
import { AccountScreen, AccountScreenTitles } from '../AccountScreen';
import { AccountError, AccountLoader } from '../grid/AccountViews';
import { CardGrid, CardRow } from '../grid/CardGrid';
import { getGridVideoRows } from '../grid/gridRows';
import { EmptyWatchlist } from './EmptyWatchlist';
import { NoContentPage } from './NoContentPage';
import { openItem } from './openItem';
import { useWatchlist } from './useWatchlist';

/**
 * Built once for all cards, like the icons below, so these props stay the same objects from one
 * render to the next.
 */
const cardProps = { ...getBaseVideoCardProps(false), fullGradient: VIDEO_CARD_FULL_GRADIENT };

const SIZE = { width: Styles.ICON_SIZE, height: Styles.ICON_SIZE };
const PlayIcon = <Icon name={IconName.PLAY} {...SIZE} />;
const TrashIcon = <Icon name={IconName.TRASH} viewBox="0 0 40 40" {...SIZE} />;

/**
 * The item's title is finished text and so goes in as `translatedSubTitle`, while `title` is a
 * label key. Cancel has no `onPress`: it closes the question and leaves the list as it was.
 */
const confirmRemoval = (item: ContentItem, remove: (item: ContentItem) => void) =>
  showAlert({
    title: 'videoDeletionPrompt',
    translatedSubTitle: item.title,
    showCustomAlert: Platform.isWebBased,
    cancelable: true,
    buttons: [
      { text: ALERTS.DELETE, dismissAlert: true, onPress: () => remove(item) },
      { text: ALERTS.CANCEL, dismissAlert: true },
    ],
  });

type ModeProps = { isEditing: boolean; onPress: () => void };

function ModeButton({ isEditing, onPress }: ModeProps) {
  const { translate } = useTranslate();
  // The button names what a press will do, not the present mode: while editing it reads as cancel,
  // otherwise as edit.
  const text = translate(isEditing ? ALERTS.CANCEL : 'edit');
  return (
    <FocusContainer focusKey={`${FocusKeys.WATCHLIST}_buttons`}>
      <FocusGuide autoFocus isEnabledForAndroid>
        <Button
          text={text}
          accessibilityLabel={text}
          size="small"
          backgroundColor={BackgroundColor.SECONDARY}
          containerStyle={styles.mode}
          testID={
            isEditing
              ? WATCHLIST_PAGE_ID.CANCEL_EDIT_WATCHLIST_BUTTON
              : WATCHLIST_PAGE_ID.EDIT_WATCHLIST_BUTTON
          }
          onPress={onPress}
        />
      </FocusGuide>
    </FocusContainer>
  );
}

/**
 * These names are the params that `Watchlists` passes to `navigate`; rename them on both sides
 * together.
 */
type Props = { watchlistExternalId: Id; watchlistTitle: string };

function WatchlistBody({ watchlistExternalId, watchlistTitle }: Props) {
  const { translate } = useTranslate();
  // What is left in `paging` is `canPaginate`, `fetchNext` and `isFetchingNext`, spread onto the
  // grid as they are. A new field returned by `useWatchlist` would reach `CardGrid` too unless it
  // is picked out here.
  const {
    items,
    error,
    fetch,
    isLoaded,
    isLoading,
    isRemoving,
    isEditing,
    toggleEditing,
    remove,
    ...paging
  } = useWatchlist(watchlistExternalId);
  // Has to stay above the early returns, since hooks must run in the same order in each render.
  // The rows are rebuilt only when `items` is another array.
  const rows = useMemo(() => getGridVideoRows(items, ACCOUNT_PAGE_CARDS_PER_ROW), [items]);
  // True only while there is nothing to show. Fetching again over a loaded list, as after a
  // removal, keeps the grid in place.
  if (isLoading) return <AccountLoader holdsFocus />;

  // Takes the item first and returns the handler for its card. `isEditing` is fixed when the card
  // is drawn, which is why the grid and its rows get it as `extraData`: without that, cards could
  // keep the handler and icon of the other mode. `isRemovingVod` is not passed that way and is
  // read from the store at the moment of the press.
  const press = (item: ContentItem) => () => {
    if (!isEditing) openItem(item, watchlistExternalId);
    // One after the other. Cards keep the handler that they were drawn with.
    else if (!getState().watchlist.isRemovingVod) confirmRemoval(item, remove);
  };
  // Shared by the error page and the normal view, so the heading stays the same when a retry
  // succeeds.
  const title = (
    <>
      <ScreenTitle
        title={AccountScreenTitles.WATCHLISTS}
        testID={WATCHLIST_PAGE_ID.MY_WATCHLIST_TITLE}
      />
      <Text style={styles.name} testID={WATCHLIST_PAGE_ID.WATCHLIST_NAME}>
        {watchlistTitle}
      </Text>
    </>
  );
  // A list that is loaded stays on view even if a later request gets no answer; only without one
  // does the retry page appear. For example, a loaded list with no items and an unanswered refresh
  // passes this line and ends at `EmptyWatchlist`.
  if (!isLoaded && isUnanswered(error)) return <AccountError title={title} onRetry={fetch} />;
  // Rows come before errors: with at least one row the grid is drawn whatever `error` holds.
  // Without rows, an answered error gives the plain message, and anything else the hint on how to
  // add a video. The loader for a removal comes on top of either, as the last child.
  return (
    <>
      {title}
      {rows.length ? (
        <>
          <ModeButton isEditing={isEditing} onPress={toggleEditing} />
          <CardGrid
            {...paging}
            rows={rows}
            extraData={isEditing}
            hasShortFooter
            focusKeyItemType={FocusKeys.WATCHLIST}
            testID={WATCHLIST_PAGE_ID.WATCHLIST_CONTENT}
            renderItem={({ item, index }) => (
              <CardRow
                items={item.videos}
                index={index}
                rowCount={rows.length}
                extraData={isEditing}
                focusKeyItemType={FocusKeys.WATCHLIST_VIDEO_CARD}
                keyExtractor={({ id }) => `${id}`}
                buildAccessibilityLabel={({ title = '' }) => title}
                onEnterPress={press}
                renderItem={(card) => (
                  <VideoCard
                    {...cardProps}
                    data={card.item}
                    focused={card.focused}
                    icon={isEditing ? TrashIcon : PlayIcon}
                  />
                )}
              />
            )}
          />
        </>
      ) : (
        <View style={styles.empty}>
          {error && !isUnanswered(error) ? (
            // It may be gone: nothing can be added to it.
            <NoContentPage message={translate(ERROR_TITLE_LABELS.NO_CONTENT_AVAILABLE)} />
          ) : (
            <EmptyWatchlist />
          )}
        </View>
      )}
      {isRemoving && <Loader />}
    </>
  );
}

/** What stands in one watchlist, to watch it or to throw it out. */
const WatchlistScreen = (props: Props) => (
  <AccountScreen screenName={ROUTE_NAMES.Watchlist}>
    <WatchlistBody {...props} />
  </AccountScreen>
);

export const Watchlist = withMappedNavigationProps(WatchlistScreen);

const styles = StyleSheet.create({
  name: {
    color: theme.TITLE_COLOR,
    fontSize: Styles.FONT_SIZE_SMALL,
    marginStart: Styles.GUTTER,
  },
  mode: { alignSelf: 'flex-start', margin: Styles.GUTTER },
  empty: { flex: 1, justifyContent: 'center' },
});
