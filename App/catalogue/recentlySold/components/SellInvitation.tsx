/*
 * Draws a banner with a picture, a title, a text that ends in a link, and a close button. It keeps
 * no state: both taps go to the callbacks, and whoever renders it decides whether it stays.
 */
import { Image, View } from 'react-native';
import { labelsOf } from '../../../localisation/LabelStore';
import { CloseButton } from '../../../ui/buttons/CloseButton';
import { CvnText } from '../../../ui/text/CvnText';
import { RecentlySoldStyleFactory } from './RecentlySoldStyleFactory';

const PICTURE = require('../../../res/images/whiteglove-info.png');

const getLabel = labelsOf('recentlySoldListingScreen-');

export function SellInvitation({ onSell, onClose }: { onSell: () => void; onClose: () => void }) {
  const table = RecentlySoldStyleFactory.getStyle();
  // The link is nested in the body's text, so it wraps along with the sentence. The explicit blank
  // is needed because JSX drops the line break between the two.
  return (
    <View style={table.styles}>
      <Image source={PICTURE} style={table.picture} resizeMode="contain" />
      <View style={table.texts}>
        <CvnText style={table.title}>{getLabel('headerTitle')}</CvnText>
        <CvnText style={table.body}>
          {getLabel('headerBody')}{' '}
          <CvnText style={table.link} onPress={onSell} role="link">
            {getLabel('headerLink')}
          </CvnText>
        </CvnText>
      </View>
      <CloseButton onPress={onClose} />
    </View>
  );
}
