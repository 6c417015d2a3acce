/*
 * Draws a promotion as a picture with a white panel pulled up over its lower edge. Widths and
 * overlap follow the window through the style factory, while the height comes from the caller.
 * Each text is drawn only if the promotion has it. Of the two links, the one to the terms is
 * handed to the caller, and the main one is followed here through the navigator.
 */
import { View } from 'react-native';
import type { CorStylePromotion } from '../../core/common/types/HomeContent';
import { useWindowSize } from '../../core/common/windowSize';
import { getCountry } from '../../core/store/StoreAccessors';
import { resizeCdn2Image } from '../../core/utils/images';
import { createGoToLinkFunc } from '../../core/utils/links';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnText } from '../../ui/text/CvnText';
import { Picture } from '../../ui/pictures/Picture';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { PromotionCardStyleFactory } from './PromotionCardStyleFactory';

interface PromotionCardProps extends Pick<SceneProps, 'navigator'> {
  promotion: CorStylePromotion;
  /** Height of the picture, and of the panel that lies over its lower part. */
  imgHeight: number;
  /** Position in the block, from 0. */
  index?: number;
  /**
   * Called only from the link to the terms, which needs a PopupLinkText and a card that isn't
   * small.
   */
  onPopupLinkPress?: () => void;
  /** Leaves no room for the link to the terms. */
  small?: boolean;
}

/**
 * Has no top value, as the touch area's own padding of 8 already gives room above the text.
 */
const HIT_SLOP = { left: 20, right: 20, bottom: 8 };

/** An editorial promotion: a picture, and over its lower part what it is about. */
export function PromotionCard({
  promotion,
  imgHeight,
  index = 0,
  navigator,
  onPopupLinkPress,
  small,
}: PromotionCardProps) {
  const window = useWindowSize();
  const { styles, spacing, image, panel } = PromotionCardStyleFactory.getStyle();
  // On a phone 375 wide the picture is 375 - 80 = 295 wide, the panel 375 - 120 = 255, and the
  // overlap 255 / 5.2, about 49. A tablet 1000 wide counts with half the window: 440, 380 and
  // about 73.
  const { imageWidth, panelWidth, overlap } = PromotionCardStyleFactory.getSizes(window.width);
  const { SubTitle, Title, Description, PopupLinkText, LinkText, MobileLink } = promotion;
  // A missing or empty colour gives undefined, which a style array ignores, so the panel's own
  // colour stays in force.
  const color = (value?: string) => (value ? { color: value } : undefined);
  // Prepared on each render but run only on a press, so the country is the one that held when the
  // card was last drawn.
  const open = createGoToLinkFunc({ props: { navigator } }, MobileLink, {
    displayName: Title,
    countryIsoCode: getCountry(),
  });
  // Even positions take the first spacing and odd ones the second, which on tablets puts the wide
  // margin on the outer side of each pair. The panel is as high as the picture and moved up by the
  // overlap, so the card measures twice imgHeight less the overlap: 300 - 49 = 251 for a height of
  // 150 on that phone.
  return (
    <View style={[styles, spacing[index % 2]]}>
      <Picture
        source={{ uri: resizeCdn2Image(promotion.BannerUrl, imgHeight).url }}
        style={[image.styles, { width: imageWidth, height: imgHeight }]}
        contentFit="cover"
        alt=""
      />
      <View style={[panel.styles, { width: panelWidth, height: imgHeight, marginTop: -overlap }]}>
        {SubTitle && <CvnText style={panel.subTitle}>{SubTitle}</CvnText>}
        {Title && (
          <CvnText style={[panel.title, color(promotion.TitleFontColor)]}>
            {Title.toUpperCase()}
          </CvnText>
        )}
        {Description && (
          <CvnText
            style={[panel.description, color(promotion.DescriptionFontColor)]}
            numberOfLines={2}
          >
            {Description.trim()}
          </CvnText>
        )}
        {PopupLinkText && !small && (
          <TouchSurface
            style={panel.touchArea}
            hitSlop={HIT_SLOP}
            role="link"
            onPress={onPopupLinkPress}
          >
            <CvnText style={panel.terms}>{PopupLinkText}</CvnText>
          </TouchSurface>
        )}
        {LinkText && (
          <TouchSurface style={panel.touchArea} hitSlop={HIT_SLOP} role="link" onPress={open}>
            <CvnText style={panel.link}>{LinkText.toUpperCase()}</CvnText>
          </TouchSurface>
        )}
      </View>
    </View>
  );
}
