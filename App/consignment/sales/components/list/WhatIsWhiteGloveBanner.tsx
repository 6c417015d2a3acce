/*
 * Shows a banner that explains the service in short, with a link to read more and a cross to close
 * it. Whether it is closed is known to the component alone, while following the link is left to
 * the parent.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { getAccessibilityLabel } from '../../../../localisation/accessibilityLabels';
import { LabelStore } from '../../../../localisation/LabelStore';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../../ui/text/CvnText';
import { SalesListStyleFactory } from './SalesListStyleFactory';

const GLOVE = require('../../../../res/images/whiteglove-info.png');
const CROSS = require('../../../../res/images/sell-back-delete.png');

/** Once closed it stays away for as long as its screen lives. */
export function WhatIsWhiteGloveBanner({ onReadMore }: { onReadMore: () => void }) {
  // Lives in the component and is stored nowhere else, so mounting the banner anew shows it again.
  const [isClosed, setClosed] = useState(false);
  const { banner } = SalesListStyleFactory.getStyle();
  // Comes after the `useState` call, as hooks have to run on each render, closed or not.
  if (isClosed) {
    return null;
  }
  // The link is a text within the text, so it flows on as part of the sentence. Pressing it
  // doesn't close the banner.
  return (
    <View style={banner.styles}>
      <Image source={GLOVE} />
      <View style={banner.texts}>
        <CvnText style={banner.title}>
          {LabelStore.getLabelWithKey('salesListScreen-whatIsWhiteGlove')}
        </CvnText>
        <CvnText style={banner.text}>
          {LabelStore.getLabelWithKey('salesListScreen-whatIsWhiteGloveDetail')}{' '}
          <CvnText style={banner.link} role="link" onPress={onReadMore}>
            {LabelStore.getLabelWithKey('salesListScreen-readMore')}
          </CvnText>
        </CvnText>
      </View>
      <TouchSurface
        style={banner.close}
        onPress={() => setClosed(true)}
        role="button"
        accessibilityLabel={getAccessibilityLabel('close')}
      >
        <Image source={CROSS} />
      </TouchSurface>
    </View>
  );
}
