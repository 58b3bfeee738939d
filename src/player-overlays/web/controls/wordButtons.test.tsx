// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { drawForTest } from '../../../tolvar/container/drawForTest';
import { ContainerForTest } from '../../../tolvar/container/testing';
import { VideoContextWebProvider } from '../../../tolvar/screen/VideoContextWeb';
import { SkipMarker } from './WordButtons';

// The page of these tests has no fonts.
vi.mock('../../../device/fonts', () => ({}));

// The playing time stays at 10, inside the marker from 5 to 15 seconds, in both cases. Only the
// optimistic time moves, from 10 to 60, so a button that went by the playing time would still be
// offered and fail the second case.
test('the intro can be skipped until the viewer leaps out of it, wherever the picture is', () => {
  const skipMarkers = [{ startTimeMs: 5000, stopTimeMs: 15_000, skipMarkerType: 'SKIP_INTRO' }];
  // An absent button leaves the page without text.
  const isOffered = (optimisticCurrentTime: number) =>
    drawForTest(
      <VideoContextWebProvider value={{ skipMarkers, tracks: {} } as never}>
        <ContainerForTest time={{ currentTime: 10, optimisticCurrentTime }}>
          <SkipMarker />
        </ContainerForTest>
      </VideoContextWebProvider>,
    ).page.textContent !== '';
  expect([10, 60].map(isOffered)).toEqual([true, false]);
});
