/*
 * Draws a bordered box that tells how many store credits are earned, with the amount in green
 * beside its label and a note on the deposit below.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { getText } from '../../core/common/getText';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { CreditAmountText } from './CreditAmountText';
import { ShoppingBagStyleFactory } from './ShoppingBagStyleFactory';

interface CreditsEarnedViewProps {
  /** Without credits the box only tells when they are deposited. */
  rebatesTotal?: number;
  styles?: StyleProp<ViewStyle>;
}

/**
 * The amount shows only above zero: a missing `rebatesTotal` becomes NaN, which fails `> 0`, and 0
 * fails it too, while the label and the note stay.
 */
export function CreditsEarnedView({ rebatesTotal, styles }: CreditsEarnedViewProps) {
  const table = ShoppingBagStyleFactory.getStyle().creditsEarned;
  return (
    <View style={[table.styles, styles]}>
      <View style={table.row}>
        <CvnText style={table.text}>
          {LabelStore.getLabelWithKey('cartScreen-creditsEarned')}
        </CvnText>
        {Number(rebatesTotal) > 0 && (
          <CreditAmountText color="green" isHasSymbol textAfter={getText(rebatesTotal)} />
        )}
      </View>
      <CvnText style={table.note}>
        {LabelStore.getLabelWithKey('cartScreen-creditsAutoDeposit')}
      </CvnText>
    </View>
  );
}
