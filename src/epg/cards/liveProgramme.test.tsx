// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { $realm } from '../../core/realm';
import { CurrentProgrammePlaybackStatus } from '../../core/realm/enums';
import { SettingsContext } from '../../core/realm/settingsContext';
import { LabelsContext } from '../../i18n/LabelsContext';
import { buildProgrammeStyles } from './epgcards/liveProgrammeStyles';
import { LiveEPGProgramme } from './LiveEPGProgramme';

// The page of these tests has no fonts.
vi.mock('../../device/fonts', () => ({}));

// React warns about updates wrapped in act unless the environment declares this flag.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const words = {
  activeLocale: 'en_US',
  labels: {
    live: 'Live',
    epgProgrammeStartBeginning: 'Watch From Start',
    epgProgrammeStartLive: 'Watch From Live',
  },
};
const MINUTE = 60_000;
/**
 * Months count from 0, so this is 5 January, 20:15 UTC.
 */
const NOW = Date.UTC(2027, 0, 5, 20, 15);

// The clock is faked before anything renders, so that the timers a component starts are fake ones
// too. Vitest runs the returned function as cleanup after each test.
beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  return () => vi.useRealTimers();
});

/**
 * Renders a programme that began a minute ago and has a minute and a half to go. The started list
 * records which callback ran, in the order of the presses.
 */
function open(currentProgramPlaybackStatus?: CurrentProgrammePlaybackStatus) {
  const page = globalThis.document.body.appendChild(globalThis.document.createElement('div'));
  const root = createRoot(page);
  // Runs after a failed assertion too, so no tree or element is left on the page for the next
  // test.
  onTestFinished(() => {
    act(() => root.unmount());
    page.remove();
  });
  const started: string[] = [];
  act(() =>
    root.render(
      <SettingsContext.Provider value={{ ...$realm.dataRaw, currentProgramPlaybackStatus }}>
        <LabelsContext.Provider value={words}>
          <LiveEPGProgramme
            programme={{ startDate: NOW - MINUTE, endDate: NOW + 1.5 * MINUTE, title: 'Ferry' }}
            onStartFromStart={() => started.push('start')}
            onStartFromLive={() => started.push('live')}
          />
        </LabelsContext.Provider>
      </SettingsContext.Provider>,
    ),
  );
  return { page, started };
}

const { RESTART, SKIP_TO_LIVE } = CurrentProgrammePlaybackStatus;

// RESTART puts the start first; SKIP_TO_LIVE and a missing status put live first. The callbacks
// are listed apart from the texts, so a button that swapped its label but not its action would
// fail.
test.each([
  [RESTART, ['Watch From Start', 'Watch From Live'], ['start', 'live']],
  [SKIP_TO_LIVE, ['Watch From Live', 'Watch From Start'], ['live', 'start']],
  [undefined, ['Watch From Live', 'Watch From Start'], ['live', 'start']],
])('with %s, each button starts what it says', (status, texts, starts) => {
  const { page, started } = open(status);
  // The elements come in document order, so comparing their texts also checks which button stands
  // first.
  const buttons = [...page.querySelectorAll<HTMLElement>('[data-focus-key]')];
  expect(buttons.map((button) => button.textContent)).toEqual(texts);
  for (const button of buttons) act(() => button.click());
  // Lets timers that are due at once run before the calls are compared.
  act(() => vi.advanceTimersByTime(0));
  expect(started).toEqual(starts);
});

test('a programme is live until it is over, and can be watched then too', () => {
  const { page } = open();
  const hasText = (text: string) =>
    [...page.querySelectorAll('*')].some((element) => element.textContent === text);
  expect(hasText('Live')).toBe(true);
  // The end lies at 1.5 minutes: a clock that ticks once a minute finds the programme still on at
  // the first tick and over at the second.
  act(() => vi.advanceTimersByTime(2 * MINUTE));
  expect(hasText('Live')).toBe(false);
  expect(hasText('Watch From Live')).toBe(true);
});

test("a caller's styles lie over the panel's own, which stay where there is no value", () => {
  // The sheet built without a caller's styles is the measure: of the two values given below, only
  // marginHorizontal may change it.
  const { button } = buildProgrammeStyles({});
  const styles = { button: { marginHorizontal: 3, marginBottom: undefined } };
  expect(buildProgrammeStyles({}, styles).button).toEqual({ ...button, marginHorizontal: 3 });
});
