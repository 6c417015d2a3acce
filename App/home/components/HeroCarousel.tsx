/*
 * Draws the home page's banners as pages of a carousel as wide as the window, and lets the first
 * picture be requested before anything is drawn. The early request reads the window size once,
 * while the component follows it through a hook and passes the same width and height to the
 * carousel and its pages.
 */
import { Image } from 'react-native';
import type { HeroBannerItem } from '../../core/common/types/HomeContent';
import { getWindowSize, useWindowSize } from '../../core/common/windowSize';
import { resizeHeroBannerImage } from '../../core/utils/images';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { Carousel } from '../../ui/paging/Carousel';
import { fetchPicture } from '../../ui/pictures/fetchPicture';
import { HeroBanner } from './HeroBanner';
import { HeroCarouselStyleFactory } from './HeroCarouselStyleFactory';

const ARROW = require('../../res/images/icon-arrow-left-banner.png');

interface HeroCarouselProps extends Pick<SceneProps, 'navigator' | 'routing'> {
  banners: HeroBannerItem[];
  autoplay: boolean;
  isCMSPreview: boolean;
  /**
   * Travels with the other slide props to every banner unchanged; the carousel itself doesn't read
   * it.
   */
  hideBottomDivider: boolean;
}

/** The page's largest picture can be under way while the page is drawn. */
export function fetchFirstBanner(banners: HeroBannerItem[]): void {
  // An empty list passes undefined on instead of throwing, and without a resulting url nothing is
  // fetched.
  const { url } = resizeHeroBannerImage(banners[0]?.BannerUrl, getWindowSize().width);
  if (url) {
    fetchPicture(url);
  }
}

/** The banners that the home page opens with. */
export function HeroCarousel({ banners, autoplay, ...slideProps }: HeroCarouselProps) {
  const { width } = useWindowSize();
  const style = HeroCarouselStyleFactory.getStyle();
  // Must stay below the hook call, because React needs the same hooks to run on each render, with
  // or without banners.
  if (banners.length === 0) {
    return null;
  }
  return (
    <Carousel
      width={width}
      height={style.height}
      autoplay={autoplay}
      dotsBottom={style.dotsBottom}
      prevButton={banners.length > 1 && <Image source={ARROW} />}
      nextButton={<Image source={ARROW} style={style.nextArrow} />}
      ctrlButtonStyle={style.arrows}
    >
      {banners.map((banner, index) => (
        <HeroBanner
          key={index}
          {...slideProps}
          banner={banner}
          index={index}
          width={width}
          height={style.height}
        />
      ))}
    </Carousel>
  );
}
