/*
 * Renders cards to static HTML and compares the texts found in it with a table of expectations.
 * Fixtures start as raw fields and pass through the app's own transformer, so the tests cover the
 * way from fields such as accessLevel to what the card shows. The labels and the clock are set at
 * the top, before the table builds its items, since both decide the texts.
 */
import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { transformBucketToVideoInfo } from '../../../data/content/transformers';
import type { ContentItem } from '../../../data/content/types';
import builtInTranslations from '../../../i18n/builtInTranslations.json';
import { getDateTimeShort } from '../../../i18n/dates';
import { LabelsContext } from '../../../i18n/LabelsContext';
import { $translation } from '../../../i18n/translationService';
import { getBaseVideoCardProps } from '../../cardImages';
import { PlaylistCard } from './PlaylistCard';
import { SectionCard } from './SectionCard';
import { VideoCard } from './VideoCard';

$translation.applyFallback(builtInTranslations);

/**
 * Milliseconds in a day: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;
// Months count from 0, so this is 6 May 2030 at 20:00 local time. The date in the next line is the
// same hour on 7 May, which is why a planned release reads Releasing Tomorrow.
vi.setSystemTime(new Date(2030, 4, 6, 20));
const soon = new Date(2030, 4, 7, 20).getTime();
/**
 * The date is the same for each state, so PLANNED and PAST differ by computedState alone.
 */
const release = (computedState: string) => ({
  upcomingReleases: [
    { computedReleases: [{ type: 'GENERAL', computedState, scheduledAt: new Date(soon) }] },
  ],
});

/**
 * The fields come last and may override the id, type or title. The title Tide is what the table
 * expects wherever a card shows its title.
 */
const item = (type: string, fields: object = {}) =>
  transformBucketToVideoInfo({ id: 1, type, title: 'Tide', ...fields } as ContentItem);
/**
 * Options are spread last, so they win over the base props.
 */
const video = (
  type: string,
  fields?: object,
  options?: Partial<Parameters<typeof VideoCard>[0]>,
) => <VideoCard {...getBaseVideoCardProps()} data={item(type, fields)} {...options} />;
const film = { duration: 3600 };
/**
 * One name more than a card shows, which makes the cut visible.
 */
const names = [{ name: 'One' }, { name: 'Two' }, { name: 'Three' }];

/** The texts of a card from back to front, and the ids of its marked parts. */
function look(card: ReactNode) {
  const markup = renderToStaticMarkup(
    <LabelsContext.Provider value={{ activeLocale: 'en_US', labels: $translation.labels }}>
      {card}
    </LabelsContext.Provider>,
  );
  // The pattern takes what stands between a closing and an opening angle bracket, so attributes
  // are left out and neighbouring tags yield no empty texts. Document order is also the order in
  // which the layers are stacked.
  return {
    texts: [...markup.matchAll(/>([^<]+)</g)].map(([, text]) => text),
    // Searches the whole markup, so it finds test ids as well as inline styles such as width:25%.
    has: (part: string) => markup.includes(part),
  };
}

// Each row holds a name, a card and its full list of texts. Neighbouring rows test the edges: a
// height of 2160 earns the 4K badge and 2159 does not, and an event that began a day ago loses its
// date when locked.
test.each<[string, ReactNode, string[]]>([
  ['a video', video('VOD', film), ['1:00:00', 'Tide']],
  ['without its length', video('VOD', film, { isDurationEnabled: false }), ['Tide']],
  [
    'an episode',
    video(
      'VOD',
      { ...film, episodeInformation: { seasonNumber: 2, episodeNumber: 5 } },
      { isDurationEnabled: false, showEpisodeNumber: true },
    ),
    ['S2:E5', 'Tide'],
  ],
  ['ultra HD', video('VOD', { ...film, maxHeight: 2160 }), ['1:00:00', '4K', 'Tide']],
  ['not quite ultra HD', video('VOD', { ...film, maxHeight: 2159 }), ['1:00:00', 'Tide']],
  ['a live premiere', video('LIVE', { live: true, premiereRelease: {} }), ['LIVE', 'Tide']],
  ['an event to come', video('LIVE', { startDate: soon }), [getDateTimeShort(soon), 'Tide']],
  [
    'a locked event to come',
    video('LIVE', { startDate: soon, accessLevel: 'DENIED' }),
    [getDateTimeShort(soon), 'Tide'],
  ],
  [
    'a locked event that has begun',
    video('LIVE', { startDate: soon - 2 * DAY, accessLevel: 'DENIED' }),
    ['Tide'],
  ],
  [
    'an event that others show here',
    video('LIVE', { live: true, accessLevel: 'GEOBLOCKED', localBroadcasters: names }),
    ['LIVE', 'Available On', 'One', 'Two', 'Tide'],
  ],
  [
    'a video that nobody shows here',
    video('VOD', { accessLevel: 'GEOBLOCKED', localBroadcasters: names }),
    ['This event is not available in your region', 'Tide'],
  ],
  ['a season', video('VOD_SEASON', { episodeCount: 1 }), ['1 Episode', 'Tide']],
  [
    'a season that goes on',
    video('VOD_SEASON', { episodeCount: 1, ...release('PLANNED') }),
    ['Releasing Tomorrow', 'Tide'],
  ],
  [
    'a season whose release is over',
    video('VOD_SEASON', { episodeCount: 2, ...release('PAST') }),
    ['2 Episodes', 'Tide'],
  ],
  ['a poster', video('VOD', {}, { isPoster: true }), []],
  ['a poster in focus', video('VOD', {}, { isPoster: true, focused: true }), ['Tide']],
  ['a channel of the guide', video('EPG'), []],
  [
    'a playlist',
    <PlaylistCard key="" data={item('PLAYLIST', { vodCount: 3 })} />,
    ['3 episodes', 'Tide'],
  ],
  [
    'a series',
    <PlaylistCard key="" data={item('VOD_SERIES', { seasonCount: 1 })} />,
    ['1 Season', 'Tide'],
  ],
  [
    'a series to come',
    <PlaylistCard key="" data={item('VOD_SERIES', { seasonCount: 1, ...release('PLANNED') })} />,
    ['Releasing Tomorrow', 'Tide'],
  ],
  ['a section', <SectionCard key="" data={item('SECTION_LINK')} />, ['Tide']],
  [
    'a section in focus',
    <SectionCard key="" data={item('SECTION_LINK')} focused />,
    ['Tide', 'Visit Page'],
  ],
])('%s', (_, card, texts) => {
  // Compares the whole list, so an extra text or another order fails as well.
  expect(look(card).texts).toEqual(texts);
});

test('shows what is locked and how far a video has been watched', () => {
  // 900 of 3600 seconds is a quarter, hence the 25% looked for below.
  const card = look(video('VOD', { ...film, watchProgress: 900 }));
  expect([card.has('vod-card-padlock'), card.has('width:25%')]).toEqual([false, true]);
  expect(look(video('VOD', { accessLevel: 'DENIED' })).has('vod-card-padlock')).toBe(true);
  // The same id marks the disc for signing in, so this shows that a disc is there, not which icon
  // it holds.
  expect(look(video('VOD', { accessLevel: 'GRANTED_ON_SIGN_IN' })).has('vod-card-padlock')).toBe(
    true,
  );
});
