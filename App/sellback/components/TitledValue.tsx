import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CvnText } from '../../ui/text/CvnText';
import { SellStyleFactory } from './SellStyleFactory';

/** A bold line, and under it a text or whatever else is given. */
export function TitledValue({ title, children }: { title?: string; children: ReactNode }) {
  const { text } = SellStyleFactory.getStyle();
  return (
    <View>
      <CvnText style={text.bold}>{title}</CvnText>
      {typeof children === 'string' ? <CvnText style={text.normal}>{children}</CvnText> : children}
    </View>
  );
}
