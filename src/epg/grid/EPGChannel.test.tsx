// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { configureStore } from '../../app/store/configureStore';
import type { EPGProgrammeItem } from '../../data/guide/types';
import type { EPGGridRow } from '../epgSectionUtils';
import { EPGChannel } from './EPGChannel';

// The page of these tests has no fonts.
vi.mock('../../device/fonts', () => ({}));
// This replaces the whole module, so horizontalCard reads as undefined and the wide logo is drawn.
vi.mock('../../theme/customisation', () => ({ customisation: { focusableEPGPlaceholder: false } }));

// React expects this flag wherever act is used, and warns without it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/**
 * Times are hours since the epoch in milliseconds, so hour 10 is 36,000,000.
 */
const HOUR = 3_600_000;
const programme = (id: number, from: number, to: number) =>
  ({ id, episode: `${id}`, startDate: from * HOUR, endDate: to * HOUR }) as EPGProgrammeItem;
const gap = (from: number, to: number) => ({ ...programme(from, from, to), placeholder: true });

const doNothing = () => undefined;

// The window runs from hour 10 to 12. In the first case the gap fills 10 to 11 and only programme
// 7 can take focus. In the second the gap covers the whole window, so the offline card must stand
// in.
test.each([
  ['its programmes', [gap(10, 11), programme(7, 11, 13)], [/^EPG_CHANNEL_PROGRAMME-G-1-7-/]],
  ['one card when nothing is on', [gap(8, 14)], [/^EPG_CHANNEL_NO_MESSAGE-G-1$/]],
])('where gaps take no focus, a channel is reached by %s', (_, programmes, expected) => {
  const page = globalThis.document.createElement('div');
  const root = createRoot(page);
  onTestFinished(() => act(() => root.unmount()));
  act(() =>
    root.render(
      <Provider store={configureStore()}>
        <EPGChannel
          channel={{ id: 1, programmes } as unknown as EPGGridRow}
          bucketId="G"
          section="epg"
          visibleTimeRange={[10, 12].map((hour) => new Date(hour * HOUR).toISOString()) as never}
          forceInitialFocus={false}
          isHeroDirectlyAbove={false}
          handlePressEPGCard={doNothing}
          navigateToLiveChannel={doNothing as never}
          handleFocusBoundaryPress={doNothing}
          onRowFocusChange={doNothing}
        />
      </Provider>,
    ),
  );
  const keys = [...page.querySelectorAll<HTMLElement>('[data-focus-key]')].map(
    (element) => element.dataset.focusKey,
  );
  // Comparing the whole list also shows that nothing else carries a focus key, the arrows of an
  // unfocused row included.
  expect(keys).toEqual(expected.map((key) => expect.stringMatching(key)));
});
