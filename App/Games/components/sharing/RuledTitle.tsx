/*
 * Sets a title between two thin lines, which share the width that the text leaves free.
 */
import { View } from 'react-native';
import { CvnText } from '../../../ui/text/CvnText';
import { SharingStyleFactory } from './SharingStyleFactory';

export function RuledTitle({ title }: { title: string }) {
  const { separator } = SharingStyleFactory.getStyle();
  return (
    <View style={separator.row}>
      <View style={separator.rule} />
      <CvnText style={separator.title}>{title}</CvnText>
      <View style={separator.rule} />
    </View>
  );
}
