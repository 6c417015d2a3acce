import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { useWindowSize } from '../../core/common/windowSize';
import { resizeImage, resizeProductDetailImage } from '../../core/utils/images';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { PlaceholderImage } from '../../ui/pictures/PlaceholderImage';
import { ProductDetailStyleFactory } from '../ProductDetailStyleFactory';
import { ImagePager } from './ImagePager';

/** The gallery's pictures are larger than the window, so that zooming shows more. */
const GALLERY_SCALE = 1.5;

interface ProductImageSwiperProps extends Pick<SceneProps, 'navigator'> {
  productViewData: { imageUrls: readonly string[] };
  variantIndex?: number;
  /** An e-gift card shows only the picture of its chosen value. */
  isVoucher?: boolean;
  /** Sideways and as wide as the window, on tablets too. */
  isHorizontal?: boolean;
}

/** A product's pictures, one at a time. A tap opens them in the gallery. */
export function ProductImageSwiper({
  navigator,
  productViewData: { imageUrls },
  variantIndex = -1,
  isVoucher,
  isHorizontal,
}: ProductImageSwiperProps) {
  const windowWidth = useWindowSize().width;
  const [paneHeight, setPaneHeight] = useState(0);
  const { imageBox } = ProductDetailStyleFactory.getStyle();
  const isVertical = GridLayout.isTablet && !isHorizontal;
  const urls =
    isVoucher && variantIndex > -1 ? imageUrls.slice(variantIndex, variantIndex + 1) : imageUrls;

  const openGallery = (initialPage: number) => {
    const side = windowWidth * GALLERY_SCALE;
    navigator.go({
      name: 'gallery',
      images: urls.map((url) => resizeImage(url, side, side).url),
      pixels: { width: side, height: side },
      initialPage,
    });
  };

  const pager = (
    <ImagePager
      key={urls.join()}
      width={isHorizontal ? windowWidth : imageBox.width}
      height={(isVertical && paneHeight) || imageBox.height}
      isVertical={isVertical}
      onPagePress={openGallery}
    >
      {urls.map((address, index) => {
        // Phones give the picture the window's whole width.
        const { url, style } = GridLayout.isTablet
          ? resizeProductDetailImage(address)
          : { ...resizeProductDetailImage(address, 0, 0), style: imageBox };
        return (
          <PlaceholderImage
            key={index}
            source={{ uri: url }}
            style={style}
            contentFit="contain"
            draggable={false}
          />
        );
      })}
    </ImagePager>
  );

  return isVertical ? (
    <View
      style={styles.pane}
      onLayout={({ nativeEvent }) => setPaneHeight(nativeEvent.layout.height)}
    >
      {pager}
    </View>
  ) : (
    pager
  );
}

const styles = StyleSheet.create({
  pane: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
});
