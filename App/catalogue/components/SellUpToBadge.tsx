/*
 * Draws a small ticket with a label, a dollar picture and an amount formatted without its
 * currency. Two round notches in the background's white make it look punched at the top and bottom
 * edges. A missing price is shown as zero.
 */
import { Image, Platform, StyleSheet, View } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';
import { decorateNumberWithoutCurrency } from '../../core/utils/money';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';

/** The ticket with the most that the marketplace pays for a product. */
export function SellUpToBadge({ price = 0 }: { price?: number }) {
  return (
    <View style={styles.ticket}>
      <View style={[styles.notch, styles.top]} />
      <View style={[styles.notch, styles.bottom]} />
      <CvnText style={styles.title}>
        {LabelStore.getLabelWithKey('sellbackCatalogListingScreen-sellUpTo')}
      </CvnText>
      <View style={styles.row}>
        <Image source={require('../../res/images/dollar_white.png')} style={styles.dollar} />
        <CvnText style={styles.price}>{decorateNumberWithoutCurrency(price)}</CvnText>
      </View>
    </View>
  );
}

/**
 * Must stand above the styles, which use it as the module loads.
 */
const NOTCH = 6;

/**
 * The notch is centred by (80 - 6) / 2 = 37, where 80 repeats the ticket's width, so both change
 * together. Offsets of -3 push half of each circle over the edge, and overflow hidden cuts that
 * half off.
 */
const styles = StyleSheet.create({
  ticket: {
    ...Colors._coralPink,
    width: 80,
    height: Platform.OS === 'ios' ? 31 : 32,
    borderRadius: 3,
    overflow: 'hidden',
    justifyContent: 'center',
    alignItems: 'center',
  },
  notch: {
    ...Colors._white,
    position: 'absolute',
    left: (80 - NOTCH) / 2,
    width: NOTCH,
    height: NOTCH,
    borderRadius: NOTCH / 2,
  },
  top: { top: -NOTCH / 2 },
  bottom: { bottom: -NOTCH / 2 },
  title: { ...Texts.Lato_7_400, ...Colors.white },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 1 },
  dollar: { width: 12, height: 12, marginRight: 3 },
  price: { ...Texts.Lato_12_900, ...Colors.white },
});
