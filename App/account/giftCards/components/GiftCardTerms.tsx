/*
 * Lists the terms of a gift card as bulleted lines under a title, with as many lines as the label
 * group holds.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../logic/giftCardTexts';
import { GiftCardDetailStyleFactory } from './GiftCardDetailStyleFactory';

type Terms = Record<string, { text: string }>;

export function GiftCardTerms() {
  const { terms } = GiftCardDetailStyleFactory.getStyle();
  const lines = Object.values(LabelStore.getLabelGroup<Terms>('giftCardDetailScreen-termArray-'));
  // The lines carry no id, so their position serves as the key; that suits a fixed list that is
  // never reordered.
  return (
    <View style={terms.styles}>
      <CvnText style={terms.title}>{getDetailLabel('termCondition')}</CvnText>
      {lines.map(({ text }, index) => (
        <View key={index} style={terms.line}>
          <CvnText style={terms.bullet}>•</CvnText>
          <CvnText style={terms.text}>{text}</CvnText>
        </View>
      ))}
    </View>
  );
}
