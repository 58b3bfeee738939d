/*
 * Hands an element's title and buttons to the header, which knows the button list as buttons.
 */
import type { ReactNode } from 'react';
import type { AdapterProps } from '../../adapter';
import { SectionHeader } from './SectionHeader';

type Attributes = { title?: ReactNode; buttonList?: ReactNode };

/** The "sectionHeader" element. */
export const MappedSectionHeader = ({ title, buttonList }: AdapterProps<Attributes>) => (
  <SectionHeader title={title} buttons={buttonList} />
);
