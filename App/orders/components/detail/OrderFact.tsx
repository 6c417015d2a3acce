import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';

/** One row of a section: a grey label, and its value beside it. */
export function OrderFact({ name, children }: { name: string; children: ReactNode }) {
  const { fact } = OrderDetailStyleFactory.getStyle();
  return (
    <View style={fact.styles}>
      <CvnText style={fact.label}>{`${getDetailLabel(name)}:`}</CvnText>
      <View style={fact.value}>{children}</View>
    </View>
  );
}
