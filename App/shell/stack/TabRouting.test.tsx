/*
 * Drives a mounted tab through its ref: a page is pushed over the root, props from a link are set
 * for the root, and the stack is popped back to it. The root's record must then carry the link's
 * url.
 */
import { act } from '@testing-library/react-native';
import { createRef } from 'react';
import { renderWithStore } from '../../core/testing/render';
import { TabRouting } from './TabRouting';

// Each route finds a screen at once that draws nothing, so no code is loaded.
jest.mock('./sceneRegistry', () => ({ findLoadedScene: () => () => null }));

/**
 * Outlasts the 250 ms slide, so a move has ended before the next begins.
 */
const pass = () => act(() => jest.advanceTimersByTimeAsync(2000));

test('a link to the root takes its place, also when other pages lie over it', async () => {
  jest.useFakeTimers();
  const tab = createRef<TabRouting>();
  renderWithStore(
    <TabRouting
      ref={tab}
      initialRoute={{ name: 'home' }}
      switchTab={jest.fn()}
      showTab={(_isShown, _isAnimated, onDone) => onDone?.()}
      routing={{ handleDeepLink: jest.fn() }}
      getSignInOffer={() => ({ renew: jest.fn(), signIn: jest.fn() })}
      isActiveScene={() => true}
      isSelected={() => true}
      showMainMenuPopOver={jest.fn()}
      toRoute={jest.fn()}
    />,
  );
  const { go, popToRoute, getCurrentRoutes } = tab.current!._getNavDelegate();
  await pass();
  await act(async () => go({ name: 'search' }));
  await pass();
  tab.current!._setDeepLinkScreenProps({ name: 'home', url: '/verifyEmail/' });
  await act(async () => popToRoute(getCurrentRoutes()[0]));
  await pass();
  expect(getCurrentRoutes()).toEqual([{ name: 'home', url: '/verifyEmail/' }]);
});
