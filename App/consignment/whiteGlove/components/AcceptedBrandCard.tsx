/*
 * Draws one product card from optional content: picture, brand, product name and up to three price
 * lines. Values go through getText first, and a line whose text comes out empty is left out whole,
 * so no blank row or lone currency remains. The offer line stands by itself, while the former and
 * final prices also need a currency.
 */
import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { getText } from '../../../core/common/getText';
import { PlaceholderImage } from '../../../ui/pictures/PlaceholderImage';
import { CvnText } from '../../../ui/text/CvnText';
import { SellCardStyleFactory } from './SellCardStyleFactory';

const DOLLAR = require('../../../res/images/dollar-red.png');

interface AcceptedBrandCardProps {
  /** An address that carries its size already. */
  image?: string;
  imageStyle?: StyleProp<ImageStyle>;
  brandName?: string;
  productName?: string;
  sellLabel?: string;
  uptoText?: string;
  /** The most that we pay for it. */
  buyingPrice?: number | string;
  currency?: string;
  strikethroughPrice?: number | string;
  finalPrice?: number | string;
  youPayText?: string;
  /**
   * Applied after the card's own style, so it can override the fixed width of 175; imageStyle does
   * the same for the picture.
   */
  extraStyle?: StyleProp<ViewStyle>;
}

/** A price of 0 is one that the content left unset. */
const readPrice = (price: unknown) => getText(price || '');

/** A product that stands for a brand which we accept. */
export function AcceptedBrandCard(props: AcceptedBrandCardProps) {
  const { brand } = SellCardStyleFactory.getStyle();
  const productName = getText(props.productName);
  const currency = getText(props.currency);
  // No currency is required here, because the offer row puts a dollar picture before the amount.
  const buyingPrice = readPrice(props.buyingPrice);
  // Without a currency the && stops at the empty text and the line disappears. With currency "SGD"
  // and a former price of 1200 the card shows "SGD 1200" struck through.
  const formerPrice = currency && readPrice(props.strikethroughPrice);
  // Follows the same rule as the former price, but may run over two lines because youPayText
  // stands before the currency. A missing youPayText leaves just a leading space.
  const finalPrice = currency && readPrice(props.finalPrice);
  return (
    <View style={[brand.styles, props.extraStyle]}>
      <PlaceholderImage
        source={{ uri: props.image }}
        style={[brand.picture, props.imageStyle]}
        contentFit="contain"
      />
      <CvnText style={brand.name} numberOfLines={1}>
        {getText(props.brandName)}
      </CvnText>
      {!!productName && (
        <CvnText style={brand.product} numberOfLines={1}>
          {productName}
        </CvnText>
      )}
      {!!buyingPrice && (
        <View style={brand.offer}>
          <CvnText style={brand.tag}>{props.sellLabel}</CvnText>
          <CvnText style={brand.upTo}>{props.uptoText}</CvnText>
          <Image source={DOLLAR} />
          <CvnText style={brand.price}>{buyingPrice}</CvnText>
        </View>
      )}
      {!!formerPrice && (
        <CvnText
          style={brand.formerPrice}
          numberOfLines={1}
        >{`${currency} ${formerPrice}`}</CvnText>
      )}
      {!!finalPrice && (
        <CvnText
          style={brand.price}
          numberOfLines={2}
        >{`${props.youPayText ?? ''} ${currency} ${finalPrice}`}</CvnText>
      )}
    </View>
  );
}
