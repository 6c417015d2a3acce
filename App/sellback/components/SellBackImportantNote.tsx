/*
 * Draws a tinted box with an icon and a translated heading above a note. Only the heading is
 * looked up by key; the note is shown as it comes, so callers must pass finished text.
 */
import { Image, View } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { SellStyleFactory } from './SellStyleFactory';

export function SellBackImportantNote({ note }: { note: string }) {
  const { importantNote, text } = SellStyleFactory.getStyle();
  return (
    <View style={importantNote.styles}>
      <View style={importantNote.heading}>
        <Image source={require('../../res/images/sell-back-red-icon.png')} />
        <CvnText style={text.bold}>
          {LabelStore.getLabelWithKey('SellBackImportNote-important')}
        </CvnText>
      </View>
      <CvnText style={text.normal}>{note}</CvnText>
    </View>
  );
}
