/*
 * Draws a banner picture with the logo, the currency and amount, and the expiry line over it. The
 * expiry line is a label joined to what `formatGiftCardDateString` makes of the order date.
 */
import { Image, View } from 'react-native';
import { getCurrencyCode } from '../../../core/common/AppConstants';
import { getText } from '../../../core/common/getText';
import { GridLayout } from '../../../core/common/GridLayout';
import { formatGiftCardDateString } from '../../../core/utils/dates';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../logic/giftCardTexts';
import { GiftCardDetailStyleFactory } from './GiftCardDetailStyleFactory';

/**
 * Each `require` needs a literal path, because the bundler collects images at build time; hence
 * two calls and not one with a computed name.
 */
const PICTURE = GridLayout.isTablet
  ? require('../../../res/images/gift-card-banner-tablet.jpg')
  : require('../../../res/images/gift-card-banner.jpg');

/** The face of the card: its value, and its last day. */
export function GiftCardHeader({ amount, orderDate }: { amount?: number; orderDate?: string }) {
  const { header } = GiftCardDetailStyleFactory.getStyle();
  // The picture comes first, so that the logo and the texts are painted over it.
  return (
    <View style={header.styles}>
      <Image source={PICTURE} style={header.picture} resizeMode="cover" />
      <Image source={require('../../../res/images/corvane-black.png')} style={header.logo} />
      <CvnText style={header.currency}>
        {getCurrencyCode() + ' '}
        <CvnText style={header.amount}>{getText(amount)}</CvnText>
      </CvnText>
      <CvnText style={header.expiry}>
        {getDetailLabel('expireDate') + formatGiftCardDateString(orderDate)}
      </CvnText>
    </View>
  );
}
