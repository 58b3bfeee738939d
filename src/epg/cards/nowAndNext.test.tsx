/*
 * Renders the card to static markup and compares its texts, in document order, with those expected
 * for a list of programmes and a screen width. Each case sets its own screen first, so the cases
 * don't depend on their order.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { Dimensions } from 'react-native';
import { expect, test } from 'vitest';
import type { ContentItem } from '../../data/content/types';
import { getLocalisedTime } from '../../i18n/dates';
import { LabelsContext } from '../../i18n/LabelsContext';
import { NowAndNextCard } from './NowAndNextCard';

const START = Date.UTC(2027, 0, 5, 20);
const news = { episode: '', programme: 'News' };
/**
 * The expected texts hold this one's episode, not its programme name. Its time goes through
 * getLocalisedTime there, so the machine's time zone doesn't matter.
 */
const film = { episode: 'The Tram Bell', programme: 'Film', startDate: START };

function getTexts(programmes: object[] | undefined, width: number) {
  const size = { width, height: 1080, scale: 1, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
  const markup = renderToStaticMarkup(
    <LabelsContext.Provider value={{ activeLocale: 'en_US', labels: { now: 'Now', next: 'Next' } }}>
      <NowAndNextCard content={{ programmes } as ContentItem} />
    </LabelsContext.Provider>,
  );
  // Takes each stretch of text between two tags; elements without text leave no entry.
  return [...markup.matchAll(/>([^<]+)</g)].map(([, text]) => text?.trim());
}

test.each([
  [
    'both programmes',
    [news, film],
    1920,
    ['Now', 'News', 'Next', getLocalisedTime(START), film.episode],
  ],
  ['only the first where there is no room', [news, film], 415, ['Now', 'News']],
  [
    'what is on now when the first has ended',
    [{ programme: 'Breakfast', endDate: Date.now() - 1 }, news],
    1920,
    ['Now', 'News'],
  ],
  ['nothing next when nothing is announced', [news], 1920, ['Now', 'News']],
  ['a channel without a guide', undefined, 1920, ['Now']],
])('shows %s', (_name, programmes, width, texts) => {
  expect(getTexts(programmes, width)).toEqual(texts);
});
