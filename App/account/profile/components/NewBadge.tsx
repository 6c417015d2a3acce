/*
 * Draws a small red badge around the `common-new` label, which is put in capitals here, so the
 * label itself may be stored in any case.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { ProfileStyleFactory } from './ProfileStyleFactory';

export function NewBadge() {
  const { newBadge } = ProfileStyleFactory.getStyle();
  return (
    <View style={newBadge.styles}>
      <CvnText style={newBadge.text}>
        {LabelStore.getLabelWithKey('common-new').toLocaleUpperCase()}
      </CvnText>
    </View>
  );
}
