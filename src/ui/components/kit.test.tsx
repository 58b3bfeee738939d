/*
 * Tests the building blocks of the interface one at a time. Countdown, sizes, gradients and
 * effects are checked by calling their functions directly, while buttons and texts are rendered to
 * HTML and their styles read back with patterns.
 */
import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { I18nManager } from 'react-native';
import tinycolor from 'tinycolor2';
import { expect, it, vi } from 'vitest';
import { assets } from '../../theme/assets/assets';
import { Color } from '../../theme/Color';
import { getEndState } from '../animation/Animation';
import { getFadeInConfig, getScaleConfig, getWidthConfig } from '../animation/configs';
import { getCardDimensions, getCardPlaceholder, getUpcomingReleaseTag } from '../cardSizes';
import { BackgroundColor, BaseButton } from './button/BaseButton';
import { formatCountdown, getCountdownLabel, getShownUnits } from './Countdown';
import { getGradient } from './LinearGradient';
import { Text } from './Text';

// 183,845 seconds are 2 × 86,400 + 3 × 3600 + 4 × 60 + 5. Leading units that are zero are dropped,
// but zeros after the first shown unit stay, as in the row of exactly one day. Days are not
// padded, and a time already past ends at a single 0.
it.each([
  [183_845, ['2', '03', '04', '05'], ['DAYS', 'HOURS', 'MINUTES', 'SECONDS']],
  [86_400, ['1', '00', '00', '00'], ['DAY', 'HOURS', 'MINUTES', 'SECONDS']],
  [3600, ['01', '00', '00'], ['HOUR', 'MINUTES', 'SECONDS']],
  [1, ['01'], ['SECOND']],
  [-5, ['0'], ['SECONDS']],
])('counts down from %i seconds', (seconds, digits, labels) => {
  // The two arguments differ by exactly the wanted milliseconds; for -5 they are -4999 and 1.
  const time = formatCountdown(seconds * 1000 + 1, 1);
  const units = getShownUnits(time);
  expect(units.map((unit) => time[unit])).toEqual(digits);
  // The translator returns its key, so the choice between singular and plural can be seen without
  // any language.
  expect(units.map((unit) => getCountdownLabel(time[unit], unit, {}, (key) => key))).toEqual(
    labels,
  );
});

it('leaves custom units of a countdown as they are', () => {
  const translate = vi.fn();
  const options = { customLabels: { minutes: 'm' }, shouldExcludeSuffix: true };
  expect(getCountdownLabel('05', 'minutes', options, translate)).toBe('m');
  expect(translate).not.toHaveBeenCalled();
});

// Ratios are rounded to two decimals, so 16:9 reads as 1.78. When a shape is both poster and
// guide, the poster decides.
it('sizes cards by their shape, the poster before the guide', () => {
  const ratio = (shape: Parameters<typeof getCardDimensions>[0]) => {
    const { width, height } = getCardDimensions(shape);
    return Number((width / height).toFixed(2));
  };
  expect(ratio({})).toBe(1.78);
  expect(ratio({ isPlaylist: true, isVODPlaylist: true })).toBe(1.18);
  expect(getCardDimensions({ isEPG: true }).height).toBe(getCardDimensions().height);
  expect(ratio({ isPoster: true, isEPG: true })).toBe(0.72);
  expect(ratio({ isPoster: true, isSection: true })).toBe(1);
  expect(getCardPlaceholder({ isPoster: true, isSection: true })).toBe(assets.posterPlaceholder);
  expect(getUpcomingReleaseTag([{ computedReleases: [] }])).toBeNull();
});

