/*
 * Runs routes through NavBarFactory and checks the bar that comes out: its background, its buttons
 * in reading order, and whether the page runs under it. Table rows feed `draw`, which sets the
 * device, builds and renders the bar, then reads the result back. The device is the global
 * `GridLayout.isTablet`, so it is put back to phone after each test.
 */
import { render, screen, within } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { GridLayout } from '../../core/common/GridLayout';
import { NavBarFactory, type NavBarOptions } from './NavBarFactory';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

const press = () => undefined;
/**
 * The first name is the bottom of the stack. Only `getCurrentRoutes` exists on this fake, so a bar
 * that called anything else of its navigator would throw here.
 */
const stackOf = (...names: string[]) =>
  ({ getCurrentRoutes: () => names.map((name) => ({ name })) }) as unknown as NavigationDelegate;

/** Draws a bar and tells what a shopper finds in it. */
function draw(routeName: string, options: NavBarOptions, isTablet: boolean) {
  // Has to come before `create`, which reads the flag to choose and fill the bar.
  GridLayout.isTablet = isTablet;
  const builder = NavBarFactory.create(routeName, options);
  const { navBar, containerStyle } = builder.build();
  // The wrapping View keeps a root in the tree even when `navBar` is null. Its children are then
  // null and the background comes out undefined, as in the tablet row of "designer".
  const { children } = render(<View>{navBar}</View>).toJSON() as ReactTestRendererJSON;
  const bar = children?.[0] as ReactTestRendererJSON | undefined;
  return {
    background: bar && StyleSheet.flatten(bar.props.style).backgroundColor,
    buttons: screen
      .queryAllByRole('button')
      .map(
        (button) => button.props.accessibilityLabel ?? within(button).getByText(/./).props.children,
      ),
    isOverlay: builder.overlayContent && containerStyle.paddingTop === 0,
  };
}

afterEach(() => {
  GridLayout.isTablet = false;
});

/**
 * Handing over nearly everything at once also shows what a bar ignores: "home" gets a title and a
 * back handler here, yet shows neither a back button nor a bag.
 */
const ALL: NavBarOptions = {
  title: 'Ateliers of Ghent',
  onBackPress: press,
  onLeftPress: press,
  onTitlePress: press,
  onCartPress: press,
  onNotifPress: press,
  badgeCount: 12,
  shareOptions: { url: 'https://corvane.example/tote', message: 'Look' },
  autoHide: 300,
};
/**
 * The `from` ends of the fades, which is what the overlay bars show before any scrolling.
 */
const CLEAR_BLACK = 'rgba(0, 0, 0, 0)';
const CLEAR_WHITE = 'rgba(255, 255, 255, 0)';

it.each<[string, NavBarOptions, 'phone' | 'tablet', string | undefined, string[], boolean?]>([
  ['', ALL, 'phone', 'black', ['Back']],
  ['checkout', { title: 'Bag' }, 'phone', 'black', []],
  ['login', { onBackPress: press, backIconStyle: 'close' }, 'phone', 'black', ['Close']],
  [
    'designer',
    { ...ALL, navigator: stackOf('home', 'designer') },
    'phone',
    'black',
    ['Back', 'ATELIERS OF GHENT'],
  ],
  // The bottom route's name decides, not how many routes lie above it.
  [
    'designer',
    { ...ALL, navigator: stackOf('designer', 'designer') },
    'phone',
    'black',
    ['ATELIERS OF GHENT'],
  ],
  ['designer', ALL, 'tablet', undefined, []],
  ['genericLink', { ...ALL, navigator: stackOf('home') }, 'phone', 'black', ['Back']],
  [
    'wishProductListing',
    { ...ALL, navigator: stackOf('wishProductListing') },
    'phone',
    'black',
    [],
  ],
  ['boutiqueDetail', ALL, 'phone', CLEAR_BLACK, ['Back'], true],
  ['boutiqueDetail', ALL, 'tablet', 'black', ['Back']],
  ['productDetail', ALL, 'phone', CLEAR_WHITE, ['Back', 'Share', 'Bag, 12'], true],
  ['productDetail', { ...ALL, editMode: true }, 'phone', CLEAR_WHITE, [], true],
  ['productDetail', ALL, 'tablet', 'black', ['Back', 'Share', 'Bag, 12']],
  ['searchResult', { ...ALL, searchText: 'tote' }, 'phone', 'black', ['Back', 'tote']],
  ['sellbackCatalogListing', { ...ALL, searchText: 'tote' }, 'phone', 'black', ['Back', 'tote']],
  ['sellbackCatalogListing', { ...ALL, searchText: '' }, 'phone', 'black', ['Back']],
  ['search', { ...ALL, searchText: 'tote' }, 'phone', 'black', ['Clear', 'CANCEL']],
  ['home', ALL, 'phone', 'black', ['Notifications']],
  [
    'home',
    { ...ALL, leftNotifCount: 3, rightButtonText: '2' },
    'phone',
    'black',
    ['Coupons, 2', 'Notifications, 3'],
  ],
  ['home', {}, 'phone', 'black', []],
])(
  'gives the route "%s" its bar (case %#)',
  (route, options, device, background, buttons, isOverlay = false) => {
    // Rows without a sixth value expect a bar that the content does not run under.
    expect(draw(route, options, device === 'tablet')).toEqual({ background, buttons, isOverlay });
  },
);

it('keeps the content clear of a bar that it does not run under', () => {
  const { containerStyle } = NavBarFactory.create('checkout').build();
  expect(containerStyle.paddingTop).toBeGreaterThan(0);
});
