/*
 * Draws a loaded certificate from top to bottom: picture, status, a table of facts, the identifier
 * beside a QR sign, and the ownership history. The fields of the certificate are optional, so
 * their values pass through getText, and the history through getEntries, before they are drawn.
 * The back button stands outside the scroll view and so stays in place while the content moves.
 */
import { Image, View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { labelsOf } from '../../../localisation/LabelStore';
import { ProductImageSwiper } from '../../../product/gallery/ProductImageSwiper';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { ActionBar } from '../../../ui/buttons/ActionBar';
import { SceneScrollView } from '../../../ui/scrolling/SceneScrollView';
import { CvnText } from '../../../ui/text/CvnText';
import type { CertificateDetail } from '../requests/CertificateService';
import { CertificateStyleFactory } from './CertificateStyleFactory';
import { OwnershipHistory } from './OwnershipHistory';

const QR_SIGN = require('../../../res/images/qr-icon.png');
/**
 * A fixed text, not taken from the server's answer.
 */
const ISSUER = 'Corvane';

/**
 * Binds the key prefix, so the calls below name just the last part of a label key.
 */
const getLabel = labelsOf('productCertificateScreen-');

interface CertificateProps {
  certificate: CertificateDetail;
  navigator: NavigationDelegate;
}

export function Certificate({ certificate, navigator }: CertificateProps) {
  const table = CertificateStyleFactory.getStyle();
  // Each key serves twice, as the label's name and as the React key of its row, so renaming one
  // also changes the label that is looked up. The rows appear in the order written here. A new
  // fact needs a label of the same name under the prefix.
  const facts = {
    certificateIssuer: ISSUER,
    brand: certificate.DesignerName,
    itemNo: certificate.MerchantProductCode,
    productName: certificate.ProductName,
  };
  return (
    <>
      <SceneScrollView bounces={false}>
        <View style={table.picture}>
          <ProductImageSwiper
            navigator={navigator}
            productViewData={{ imageUrls: [getText(certificate.ImageUrl)] }}
            isHorizontal
          />
        </View>
        <View style={table.status.styles}>
          <CvnText style={table.status.text}>
            {`${getLabel('status')}: ${getText(certificate.DisplayStatus).toUpperCase()}`}
          </CvnText>
        </View>
        {Object.entries(facts).map(([name, value]) => (
          <View key={name} style={table.row}>
            <CvnText style={table.text}>{getLabel(name)}</CvnText>
            <CvnText style={table.value} numberOfLines={2}>
              {getText(value)}
            </CvnText>
          </View>
        ))}
        <View style={table.vid.styles}>
          <Image source={QR_SIGN} style={table.vid.icon} />
          <CvnText style={table.vid.text} selectable>
            {getText(certificate.Vid)}
          </CvnText>
        </View>
        <View style={table.row}>
          <CvnText style={table.heading} role="heading">
            {getLabel('historicalRecord')}
          </CvnText>
        </View>
        <OwnershipHistory transfers={getEntries(certificate.History)} />
      </SceneScrollView>
      <ActionBar main={{ text: getLabel('back'), onPress: navigator.back }} />
    </>
  );
}
