/*
 * Draws one way of being paid as a pressable header with the details below it. The children are
 * rendered whether or not the group is selected. It keeps no state: the parent decides through
 * isSelected and learns of a press through onSelect.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { HighlightBox } from '../../../../ui/buttons/HighlightBox';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../../ui/text/CvnText';
import { SalesPaymentStyleFactory } from './SalesPaymentStyleFactory';

interface PayoutGroupProps {
  icon: ImageSourcePropType;
  name: string;
  isSelected: boolean;
  /**
   * Also called when the group is selected already, so the handler must bear a repeated call.
   */
  onSelect: () => void;
  children: ReactNode;
}

/** A way of being paid. What it pays is to be seen before it is chosen. */
export function PayoutGroup({ icon, name, isSelected, onSelect, children }: PayoutGroupProps) {
  const table = SalesPaymentStyleFactory.getStyle();
  return (
    <HighlightBox highlight={isSelected}>
      <TouchSurface style={table.header} onPress={onSelect} role="radio" aria-checked={isSelected}>
        <Image source={icon} style={table.icon} />
        <CvnText style={table.bold}>{name}</CvnText>
      </TouchSurface>
      <View style={table.body}>{children}</View>
    </HighlightBox>
  );
}
