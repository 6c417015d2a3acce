/*
 * Shows one QR code on a full page, in one of two forms chosen by `isCertificate`. For a member,
 * the code is an id from which a picture URL is built; for a certificate, the code itself is the
 * picture, as base64 PNG data. QrCodeStyleFactory supplies a matching set of sizes for each form.
 * The certificate form also gets corner marks and a button that leads on to the
 * `productCertificate` scene, while the close control goes back in both.
 */
import { Image, View } from 'react-native';
import { ApiClient } from '../../core/api/ApiClient';
import { pathPart } from '../../core/api/urlParts';
import { getText } from '../../core/common/getText';
import { settings } from '../../core/platform/settings';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { SpokenImage } from '../../ui/pictures/SpokenImage';
import { CvnText } from '../../ui/text/CvnText';
import { QrCodeStyleFactory } from './components/QrCodeStyleFactory';

const CLOSE_ICON = require('../../res/images/icon-nav-white-cancel.png');

/**
 * The locale 'cn' selects the China base and any other locale the general one. The id passes
 * through `pathPart` because it becomes part of the path, so the result reads
 * `<base>/<host>/member_qrcode/<id>.png`.
 */
function buildMemberCodeUrl(externalId: string): string {
  const { qrCodeUrl, qrCodeUrlChina, qrCodeContentHost } = settings.images;
  const base = ApiClient.getProfileLocale() === 'cn' ? qrCodeUrlChina : qrCodeUrl;
  return `${base}/${qrCodeContentHost}/member_qrcode/${pathPart(externalId)}.png`;
}

/** The QR code of a member or of a product's certificate, to be scanned from the screen. */
export class QrCodeScreen extends Screen<ScreenProps<'qrCode'>>('qrCode') {
  /**
   * An arrow property keeps `this` bound when the method is handed over as a bare `onPress`. The
   * test on `isCertificate` comes before the order and product ids are read, since they belong to
   * the certificate form of the props.
   */
  private goToProducCertificate = () => {
    const { props } = this;
    if (props.isCertificate) {
      const { orderId, orderMerchantId, productId, itemId } = props;
      props.navigator.go({
        name: 'productCertificate',
        orderId,
        orderMerchantId,
        productId,
        itemId,
      });
    }
  };

  override render() {
    const { props } = this;
    // An empty code leaves out the picture but keeps the square, so no image is requested for an
    // id that isn't there.
    const code = getText(props.code);
    const style = QrCodeStyleFactory.getStyle();
    const form = props.isCertificate ? style.certificate : style.member;
    const uri = props.isCertificate ? 'data:image/png;base64,' + code : buildMemberCodeUrl(code);
    return (
      <View style={style.page}>
        <View style={form.square}>
          {code !== '' && (
            <SpokenImage
              source={{ uri }}
              style={form.image}
              resizeMode="cover"
              accessible
              accessibilityLabel={getAccessibilityLabel('qrCode')}
            />
          )}
          {props.isCertificate &&
            style.corners.map((corner, index) => <View key={index} style={corner} />)}
          <CvnText style={form.caption} numberOfLines={1}>
            {props.isCertificate ? getText(props.productId) : code}
          </CvnText>
        </View>
        {props.isCertificate && (
          <CvnCtaButton
            buttonStyle={style.button}
            buttonText={LabelStore.getLabelWithKey('productCertificateScreen-viewCertificate')}
            onPress={this.goToProducCertificate}
          />
        )}
        <TouchSurface
          style={style.close}
          onPress={props.navigator.back}
          role="button"
          accessibilityLabel={getAccessibilityLabel('close')}
        >
          <Image source={CLOSE_ICON} />
        </TouchSurface>
      </View>
    );
  }
}
