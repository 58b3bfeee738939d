/*
 * Fetches the home section once and shows its heroes in the slider, inside the navigation and
 * screen contexts that the page around it would otherwise give.
 */
import { NavigationContext } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ScreenContainerContext } from '../focus/ScreenContainer';
import { HeroSlider } from '../screens/sections/heroes/HeroSlider';
import type { HeroItem } from '../screens/sections/heroes/heroTypes';
import { screenInFront } from './screenInFront';

/**
 * Kept outside the component so that the context value stays the same object and a render alone
 * doesn't update its readers.
 */
const besideSidebar = { hasSidebar: true };

/** The heroes of the sample service's Home, as large as on a page. */
export function Heroes() {
  const [heroes, setHeroes] = useState<HeroItem[]>([]);
  useEffect(() => {
    fetch('/api/v4/content/home?bpp=1&rpp=1')
      .then((answer) => answer.json())
      .then((section: { heroes: HeroItem[] }) => setHeroes(section.heroes))
      .catch((error) => console.error('The heroes could not be read', error));
  }, []);
  // Covers the wait, a failed request and an empty answer alike: the slider is mounted only with
  // at least one hero.
  if (!heroes.length) return null;
  return (
    <NavigationContext.Provider value={screenInFront}>
      <ScreenContainerContext.Provider value={besideSidebar}>
        <View testID="heroes">
          <HeroSlider heroes={heroes} section="home" focusKey="HEROES-home" />
        </View>
      </ScreenContainerContext.Provider>
    </NavigationContext.Provider>
  );
}
