/*
 * Checks the addresses built for resized pictures, with the pixel ratio, Wi-Fi, platform, window,
 * layout, settings and locale faked. Sizes in points become pixels by a factor taken from the
 * device, so the expected numbers follow from the latest setDevice call. Replaced properties are
 * put back at the end of a test, as they would otherwise reach the next one.
 */
import { Dimensions, PixelRatio, Platform } from 'react-native';
import { ApiClient } from '../api/ApiClient';
import { GridLayout } from '../common/GridLayout';
import { NetworkState } from '../platform/NetworkState';
import { settings } from '../platform/settings';
import {
  buildResizableImageUrl,
  resizeCdn2Image,
  resizeHeroBannerImage,
  resizeImage,
  resizeProductDetailImage,
  setProductImage,
} from './images';

const URL = 'https://img.example/bag.jpg';

function setDevice(pixelRatio: number, isWifi: boolean): void {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(pixelRatio);
  jest.spyOn(NetworkState, 'isWifi').mockReturnValue(isWifi);
}

// The ratio of 3 is capped at 2, so 100 points ask for 200 pixels.
beforeEach(() => setDevice(3, true));

test('pictures are asked for in the size drawn, smaller away from Wi-Fi', () => {
  expect(resizeImage(URL + ';width=10', 100, 50).url).toBe(
    URL + ';width=200;height=100;quality=90',
  );
  setDevice(3, false);
  expect(resizeImage(URL, 100, 50, ';mode=crop').url).toBe(
    URL + ';width=150;height=75;quality=90;mode=crop',
  );
  // 1.5 × 0.75 is 1.125, and 101 points give 113.6, cut to 113. Unlike resizeImage, the banner
  // keeps the parameters already there.
  setDevice(1.5, false);
  expect(resizeHeroBannerImage(URL + ';a=b', 101).url).toBe(URL + ';a=b;width=113');

  setDevice(1, false);
  const platform = jest.replaceProperty(Platform, 'OS', 'web');
  expect(resizeHeroBannerImage(URL, 390).url).toBe(URL + ';width=390');
  platform.restore();
});

test('the other forms', () => {
  expect(resizeCdn2Image(URL, 50, 100).url).toBe(URL + ';width=200;height=100;quality=90');
  expect(resizeCdn2Image('https://cdn3.example/a.jpg;x=1', 50).url).toBe(
    'https://cdn3.example/a.jpg;x=1',
  );
  expect(setProductImage('', 1, 1, 'placeholder')).toBe('placeholder');

  jest
    .spyOn(Dimensions, 'get')
    .mockReturnValue({ width: 390, height: 800, scale: 3, fontScale: 1 });
  const isTablet = jest.replaceProperty(GridLayout, 'isTablet', false);
  // 390 less 20 on either side is 350, and 1.2 times that is 420; the address asks for double.
  expect(resizeProductDetailImage(URL)).toEqual({
    style: { width: 350, height: 420 },
    url: URL + ';width=700;height=840',
  });
  isTablet.replaceValue(true);
  // Half the window is 195, less 0 and 15.
  expect(resizeProductDetailImage(URL, 0, 15).style.width).toBe(180);
  isTablet.restore();
});

test('pictures of the content servers move to the host that resizes', () => {
  const images = jest.replaceProperty(settings, 'images', {
    ...settings.images,
    resizeUrl: 'https://resize.shop.com/cvn/',
    resizeUrlChina: 'https://resize.shop.cn/cvn/',
  });
  const resizable = 'https://resize.shop.cn/cvn/a.jpg';
  // Hosts are matched without their top-level domain, as "resize.shop", so the .cn address counts
  // as resizable although resizeUrl ends in .com.
  expect(buildResizableImageUrl(resizable)).toBe(resizable);
  expect(buildResizableImageUrl(URL)).toBe(URL);
  expect(buildResizableImageUrl('http://cdn2.shop.com/a.jpg')).toBe(
    'https://resize.shop.com/cvn/cdn2.shop.com/a.jpg',
  );
  jest.spyOn(ApiClient, 'getProfileLocale').mockReturnValue('cn');
  expect(buildResizableImageUrl('https://cdn3.shop.com/a.jpg')).toBe(
    'https://resize.shop.cn/cvn/cdn3.shop.com/a.jpg',
  );
  images.restore();
});
