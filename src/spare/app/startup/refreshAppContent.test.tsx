// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { act, type ReactNode, useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { createRootNavigator, createStackNavigator } from '../../../app/navigation/stackNavigator';
import { configureStore } from '../../../app/store/configureStore';
import { ContentActionTypes } from '../../../data/content/actions';
import { getActiveRoute, navigate } from '../../../navigation/navigationService';
import { navigatorRef } from '../../../navigation/navigatorRef';
import { refreshAppContent } from './refreshAppContent';

// The page of these tests has no fonts.
vi.mock('../../../device/fonts', () => ({}));

// Tells React that `act` is in use here; without it, React would log warnings about the
// environment.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const Root = createRootNavigator();
const Inner = createStackNavigator();
/**
 * Names of pages in the order in which their effects ran, shared by the cases.
 */
let mounted: string[] = [];

function Page({ route, children }: { route: { name: string }; children?: ReactNode }) {
  // Runs on mounting and when the name changes, so a mere redraw adds nothing. React runs the
  // effects of children before those of their parent, which is why `Home` is expected ahead of
  // `Main`.
  useEffect(() => {
    mounted.push(route.name);
  }, [route.name]);
  return children;
}

const Main = (props: { route: { name: string } }) => (
  <Page {...props}>
    <Inner.Navigator>
      <Inner.Screen name="Home" component={Page} />
      <Inner.Screen name="History" component={Page} />
      <Inner.Screen name="Search" component={Page} />
    </Inner.Navigator>
  </Page>
);

// Each case gives a route, its parameters, the pages expected to mount and fields of the expected
// request.
test.each([
  ['Main', { screen: 'History' }, ['Home', 'History', 'Main'], { section: 'history' }],
  ['Main', { screen: 'Search' }, ['Search', 'Main'], { section: 'search' }],
  ['Playlist', { id: 42 }, ['Home', 'Main', 'Playlist'], { section: 'playlist', id: 42 }],
])(
  '%s is loaded anew and mounted afresh, and stays in front',
  async (name, params, pages, asked) => {
    // A fetch that never settles keeps answers from changing the store during the test.
    vi.stubGlobal('fetch', () => new Promise(() => {}));
    const store = configureStore();
    const dispatch = vi.spyOn(store, 'dispatch');
    const root = createRoot(globalThis.document.createElement('div'));
    await act(() =>
      root.render(
        <NavigationContainer ref={navigatorRef}>
          <Root.Navigator>
            <Root.Screen name="Main" component={Main} />
            <Root.Screen name="Playlist" component={Page} />
          </Root.Navigator>
        </NavigationContainer>,
      ),
    );
    await act(() => navigate(name, params));
    const inFront = getActiveRoute()?.name;
    // Drops what the first drawing and the navigation mounted, leaving only the pages mounted by
    // the refresh.
    mounted = [];
    await act(() => refreshAppContent(true));
    expect(mounted).toEqual(pages);
    expect(getActiveRoute()?.name).toBe(inFront);
    // The spy sees other actions too, so only the payloads of content requests are kept.
    const requests = dispatch.mock.calls.flatMap(([{ type, payload }]) =>
      type === ContentActionTypes.FETCH_CONTENT_REQUEST ? [payload] : [],
    );
    // Exactly one request may go out; `objectContaining` tolerates further fields such as
    // `sectionProps`.
    expect(requests).toEqual([expect.objectContaining(asked)]);
    // The cases share `navigatorRef`, so each takes its tree down before the next one mounts.
    await act(() => root.unmount());
  },
);
