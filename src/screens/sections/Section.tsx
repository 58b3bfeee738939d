/*
 * Turns the state of one section into what is on the screen. The data hook gives the buckets, the
 * heroes and the request flags; getSectionView boils them down to one name, and that name picks
 * the empty message, the retry message, the loader or the content. With content, the background
 * comes before the buckets in the tree, so the rows are drawn over it.
 */
import { useIsFocused } from '@react-navigation/native';
import { View } from 'react-native';
import { ContentActions } from '../../data/content/actions';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusKeys } from '../../focus/focusKeys';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { openDefaultSection } from '../../navigation/openDefaultSection';
import { getStore } from '../../store';
import { GENERIC_ERROR_TEST_ID, GENERIC_TEST_ID } from '../../theme/testIds';
import { ErrorView } from '../../ui/components/ErrorView';
import { LoadingCard } from '../../ui/components/LoadingCard';
import { NotLoaded } from '../../ui/components/NotLoaded';
import { PageLoader } from '../../ui/components/PageLoader';
import { Buckets } from './Buckets';
import { getShownHeroes } from './heroes/shownHeroes';
import { type Background, isRepeated, SectionBackground } from './SectionBackground';
import { getNoContentTitle, getSectionView } from './sectionView';
import { styles } from './styles';
import { useSectionDataHook } from './useSectionDataHook';

const NoContent = ({ sectionId }: { sectionId: string }) => (
  <ErrorView
    title={getNoContentTitle(sectionId)}
    buttons={[
      {
        text: BUTTON_LABELS.HOME,
        focusKey: `${FocusKeys.ERROR_BUTTON}-${sectionId}`,
        onPress: openDefaultSection,
      },
    ]}
    testID={GENERIC_ERROR_TEST_ID.NO_CONTENT_MESSAGE}
  />
);

/**
 * The label inside the focus key keeps it apart from the home button of NoContent, which has the
 * same prefix and section id. A retry does nothing while there is no store.
 */
const LoadError = ({ sectionId }: { sectionId: string }) => (
  <NotLoaded
    focusKey={`${FocusKeys.ERROR_BUTTON}-${BUTTON_LABELS.TRY_AGAIN}-${sectionId}`}
    onRetry={() => getStore()?.dispatch(ContentActions.fetchContentRequest({ section: sectionId }))}
  />
);

/** Holds the focus until there is something to focus. */
const SectionLoader = () => (
  <View style={styles.loaderContainer}>
    <View style={styles.rowsToCome}>
      <LoadingCard />
      <LoadingCard />
      <LoadingCard />
    </View>
    <FocusableElement
      focusKey={`${FocusKeys.HIDDEN_FORCE_FOCUS}${FocusKeys.LOADING_INDICATOR}`}
      forceFocus
      style={styles.hiddenFocus}
    />
    <PageLoader />
  </View>
);

/** What the viewer sees of a section: its content, or why there is none. */
export function Section({ sectionId }: { sectionId: string }) {
  const { buckets, heroes, isFetching, section, hasFailed } = useSectionDataHook({
    sectionId,
  });
  const isInFront = useIsFocused();
  // Counted after getShownHeroes, so a section whose heroes are all left out by it counts as
  // having none.
  const hasHeroes = getShownHeroes(heroes).length > 0;
  const view = getSectionView({
    isFetching,
    hasRows: buckets.length > 0,
    hasHeroes,
    hasFailed,
    isInFront,
  });
  if (view === 'noContent') return <NoContent sectionId={sectionId} />;
  if (view === 'loadError') return <LoadError sectionId={sectionId} />;
  // Each other view name falls through to the content below, so a new name in getSectionView needs
  // a branch of its own here.
  if (view === 'loader') return <SectionLoader />;

  const background = section.background as Background | undefined;
  // An image object counts even without a URL; a background with neither image nor colour draws
  // nothing.
  const hasBackground = background?.image || background?.colour;
  return (
    <View style={styles.container} testID={GENERIC_TEST_ID.CONTENT_CONTAINER}>
      {background && hasBackground && <SectionBackground background={background} />}
      <Buckets
        sectionId={sectionId}
        background={background && isRepeated(background) ? background : undefined}
      />
    </View>
  );
}
