import { View } from 'react-native';
import { labelsOf } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { ProductViewPromoStyleFactory } from './ProductViewPromoStyleFactory';

/** On the product's page: one line. */
export const MODE_PDP = 1;
/** In lists: two lines. */
export const MODE_PDL = 2;

interface ProductViewPromoProps {
  mode?: number;
  /** The percentage, without its sign. */
  discountAmount: string;
  promoCode: string;
}

/** The notice of a further percentage off with a promotion code. */
export function ProductViewPromo({
  mode = MODE_PDP,
  discountAmount,
  promoCode,
}: ProductViewPromoProps) {
  const table = ProductViewPromoStyleFactory.getStyle();
  const getLabel = labelsOf('productDetailScreen-');
  const isInList = mode === MODE_PDL;
  const look = isInList ? table.list : table.page;
  return (
    <View style={look.styles}>
      <CvnText style={look.text}>
        {`${getLabel('extra')} ${discountAmount}% ${getLabel('off')}`}
        {isInList ? '\n' : <CvnText style={table.page.divider}> | </CvnText>}
        {getLabel('useCode')} <CvnText style={table.code}>{promoCode}</CvnText>
      </CvnText>
    </View>
  );
}
