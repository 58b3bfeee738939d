import type { ElementAction, ViewElement } from '../data/content/view/types';

export type { ElementAction, ViewElement };

/** Values that are numbers, or texts that begin with one, arrive as numbers. */
export type ElementStyle = {
  /** Scales the element; 1 without it. */
  size?: number;
  gap?: number | string;
  color?: string;
  textAlign?: 'auto' | 'left' | 'right' | 'center' | 'justify';
  align?: 'flex-start' | 'flex-end' | 'center' | 'stretch' | 'baseline';
};

type OnAction = (action: ElementAction) => void;

/**
 * What the page engine hands to the component of an element: these, and over them each of the
 * element's attributes under its own name. Elements among the attributes arrive drawn.
 */
export type AdapterProps<Attributes = unknown> = {
  /** Where the element stands: "elements[0]-tags[1]". Test ids begin with it. */
  context: { key: string };
  onAction?: OnAction;
  data?: ViewElement;
  style?: ElementStyle;
  /** Of the page: "en". */
  language?: string;
} & Attributes;

/** An entry of `actions` that is drawn as a button. */
export type ButtonEntry = { text?: string; label?: string; action?: ElementAction };
