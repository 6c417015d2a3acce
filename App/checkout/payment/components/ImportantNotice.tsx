/*
 * Draws a tinted box with an icon and a bold localised title in one row and the given text below
 * them. It has no empty case of its own: the box and its title appear whatever `text` holds, so
 * the caller decides whether a notice is shown.
 */
import { Image, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { PaymentRemarksStyleFactory } from './PaymentRemarksStyleFactory';

const EXCLAMATION = require('../../../res/images/sell-back-red-icon.png');

/** What must not be overlooked, such as the time left for a transfer. */
export function ImportantNotice({ text }: { text?: string }) {
  const table = PaymentRemarksStyleFactory.getStyle();
  return (
    <View style={table.notice.styles}>
      <View style={table.notice.title}>
        <Image source={EXCLAMATION} style={table.notice.icon} />
        <CvnText style={table.bold}>
          {LabelStore.getLabelWithKey('PaymentResultScreen-important')}
        </CvnText>
      </View>
      <CvnText style={table.text}>{getText(text)}</CvnText>
    </View>
  );
}
