import { PixelRatio, Platform } from 'react-native';
import { getWindowSize } from '../common/windowSize';
import { ApiClient } from '../api/ApiClient';
import { GridLayout } from '../common/GridLayout';
import { NetworkState } from '../platform/NetworkState';
import { settings } from '../platform/settings';

/**
 * The image server resizes on request: parameters follow the address, each after a ";". We always
 * ask for the size that is drawn, so nothing is scaled on the device.
 */
interface ResizedImage {
  url: string;
}

const MAX_IMAGE_SCALE = 2;
/** Away from Wi-Fi a little sharpness is given up for faster pictures. */
const MOBILE_DATA_FACTOR = 0.75;

function getPixels(points: number): number {
  const sharpness = NetworkState.isWifi() ? 1 : MOBILE_DATA_FACTOR;
  const scale = Math.min(PixelRatio.get(), MAX_IMAGE_SCALE) * sharpness;
  // Browsers never tell of Wi-Fi, and a monitor's pixels are too large to go without any.
  return Math.trunc(points * (Platform.OS === 'web' ? Math.max(scale, 1) : scale));
}

/** The address without the parameters that it may already carry. */
function removeParameters(url: string): string {
  return url.split(';')[0];
}

export function resizeImage(
  url: string | null | undefined,
  width: number,
  height: number,
  suffix = '',
): ResizedImage {
  if (!url) {
    return { url: '' };
  }
  const size = `;width=${getPixels(width)};height=${getPixels(height)}`;
  return { url: `${removeParameters(url)}${size};quality=90${suffix}` };
}

/** Takes the height first. Pictures on "cdn3" come in one size only and stay as they are. */
export function resizeCdn2Image(
  url: string | null | undefined,
  height: number,
  width: number | null = null,
  suffix: string | null = null,
): ResizedImage {
  if (url?.includes('cdn3')) {
    return { url };
  }
  return resizeImage(url, width ?? 0, height, suffix ?? '');
}

export function resizeHeroBannerImage(url: string | null | undefined, width: number): ResizedImage {
  return { url: url ? `${url};width=${getPixels(width)}` : '' };
}

/** The product page's main picture: as wide as the page (half of it on tablets), 1.2 times as high. */
export function resizeProductDetailImage(
  url: string | null | undefined,
  paddingLeft = 20,
  paddingRight = 20,
): ResizedImage & { style: { width: number; height: number } } {
  const windowWidth = getWindowSize().width;
  const available = GridLayout.isTablet ? windowWidth / 2 : windowWidth;
  const width = available - paddingLeft - paddingRight;
  const height = width * 1.2;
  const size = `;width=${getPixels(width)};height=${getPixels(height)}`;
  return { style: { width, height }, url: url ? removeParameters(url) + size : '' };
}

export function setProductImage<Fallback>(
  url: string | null | undefined,
  width: number,
  height: number,
  fallback: Fallback,
): { uri: string } | Fallback {
  return url ? { uri: resizeImage(url, width, height).url } : fallback;
}

/** The name that the resizing hosts share: all but the top-level domain, scheme and port. */
function getResizeHostName(): string {
  const host = settings.images.resizeUrl.replace(/^\w+:\/\//, '').replace(/[:/].*$/, '');
  return host.replace(/\.[^.]*$/, '');
}

/** Moves a picture of the content servers onto the host that can resize it. */
export function buildResizableImageUrl(url: string): string {
  const isResizable = url.includes(getResizeHostName());
  if (isResizable || !(url.includes('cdn2') || url.includes('cdn3'))) {
    return url;
  }
  const isChina = ApiClient.getProfileLocale() === 'cn';
  const base = isChina ? settings.images.resizeUrlChina : settings.images.resizeUrl;
  return base + url.replace('http://', '').replace('https://', '');
}
