/*
 * Hands a tag's text, icon and type on, and takes the colour from the element's style.
 */
import type { ReactNode } from 'react';
import type { AdapterProps } from '../../adapter';
import { Tag } from './Tag';

type Attributes = { text?: ReactNode; icon?: ReactNode; type?: string };

/** The "tag" element. */
export const MappedTag = ({ icon, style, text, type }: AdapterProps<Attributes>) => (
  <Tag text={text} icon={icon} type={type} color={style?.color} />
);
