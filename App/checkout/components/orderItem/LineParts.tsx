/*
 * Supplies the small blocks that an order or wishlist row is put together from: picture, heading,
 * labelled fact and prices. They hold no state and fetch their styles from the shared factory on
 * each render, so what they show follows from their props. Calling them in any order or leaving
 * some out is fine, as none relies on another.
 */
import { View, type ImageStyle } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { OrderLineItem } from '../../../core/common/types/Order';
import { setProductImage } from '../../../core/utils/images';
import { decorateNumber } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { Picture } from '../../../ui/pictures/Picture';
import { CaptionedText } from '../../../ui/text/CaptionedText';
import { CvnText } from '../../../ui/text/CvnText';
import { isOnSale } from '../../logic/lineRules';
import { OrderItemStyleFactory } from '../OrderItemStyleFactory';

const PLACEHOLDER = require('../../../res/images/placeholder.png');

interface LinePictureProps {
  /**
   * Just the two fields that are read, so a wishlist item fits as well as an order line.
   */
  line: Pick<OrderLineItem, 'ImageUrl' | 'Title'>;
  /**
   * Both sizes must be plain numbers, because the image source is asked for with them and not just
   * laid out by them.
   */
  style: ImageStyle & { width: number; height: number };
  isCentred?: boolean;
  onPress?: () => void;
}

export function LinePicture({ line, style, isCentred, onPress }: LinePictureProps) {
  const { holder } = OrderItemStyleFactory.getStyle().image;
  const place = isCentred ? holder._centred : holder.styles;
  const source = setProductImage(getText(line.ImageUrl), style.width, style.height, PLACEHOLDER);
  const picture = <Picture source={source} style={style} contentFit="contain" alt="" />;
  // Without a handler the picture is a plain View and leaves the press to whatever surrounds it.
  // The image has an empty alt, so the link needs the title as its label.
  return onPress ? (
    <TouchSurface
      style={place}
      onPress={onPress}
      role="link"
      accessibilityLabel={getText(line.Title)}
    >
      {picture}
    </TouchSurface>
  ) : (
    <View style={place}>{picture}</View>
  );
}

export function LineHeading({ brand, title }: { brand: string; title: string }) {
  const table = OrderItemStyleFactory.getStyle();
  return (
    <>
      <CvnText style={table.brand} numberOfLines={1}>
        {brand.toUpperCase()}
      </CvnText>
      <CvnText style={table.title} numberOfLines={1}>
        {title}
      </CvnText>
    </>
  );
}

/** "Size: M"; nothing without a value. */
export function LineFact({ labelKey, value }: { labelKey: string; value?: string | number }) {
  const { fact } = OrderItemStyleFactory.getStyle();
  const text = getText(value);
  return text ? <CaptionedText labelKey={labelKey} value={text} style={fact} /> : null;
}

interface LinePricesProps {
  line: OrderLineItem;
  isBought?: boolean;
  showListPrice: boolean;
}

export function LinePrices({ line, isBought, showListPrice }: LinePricesProps) {
  const { listPrice, youPay } = OrderItemStyleFactory.getStyle();
  // Decides both the strike and the second price, so a struck list price comes with the price to
  // pay below it.
  const isReduced = isOnSale(line);
  // The amount falls back with ||, so a numeric 0 counts as missing: 80 excluding credits and a
  // sale amount of 100 show 80, while 0 and 100 show 100.
  return (
    <>
      {showListPrice && (
        <CvnText style={[listPrice.styles, isReduced && listPrice._struck]}>
          {decorateNumber(line.ListAmount, true)}
        </CvnText>
      )}
      {isReduced && (
        <CvnText style={youPay.styles}>
          {LabelStore.getLabelWithKey(isBought ? 'orderItem-youPaid' : 'orderItem-youPay')}{' '}
          <CvnText style={youPay.amount}>
            {decorateNumber(line.SaleAmountExcludingCredits || line.SaleAmount, true)}
          </CvnText>
        </CvnText>
      )}
    </>
  );
}
