import { Image, View } from 'react-native';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { RecentlySoldStyleFactory } from './RecentlySoldStyleFactory';

const PICTURE = require('../../../res/images/whiteglove-info.png');
const CROSS = require('../../../res/images/icon-close-black.png');

const getLabel = (name: string) => LabelStore.getLabelWithKey('recentlySoldListingScreen-' + name);

export function SellInvitation({ onSell, onClose }: { onSell: () => void; onClose: () => void }) {
  const table = RecentlySoldStyleFactory.getStyle();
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
      <TouchSurface
        style={table.close.styles}
        onPress={onClose}
        role="button"
        accessibilityLabel={getAccessibilityLabel('close')}
      >
        <Image source={CROSS} style={table.close.image} />
      </TouchSurface>
    </View>
  );
}
