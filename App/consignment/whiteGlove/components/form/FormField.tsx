/*
 * Puts a title row over an address text field, and passes on to that field the props it does not
 * use itself.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { AddressTextField } from '../../../../checkout/components/AddressTextField';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { WhiteGloveFormScreenStyleFactory } from './WhiteGloveFormScreenStyleFactory';

interface FormFieldProps extends ComponentProps<typeof AddressTextField> {
  titleKey: string;
  isOptional?: boolean;
}

/**
 * The label and the style follow the spread, so a caller's `accessibilityLabel` or `extraStyle` is
 * overridden. The visible title doubles as the label, which lets a screen reader name the field.
 */
export function FormField({ titleKey, isOptional, ...input }: FormFieldProps) {
  const table = WhiteGloveFormScreenStyleFactory.getStyle();
  const title = LabelStore.getLabelWithKey(titleKey);
  return (
    <View>
      <View style={table.titleRow}>
        <CvnText style={table.title}>{title}</CvnText>
        {isOptional && (
          <CvnText style={table.note}>
            {LabelStore.getLabelWithKey('WhiteGloveFormScreen-option')}
          </CvnText>
        )}
      </View>
      <AddressTextField {...input} accessibilityLabel={title} extraStyle={table.field} />
    </View>
  );
}
