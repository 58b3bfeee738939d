/*
 * Hands the element's attributes to GridBlock; of its style only align is used, and GridBlock
 * centres without it.
 */
import type { ReactNode } from 'react';
import type { AdapterProps } from '../../adapter';
import { GridBlock } from './GridBlock';

type Attributes = { elements?: ReactNode[]; type?: string };

/** The "gridBlock" element. */
export const MappedGridBlock = ({ elements, style, type }: AdapterProps<Attributes>) => (
  <GridBlock elements={elements} type={type} align={style?.align} />
);
