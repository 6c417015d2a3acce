/*
 * Draws a banner with a heading, a sentence that ends in a link, and a button that closes it. The
 * link is passed to the owner through `onReadMore`, while closing is handled here.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { SellBackStyleFactory } from './SellBackStyleFactory';

/** Explains sell back in one sentence, until it is closed. */
export function WhatIsSellBack({ onReadMore }: { onReadMore: () => void }) {
  // Held only in this component, so the banner is back whenever it is mounted anew.
  const [isShown, setIsShown] = useState(true);
  const { banner } = SellBackStyleFactory.getStyle();
  // Nothing is drawn once closed, so the banner leaves no gap in the page.
  if (!isShown) {
    return null;
  }
  // The link is nested in the sentence's text so that it wraps with the words. The close button
  // holds only a picture, hence its spoken label, and `hitSlop` widens its touch area by 7 on each
  // side.
  return (
    <View style={banner.styles}>
      <Image source={require('../../../res/images/sellback-info-choice.png')} />
      <View style={banner.texts}>
        <CvnText style={SellStyleFactory.getStyle().text.heading}>
          {LabelStore.getLabelWithKey('SellBackScreen-whatIsSellBack')}
        </CvnText>
        <CvnText style={banner.text}>
          {LabelStore.getLabelWithKey('SellBackScreen-sellBackDetail')}{' '}
          <CvnText style={banner.link} onPress={onReadMore} role="link">
            {LabelStore.getLabelWithKey('SellBackScreen-readMore')}
          </CvnText>
        </CvnText>
      </View>
      <View style={banner.closeColumn}>
        <TouchSurface
          style={banner.close}
          hitSlop={7}
          onPress={() => setIsShown(false)}
          role="button"
          accessibilityLabel={getAccessibilityLabel('close')}
        >
          <Image source={require('../../../res/images/sell-back-delete.png')} />
        </TouchSurface>
      </View>
    </View>
  );
}
