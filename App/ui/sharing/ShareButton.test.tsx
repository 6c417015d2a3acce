/*
 * Presses the rendered button and checks what leaves the app: the content given to the system's
 * sheet, the links opened and the analytics events. Links and events go into one shared list, so a
 * test can check their order as well as their number. The list and the main mocks are set anew
 * before each test, while platform and tablet flag are put back afterwards. The last test calls
 * the message builder directly.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, PermissionsAndroid, Platform, Share } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ShortUrlService } from '../../core/api/ShortUrlService';
import { GridLayout } from '../../core/common/GridLayout';
import * as toast from '../../core/platform/toast';
import { ShareButton } from './ShareButton';
import { buildProductMessage, type SharedProduct } from './shareProduct';

const product: SharedProduct = {
  TranslatedTitle: 'Canvas tote',
  CurrencyIsoCode: 'SGD',
  Price: 1250,
  StrikethroughPrice: 0,
  Url: '/canvas-tote',
};
const url = 'https://shop.example/canvas-tote';

/** What happened, in order: events sent and links opened. */
let steps: unknown[][];
const share = jest.spyOn(Share, 'share');
const openUrl = jest.spyOn(Linking, 'openURL');
const shorten = jest.spyOn(ShortUrlService, 'shortUrl');
const showToast = jest.spyOn(toast, 'showToast');

beforeEach(() => {
  steps = [];
  // Only `extraProps` is kept of the payload, so an event sent without it is listed with
  // undefined.
  jest.spyOn(AnalyticsManager, 'send').mockImplementation((event, payload) => {
    steps.push([event, payload?.extraProps]);
  });
  share.mockReset().mockResolvedValue({ action: Share.sharedAction });
  // Links are stored decoded, which lets the tests compare readable text.
  openUrl
    .mockReset()
    .mockImplementation(async (link) => void steps.push([decodeURIComponent(link)]));
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  shorten.mockReset().mockResolvedValue({ shorturl: 'https://s.example/1' });
  showToast.mockReset();
});

afterEach(() => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  GridLayout.isTablet = false;
});

async function press() {
  fireEvent.press(screen.getByRole('button'));
  // The press handler returns before its promises settle; this lets their callbacks run before
  // anything is checked.
  await new Promise(setImmediate);
}

// Only the first row gets the mark added. The others keep their link because it has the mark
// already, because `isDeeplink` is false, or because the source is a campaign.
test.each([
  ['a product link', { url }, url + '/deeplink'],
  ['a marked link', { url: url + '/deeplink?utm_source=x' }, url + '/deeplink?utm_source=x'],
  ['a link that stays', { url, isDeeplink: false }, url],
  ['a game', { url, source: 'games' as const }, url],
  ['a referral', { url, source: 'referral' as const }, url],
])('marks the link of %s as the storefront wants it', async (_name, props, shared) => {
  render(<ShareButton message="Look" {...props} />);
  await press();
  expect(share.mock.calls[0][0]).toMatchObject({ url: shared, message: 'Look' });
});

// Four presses: completed, dismissed, failed, and one with an empty link. The last never reaches
// the sheet, hence three calls, and only the first press is reported.
it('reports a share only when the sheet was completed', async () => {
  const { rerender } = render(<ShareButton url={url} message="" productData={product} />);
  await press();
  share.mockResolvedValue({ action: Share.dismissedAction });
  await press();
  share.mockRejectedValue(new Error('No sheet'));
  await press();
  rerender(<ShareButton url="" message="" />);
  await press();
  expect(share).toHaveBeenCalledTimes(3);
  expect(steps).toEqual([['PRODUCT_DETAIL_SHARE', undefined]]);
});

// The event comes first here, unlike in a hint, where it follows the opened chat. The link has no
// mark, since games are a campaign.
it('reports a campaign before it opens the app', async () => {
  render(
    <ShareButton url={url} message="Win!" source="games" isForSpecificApp social="whatsapp" />,
  );
  await press();
  expect(steps).toEqual([
    ['CAMPAIGN_SHARE', 'whatsapp'],
    [expect.stringContaining(`text=Win! ${url}`)],
  ]);
});

describe('dropping a hint', () => {
  const renderHint = () =>
    render(<ShareButton url={url} message="" isForSpecificApp productData={product} />);

  it('sends the short link, then reports', async () => {
    renderHint();
    await press();
    // The link is marked before it is shortened, so the short one leads to the marked address.
    expect(shorten).toHaveBeenCalledWith({ longUrl: url + '/deeplink' });
    expect(steps).toEqual([
      [expect.stringMatching(/Canvas tote[^]*https:\/\/s\.example\/1$/)],
      ['PRODUCT_DETAIL_SHARE', 'whatsapp'],
    ]);
  });

  it('reports at once on an iPad, where the chat is a web page', async () => {
    GridLayout.isTablet = true;
    // Opening fails, so no link is listed, yet the event is sent: on this path it doesn't depend
    // on the outcome.
    openUrl.mockRejectedValue(new Error('No browser'));
    renderHint();
    await press();
    expect(steps).toEqual([['PRODUCT_DETAIL_SHARE', 'whatsapp']]);
  });

  test.each([
    ['the shortening fails', () => shorten.mockRejectedValue(new Error('Network request failed'))],
    ['the answer holds no link', () => shorten.mockResolvedValue({})],
  ])('shares nothing when %s', async (_name, prepare) => {
    prepare();
    renderHint();
    await press();
    expect(steps).toEqual([]);
  });

  // Two steps are the opened link and the event. A denial on version 28 stops both and shows one
  // toast; on 33 the same answer stops nothing.
  test.each([
    [28, PermissionsAndroid.RESULTS.DENIED, 0],
    [28, PermissionsAndroid.RESULTS.GRANTED, 2],
    [33, PermissionsAndroid.RESULTS.DENIED, 2],
  ])('on Android %s with the storage %s it takes %s steps', async (version, answer, count) => {
    jest.replaceProperty(Platform, 'OS', 'android');
    jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version as never);
    jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(answer);
    showToast.mockReturnValue();
    renderHint();
    await press();
    expect(steps).toHaveLength(count);
    expect(showToast).toHaveBeenCalledTimes(count === 0 ? 1 : 0);
  });
});

// The base product has a `StrikethroughPrice` of 0 and no discount, so those parts are left out.
// In the full one `updatedPrice` 990 takes the place of 1250.
it('writes only what the product has into its message', () => {
  expect(buildProductMessage(product, 'S')).toBe(
    'I could really use this \u{1F609}\n\n*Canvas tote*\n*SGD 1250*\n\nCheck it out on Corvane: S',
  );
  const full = {
    ...product,
    updatedPrice: 990,
    StrikethroughPrice: 1500,
    Discount: 34,
    IppPrice: { DisplayText: '6 x SGD 165' },
    SellbackPrice: 700,
    DiscountInfo: { PercentOff: 5, Code: 'NEW5' },
  };
  expect(buildProductMessage(full, 'S')).toBe(
    [
      'I could really use this \u{1F609}\n\n*Canvas tote*\n*SGD 990* ~SGD 1500~',
      '*Sale: 34% off*\n6 x SGD 165\n\n*Sell Back Value:* SGD 700',
      '\n*Extra 5% off* \u{270C}\u{FE0F}\n*Use Code:* NEW5\n\nCheck it out on Corvane: S',
    ].join('\n'),
  );
});
