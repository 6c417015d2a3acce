/*
 * Checks what a press on a slide opens, in three cases: no visible button, two buttons, and a link
 * of the sell tab. The slides are drawn with mocked navigation, while the real route mapper turns
 * links into screens.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import type { HeroBannerItem } from '../../core/common/types/HomeContent';
import { registerRouteMapper } from '../../core/utils/links';
import { mapUrlToScreenProps } from '../../shell/routes/mapUrlToScreenProps';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';
import { HeroBanner } from './HeroBanner';

jest.useFakeTimers();
// The expected screen names depend on this mapper, so it is registered before any slide is drawn.
registerRouteMapper(mapUrlToScreenProps);

/**
 * Returns the mocks so that a test can tell the two ways of opening a link apart. The cast is
 * needed because the navigator here has just the go method.
 */
function draw(banner: HeroBannerItem) {
  const go = jest.fn();
  const handleDeepLink = jest.fn();
  render(
    <HeroBanner
      banner={banner}
      width={375}
      height={344}
      index={2}
      navigator={{ go } as unknown as NavigationDelegate}
      routing={{ handleDeepLink }}
    />,
  );
  return { go, handleDeepLink };
}

test('without a second button the slide itself opens the link, even with no button to see', () => {
  const send = jest.spyOn(AnalyticsManager, 'send');
  // The doubled backslash puts a backslash and an n into the title, not a line break. The slide
  // shows a real break there, and the screen's title gets a space.
  const { go } = draw({ Title: 'Bags &amp; Shoes\\nNow', LinkText: ' ', MobileLink: '/newin' });
  expect(screen.getByText('Bags & Shoes\nNow')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();

  fireEvent.press(screen.getByRole('link'));
  expect(go).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'productListing', customTitle: 'Bags & Shoes Now' }),
  );
  expect(send).toHaveBeenCalledWith('CTA_HOME_HERO_BANNER', {
    extraProps: expect.objectContaining({ index: 2, mobileLink: '/newin', pageType: 'home' }),
  });
});

test('two buttons open a link each, and the slide around them none', () => {
  const { go } = draw({
    Title: 'Bags',
    LinkText: 'SHOP',
    MobileLink: '/newin',
    LinkText2: 'MEN',
    MobileLink2: '/men',
  });
  fireEvent.press(screen.getByText('Bags'));
  // Must come before the button presses, which call the same mock.
  expect(go).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('MEN'));
  expect(go).toHaveBeenLastCalledWith(expect.objectContaining({ url: '/men' }));
  fireEvent.press(screen.getByText('SHOP'));
  expect(go).toHaveBeenLastCalledWith(expect.objectContaining({ url: '/newin' }));
});

test('the sell pages open in their own tab', () => {
  const { go, handleDeepLink } = draw({ LinkText: 'SELL', MobileLink: '/sell/catalog' });
  fireEvent.press(screen.getByText('SELL'));
  expect(handleDeepLink).toHaveBeenCalledWith('/sell/catalog');
  expect(go).not.toHaveBeenCalled();
});
