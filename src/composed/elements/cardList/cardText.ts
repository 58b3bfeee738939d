import type { ViewElement } from '../../../plenar/adapter';
import { ElementType } from '../../../plenar/elements';
import type { CardProps } from './cardTypes';

const listElements = (value: unknown): ViewElement[] =>
  (Array.isArray(value) ? value : [value]).filter((entry) => entry?.$type);

const isText = ({ $type }: ViewElement) => $type === ElementType.TEXT_BLOCK;
const getText = (element?: ViewElement) => element?.attributes?.text as string | undefined;

/** What is spoken of a card: of one in a group all the lines of its block, else its first text. */
export function getTextFromContentAttributes({ data, action }: Pick<CardProps, 'data' | 'action'>) {
  const { content, groupingData } = data?.attributes ?? {};
  const elements = listElements(content);
  const block = groupingData
    ? elements.find(({ $type }) => $type === ElementType.GRID_BLOCK)
    : undefined;
  const lines = block ? listElements(block.attributes?.elements).filter(isText).map(getText) : [];
  const text = lines.map((line) => (line ? ` ${line}` : '')).join('');
  return text || getText(elements.find(isText)) || action?.data?.title;
}

/** In which group of the schedule a card stands: elements[0]-groups[2]-cards[1] is in the third. */
export const getGroupIndex = (key: string): number =>
  Number.parseInt(key.slice(key.lastIndexOf('groups')).match(/^groups\[(\d+)\]/)?.[1] ?? '', 10);

export const chunkArray = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, index) =>
    list.slice(index * size, (index + 1) * size),
  );