it('draws gradients along any side', () => {
  // The list holds opacities: one colour, from invisible to solid.
  const colors = Color.gradientFrom('#ff0000', [0, 1]);
  expect(getGradient({ colors })).toBe(
    'linear-gradient(to bottom, rgba(255, 0, 0, 0) 0%, rgba(255, 0, 0, 1) 100%)',
  );
  // The gradient runs left from the right edge and stops at the middle, so it covers half the
  // width and the stops shrink by half: 0.2 becomes 10% and 1 becomes 50%.
  const [start, end] = [
    { x: 1, y: 0 },
    { x: 0.5, y: 0 },
  ];
  expect(getGradient({ colors: ['a', 'b'], locations: [0.2, 1], start, end })).toBe(
    'linear-gradient(to left, a 10%, b 50%)',
  );
});

const draw = (props: Parameters<typeof BaseButton>[0]) =>
  renderToStaticMarkup(<BaseButton {...props} />);

it('composes the caption of a button', () => {
  // Text wins over label, and the suffix follows after a space.
  expect(draw({ text: 'play', label: 'other', textSuffix: 2, toUpperCase: true })).toContain(
    'PLAY 2',
  );
  expect(draw({ text: 'play', loading: true })).not.toContain('play');
});

/** The colour as seen on what lies under it. */
function lay(css: string | undefined, under: tinycolor.Instance) {
  const color = tinycolor(css);
  // The weight of mix is a percentage, hence the factor 100. The clone is made opaque so that the
  // original keeps its alpha for the weight: an alpha of 0.5 mixes half and half.
  return tinycolor.mix(under, color.clone().setAlpha(1), color.getAlpha() * 100);
}

it.each(Object.values(BackgroundColor))('keeps a %s button readable in every state', (variant) => {
  for (const state of [{}, { focused: true, isActive: true }, { disabled: true }]) {
    const html = draw({ text: 'x', backgroundColor: variant, ...state });
    const ground = lay(/[";]background-color:([^;"]+)/.exec(html)?.[1], tinycolor('black'));
    // The quote or semicolon before the name keeps background-color from matching. The caption is
    // laid on the ground already computed, since it may be translucent itself.
    const caption = lay(/[";]color:([^;"]+)/.exec(html)?.[1], ground);
    // A contrast ratio runs from 1, where both colours are equal, to 21.
    expect(tinycolor.readability(ground, caption)).toBeGreaterThan(2);
  }
});

it('lets each text of a right-to-left page read in its own direction, from the right side', () => {
  // Hides the outer draw and returns the bare text, its direction and its alignment.
  const draw = (children: ReactNode, textAlign?: 'center') => {
    const html = renderToStaticMarkup(<Text style={{ textAlign }}>{children}</Text>);
    const css = (name: string) => new RegExp(`[";]${name}:(\\w+)`).exec(html)?.[1];
    return [html.replace(/<[^>]+>/g, ''), css('direction'), css('text-align')];
  };
  expect(draw('42')).toEqual(['42', undefined, undefined]);
  // A global switch that later tests would see too, so it is set back at the end.
  I18nManager.isRTL = true;
  expect(draw('42')).toEqual(['\u200F42', 'rtl', undefined]);
  expect(draw('فيلم Harbour.')).toEqual(['\u200Fفيلم Harbour.', 'rtl', undefined]);
  // The first letter is Latin, so the line reads from left to right, and right alignment keeps it
  // at the page's side. In the next case the text comes from nested children, and the given
  // centring wins.
  expect(draw('10 boats ❤️.')).toEqual(['10 boats ❤️.', 'ltr', 'right']);
  expect(draw([10, <b key="b">boats.</b>], 'center')).toEqual(['10boats.', 'ltr', 'center']);
  I18nManager.isRTL = false;
});

// Odd input must still give a usable end: a scale to 0 with a NaN duration rests at 1, and a
// missing width becomes 100%.
it('shows the end of an effect where nothing moves', () => {
  expect(getEndState(getFadeInConfig({ hidden: true }))).toEqual({ opacity: 0 });
  expect(getEndState(getScaleConfig({ toValue: 0, duration: Number.NaN }))).toEqual({
    transform: [{ scale: 1 }],
  });
  expect(getEndState(getWidthConfig({ toValue: undefined }))).toEqual({ width: '100%' });
});
