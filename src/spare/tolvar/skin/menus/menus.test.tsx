// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import type { QualityLevel, TextTrack } from '../../../../tolvar/player/types';
import { AudioMenu } from './AudioMenu';
import { LevelsMenu } from './LevelsMenu';
import { TextTrackMenu } from './TextTrackMenu';

/**
 * Lists headings and entries in document order, with headings in brackets so that the two can't be
 * confused.
 */
const getTexts = (page: HTMLElement) =>
  [...page.querySelectorAll('.kq-menu__heading, .kq-menu__item')].map(
    ({ textContent, className }) =>
      className.includes('heading') ? `[${textContent}]` : textContent,
  );

/**
 * The mark itself holds just the check icon, so the label is read from the entry around it.
 */
const getActive = (page: HTMLElement) =>
  [...page.querySelectorAll('.kq-menu__item-is-active')].map(
    (mark) => mark.parentElement?.textContent,
  );

const level = (id: number, height: number, bitrate: number, label = ''): QualityLevel => ({
  id,
  height,
  bitrate,
  label,
  width: 0,
});
/**
 * Deliberately not in the order shown: the lowest is first, and two share a height so that bitrate
 * has to decide between them.
 */
const LEVELS = [level(0, 360, 800_000), level(1, 720, 3e6), level(2, 720, 2e6)];

// The first case passes two levels and expects no menu. The last asks for three variants with two
// known headings, so the third section has an empty heading, seen as "[]".
it.each([
  ['two levels are no choice', { levels: LEVELS.slice(1) }, []],
  [
    'the best comes first',
    { levels: LEVELS, level: LEVELS[1] },
    ['720p (3000kbps)', '720p (2000kbps)', '360p (800kbps)'],
  ],
  [
    'each variant has its own list',
    { levels: LEVELS.slice(0, 1), showLevelVariants: true, levelVariants: 3, showBitrate: false },
    ['[Primary]', '360p', '[Backup]', '360p', '[]', '360p'],
  ],
])('quality: %s', (_, props, texts) => {
  const { page } = drawForTest(<LevelsMenu setLevel={() => {}} {...props} />);
  expect(getTexts(page)).toEqual(texts);
});

it('quality: a choice names its variant, and only that of the present variant is marked', () => {
  const setLevel = vi.fn();
  const { page, press } = drawForTest(
    <LevelsMenu
      {...{ levels: LEVELS, level: LEVELS[0], setLevel, levelVariant: 1, levelVariants: 2 }}
      showLevelVariants
    />,
  );
  // The 360p level is listed in both sections, yet one mark is expected, because variant 1 alone
  // is in use.
  expect(getActive(page)).toEqual(['360p (800kbps)']);
  // The last section is variant 1, and its first entry is the best level after sorting, which is
  // `LEVELS[1]`.
  press('.kq-menu__section:last-child .kq-menu__item');
  expect(setLevel).toHaveBeenCalledWith(LEVELS[1], 1);
});

const track = (kind: string, label: string): TextTrack => ({ kind, label, lang: 'en' });
const ENGLISH = track('subtitles', 'English');
const DESCRIBED = track('captions', 'English CC');

// The unlabelled track in the first case must not appear. In the third, "Off" follows the captions
// and is missing after the subtitles.
it.each([
  ['one kind', [ENGLISH, track('subtitles', '')], false, ['[subtitles]', 'English', 'Off']],
  ['a restricted choice has no Off', [ENGLISH], true, ['[subtitles]', 'English']],
  [
    'Off stands last',
    [ENGLISH, DESCRIBED],
    false,
    ['[subtitles]', 'English', '[captions]', 'English CC', 'Off'],
  ],
  ['no tracks', [], false, []],
])('captions: %s', (_, textTracks, isTextTrackSelectionRestricted, texts) => {
  // The current track is a copy, so the mark has to come from comparing contents and not the
  // object itself.
  const props = { textTracks, isTextTrackSelectionRestricted, currentTextTrack: { ...ENGLISH } };
  const { page } = drawForTest(<TextTrackMenu setTextTrack={() => {}} {...props} />);
  expect(getTexts(page)).toEqual(texts);
  expect(getActive(page)).toEqual(textTracks.length ? ['English'] : []);
});

it('one menu is open at a time, by pointer or by focus, and outlives a short absence', () => {
  // The fake clock has to be in place before a menu starts its closing timer, or the timer would
  // run on real time.
  vi.useFakeTimers();
  // Registered at once, so the real clock returns even if an expectation below fails.
  onTestFinished(() => void vi.useRealTimers());
  const setAudioTrack = vi.fn();
  const audioTracks = ['English', 'Deutsch'].map((label, id) => ({ id, label, lang: '' }));
  const { page } = drawForTest([
    <AudioMenu key="audio" {...{ audioTracks, setAudioTrack }} />,
    <TextTrackMenu key="text" textTracks={[ENGLISH]} setTextTrack={() => {}} />,
  ]);
  const [audio, text] = page.querySelectorAll<HTMLElement>('.kq-menu');
  const isOpen = () => [audio, text].map((menu) => menu?.classList.contains('kq-menu--active'));
  // React derives entering and leaving from `mouseover` and `mouseout` events that bubble, so
  // these are sent instead of `mouseenter` and `mouseleave`.
  const point = (type: string, menu?: HTMLElement) =>
    act(() => menu?.dispatchEvent(new MouseEvent(type, { bubbles: true })));

  point('mouseover', audio);
  expect(isOpen()).toEqual([true, false]);
  point('mouseout', audio);
  // Stays below the closing delay of 500. Together with the 400 further down, 800 pass since the
  // pointer left, so the menu is still open only because the return cancelled the timer.
  vi.advanceTimersByTime(400);
  point('mouseover', audio);
  vi.advanceTimersByTime(400);
  expect(isOpen()).toEqual([true, false]);

  // Focus opens the second menu and closes the first at once, without waiting for the delay.
  act(() => text?.querySelector('button')?.focus());
  expect(isOpen()).toEqual([false, true]);
  act(() => audio?.querySelector('button')?.focus());
  const press = (key: string) =>
    act(() =>
      document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true })),
    );
  // The stops are English, Deutsch and the button. Two steps up from the button reach English, the
  // track that Enter then chooses.
  press('ArrowUp');
  press('ArrowUp');
  press('Enter');
  expect(setAudioTrack).toHaveBeenCalledWith(audioTracks[0]);
  press('Escape');
  expect(isOpen()).toEqual([false, false]);
  // Escape must close the menu and also return the focus to its button, from where the keys can
  // open it again.
  expect(document.activeElement).toBe(audio?.querySelector('button'));
  // The button already has the focus, so it is the key itself that opens the menu here.
  press('ArrowUp');
  expect(isOpen()).toEqual([true, false]);
  // Losing the focus starts the same delay as the pointer leaving, and the menu closes when the
  // full 500 have passed.
  act(() => (document.activeElement as HTMLElement).blur());
  vi.advanceTimersByTime(500);
  expect(isOpen()).toEqual([false, false]);
});
