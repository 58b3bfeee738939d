import type { ComponentProps } from 'react';
import { HeroBackground } from '../sections/heroes/HeroBackground';

type Props = Pick<
  ComponentProps<typeof HeroBackground>,
  'hideImage' | 'overlay' | 'onHeroImageLoadEnd'
> & { imageUrl?: string };

/** Behind all that is said of an item, and darker where the words stand. */
export const ItemPicture = ({ imageUrl, ...picture }: Props) => (
  <HeroBackground
    {...picture}
    activeHeroBackground={{
      imageUrl,
      gradientTop: true,
      gradientBottom: true,
      gradientLeft: true,
      gradientRight: false,
    }}
    hasDeepGradient
  />
);
