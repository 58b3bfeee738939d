/*
 * Shows the titles of seasons as tabs and keeps the selected index in its own state. The titles
 * are built anew on each render, since their weight depends on the selection.
 */
import { type ReactElement, useState } from 'react';
import type { AdapterProps } from '../../adapter';
import { TextBlock, type TextBlockProps } from '../TextBlock/TextBlock';
import { Tabs } from './Tabs';

type Season = { id: string | number; title?: string };
type BuildText = (text: TextBlockProps & { key: string | number }) => ReactElement;

type Attributes = {
  seasons?: { items?: Season[] };
  /** Hosts that draw texts their own way give this. */
  components?: { textBlock?: BuildText };
};

/**
 * The key is taken out and set by itself, as React wants keys given directly and not within a
 * spread.
 */
const buildText: BuildText = ({ key, ...text }) => <TextBlock key={key} {...text} />;

/** The "series" element. */
export function MappedSeries({ seasons, components }: AdapterProps<Attributes>) {
  // A position, not a season: if the items change order, the selection stays at the same place in
  // the strip.
  const [selectedIndex, setSelectedIndex] = useState(0);
  const build = components?.textBlock ?? buildText;
  // Comes after the hook, which has to run even when there is nothing to show.
  if (!seasons?.items?.length) return null;
  const items = seasons.items.map(({ id, title }, index) =>
    build({
      text: title,
      fontSizeMultiplier: 1,
      fontWeight: index === selectedIndex ? 700 : 400,
      key: id,
    }),
  );
  return <Tabs items={items} selectedItemIndex={selectedIndex} onSelect={setSelectedIndex} />;
}
