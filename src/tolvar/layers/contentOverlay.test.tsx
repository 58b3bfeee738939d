// @vitest-environment happy-dom
import { act } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { drawForTest } from '../container/drawForTest';
import { ContainerForTest } from '../container/testing';
import { fakeHandler, fakeHandlerOf } from '../handlers/testing';
import { buildConfig } from '../player/config';
import { SourceTypes } from '../player/enums';
import { Player } from '../player/Player';
import { ConnectedContentOverlay } from './ConnectedContentOverlay';
import { ConnectedResizingLogo } from './ConnectedResizingLogo';
import { ConnectedTextTrack } from './ConnectedTextTrack';

/**
 * A new player for each call, on a div outside the document.
 */
const makePlayer = (config = {}) =>
  new Player(document.createElement('div'), buildConfig({ handlers: [fakeHandler()] }, config));
const film = { source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } };

it('nothing lies on the picture without a player', () => {
  const overlay = <ConnectedContentOverlay>words</ConnectedContentOverlay>;
  const { page, draw } = drawForTest(<ContainerForTest>{overlay}</ContainerForTest>);
  // The context has no player, so connect draws null: even the overlay's own div is missing.
  expect(page.innerHTML).toBe('');
  draw(<ContainerForTest player={makePlayer()}>{overlay}</ContainerForTest>);
  expect(page.textContent).toBe('words');
});

describe('the place of the captions', () => {
  it('is known to the player before and after it has loaded something', async () => {
    const player = makePlayer();
    const { find } = drawForTest(
      <ContainerForTest player={player}>
        <ConnectedTextTrack id="captions" />
      </ContainerForTest>,
    );
    // Nothing is loaded yet, so the fallback handler is current and the element went into the
    // configuration itself.
    expect(player.getConfig().htmlTextTrackContainer).toBe(find('#captions'));

    // The load puts the fake handler in the fallback's place, so it has to be over before that
    // handler can be spied on.
    await act(() => player.load(film));
    const hand = vi.spyOn(fakeHandlerOf(player), 'setHtmlTextTrackContainer');
    // This container is drawn while a real handler is current, so ConnectedTextTrack takes its
    // other branch: it calls the player's setter, which has to reach the handler.
    const { find: findOther } = drawForTest(
      <ContainerForTest player={player}>
        <ConnectedTextTrack id="other" />
      </ContainerForTest>,
    );
    expect(hand).toHaveBeenCalledWith(findOther('#other'));
  });

  // In the first row no id is given, so the one from the configuration is used, and with the
  // WebVTT styles on css gets only false parts and returns an empty class. In the second row the
  // given id wins and both wrapper classes appear.
  it.each([
    [{}, {}, '<div id="kqCustomTextTrackContainer" class=""></div>'],
    [
      { enableWebVttStylesWithHtmlTextTracks: false },
      { id: 'own' },
      '<div id="own" class="kq-text-track__wrapper kq-text-track__wrapper--default"></div>',
    ],
  ])('with the settings %o', (config, props, html) => {
    const { find } = drawForTest(
      <ContainerForTest player={makePlayer(config)}>
        <ConnectedTextTrack {...props} />
      </ContainerForTest>,
    );
    expect(find('.kq-text-track')?.innerHTML).toBe(html);
  });
});

it('the logo comes from an address for its size, and for what is fixed of it', () => {
  const transformUrl = vi.fn((url: string) => `${url}?small`);
  const drawLogo = (logo?: object, props = {}) =>
    drawForTest(
      <ContainerForTest state={{ logo }}>
        <ConnectedResizingLogo transformUrl={transformUrl} {...props} />
      </ContainerForTest>,
    ).find('img');
  // No logo draws nothing, while a logo without a url still draws an image. Neither has an address
  // to transform.
  expect(drawLogo()).toBeNull();
  expect(drawLogo({})?.className).toContain('kq-logo--empty');
  expect(transformUrl).not.toHaveBeenCalled();
  const logo = { url: 'https://tv/logo.png', height: '10%' };
  expect(drawLogo(logo, { width: '20%' })?.getAttribute('src')).toBe('https://tv/logo.png?small');
  // The size is still the 0 by 0 that useResizeObserver starts with. Both flags are true: the
  // width is fixed by the prop, the height by the logo.
  expect(transformUrl).toHaveBeenLastCalledWith(logo.url, 0, 0, true, true);
  drawLogo(logo);
  // Without the prop only the logo's height is fixed, so the flag for the width turns false.
  expect(transformUrl).toHaveBeenLastCalledWith(logo.url, 0, 0, false, true);
});
