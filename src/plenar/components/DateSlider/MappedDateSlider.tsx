/*
 * Passes the element's three parts, already drawn, on to DateSlider and leaves out the other
 * props.
 */
import type { ReactNode } from 'react';
import type { AdapterProps } from '../../adapter';
import { DateSlider } from './DateSlider';

type Attributes = { back?: ReactNode; text?: ReactNode; forward?: ReactNode };

/** The "dateSlider" element. */
export const MappedDateSlider = ({ back, text, forward }: AdapterProps<Attributes>) => (
  <DateSlider back={back} text={text} forward={forward} />
);
