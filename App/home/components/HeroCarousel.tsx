import { Image, useWindowDimensions } from 'react-native';
import type { HeroBannerItem } from '../../core/common/types/HomeContent';
import type { SceneProps, Shell } from '../../shell/screen/SceneProps';
import { Carousel } from '../../ui/paging/Carousel';
import { HeroBanner } from './HeroBanner';
import { HeroCarouselStyleFactory } from './HeroCarouselStyleFactory';

const ARROW = require('../../res/images/icon-arrow-left-banner.png');

interface HeroCarouselProps {
  banners: HeroBannerItem[];
  autoplay: boolean;
  isCMSPreview: boolean;
  hideBottomDivider: boolean;
  navigator: SceneProps['navigator'];
  routing?: Shell | null;
}

/** The banners that the home page opens with. */
export function HeroCarousel({ banners, autoplay, ...slideProps }: HeroCarouselProps) {
  const { width } = useWindowDimensions();
  const style = HeroCarouselStyleFactory.getStyle();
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
