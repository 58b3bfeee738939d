/*
 * Hands tags and separator on, with a test ID made from the element's key: "a" gives
 * "a-mapped-tag-list".
 */
import type { ReactNode } from 'react';
import type { AdapterProps } from '../../adapter';
import { TagList } from './TagList';

type Attributes = { tags?: ReactNode[]; separator?: ReactNode };

/** The "tagList" element. */
export const MappedTagList = ({ context, separator, tags }: AdapterProps<Attributes>) => (
  <TagList separator={separator} tags={tags} testID={`${context.key}-mapped-tag-list`} />
);
