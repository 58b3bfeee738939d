import { type ComponentProps, memo, useState } from 'react';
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
    const [shownHeroes] = useState(() => getShownHeroes(heroes));
    const [activeSlideIndex, setActiveSlideIndex] = useState(0);
    const activeHero = shownHeroes[activeSlideIndex];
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
  (before, after) => before.heroes?.length === after.heroes?.length,
);
