/*
 * Passes the element's parts to Hero: header becomes the heading, and content the children, which
 * Hero puts in a line each. The testID comes from the context's key.
 */
import type { ReactNode } from 'react';
import type { AdapterProps } from '../../adapter';
import { Hero } from './Hero';
import type { ImageElement } from './HeroPicture';

type Attributes = {
  header?: ReactNode;
  image?: ImageElement;
  actions?: ReactNode[];
  content?: ReactNode[];
};

/** The "hero" element. */
export const MappedHero = ({
  context,
  header,
  image,
  actions,
  content,
}: AdapterProps<Attributes>) => (
  <Hero heading={header} image={image} actions={actions} testID={`${context.key}-mapped-hero`}>
    {content}
  </Hero>
);
