import type { ComponentType, ReactElement } from 'react';
import type { ViewElement } from '../../plenar/adapter';

/** The component of each kind of element. Each knows its own attributes, which the service wrote. */
// biome-ignore lint/suspicious/noExplicitAny: the seam between the service's elements and typed components
export type Components = Record<string, ComponentType<any> | undefined>;

/** Takes the data of an action of its type. */
// biome-ignore lint/suspicious/noExplicitAny: each handler knows the data of its own actions
type ActionHandler = (data: any) => unknown;
export type Handlers = Record<string, ActionHandler | undefined>;

/**
 * Rewrites elements of one type before they are drawn. The transformers that it gives back serve
 * all that is nested in the element.
 */
export type Transformer = (
  element: ViewElement,
  transformers: Transformers,
) => { element: ViewElement; transformers: Transformers };
export type Transformers = Record<string, Transformer | undefined>;

/** A drawn element, or nothing where there is nothing to draw. */
export type BuiltElement = ReactElement<Record<string, unknown>> | null;

export type LayoutProps = {
  /** The zone's elements, drawn anew at each call. */
  zone: (zone?: string) => BuiltElement[];
  getZoneElements: (zone?: string) => ViewElement[];
  /** Draws one element on its own. */
  build: (element: ViewElement, context: { key: string }) => BuiltElement;
};

export type Layout = {
  name: string;
  component: ComponentType<LayoutProps>;
  /** Elements of other zones are those that stand in no particular one. */
  zones: readonly string[];
};
