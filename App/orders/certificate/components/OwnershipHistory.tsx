/*
 * Draws the transfers of a piece as a timeline, one line for each transfer, with time, rail and
 * text side by side. The order is taken as given, oldest first, and is not sorted here.
 */
import { Image, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { CvnText } from '../../../ui/text/CvnText';
import type { OwnershipTransfer } from '../requests/CertificateService';
import { CertificateStyleFactory } from './CertificateStyleFactory';

const CLOCK = require('../../../res/images/icon-clock.png');
const ACTIVE = require('../../../res/images/icon-history-active.png');
const INACTIVE = require('../../../res/images/icon-history-inactive.png');
const LOCATION = require('../../../res/images/icon-location-gold.png');

/** From the first seller to the present holder. A single transfer names its seller. */
export function OwnershipHistory({ transfers }: { transfers: OwnershipTransfer[] }) {
  const { history } = CertificateStyleFactory.getStyle();
  const lines = transfers.map(({ TransferTimeUTC, FromUserId, ToUserId, TxId }, index) => {
    // The first line alone has the active icon and the dark connector.
    const isFirst = index === 0;
    // With three transfers, indexes 0 and 1 read "Sold by" and index 2 names the receiver of the
    // last transfer. With one transfer, index 0 is both first and last, and the first condition
    // makes it a seller's line. The holder's line ends the rail, so it has no connector.
    const isHolder = !isFirst && index === transfers.length - 1;
    return (
      <View key={index} style={history.line}>
        <Image source={CLOCK} style={history.icon} resizeMode="contain" />
        <CvnText style={history.time}>{getText(TransferTimeUTC).replace('T', '\n')}</CvnText>
        <View style={history.rail}>
          <Image source={isFirst ? ACTIVE : INACTIVE} style={history.icon} />
          {!isHolder && <View style={[history.connector, isFirst && history._first]} />}
        </View>
        <View style={history.texts}>
          <CvnText style={history.title}>
            {isHolder ? `${getText(ToUserId)} Certificate` : `Sold by ${getText(FromUserId)}`}
          </CvnText>
          <View style={history.transaction}>
            <Image source={LOCATION} style={history.icon} resizeMode="contain" />
            <CvnText style={history.transactionId} numberOfLines={3} selectable>
              {getText(TxId)}
            </CvnText>
          </View>
        </View>
      </View>
    );
  });
  // The comparison yields false for an empty list, which draws nothing; a bare length would yield
  // 0, which React Native cannot draw outside a text.
  return lines.length > 0 && <View style={history.styles}>{lines}</View>;
}
