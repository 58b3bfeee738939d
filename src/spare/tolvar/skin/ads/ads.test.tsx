// @vitest-environment happy-dom
import { expect, it, onTestFinished, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import type { Player } from '../../../../tolvar/player/Player';
import type { Plugin } from '../../../../tolvar/player/types';
import {
  GOOGLE_IMA_CLIENT_SIDE_PLUGIN_ID,
  YOSPACE_SSAI_PLUGIN_ID,
} from '../../../../tolvar/plugins/guards';
import { AdsIndustryIconButton } from './AdsIndustryIconButton';
import { AdsLearnMore } from './AdsLearnMore';
import { AdsSkipAd } from './AdsSkipAd';
import { BreakStatus } from './BreakStatus';

/**
 * The buttons ask a player only for its plugins, so findPlugin is all that this one has. The
 * guards get the plain objects handed in here.
 */
const makePlayer = (...plugins: Plugin[]) =>
  ({
    findPlugin: (guard: (plugin: Plugin) => boolean) => plugins.find(guard),
  }) as unknown as Player;

/**
 * The page starts with our window as its opener, so a test can see whether the link was cut. The
 * spy goes when the test ends, which lets the next one count its calls from zero.
 */
function watchWindows() {
  const page = { opener: window, focus: vi.fn() };
  const open = vi.spyOn(window, 'open').mockReturnValue(page as unknown as Window);
  onTestFinished(() => open.mockRestore());
  return { open, page };
}

const STATUS = {
  breakClipIndex: 1,
  breakClipCount: 3,
  currentBreakClipDuration: 30,
  currentBreakClipTime: 12,
};

// 30 - 12 leaves 18 seconds. At 31 the rest would be -1 and must read 0:00. The last row keeps its
// second %TIME%, because only the first is replaced.
it.each([
  [{}, 'Ad 2 of 3 · 0:18'],
  [{ currentBreakClipTime: 31 }, 'Ad 2 of 3 · 0:00'],
  [{ labelPattern: '%TIME%/%DURATION% %TIME%' }, '0:12/0:30 %TIME%'],
])('tells where the break is: %o', (props, text) => {
  expect(drawForTest(<BreakStatus {...STATUS} {...props} />).page.textContent).toBe(text);
});

// The second row has the countdown at 0 but no leave to skip, so the click must not count. In the
// last row the time is undefined and no button is drawn.
it.each([
  ['counts down', 5, false, 'Skip in 5s', 0],
  ['waits at 0 for the word of the ad', 0, false, 'Skip in 0s', 0],
  ['skips', 0, true, 'Skip Ad', 1],
  ['is not there for an ad that must be seen', undefined, false, '', 0],
])('the skip button %s', (_, whenSkippable, isBreakSkippable, text, clicks) => {
  const onClick = vi.fn();
  const breakStatus = { ...STATUS, whenSkippable };
  const { page, press } = drawForTest(
    <AdsSkipAd {...{ breakStatus, isBreakSkippable, onClick }} />,
  );
  press('button');
  expect(page.textContent).toBe(text);
  expect(onClick).toHaveBeenCalledTimes(clicks);
});

it('leaves skipping to ads that bring a button of their own', () => {
  const ima = {
    getId: () => GOOGLE_IMA_CLIENT_SIDE_PLUGIN_ID,
    getIsPlayingLinearBreak: () => true,
  };
  // With these values the button would be drawn, so the empty page below can only be due to the
  // plugin's own break.
  const breakStatus = { ...STATUS, whenSkippable: 0 };
  const { page } = drawForTest(
    <AdsSkipAd {...{ breakStatus, player: makePlayer(ima), onClick: () => {} }} isBreakSkippable />,
  );
  expect(page.textContent).toBe('');
});

const PAGE = 'https://shop.test/';

// Only the first address passes as a page. For the others the button is there all the same, but a
// click has no effect.
it.each([
  [PAGE, 1],
  [undefined, 0],
  ['javascript:alert(1)', 0],
])(
  '"Learn More" opens %s as a page without a hold on ours, and reports it',
  (clickThroughUrl, times) => {
    const { open, page } = watchWindows();
    const onClickThroughClicked = vi.fn();
    const player = makePlayer({
      getId: () => YOSPACE_SSAI_PLUGIN_ID,
      onClickThroughClicked,
    } as Plugin);
    const { press, draw, find } = drawForTest(
      <AdsLearnMore {...{ player, clickThroughUrl }} isPlayingBreak />,
    );
    const isShown = () => find('.kq-ad__info')?.classList.contains('kq-ad__info--in');
    expect(isShown()).toBe(true);
    press('button');
    expect(open).toHaveBeenCalledTimes(times);
    expect(onClickThroughClicked).toHaveBeenCalledTimes(times);
    // The opener is cut only on a page that was really opened; otherwise it is still our window.
    expect(page.opener).toBe(times ? null : window);
    // Drawn again in the same place, so the effect has to take away a class it set before.
    draw(<AdsLearnMore {...{ player, clickThroughUrl }} isPlayingBreak isHidden />);
    expect(isShown()).toBe(false);
  },
);

it('the mark of an ad goes once its page was opened, until the next ad', () => {
  const { open } = watchWindows();
  const onClickThrough = vi.fn();
  const industryIcon = {
    clickThroughUrl: PAGE,
    onClickThrough,
    xPosition: 'top',
    yPosition: '12px',
  };
  const { draw, press, find } = drawForTest(<AdsIndustryIconButton {...{ industryIcon }} />);
  // "top" is one of the known places and is kept even for x, while "12px" is not and becomes
  // "bottom".
  expect(find('button')?.className).toBe('kq-ad__industry-icon kq-ad__industry-icon--top-bottom');
  press('button');
  expect(open).toHaveBeenCalledWith(PAGE, '_blank');
  expect(onClickThrough).toHaveBeenCalledOnce();
  expect(find('button')).toBeNull();
  // Another icon object, so the mark comes back in spite of the click before. It names no page,
  // which disables the button: the next press must leave it in place.
  draw(<AdsIndustryIconButton industryIcon={{ yPosition: 'bottom' }} isOverlayActive />);
  press('button');
  expect(find('button')?.className).toContain('__overlay-active');
});
