import debounce from 'lodash.debounce';
import { memo, useMemo, useState } from 'react';
import { View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { ContentSection } from '../../data/content/enums';
import { getScheduleSubSections } from '../../data/content/transformers';
import { EPG_CHANNEL_HEIGHT } from '../../epg/epgConstants';
import type { EPGGridRow } from '../../epg/epgSectionUtils';
import { EPGBucket } from '../../epg/grid/EPGBucket';
import { createFocusedRow } from '../../epg/grid/focusedRow';
import { useEPGBucket } from '../../epg/grid/useEPGBucket';
import { removeCurrentScreenFocusKey } from '../../focus/removeCurrentScreenFocusKey';
import { isVirtualisedListRoute } from '../../navigation/navigationService';
import { Bucket } from '../../rows/Bucket';
import { GuideRowToCome } from '../../rows/GuideRowToCome';
import { RowToCome } from '../../rows/RowToCome';
import type { CardPress } from '../../rows/VideoList';
import { getState } from '../../store';
import { isOverlayOpen } from '../../store/overlaySelectors';
import { refreshSection } from '../../store/refreshSection';
import { Styles } from '../../theme/styles';
import { AnimatedBackground } from './AnimatedBackground';
import { openCard } from './cardPress';
import { Heroes } from './heroes/Heroes';
import { getShownHeroes } from './heroes/shownHeroes';
import { RowColumn } from './RowColumn';
import type { Background } from './SectionBackground';
import { getPinnedRows, getRowKey, getShownRows, isGuideRow } from './shownRows';
import { styles } from './styles';
import { useFocusFollow } from './useFocusFollow';
import { useNextRows } from './useNextRows';
import { type SectionRow, useSectionDataHook } from './useSectionDataHook';

const PRESS_PAUSE_IN_MS = 1000;
/** Below the heroes, one row and the head of the next are in sight. */
const ROWS_UNDER_HEROES = 2;
/**
 * For a page without heroes whose first row is not a guide row.
 */
const ROWS_ON_PAGE = 4;
const ROWS_ON_GUIDE_PAGE = 8;
/** Under its time controls and its time bar. */
const FIRST_CHANNEL = 2;

/**
 * Only rows with a channel number above 0 have a height known beforehand. For others the column
 * falls back on a typical height until they have been laid out.
 */
const getRowHeight = (row: SectionRow) =>
  'epgChannelNumber' in row && row.epgChannelNumber > 0
    ? EPG_CHANNEL_HEIGHT + 2 * Styles.GUTTER_SMALLEST
    : undefined;

/**
 * One shared object, so that the rows get the same prop on every render.
 */
const NO_SUB_SECTIONS = {};

type Props = {
  sectionId: string;
  /** A picture that scrolls behind the rows. */
  background?: Background;
};

/** The heroes and rows of a section. */
export const Buckets = memo(function Buckets({ sectionId, background }: Props) {
  const data = useSectionDataHook({ sectionId });
  const { combinedBuckets, heroes, isFetchingNext, moreDataAvailable } = data;
  const rows = useMemo(() => getShownRows(combinedBuckets), [combinedBuckets]);
  const hasHeroes = getShownHeroes(heroes).length > 0;
  const isGuideOnTop = isGuideRow(rows[0]);
  const renewedAt = data.buckets[0]?.renewedAt;
  const guide = useEPGBucket({ sectionId, isFetchingNext, buckets: rows, renewedAt });
  // Created once and kept in state only for its identity: noting a row in it sets no state of this
  // component.
  const [focusedRow] = useState(createFocusedRow);

  const followRows = useNextRows(sectionId, data, rows.length, hasHeroes ? -1 : 0);
  const { column, onRowFocusChange, onHeroFocusChange } = useFocusFollow((index) => {
    // An index below zero stands for no row, and is noted as null; useNextRows still gets it as it
    // is.
    focusedRow.set(index < 0 ? null : index);
    followRows(index);
  });

  // Made once, because the debounce remembers the last press only within one function. A new one
  // per render would let a second press through.
  const [onCardPress] = useState(() => {
    const startOver = () => {
      column.current?.scrollToTop();
      removeCurrentScreenFocusKey();
      refreshSection(sectionId);
    };
    const press: CardPress = (item, isPlaylistCard, adConfig) => {
      openCard({ item, section: sectionId, isPlaylistCard, adConfig, onThisSection: startOver });
    };
    // The first press acts at once, and each further one within the pause is dropped and starts
    // the pause again. Of presses at 0, 600 and 1200 ms only the first opens its card.
    return debounce(press, PRESS_PAUSE_IN_MS, { leading: true, trailing: false });
  });

  // The store is read without subscribing to it, so the result is renewed only when the section or
  // its rows change.
  const scheduleSubSections = useMemo(
    () =>
      sectionId === ContentSection.SCHEDULE
        ? getScheduleSubSections(getState(), rows)
        : NO_SUB_SECTIONS,
    [sectionId, rows],
  );

  // A guide row takes the focus in two cases: it is the channel that the guide names as the first
  // new one, or it is the row at index 2 of a page without heroes while no row is noted as
  // focused. An open overlay rules out both.
  const shouldTakeFocus = (row: EPGGridRow, index: number) => {
    if (isOverlayOpen()) return false;
    const { bucketId, lastSeenIndex } = guide.focusOnFirstNewChannel ?? {};
    // Despite its name, lastSeenIndex is matched against the channel number and not against the
    // row's place.
    const isFirstNewChannel = bucketId === row.bucketId && lastSeenIndex === row.epgChannelNumber;
    // A channel that is drawn again later leaves the focus where it is.
    const isFirstOnPage = !hasHeroes && index === FIRST_CHANNEL && focusedRow.get() === null;
    return isFirstNewChannel || (isFirstOnPage && !row.isDateSelector);
  };

  const renderGuideRow = (row: EPGGridRow, index: number) => {
    const { bucketId } = row;
    const timeRange = guide.findTimeRange(bucketId);
    const visibleTimeRange = guide.findVisibleTimeRange(bucketId);
    if (!timeRange || !visibleTimeRange) return null;
    return (
      <EPGBucket
        key={getRowKey(row, index)}
        channel={row}
        bucketId={bucketId}
        index={index}
        section={sectionId}
        timeRange={timeRange}
        visibleTimeRange={visibleTimeRange}
        liveIndicatorPosition={guide.findLiveIndicatorPosition(bucketId)}
        moveBack={guide.moveBack}
        moveForward={guide.moveForward}
        getAndUpdateTimeRange={guide.getAndUpdateTimeRange}
        handlePressEPGCard={guide.handlePressEPGCard}
        handleEPGVerticalPagination={guide.handleEPGVerticalPagination}
        handleResetFocusOnFirstNewChannel={guide.handleResetFocusOnFirstNewChannel}
        forceFocus={shouldTakeFocus(row, index)}
        onRowFocusChange={onRowFocusChange}
        isHeroDirectlyAbove={hasHeroes && index === 0}
        lastFocusedRow={focusedRow}
      />
    );
  };

  // The presence of contentList tells the two kinds of row apart; whatever lacks it is drawn as
  // part of the guide.
  const renderRow = (row: SectionRow, index: number) => {
    if (!('contentList' in row)) return renderGuideRow(row, index);
    // A row that came first while the viewer was away leaves the focus where it is.
    const isFirstOnPage = index === 0 && !hasHeroes && focusedRow.get() === null;
    // The last row counts as the last bucket only once no more data is available. On web based
    // platforms the first row asks for focus only on a route with a virtualised list, elsewhere on
    // any route.
    return (
      <Bucket
        key={getRowKey(row, index)}
        data={row}
        index={index}
        section={sectionId}
        isLastBucket={index === rows.length - 1 && !moreDataAvailable}
        scheduleSubSections={scheduleSubSections}
        shouldFocusFirstRow={isFirstOnPage && (!Platform.isWebBased || isVirtualisedListRoute())}
        onCardPress={onCardPress}
        onRowFocusChange={onRowFocusChange}
      />
    );
  };

  // Called for drawn rows too, with isDrawn telling the difference. The row is undefined in the
  // extra place kept for one that is still being fetched, and then gets a RowToCome without a
  // title.
  const renderRowToCome = (row: SectionRow | undefined, index: number, isDrawn: boolean) => {
    if (row && !('contentList' in row)) {
      return row.isTimeIndicator ? null : (
        <GuideRowToCome
          row={row}
          index={index}
          isDrawn={isDrawn}
          onRowFocusChange={onRowFocusChange}
        />
      );
    }
    return (
      <RowToCome
        index={index}
        bucketId={row?.bucketId}
        title={row?.rowTypeData?.title || row?.name}
        isDrawn={isDrawn}
        onRowFocusChange={onRowFocusChange}
      />
    );
  };

  const pinnedRows = useMemo(() => getPinnedRows(rows), [rows]);
  const rowsOnPage = isGuideOnTop ? ROWS_ON_GUIDE_PAGE : ROWS_ON_PAGE;
  // The column reads this only for its first window, so heroes that arrive later do not change
  // what is already drawn. Heroes take precedence: above a guide it is 2, not 8.
  const rowsAtStart = hasHeroes ? ROWS_UNDER_HEROES : rowsOnPage;
  // The render functions are new on each render, which lets fresh guide ranges get past the memo
  // around each place.
  return (
    <RowColumn
      ref={column}
      rows={rows}
      isMoreComing={moreDataAvailable && isFetchingNext}
      renderRow={renderRow}
      renderRowToCome={renderRowToCome}
      rowsAtStart={rowsAtStart}
      pinnedRows={pinnedRows}
      getRowHeight={getRowHeight}
      backdrop={background && <AnimatedBackground background={background} />}
      header={
        hasHeroes ? (
          <View style={!rows.length && Platform.isAndroid && styles.fullHeightHeader}>
            <Heroes sectionId={sectionId} onFocusChange={onHeroFocusChange} />
          </View>
        ) : (
          <View style={isGuideOnTop ? styles.tabBarOverGuide : styles.tabBarNoHero} />
        )
      }
    />
  );
});
