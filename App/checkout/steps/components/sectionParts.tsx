import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../ui/text/CvnText';
import { CheckoutReviewParts } from '../../components/CheckoutReviewParts';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';

interface SectionProps {
  title?: string;
  /** On the review step: leads back to where the section is edited. */
  onChangePress?: () => void;
  children: ReactNode;
  ref?: Ref<View>;
}

export function Section({ title, onChangePress, children, ref }: SectionProps) {
  return (
    <View ref={ref} style={CheckoutStyleFactory.getStyle().section}>
      {title ? <CheckoutReviewParts.Header title={title} onChangePress={onChangePress} /> : null}
      {children}
    </View>
  );
}

/** A value that can't be changed here, under its title. */
export function Entry({ title, value }: { title: string; value: string }) {
  const table = CheckoutStyleFactory.getStyle();
  return (
    <View style={table.entry}>
      <CvnText style={table.bold}>{title}</CvnText>
      <CvnText style={table.text}>{value}</CvnText>
    </View>
  );
}

export function GoldLink({ text, onPress }: { text: string; onPress: () => void }) {
  const table = CheckoutStyleFactory.getStyle();
  return (
    <TouchSurface style={table.linkArea} hitSlop={12} onPress={onPress} role="button">
      <CvnText style={table.link}>{text}</CvnText>
    </TouchSurface>
  );
}

/** Takes no room, not even a gap, while there is nothing to say. */
export function Mark({ text }: { text?: string }) {
  return text ? <ErrorMessage error={text} /> : null;
}
