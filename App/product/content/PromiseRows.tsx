/*
 * Turns a product's terms into rows with a tick or a cross, a name and a value. buildRows decides
 * which rows apply and in what order, and the component draws them without knowing their meaning,
 * making the value a button where a row has onPress.
 */
import { Image, View } from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { LabelStore } from '../../localisation/LabelStore';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import type { ProductViewData } from '../logic/buildProductViewData';
import { getProductLabel } from '../logic/getProductLabel';
import { ContentStyleFactory } from './ContentStyleFactory';

const TICK = require('../../res/images/icon-promise-tick.png');
const CROSS = require('../../res/images/icon-promise-cross.png');

interface PromiseRowsProps {
  product: ProductViewData;
  variantIndex: number;
  onRequestViewing: () => void;
}

interface Row {
  isKept: boolean;
  name: string;
  /**
   * Left unknown because it may be a label or raw product data; getText makes it a string when
   * drawn.
   */
  value: unknown;
  onPress?: () => void;
}

function buildRows({ product, variantIndex, onRequestViewing }: PromiseRowsProps): Row[] {
  const { Boutique, EstimatedDelivery, Returnable, returnable, variants } = product;
  // Shared start of the rows for coupons and credits, which are listed only when ruled out.
  const excluded = { isKept: false, value: getProductLabel('NotApplicable') };
  // These three are always present. Returnable picks tick or cross, while returnable, with a small
  // r, is the text shown. Names serve as React keys, so no two rows may share one.
  const rows: Row[] = [
    { isKept: true, name: getProductLabel('soldPacked'), value: Boutique?.Name },
    { isKept: true, name: getProductLabel('estimatedDelivery'), value: EstimatedDelivery },
    { isKept: Boolean(Returnable), name: getProductLabel('returnPolicy'), value: returnable },
  ];
  // One flag is enough: the product's own, or that of the first availability entry of the chosen
  // variant.
  if (product.NoDiscounts || getEntries(variants[variantIndex]?.Availability)[0]?.NoDiscounts) {
    rows.push({ ...excluded, name: getProductLabel('coupons') });
  }
  if (product.IsPrivateViewable) {
    rows.push({
      isKept: true,
      name: getProductLabel('OfflinePrivateViewing'),
      value: getProductLabel('MakeRequest'),
      onPress: onRequestViewing,
    });
  }
  if (product.NoCredits) {
    rows.push({ ...excluded, name: LabelStore.getLabelWithKey('common-credits') });
  }
  return rows;
}

/** Who sends the piece and when, and what a shopper can and can't count on. */
export function PromiseRows(props: PromiseRowsProps) {
  const { promises } = ContentStyleFactory.getStyle();
  // The last row, whichever it is, loses its border: with NoDiscounts and NoCredits but no private
  // viewing there are five rows, and index 4 goes without.
  const rows = buildRows(props);
  return (
    <View style={promises.styles}>
      {rows.map(({ isKept, name, value, onPress }, index) => (
        <View key={name} style={[promises.row, index === rows.length - 1 && promises._last]}>
          <Image source={isKept ? TICK : CROSS} style={promises.icon} />
          <CvnText style={promises.name}>{name}</CvnText>
          {onPress ? (
            <TouchSurface style={promises.link} onPress={onPress} role="button">
              <CvnText style={promises.linkText}>{getText(value)}</CvnText>
            </TouchSurface>
          ) : (
            <CvnText style={promises.value}>{getText(value)}</CvnText>
          )}
        </View>
      ))}
    </View>
  );
}
