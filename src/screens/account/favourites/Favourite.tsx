/*
 * Shows the favourites as one of four views: an error with a retry, a loader, a message that there
 * is nothing, or the grid under its title. What is known of the list comes from the store through
 * useAccountVideos. The component outlives these views, so the last focused card and the title's
 * animated value are kept here while the grid comes and goes.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { ContentSection, Endpoints } from '../../../data/content/enums';
import type { Id } from '../../../data/content/types';
import { TextToSpeech } from '../../../focus/textToSpeech';
import { ERROR_TITLE_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { refreshSection } from '../../../store/refreshSection';
import { ACCOUNT_CARDS_PER_PAGE } from '../../../theme/grid';
import { FAVOURITE_PAGE_ID } from '../../../theme/testIds';
import { ScreenTitle } from '../../../ui/components/ScreenTitle';
import { AccountScreenTitles } from '../AccountScreen';
import { AccountError, AccountLoader, AccountView, NoResults } from '../grid/AccountViews';
import { useAccountVideos } from '../grid/useAccountVideos';
import { FavouriteGrid } from './FavouriteGrid';
import { useFreshFavourites } from './useFreshFavourites';

const TITLE_FADE_MS = 500;

/**
 * One object for the life of the module: useFreshFavourites has it among its effect's
 * dependencies, and a new one on each render would run that effect again.
 */
const REQUEST = {
  section: ContentSection.FAVOURITE,
  endpoint: Endpoints.FAVOURITE,
  sectionProps: { bucketPerPage: 1, resultPerPage: ACCOUNT_CARDS_PER_PAGE },
};

const reload = () => refreshSection(REQUEST.section, REQUEST.endpoint, REQUEST.sectionProps);

type TitleProps = { animatedValue: Animated.Value; testID: string };

const Title = (props: TitleProps) => (
  <ScreenTitle title={AccountScreenTitles.FAVOURITES} {...props} />
);

function FavouriteNoResults() {
  const { translate } = useTranslate();
  const text = translate(ERROR_TITLE_LABELS.NO_RESULTS);
  // biome-ignore lint/correctness/useExhaustiveDependencies: spoken once, when it is first shown
  useEffect(() => TextToSpeech.speak(text), []);
  return <NoResults forceFocus />;
}

export function Favourite() {
  const isInFront = useIsFocused();
  const { hasError, isFetching, isFetchingNext, videos, canPaginate } = useAccountVideos(
    ContentSection.FAVOURITE,
  );
  // A ref, since moving from card to card must not draw the whole screen anew.
  const lastFocused = useRef<Id>(undefined);
  // Made once by the initialiser; the fade from 1 to 0 starts on mount, whichever view is shown
  // then.
  const [titleValue] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = { toValue: 0, duration: TITLE_FADE_MS, useNativeDriver: true };
    Animated.timing(titleValue, fade).start();
  }, [titleValue]);
  useFreshFavourites(REQUEST);

  if (hasError) {
    const title = <Title animatedValue={titleValue} testID={FAVOURITE_PAGE_ID.ERROR_TITLE} />;
    return <AccountError title={title} onRetry={reload} />;
  }
  // Leaving the screen swaps the grid for the loader, so that coming back mounts a new grid, which
  // reads lastFocused again.
  if (isFetching || !isInFront) return <AccountLoader />;
  if (!videos?.length) return <FavouriteNoResults />;
  return (
    <AccountView>
      <Title animatedValue={titleValue} testID={FAVOURITE_PAGE_ID.TITLE} />
      <FavouriteGrid
        videos={videos}
        canPaginate={canPaginate}
        isFetchingNext={isFetchingNext}
        lastFocused={lastFocused}
      />
    </AccountView>
  );
}
