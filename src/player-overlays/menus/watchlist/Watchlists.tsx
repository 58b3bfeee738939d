/*
 * Lets the viewer pick a watchlist for one item and tells how that went. Everything is read from
 * the store's watchlist slice: a press dispatches the addition, a loader shows while it runs, and
 * once it ends its outcome is kept in local state and replaces the list for good. That outcome
 * also sets off a new fetch of the watchlists, hidden behind the message. The first fetch is not
 * made here, so whoever mounts the box has to start it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { EContentType } from '../../../data/content/enums';
import type { Id } from '../../../data/content/types';
import { WatchlistActions } from '../../../data/user/watchlist/actions';
import { isUnanswered } from '../../../data/user/watchlist/selectors';
import type { WatchlistRecord, WatchlistState } from '../../../data/user/watchlist/types';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys, TRAP_FOCUS_ALL_DIRECTIONS } from '../../../focus/focusKeys';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { useStore } from '../../../store/useStore';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { INTERSTITIAL_PAGE_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { AccessibilityLabels } from '../../../ui/components/accessibilityLabels';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Loader } from '../../../ui/components/Loader';
import { Text } from '../../../ui/components/Text';
import { MenuList } from '../MenuList';

/**
 * HTTP's Conflict, read here as the item being in the watchlist already.
 */
const DUPLICATE = 409;

/**
 * What a message shows. The label is a translation key; the flags choose the tick and the error
 * colour.
 */
type Outcome = { label: string; testID?: string; isError?: boolean; isSuccess?: boolean };

const ADDED: Outcome = {
  label: 'addToWatchlistSuccess',
  testID: INTERSTITIAL_PAGE_ID.ADDED_TO_WATCHLIST_SUCCESS_MESSAGE,
  isSuccess: true,
};
const ALREADY_THERE: Outcome = {
  label: 'duplicatedItemMessage',
  testID: INTERSTITIAL_PAGE_ID.DUPLICATED_ITEM_MESSAGE,
  isError: true,
};
const FAILED: Outcome = { label: 'errorOccurredPleaseTryAgain', isError: true };
/**
 * Message recognises this one by identity, so pass the constant itself and not a copy.
 */
const NO_WATCHLISTS: Outcome = { label: 'noWatchlistsAvailableTV' };

/**
 * No error gives ADDED, a status of 409 ALREADY_THERE, and anything else, such as 500, FAILED.
 */
export function getOutcome(error: WatchlistState['error']): Outcome {
  if (!error) return ADDED;
  return error.status === DUPLICATE ? ALREADY_THERE : FAILED;
}

/** How the addition from this box ended; one from an earlier box may still be under way. */
function useOutcome({ isAdding, error }: Pick<WatchlistState, 'isAdding' | 'error'>) {
  const dispatch = useDispatch();
  const [outcome, setOutcome] = useState<Outcome>();
  // Set by a press in this box, so the end of an addition begun elsewhere is not taken for its
  // own.
  const [isAwaited, setIsAwaited] = useState(false);
  // While drawing: an effect would come after the list had been shown, and focused, once more.
  if (isAwaited && !isAdding) {
    // Cleared in the same pass, or the condition would hold again on the next render and loop
    // without end. React renders again at once with both new values, before anything is shown.
    setIsAwaited(false);
    setOutcome(getOutcome(error));
  }
  // Skipped at mounting, when there is no outcome yet. Failures refetch as well. The outcome is a
  // copy, so what this fetch does to the store's error cannot alter the message.
  useEffect(() => {
    if (outcome) dispatch(WatchlistActions.fetchRequest());
  }, [dispatch, outcome]);
  return { outcome, awaitOutcome: () => setIsAwaited(true) };
}

type MessageProps = {
  outcome: Outcome;
  /** The label key of the one button. */
  action?: string;
  onPress: () => void;
};

/**
 * The button's spoken label carries the message too, because focus goes straight to the button.
 * Usually that is the text followed by OK or the given action. For NO_WATCHLISTS the heading's
 * words come first and the text takes the place of OK, so the text is not spoken twice.
 */
function Message({ outcome, action = BUTTON_LABELS.OK, onPress }: MessageProps) {
  const { translate } = useTranslate();
  const text = translate(outcome.label);
  const spoken = outcome === NO_WATCHLISTS ? translate(BUTTON_LABELS.ADD_TO_WATCHLIST) : text;
  const okButton = outcome === NO_WATCHLISTS ? text : AccessibilityLabels.OK_BUTTON;
  const button = action === BUTTON_LABELS.OK ? okButton : translate(action);
  return (
    <View style={styles.message}>
      {outcome.isSuccess && (
        <Icon
          name={IconName.CHECK_CIRCLE}
          width={Styles.ICON_SIZE}
          height={Styles.ICON_SIZE}
          fill={theme.WHITE_COLOR}
        />
      )}
      <Text testID={outcome.testID} style={[styles.text, outcome.isError && styles.error]}>
        {text}
      </Text>
      <FocusContainer focusKey={FocusKeys.WATCHLIST_ADD_TO_BUTTON_CONTAINER} isFocusBoundary>
        <Button
          focusKey={FocusKeys.WATCHLIST_ADD_TO_BUTTON}
          label={action}
          accessibilityLabel={`${spoken} - ${button}`}
          backgroundColor={BackgroundColor.PRIMARY}
          forceFocus
          isFocusRestorable={false}
          onPress={onPress}
        />
      </FocusContainer>
    </View>
  );
}

