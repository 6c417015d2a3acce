/*
 * Shows the certificate of one order item, but only after the server has confirmed who owns it.
 * The first focus starts two requests in sequence, and their outcome is kept in two optional state
 * fields. Rendering picks the certificate, the not-found view or the loading indicator from those
 * fields.
 */
import { ListingNotFoundView } from '../../catalogue/components/ListingNotFoundView';
import { rejectEmptyAnswer } from '../../core/api/rejectEmptyAnswer';
import { reportFault } from '../../core/common/reportFault';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { Certificate } from './components/Certificate';
import { CertificateStyleFactory } from './components/CertificateStyleFactory';
import { CertificateService, type CertificateDetail } from './requests/CertificateService';

/**
 * While both fields are unset the requests are still running. A load sets just one of them, and
 * nothing here clears it again.
 */
interface ProductCertificateState {
  certificateData?: CertificateDetail;
  noProductFound?: boolean;
}

/** The proof that a member owns a piece, and through whose hands it has gone. */
export class ProductCertificateScreen extends Screen<
  ScreenProps<'productCertificate'>,
  ProductCertificateState
>('productCertificate') {
  override state: ProductCertificateState = {};

  componentDidFirstFocus() {
    void this.load();
  }

  private async load() {
    // The route's orderMerchantId is what the service calls merchantOrderId. The route's orderId
    // takes no part in either request.
    const { orderMerchantId: merchantOrderId, productId, itemId } = this.props;
    const item = { merchantOrderId, productId, itemId };
    try {
      // The answer is dropped, as only success or failure counts. The await must stay ahead of the
      // next request: a rejection jumps to the catch, so the certificate is neither fetched nor
      // shown.
      await CertificateService.getOwnerShioCertificate(item);
      const answer = await CertificateService.getCertificateProductDetail(item);
      // An answer without content must not be drawn as a certificate of ours.
      this.setState({ certificateData: rejectEmptyAnswer(answer) });
    } catch (error) {
      // A refused ownership, a failed request and an empty answer all end here, are reported, and
      // look the same to the member.
      reportFault('Certificate', error);
      this.setState({ noProductFound: true });
    }
  }

  override render() {
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('productCertificate', {
          title: LabelStore.getLabelWithKey('productCertificateScreen-certificateInformation'),
          onBackPress: this.props.navigator.back,
        })}
        extraStyle={CertificateStyleFactory.getStyle().page}
      >
        {this.renderBody()}
      </NavScene>
    );
  }

  private renderBody() {
    const { navigator, switchTab } = this.props;
    const { certificateData, noProductFound } = this.state;
    if (certificateData) {
      return <Certificate certificate={certificateData} navigator={navigator} />;
    }
    return noProductFound ? (
      <ListingNotFoundView navigator={navigator} onGoHome={() => switchTab('home')} />
    ) : (
      <LoadingIndicator visible />
    );
  }
}
