/*
 * Keeps track of which hero is chosen and hands `Hero` that hero, the filtered list and the setter
 * for moving on. The memo comparison looks at `heroes` alone, so a change in another prop shows
 * only once a new list arrives.
 */
import { type ComponentProps, memo, useMemo, useState } from 'react';
import { HeroVideoContextProvider } from '../../../ui/HeroVideoContext';
import { Hero } from './Hero';
import { heroStyles } from './heroStyles';
import { getShownHeroes } from './shownHeroes';
import { VideoBackgroundWeb } from './video/VideoBackgroundWeb';

type HeroProps = ComponentProps<typeof Hero>;

type Props = Pick<
  HeroProps,
  | 'heroes'
  | 'overlay'
  | 'hasDeepGradient'
  | 'forceFocus'
  | 'focusKey'
  | 'heroSliderAnimatedStyles'
  | 'hasSideNavigation'
  | 'section'
  | 'onFocusChange'
  | 'backgroundColor'
>;

/** The banner with one hero at a time. */
export const HeroSlider = memo(
  function HeroSlider({ heroes = [], ...props }: Props) {
    const shownHeroes = useMemo(() => getShownHeroes(heroes), [heroes]);
    // Keeps the raw choice and limits it on each render: with 4 chosen and 3 heroes left, the last
    // one, 2, is shown.
    const [chosenIndex, setActiveSlideIndex] = useState(0);
    // Fewer may come when the section is loaded anew.
    const activeSlideIndex = Math.min(chosenIndex, shownHeroes.length - 1);
    const activeHero = shownHeroes[activeSlideIndex];
    // An empty list gives index -1 and so no hero.
    if (!activeHero) return null;
    return (
      <HeroVideoContextProvider>
        <Hero
          VideoBackground={VideoBackgroundWeb}
          {...props}
          activeHero={activeHero}
          heroes={shownHeroes}
          activeSlideIndex={activeSlideIndex}
          handleSelectSlide={setActiveSlideIndex}
          containerStyle={heroStyles.heroSliderContainer}
        />
      </HeroVideoContextProvider>
    );
  },
  (before, after) => before.heroes === after.heroes,
);
