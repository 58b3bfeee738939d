/*
 * Lists the events from `useGuestSchedule` as focusable cards and asks for the next page as the
 * viewer moves on. Focus is followed on two levels: the container reports whether the list has it,
 * and the list reports which card. Together they decide which card shows a countdown.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { UpcomingActions } from '../../data/content/upcoming/actions';
import { FlatListWebCompatible } from '../../focus/FlatListWebCompatible';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { Styles } from '../../theme/styles';
import { EVENTS_PAGE_ID } from '../../theme/testIds';
import { GuestEventCard } from './GuestEventCard';
import type { useGuestSchedule } from './useGuestSchedule';

const EVENTS_PER_PAGE = 25;

/** What is to come, for reading only: the countdown runs on the card that has focus, or had it last. */
export function GuestUpcomingEvents({
  events,
}: Pick<ReturnType<typeof useGuestSchedule>, 'events'>) {
  const dispatch = useDispatch();
  const [hasFocus, setHasFocus] = useState(false);
  // A ref, as moving between cards needs no render of the whole list. It starts at 0, so the first
  // card counts down before the list has ever had focus.
  const lastFocused = useRef(0);
  const { contentList, paging, isFetching, bucketId } = events;

  // Does nothing at the last page or while a request is under way, so repeated calls don't ask for
  // the same page twice. An absent page number counts as 0: the first call asks for page 1, and
  // with `page` at 1 the next asks for 2.
  const fetchNext = () => {
    if (!paging.moreDataAvailable || isFetching) return;
    const query = { p: (paging.page ?? 0) + 1, rpp: EVENTS_PER_PAGE, displayGeoblockedLive: true };
    dispatch(UpcomingActions.fetchNextPageRequest({ ...query, bucketId }));
  };
  // Losing focus is ignored on purpose: the index has to outlive it.
  const noteFocus = useCallback((index: number, isFocused: boolean) => {
    if (isFocused) lastFocused.current = index;
  }, []);

  // `renderItem` reads `hasFocus`, which isn't part of the data, so it goes in as `extraData` to
  // have the rows drawn again. When focus leaves from card 3, `hasFocus` turns false and card 3
  // keeps its countdown.
  return (
    <FocusContainer focusKey={FocusKeys.GUEST_EVENT_LIST} onFocusChange={setHasFocus}>
      <FocusGuide autoFocus isEnabledForAndroid fill>
        <FlatListWebCompatible
          testID={EVENTS_PAGE_ID.EVENTS_LIST}
          data={contentList}
          canPaginate
          fetchNext={fetchNext}
          onIndexFocusChange={noteFocus}
          itemFocusKey={({ id }) => `${FocusKeys.GUEST_EVENT_CARD}-${id}`}
          disableZoom
          extraData={hasFocus}
          cardStyle={styles.card}
          style={styles.list}
          renderItem={({ item, index, focused = false }) => (
            <GuestEventCard
              title={item.title}
              startDate={item.startDate}
              thumbnailUrl={item.thumbnailUrl}
              accessLevel={item.accessLevel}
              localBroadcasters={item.localBroadcasters}
              focused={focused}
              showCountdown={!hasFocus && index === lastFocused.current}
            />
          )}
        />
      </FocusGuide>
    </FocusContainer>
  );
}

/**
 * On a screen 1080 high the list takes 918.
 */
const LIST_SHARE = 0.85;

const styles = StyleSheet.create({
  card: { marginBottom: Styles.GUTTER },
  list: { height: LIST_SHARE * Styles.DEVICE_HEIGHT },
});
