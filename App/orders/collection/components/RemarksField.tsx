/*
 * Draws the optional remarks as a titled input of several lines. The text lives with the parent,
 * which gets each edit through `onEditSpecialInstruction` and must pass it back.
 */
import { View } from 'react-native';
import { CvnTextField } from '../../../ui/inputs/CvnTextField';
import { CvnText } from '../../../ui/text/CvnText';
import { LabelStore } from '../../../localisation/LabelStore';
import { OptionViewStyleFactory } from './OptionViewStyleFactory';

export interface RemarksProps {
  /**
   * Not read by the field itself: the card that draws it decides.
   */
  enableSpecialInstruction?: boolean;
  /**
   * Null and undefined become an empty text, which keeps the input controlled.
   */
  specialInstruction?: string | null;
  onEditSpecialInstruction?: (text: string) => void;
}

export function RemarksField({ specialInstruction, onEditSpecialInstruction }: RemarksProps) {
  const table = OptionViewStyleFactory.getStyle();
  // Used twice, as the visible title and as the input's accessibility label.
  const title = LabelStore.getLabelWithKey('ReturnGeneral-SpecialInstructions');
  return (
    <View style={table.field}>
      <View style={table.titleRow}>
        <CvnText style={table.title}>{title}</CvnText>
        <CvnText style={table.note}>{LabelStore.getLabelWithKey('ReturnGeneral-Optional')}</CvnText>
      </View>
      <CvnTextField
        accessibilityLabel={title}
        inputBlockStyle={table.input}
        inputTextStyle={table.remarks}
        textInputProps={{
          value: specialInstruction ?? '',
          onChangeText: onEditSpecialInstruction,
          multiline: true,
        }}
      />
    </View>
  );
}
