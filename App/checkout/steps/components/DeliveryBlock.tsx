/*
 * Shows one boutique's delivery slot and remarks, either as plain entries or as fields to edit,
 * depending on whether onTimePress is given. Both values live in the instructions object. The
 * remarks are also mirrored in local state, whereas the slot is read anew on each render and so
 * appears only after the parent redraws.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { CheckoutBoutique } from '../../../core/common/types/Checkout';
import { CvnTextField } from '../../../ui/inputs/CvnTextField';
import { PickerField } from '../../../ui/pickers/PickerField';
import { CvnText } from '../../../ui/text/CvnText';
import type { DeliveryInstructions } from '../logic/DeliveryInstructions';
import { getCheckoutLabel } from '../logic/getCheckoutLabel';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';
import { Entry } from './sectionParts';

interface DeliveryBlockProps {
  boutique: CheckoutBoutique;
  instructions: DeliveryInstructions;
  /** Without it the wishes are only shown. */
  onTimePress?: (boutique: CheckoutBoutique) => void;
}

/** When and how one boutique should deliver. */
export function DeliveryBlock({ boutique, instructions, onTimePress }: DeliveryBlockProps) {
  const { BoutiqueId: id, AllowDeliveryTimeslot, AllowDeliveryInstructions } = boutique;
  // Read from the instructions only on mounting. The callers therefore key by BoutiqueId, or one
  // boutique's remarks could stay on screen for another.
  const [remarks, setRemarks] = useState(instructions.getInstruction(id) ?? '');
  const table = CheckoutStyleFactory.getStyle();
  const timeTitle = getCheckoutLabel('PreferredDeliveryTime');
  const remarksTitle = getCheckoutLabel('SpecialInstructions');

  // Has to come after useState, because hooks must run in the same order on each render.
  if (!onTimePress) {
    return (
      <View style={table.boutique.delivery}>
        {AllowDeliveryTimeslot ? (
          <Entry title={timeTitle} value={instructions.getTime(id)} />
        ) : null}
        {AllowDeliveryInstructions ? <Entry title={remarksTitle} value={remarks || '-'} /> : null}
      </View>
    );
  }
  const changeRemarks = (text: string) => {
    // Both writes are needed: the instructions keep the text beyond this component's life, and the
    // state redraws the controlled field, which would otherwise fall back to its old value.
    instructions.setInstruction(id, text);
    setRemarks(text);
  };
  return (
    <View style={table.boutique.delivery}>
      {AllowDeliveryTimeslot ? (
        <View style={table.entry}>
          <CvnText style={table.bold}>{timeTitle}</CvnText>
          <PickerField
            hint={instructions.getTime(id)}
            accessibilityLabel={timeTitle}
            onPress={() => onTimePress(boutique)}
          />
        </View>
      ) : null}
      {AllowDeliveryInstructions ? (
        <CvnTextField
          title={remarksTitle}
          autoCapitalize="sentences"
          showDeleteButtonEvenBlur
          inputBlockStyle={table.field}
          inputTextStyle={table.remarks}
          textInputProps={{ value: remarks, onChangeText: changeRemarks, multiline: true }}
        />
      ) : null}
    </View>
  );
}
