/*
 * Heads a step of the return form with its title, its number out of three, a description and, if
 * there is one, an error. The ref goes to the outer View, so a parent can locate the whole
 * caption.
 */
import type { Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../ui/text/CvnText';
import { ReturnStyleFactory } from './ReturnStyleFactory';

interface ReturnStepCaptionProps {
  title: string;
  description: string;
  /**
   * Limited to three values because the label after it has the total fixed at 3.
   */
  step: 1 | 2 | 3;
  /**
   * Undefined and an empty string both mean no error. The ternary gives null for them, since an
   * empty string must not be rendered directly in a View.
   */
  error?: string;
  /**
   * Applied after the panel style, so it can override it.
   */
  extraStyle?: StyleProp<ViewStyle>;
  /** For scrolling to the error. */
  ref?: Ref<View>;
}

export function ReturnStepCaption({
  title,
  description,
  step,
  error,
  extraStyle,
  ref,
}: ReturnStepCaptionProps) {
  const table = ReturnStyleFactory.getStyle();
  return (
    <View ref={ref} style={[table.panel, extraStyle]}>
      <View style={table.caption.row}>
        <CvnText style={table.caption.title} role="heading">
          {title}
        </CvnText>
        <CvnText style={table.note}>
          <CvnText style={table.bold}>
            {`${LabelStore.getLabelWithKey('ReturnGeneral-Step')} ${step}`}
          </CvnText>{' '}
          <CvnText>{LabelStore.getLabelWithKey('ReturnGeneral-Of3')}</CvnText>
        </CvnText>
      </View>
      <CvnText style={table.text}>{description}</CvnText>
      {error ? <ErrorMessage error={error} /> : null}
    </View>
  );
}
