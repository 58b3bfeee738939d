/*
 * Checks the screen's state as a chain of events and not step by step. Each case of the first
 * table plays its events from the initial state through getNextState and compares the outcome; the
 * second table hands such an outcome to getSequel and checks where the end of an item leads. The
 * order of events within a case matters, since several transitions depend on what came before.
 */
import { expect, it } from 'vitest';
import { OVERLAY_TYPE } from './overlayType';
import {
  getInitialState,
  getNextState,
  getSequel,
  type ScreenEvent,
  type ScreenState,
} from './screenState';

/**
 * Begins with the details shown, so a case that expects them hidden proves that some event took
 * them away.
 */
const play = (...events: ScreenEvent[]) => events.reduce(getNextState, getInitialState(true));

const started = { type: 'started', lastStart: undefined } as const;
const loaded = { type: 'loaded' } as const;
/**
 * Carries no direction: the first one starts a wait and the second ends it. In the loader cases,
 * loaded copies buffering, which is true by then, into videoIsLoading; pictureShown clears that,
 * and the second waitChanged leaves it false.
 */
const waitChanged = { type: 'waitChanged' } as const;
const pictureShown = { type: 'pictureShown' } as const;
/**
 * Rate 0 means a pause, but not while ended or inTransitionFromPrevious is set. So after ended it
 * changes nothing, and once itemLeft has cleared ended it counts again.
 */
const paused = { type: 'rateChanged', playbackRate: 0 } as const;
const ended = { type: 'stopped', hasEnded: true } as const;
/**
 * This sets paused by itself and hides the info. The settled case therefore needs nextSettled
 * first, which resets both, before a rate of 0 can show up as the viewer's own pause.
 */
const nextStarted = { type: 'nextStarted', showInfo: false } as const;
const offered = { type: 'nextOffered', isOffered: true } as const;
const opened = { type: 'menuChanged', isOpen: true, menu: OVERLAY_TYPE.ANNOTATIONS } as const;
/**
 * Names no menu, so the kind set by opened stays, while isOpen false empties the popup content.
 */
const closed = { type: 'menuChanged', isOpen: false } as const;

/**
 * Lacks isLive, which each use adds. With false the place is kept; with true it is dropped and the
 * item's last start becomes 'live'.
 */
const placeLeft = { type: 'placeLeft' as const, place: { of: 1, at: 5, known: [] } };

it.each<[string, ScreenEvent[], Partial<ScreenState>]>([
  [
    'who has caught up with what is live comes back to what is live',
    [
      { type: 'started', lastStart: { of: 1, start: 'beginning' } },
      { ...placeLeft, isLive: false },
      { ...placeLeft, isLive: true },
    ],
    { lastPlace: undefined, lastStart: { of: 1, start: 'live' } },
  ],
  [
    'the loader stays until there is a picture',
    [started, waitChanged, loaded],
    { videoIsLoading: true, videoLoaded: true, showVideoOverlayOrInterstitial: false },
  ],
  [
    'and goes with it',
    [started, waitChanged, loaded, pictureShown, waitChanged],
    { videoIsLoading: false },
  ],
  [
    'the stop at the end is no pause',
    [started, loaded, ended, paused],
    { ended: true, paused: false, showVideoOverlayOrInterstitial: true },
  ],
  [
    'another item that follows the end can be paused',
    [started, loaded, ended, { type: 'itemLeft' }, started, loaded, paused],
    { ended: false, paused: true },
  ],
  [
    'what begins again is there with its picture',
    [started, loaded, ended, { type: 'restarted' }, started, pictureShown],
    { ended: false, videoLoaded: true, showVideoOverlayOrInterstitial: false },
  ],
  [
    'an offer outlives a wait',
    [started, loaded, waitChanged, offered, waitChanged, pictureShown],
    { showNextOverlay: true, videoIsLoading: false },
  ],
  [
    'and is over once it is taken',
    [started, loaded, offered, nextStarted],
    { showNextOverlay: false },
  ],
  [
    'pauses of the next item count once it has settled',
    [started, loaded, nextStarted, started, loaded, { type: 'nextSettled' }, paused],
    { paused: true, inTransitionFromPrevious: false, showInfo: true },
  ],
  [
    'any key leads from the details to a paused picture',
    [started, loaded, paused, { type: 'detailsChanged', areShown: true }, { type: 'keyPressed' }],
    { showVideoOverlayOrInterstitial: false },
  ],
  [
    'a menu that closes keeps its kind while it goes',
    [opened, closed],
    { showMenuOverlay: false, menuOverlayType: OVERLAY_TYPE.ANNOTATIONS, popupContent: null },
  ],
])('%s', (_, events, expected) => {
  // Only the fields named in a case are compared, so each row states just what it is about.
  expect(play(...events)).toMatchObject(expected);
});

/**
 * Rows override single fields of this item, and what they leave alone holds: a VOD outside a
 * collection, with autoAdvance on.
 */
const film = { type: 'VOD', isInCollection: false, autoAdvance: true } as const;

// The last row shows that order counts: nextStarted leaves a transition with nothing loaded, and
// that wins over the collection, which would otherwise give 'collection'.
it.each<[string, ScreenEvent[], Partial<Parameters<typeof getSequel>[1]>, string]>([
  ['a film', [], {}, 'details'],
  ['for who does not go on', [], { autoAdvance: false }, 'leave'],
  ['the last of a season', [], { isInCollection: true }, 'collection'],
  ['a channel', [], { type: 'LIVE' }, 'leave'],
  ['a trailer', [], { isTrailer: true }, 'trailerPage'],
  ['while the next one is on its way', [nextStarted], { isInCollection: true }, 'next'],
])('after the end: %s', (_, events, item, expected) => {
  expect(getSequel(play(...events), { ...film, ...item })).toBe(expected);
});
