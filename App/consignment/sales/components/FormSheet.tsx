/*
 * Draws a titled modal with a header, the caller's form and a close button, its width following
 * the window.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { useWindowSize } from '../../../core/common/windowSize';
import { ModalBox, type ModalBoxProps } from '../../../ui/boxes/ModalBox';
import { CloseButton } from '../../../ui/buttons/CloseButton';
import { CvnText } from '../../../ui/text/CvnText';
import { FormSheetStyleFactory } from './FormSheetStyleFactory';

interface FormSheetProps extends Pick<
  ModalBoxProps,
  'position' | 'animationDuration' | 'children'
> {
  title: string;
  height: number;
  onClose: () => void;
  ref: Ref<ModalBox>;
}

/** On tablets, the box for a form that phones give a page. Only its cross closes it. */
export function FormSheet({ title, height, onClose, children, ...props }: FormSheetProps) {
  const table = FormSheetStyleFactory.getStyle(useWindowSize().width);
  return (
    <ModalBox
      {...props}
      style={[table.styles, { height }]}
      animationType="FADE"
      backdropPressToClose={false}
      swipeToClose={false}
      accessibilityLabel={title}
    >
      <View style={table.header}>
        <CvnText style={table.title} role="heading">
          {title}
        </CvnText>
      </View>
      {children}
      <CloseButton style={table.close} onPress={onClose} />
    </ModalBox>
  );
}
