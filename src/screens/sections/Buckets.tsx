import debounce from 'lodash.debounce';
import { memo, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { ContentSection } from '../../data/content/enums';
import { getScheduleSubSections } from '../../data/content/transformers';
import { removeCurrentScreenFocusKey } from '../../focus/removeCurrentScreenFocusKey';
import { isVirtualisedListRoute } from '../../navigation/navigationService';
import { Bucket } from '../../rows/Bucket';
import { RowToCome } from '../../rows/RowToCome';
import type { CardPress } from '../../rows/VideoList';
import { getState } from '../../store';
import { refreshSection } from '../../store/refreshSection';
import { AnimatedBackground } from './AnimatedBackground';
import { openCard } from './cardPress';
import { Heroes } from './heroes/Heroes';
import { getShownHeroes } from './heroes/shownHeroes';
import { RowColumn } from './RowColumn';
import type { Background } from './SectionBackground';
import { getRowKey, getShownRows } from './shownRows';
import { styles } from './styles';
import { useFocusFollow } from './useFocusFollow';
import { useNextRows } from './useNextRows';
import { type SectionRow, useSectionDataHook } from './useSectionDataHook';

const PRESS_PAUSE_IN_MS = 1000;
/** Below the heroes, one row and the head of the next are in sight. */
const ROWS_UNDER_HEROES = 2;
const ROWS_ON_PAGE = 4;

const NO_SUB_SECTIONS = {};

type Props = {
  sectionId: string;
  /** Shown all the same, the page reacts to nothing. */
  hasParentError: boolean;
  /** A picture that scrolls behind the rows. */
  background?: Background;
};

/** The heroes and rows of a section. */
export const Buckets = memo(function Buckets({ sectionId, hasParentError, background }: Props) {
  const data = useSectionDataHook({ sectionId });
  const { combinedBuckets, heroes, isFetchingNext, moreDataAvailable } = data;
  const rows = useMemo(() => getShownRows(combinedBuckets), [combinedBuckets]);
  const hasHeroes = getShownHeroes(heroes).length > 0;

  const followRows = useNextRows(sectionId, data, rows.length, hasHeroes ? -1 : 0);
  const { column, onRowFocusChange, onHeroFocusChange } = useFocusFollow({
    isInert: hasParentError,
    onFollow: followRows,
  });

  const isInert = useRef(hasParentError);
  isInert.current = hasParentError;
  const [onCardPress] = useState(() => {
    const startOver = () => {
      column.current?.scrollToTop();
      removeCurrentScreenFocusKey();
      refreshSection(sectionId);
    };
    const press: CardPress = (item, isPlaylistCard, adConfig) => {
      if (isInert.current) return;
      openCard({ item, section: sectionId, isPlaylistCard, adConfig, onThisSection: startOver });
    };
    return debounce(press, PRESS_PAUSE_IN_MS, { leading: true, trailing: false });
  });

  const scheduleSubSections = useMemo(
    () =>
      sectionId === ContentSection.SCHEDULE
        ? getScheduleSubSections(getState(), rows)
        : NO_SUB_SECTIONS,
    [sectionId, rows],
  );

  const renderRow = (row: SectionRow, index: number) => {
    // The rows of a guide are drawn by the guide.
    if (!('contentList' in row)) return null;
    const isFirstOnPage = index === 0 && !hasHeroes && !hasParentError;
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

  const renderRowToCome = (row: SectionRow | undefined, index: number, isDrawn: boolean) => {
    if (row && !('contentList' in row)) return null;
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

  return (
    <RowColumn
      ref={column}
      rows={rows}
      isMoreComing={moreDataAvailable && isFetchingNext}
      renderRow={renderRow}
      renderRowToCome={renderRowToCome}
      rowsAtStart={hasHeroes ? ROWS_UNDER_HEROES : ROWS_ON_PAGE}
      backdrop={background && <AnimatedBackground background={background} />}
      header={
        hasHeroes ? (
          <View style={!rows.length && Platform.isAndroid && styles.fullHeightHeader}>
            <Heroes sectionId={sectionId} onFocusChange={onHeroFocusChange} />
          </View>
        ) : (
          <View style={styles.tabBarNoHero} />
        )
      }
    />
  );
});
