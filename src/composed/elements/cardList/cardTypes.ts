import type { ReactElement, ReactNode } from 'react';
import type { AdapterProps, ElementAction } from '../../../plenar/adapter';

type CardAction = ElementAction & {
  /** The id holds a prefix, "#" and the id of the content: "vod#1001". */
  data?: { id?: string; type?: string; title?: string; accessLevel?: string };
};

/** The properties of a built "card" element. */
export type CardProps = AdapterProps<{
  type?: string;
  header?: ReactNode;
  content?: ReactNode;
  action?: CardAction;
}>;

export type CardElement = ReactElement<CardProps>;
