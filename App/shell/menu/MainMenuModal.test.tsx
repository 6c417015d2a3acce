/*
 * Opens the menu with a mock navigator and title, presses one entry and checks which move was
 * asked for. Each case runs through the real entry list and route mapping. The closing checks hold
 * for every case: the list disappears and the arrow turns up once and down once, even where no
 * move follows.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { MainMenuModal } from './MainMenuModal';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

/**
 * '/sell' is not in MAIN_MENU_ROUTES, so its entry has to be filtered out before the list is
 * drawn.
 */
const menuList = [
  { displayName: 'New in', mobileLink: '/newin' },
  { displayName: 'Boutiques', mobileLink: '/boutiques' },
  { displayName: 'Designers', mobileLink: '/designers' },
  { displayName: 'Sell', mobileLink: '/sell' },
];

// A null move means that the press just closes the list: 'designer' is already on screen and,
// unlike 'productListing', is not replaced by itself.
it.each([
  ['productListing', 'NEW IN', 'replace', 'productListing'],
  ['productListing', 'DESIGNERS', 'go', 'designer'],
  ['designer', 'BROWSE ALL', 'go', 'productListing'],
  ['designer', 'DESIGNERS', null, undefined],
  // The boutiques' listing gives a name of its own, so that choosing it opens a fresh one.
  ['boutiques', 'BOUTIQUES', 'go', 'boutiqueListing'],
])('on %s, %s leads where it should', (fromScreen, entry, move, routeName) => {
  const moves: [string, string][] = [];
  const navigator = {
    whenLeft: jest.fn(),
    go: ({ name }: { name: string }) => moves.push(['go', name]),
    navigator: {
      replace: ({ name }: { name: string }) => moves.push(['replace', name]),
    },
  } as unknown as NavigationDelegate;
  const setArrowUp = jest.fn();
  const modal = createRef<MainMenuModal>();
  render(
    <MainMenuModal
      ref={modal}
      mainMenuList={{ isFetching: false, menuList }}
      fromScreen={fromScreen}
      navigator={navigator}
      getTitleComponentRef={() => ({ setArrowUp }) as never}
    />,
  );
  act(() => modal.current?.open());
  expect(screen.queryByText('SELL')).toBeNull();

  fireEvent.press(screen.getByText(entry));
  expect(moves).toEqual(move ? [[move, routeName]] : []);
  expect(screen.queryByText(entry)).toBeNull();
  expect(setArrowUp.mock.calls).toEqual([[true], [false]]);
});
