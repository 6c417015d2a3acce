/*
 * Draws a boutique's name in capitals as a heading. The caller's style comes after the default one
 * and so wins where both set the same property.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { getText } from '../../core/common/getText';
import { CvnText } from '../../ui/text/CvnText';
import { ShoppingBagStyleFactory } from './ShoppingBagStyleFactory';

interface CheckoutBoutiqueHeaderProps {
  /**
   * Only the name is asked for, so any object that carries one will do. The heading's container is
   * drawn even without a boutique.
   */
  boutique?: { BoutiqueName?: string };
  extraStyle?: StyleProp<ViewStyle>;
}

export function CheckoutBoutiqueHeader({ boutique, extraStyle }: CheckoutBoutiqueHeaderProps) {
  const table = ShoppingBagStyleFactory.getStyle().boutiqueHeader;
  return (
    <View style={[table.styles, extraStyle]}>
      <CvnText style={table.text} role="heading">
        {getText(boutique?.BoutiqueName).toUpperCase()}
      </CvnText>
    </View>
  );
}
