// @vitest-environment happy-dom
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { MappedCardList } from './components/CardList/MappedCardList';

// The page of these tests has no fonts.
vi.mock('../device/fonts', () => ({}));

/**
 * Each tag becomes a space, so the words of neighbouring elements stay apart:
 * "<b>one</b><b>two</b>" ends as "one two" once runs of white space shrink to one.
 */
const textOf = (markup: string) =>
  markup
    .replace(/<[^>]*>/g, ' ')
    .trim()
    .split(/\s+/)
    .join(' ');

const CARDS = ['one', 'two'];
const next = { text: 'More', action: { type: 'next', data: {} } };

// A label wins over the text beside it, so the second row shows "loadMore" and not "More". The
// last row has neither the step buttons, which need cards, nor the next button, which needs a
// grid.
test.each<[string, string[], object | undefined, string]>([
  ['grid', CARDS, { next }, 'one two More'],
  ['grid', CARDS, { next: { ...next, label: 'loadMore' } }, 'one two loadMore'],
  ['grid', CARDS, undefined, 'one two'],
  ['grid', [], { next }, 'noContentAvailable More'],
  ['vertical', CARDS, { next }, 'back one two next'],
  ['horizontal', [], { next }, 'noContentAvailable'],
])('a %s list of %j with %j shows %s', (type, cards, actions, shown) => {
  const drawn = cards.map((card) => <b key={card}>{card}</b>);
  const list = <MappedCardList context={{ key: 'list' }} {...{ type, actions }} cards={drawn} />;
  expect(textOf(renderToStaticMarkup(list))).toBe(shown);
});
