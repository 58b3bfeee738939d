/*
 * Loads a section's heroes and passes them to the slider with fixed display settings and a focus
 * key of the section's own. The indicator's fade needs the fill mode `both`: it stays invisible
 * through the 300 ms delay and is fully visible after 800 ms.
 */
import type { ComponentProps } from 'react';
import { View, type ViewStyle } from 'react-native';
import { FocusKeys } from '../../../focus/focusKeys';
import { HERO_SLIDE_ID } from '../../../theme/testIds';
import { styles } from '../styles';
import { useSectionDataHook } from '../useSectionDataHook';
import { HeroSlider } from './HeroSlider';

/**
 * `HeroSlider` redraws for new heroes alone, so a new `onFocusChange` takes effect only together
 * with a new list.
 */
type Props = { sectionId: string; onFocusChange: (isFocused: boolean) => void };

/** The slide indicator comes into sight a moment after the page. */
const appearing = {
  animationKeyframes: [{ from: { opacity: 0 }, to: { opacity: 1 } }],
  animationDuration: '500ms',
  animationDelay: '300ms',
  animationFillMode: 'both',
} as ViewStyle;

/** The large banners at the top of a section. */
export function Heroes({ sectionId, onFocusChange }: Props) {
  const { heroes, section } = useSectionDataHook({ sectionId });
  return (
    <View style={styles.heroContainer} testID={HERO_SLIDE_ID.CONTAINER}>
      <HeroSlider
        forceFocus
        overlay={false}
        hasDeepGradient
        focusKey={`${FocusKeys.HEROES}-${sectionId}`}
        heroes={heroes as ComponentProps<typeof HeroSlider>['heroes']}
        backgroundColor={section.background?.colour as string | undefined}
        heroSliderAnimatedStyles={appearing}
        hasSideNavigation={false}
        section={sectionId}
        onFocusChange={onFocusChange}
      />
    </View>
  );
}
