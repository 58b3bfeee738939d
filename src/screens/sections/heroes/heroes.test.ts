/*
 * Checks the hero's rules without drawing anything: which buttons are kept, how alignments become
 * styles, how many lines texts get, where arrows lead and what a button is called. Tables of cases
 * run through the plain functions, and most of the navigation cases are checked in both reading
 * directions.
 */
import { expect, it } from 'vitest';
import { getAccessibilityLabel } from './HeroActions';
import { getInlineNumberOfLines, getRenderedButtons, resolveHeroStyles } from './heroLayout';
import { styles } from './heroStyles';
import type { CtaLink } from './heroTypes';
import { getFocusBoundaries, getNextSlide } from './useHeroKeys';
import { createButtonFocus } from './useIsHeroButtonFocused';

/**
 * The cast lets a bare event do, since the button filter asks only whether there is one.
 */
const event = { id: 1, type: 'VOD' } as CtaLink['event'];

it.each<[string, CtaLink | undefined, boolean]>([
  ['content', { type: 'ContentLink', event }, true],
  ['a section', { type: 'SectionNameLink', name: 'docs' }, true],
  ['the login', { type: 'RouteLink', view: { viewType: 'LOGIN' } }, true],
  ['another view', { type: 'RouteLink', view: { viewType: 'ACCOUNT' } }, false],
  ['the web', { type: 'ExternalLink', url: 'https://parvel.test' }, false],
  ['content on the web', { type: 'ContentLink', event, url: 'https://parvel.test' }, false],
  ['a watchlist', { type: 'AddToWatchlistLink' }, false],
  ['nothing', undefined, false],
])('draws a button that leads to %s: %s', (_name, link, isDrawn) => {
  // The leading `null` stands for a button that was not sent and must never be counted.
  expect(getRenderedButtons([null, { ctaText: 'Go', link }])).toHaveLength(isDrawn ? 1 : 0);
});

it('turns layout attributes into styles and leaves out unknown ones', () => {
  expect(resolveHeroStyles({ textAlignment: 'RIGHT' })).toEqual([styles.textAlignRight]);
  expect(resolveHeroStyles({ textAlignment: 'RIGHT' }, true)).toEqual([styles.buttonAlignRight]);
  // The result follows the order of the attributes.
  expect(resolveHeroStyles({ alignmentVertical: 'TOP', textContainerAlignment: 'CENTER' })).toEqual(
    [styles.verticalAlignTop, styles.horizontalAlignCenter],
  );
  // `LEFT` is a real value, but there is no `verticalAlignLeft`, so it is dropped like an unknown
  // one.
  for (const none of [undefined, null, {}, { textAlignment: '' }, { alignmentVertical: 'LEFT' }]) {
    expect(resolveHeroStyles(none)).toEqual([]);
  }
});

it('gives a poster more lines than a card', () => {
  // These are the native limits; with `Platform.isWebBased` true the descriptions would get 5 and
  // 3 lines.
  expect(getInlineNumberOfLines('Words', true)).toEqual({ title: 3, description: 7 });
  expect(getInlineNumberOfLines(undefined)).toEqual({ title: 4, description: 4 });
});

/**
 * Three slides, so index 2 is the last.
 */
const slides = (activeSlideIndex: number, isRTL = false) => ({
  activeSlideIndex,
  slideCount: 3,
  isRTL,
});

// Columns: arrow, slide, number of buttons, focused button, expected slide. `undefined` means that
// the slide stays as it is.
it.each([
  // Two buttons: an arrow leads to the other one first.
  ['right', 0, 2, 0, undefined],
  ['right', 0, 2, 1, 1],
  ['left', 1, 2, 1, undefined],
  ['left', 1, 2, 0, 0],
  // One button or none: each arrow counts.
  ['right', 1, 1, 0, 2],
  ['left', 1, 1, 0, 0],
  ['right', 1, 0, 0, 2],
  ['left', 1, 0, 0, 0],
  // There is no way round.
  ['right', 2, 2, 1, undefined],
  ['left', 0, 2, 0, undefined],
  ['down', 1, 1, 0, undefined],
] as const)('%s on slide %i with %i buttons and button %i in focus leads to %s', (...row) => {
  const [direction, slide, buttonCount, focusedButton, expected] = row;
  // Made anew for each row, so no focus carries over from the row before.
  const focus = createButtonFocus(buttonCount);
  focus.setIsHeroButtonFocused(focusedButton);
  expect(getNextSlide(direction, slides(slide), buttonCount, focus)).toBe(expected);
  // Reading from right to left, the opposite arrow must give the same result, while `down` has no
  // mirror image.
  const mirrored = { left: 'right', right: 'left', down: 'down' } as const;
  expect(getNextSlide(mirrored[direction], slides(slide, true), buttonCount, focus)).toBe(expected);
});

it('lets focus out to the sidebar from the first slide alone, and never up', () => {
  // Sorted, so that the order in which boundaries are returned doesn't matter.
  const boundaries = (index: number, isRTL = false) =>
    [...getFocusBoundaries(slides(index, isRTL))].sort();
  // A direction missing from the list is open: here `left`, and `right` in the mirrored case.
  expect(boundaries(0)).toEqual(['right', 'up']);
  expect(boundaries(0, true)).toEqual(['left', 'up']);
  // On a middle slide both sides are closed, as the arrows change slides there.
  expect(boundaries(1)).toEqual(['left', 'right', 'up']);
  expect(boundaries(2)).toEqual(['left', 'up']);
});

it('says which button of which hero it is', () => {
  // Index 0 is the primary button and 1 the secondary, which the label's ending tells apart.
  expect(getAccessibilityLabel('Sea', { ctaText: 'Watch' }, 0)).toBe('Watch - Sea - Hero Button');
  expect(getAccessibilityLabel('Sea', { ctaText: 'More' }, 1)).toBe(
    'More - Sea - Secondary hero Button',
  );
  expect(getAccessibilityLabel(undefined, {}, 0)).toBe(' - Hero Title');
});