type Props = { contentId: Id; contentType: string; close: () => void };

/** The viewer's watchlists by name, then whether the item is in the one they chose. */
export function Watchlists({ contentId, contentType, close }: Props) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  // Takes the whole slice, so each change to it renders the box; useOutcome relies on that to see
  // isAdding fall.
  const { data, error, ids, isAdding, isFetching, isFetchingNext, pagingInfo } = useStore(
    ({ watchlist }) => watchlist,
  );
  const { outcome, awaitOutcome } = useOutcome({ isAdding, error });
  // Keeps the order of the ids and drops those without a record.
  const watchlists = ids.flatMap((id) => data[id] ?? []);

  // Waiting ends at the first render where isAdding is false. The request therefore goes out
  // first: the store has to report it as running by then, or the wait would end early.
  const add = ({ watchlistExternalId }: WatchlistRecord) => {
    const content = [{ contentType: contentType as EContentType, id: String(contentId) }];
    dispatch(WatchlistActions.addContentRequest({ watchlistExternalId, content }));
    awaitOutcome();
  };
  const fetchNext = () => {
    // Nothing to do without a further page, and reaching the end again while one is loading must
    // not ask for it twice.
    if (!pagingInfo?.moreDataAvailable || isFetchingNext) return;
    dispatch(WatchlistActions.fetchNextRequest({ lastSeen: pagingInfo.lastSeen }));
  };

  // The order of the checks matters. The outcome comes first, or the fetch that follows it would
  // put the loader in its place; loading comes before the empty cases, so that a list still on its
  // way is not reported as missing.
  const renderContent = () => {
    // The lists are asked for again behind the message.
    if (outcome) return <Message outcome={outcome} onPress={close} />;
    // isFetchingNext is not asked about here: the list stays, with its focus, while a further page
    // loads.
    if (isAdding || isFetching) return <Loader holdsFocus />;
    // An empty list after such an error does not prove that there are none, so the viewer is
    // offered another try.
    if (!watchlists.length && isUnanswered(error)) {
      const fetch = () => dispatch(WatchlistActions.fetchRequest());
      return <Message outcome={FAILED} action={BUTTON_LABELS.TRY_AGAIN} onPress={fetch} />;
    }
    // Reached only when nothing is loading and the error, if there is one, does not count as
    // unanswered.
    if (!watchlists.length) return <Message outcome={NO_WATCHLISTS} onPress={close} />;
    return (
      <View style={styles.list}>
        <MenuList
          rows={watchlists}
          getKey={(item) => `${FocusKeys.ADD_TO_WATCHLIST}-${item.watchlistExternalId}`}
          getSpokenLabel={({ name }) => `${translate(BUTTON_LABELS.ADD_TO_WATCHLIST)} - ${name}`}
          forceFocus
          onPress={add}
          onEndReached={fetchNext}
          renderRow={({ name }, isFocused) => (
            <View style={[styles.row, isFocused && styles.rowInFocus]}>
              <Text numberOfLines={1} style={isFocused ? styles.nameInFocus : styles.name}>
                {name}
              </Text>
            </View>
          )}
        />
      </View>
    );
  };

  // Once there is an outcome the heading's text goes but its view stays, so the content below does
  // not jump.
  return (
    <FocusContainer focusKey={FocusKeys.WATCHLIST_ADD_TO} isFocusBoundary>
      <View
        {...TRAP_FOCUS_ALL_DIRECTIONS}
        style={styles.box}
        testID={INTERSTITIAL_PAGE_ID.ADD_TO_WATCHLIST_OVERLAY}
      >
        <View style={styles.heading}>
          {!outcome && <Text subheading>{translate(BUTTON_LABELS.ADD_TO_WATCHLIST)}</Text>}
        </View>
        <View style={styles.content}>{renderContent()}</View>
      </View>
    </FocusContainer>
  );
}

/**
 * The heading's third and the content's em(10) fit within the box's em(20). The list repeats the
 * content's height, which bounds it and lets longer lists scroll.
 */
const styles = StyleSheet.create({
  box: {
    width: em(30),
    height: em(20),
    borderWidth: 1,
    borderColor: theme.GREY_COLOR,
    borderRadius: Styles.BORDER_RADIUS_BIG,
    backgroundColor: theme.BACKGROUND_COLOR,
  },
  heading: { height: '33%', alignItems: 'center', justifyContent: 'center' },
  content: { height: em(10), alignItems: 'center', justifyContent: 'center' },
  message: { alignItems: 'center', rowGap: Styles.GUTTER, paddingHorizontal: Styles.GUTTER_BIG },
  text: { textAlign: 'center' },
  error: { color: theme.ERROR_COLOR },
  list: { width: em(26), height: em(10) },
  row: { padding: Styles.GUTTER_SMALL, borderRadius: Styles.BORDER_RADIUS },
  rowInFocus: { backgroundColor: theme.WHITE_COLOR },
  name: { color: theme.WHITE_COLOR },
  nameInFocus: { color: theme.BLACK_COLOR },
});
