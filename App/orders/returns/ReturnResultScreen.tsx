/*
 * Confirms a submitted return and lays out what is left to do, with an RMA box when there is a
 * number and a contact line at the foot. The return arrives in the returnResult prop, is read
 * once, and the same object then serves the views, the document helper and the invoice screen. The
 * content waits for the first focus, which also starts the permission check; until then a loading
 * indicator stands in its place. Document downloads run through ReturnDocuments, which reports
 * back through callbacks that switch the spinner or open one of three modals. Closing clears the
 * documents and returns to the order.
 */
import { createRef } from 'react';
import { Image, Linking, View } from 'react-native';
import { connect } from 'react-redux';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import { inBackground } from '../../core/common/inBackground';
import type { RootState } from '../../core/store/types';
import { goToExternalLink } from '../../core/utils/links';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import { BackIconStyle, NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { CtaModal } from '../../ui/boxes/CtaModal';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { CollectionSteps } from './components/CollectionSteps';
import { ReturnResultStyleFactory } from './components/ReturnResultStyleFactory';
import { goBackToOrder } from './logic/goBackToOrder';
import { hasRmaNumber, isWithoutAirWaybill } from './logic/resultRules';
import { ReturnDocuments } from './logic/ReturnDocuments';

const SUBMITTED = require('../../res/images/icon-offer-submitted-big.png');

const getLabel = labelsOf('ReturnResultScreen-');

/**
 * Email is undefined while the profile has no data, and contactInfo is read with optional chaining
 * below, so the views pass both through getText before use.
 */
const select = ({ profile }: RootState) => ({
  email: profile.data?.Email,
  contactInfo: profile.contactInfo,
});

type ReturnResultProps = ScreenProps<'returnResult', typeof select>;

interface ReturnResultState {
  /**
   * Turns true at the first focus and isn't set back by this class, so the content stays in place
   * when the screen later loses focus.
   */
  focused: boolean;
  /**
   * Follows the onDownloading callback of the document helper; nothing else here changes it.
   */
  isModalSpinnerVisible: boolean;
}

/** Confirms a return and tells what happens next. */
class ReturnResultPage extends Screen<ReturnResultProps, ReturnResultState>('returnResult') {
  override state: ReturnResultState = { focused: false, isModalSpinnerVisible: false };

  /**
   * Read once when the instance is made, so a later change of the prop isn't picked up. The empty
   * object lets the views read fields without null checks; CollectionSteps then matches none of
   * its types and draws nothing.
   */
  private result = this.props.returnResult ?? {};
  private blockedModal = createRef<CtaModal>();
  private unavailableModal = createRef<CtaModal>();
  private errorModal = createRef<CtaModal>();
  /**
   * Must stay below the result field, because field initialisers run in order and this one hands
   * the result over. The callbacks look up the modal refs when they are called, not now, as the
   * refs are still empty at this point.
   */
  private documents = new ReturnDocuments(this.result, this.props.dispatch, {
    onDownloading: (isModalSpinnerVisible) => this.setState({ isModalSpinnerVisible }),
    // A blocked permission opens the modal whose button leads to the system settings, since the
    // member has to change it there. Every other refusal gets the plain notice that the feature is
    // unavailable.
    onRefused: (permission) =>
      permission === 'blocked'
        ? this.blockedModal.current?.open({ error: getLabel('pleaseAllowStoragePermission') })
        : this.unavailableModal.current?.open({ error: getLabel('featureUnavailable') }),
    // The modal gets no title, so the error text passed here is the whole message.
    onFailure: (error) => this.errorModal.current?.open({ error }),
    isOnTop: () => this._isOnTop(),
  });

  /**
   * The check isn't awaited, so the content appears whatever its outcome and however long it
   * takes.
   */
  componentDidFirstFocus() {
    void this.documents.checkPermission();
    this.setState({ focused: true });
  }

  /**
   * The removal goes on in the background, so the member leaves at once and doesn't wait for it.
   * The arrow property keeps its instance when it is passed on as the back handler.
   */
  private close = () => {
    inBackground(this.documents.removeAll());
    goBackToOrder(this.props.navigator);
  };

  /**
   * Passes on the result already held here, so the invoice screen gets the same data as this one.
   */
  private _goToInvoiceScreen = () =>
    this.props.navigator.go({ name: 'returnInvoice', returnInvoice: this.result });

  override render() {
    const { focused } = this.state;
    const table = ReturnResultStyleFactory.getStyle();
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('returnResult', {
          title: getLabel('RETURN'),
          backIconStyle: BackIconStyle.CLOSE,
          onBackPress: this.close,
        })}
        extraStyle={!focused && table.loadingPage}
        bottomComponents={this.renderBoxes()}
      >
        {focused ? (
          <SceneScrollView>
            <View style={table.column}>
              <Image source={SUBMITTED} style={table.picture} />
              <CvnText style={table.heading} role="heading">
                {getLabel('ReturnRequested')}
              </CvnText>
              {this._renderHintView()}
              <CollectionSteps
                result={this.result}
                isWithoutAirWaybill={isWithoutAirWaybill(this.result, this.props.item)}
                onOpenDocument={(kind) => inBackground(this.documents.open(kind))}
              />
              {hasRmaNumber(this.result) && this._renderRmaSection()}
              {this._renderFooterView()}
            </View>
          </SceneScrollView>
        ) : (
          <LoadingIndicator visible />
        )}
      </NavScene>
    );
  }

  /**
   * An empty email yields false, which React draws as nothing, so no sentence is left without its
   * address. The address follows on the same line on a tablet and on a new line on a phone.
   */
  private _renderHintView() {
    const table = ReturnResultStyleFactory.getStyle();
    const email = getText(this.props.email);
    return (
      email !== '' && (
        <CvnText style={table.centred}>
          <CvnText>{getLabel('WeHaveReceivedReturn')}</CvnText>
          {GridLayout.isTablet ? ' ' : '\n'}
          <CvnText style={table.bold}>{email}</CvnText>
        </CvnText>
      )
    );
  }

  /**
   * Drawn only when hasRmaNumber accepts the result. The number is selectable so that it can be
   * copied. Boolean() matters before the link: a bare 0 or empty string would be rendered as text
   * straight inside a View, which React Native doesn't allow.
   */
  private _renderRmaSection() {
    const table = ReturnResultStyleFactory.getStyle();
    return (
      <View style={[table.greyBox, table.rma]}>
        <CvnText style={table.bold}>{getLabel('RMA')}</CvnText>
        <CvnText style={table.text} selectable>
          {getText(this.result.ReferenceNumber)}
        </CvnText>
        {Boolean(this.result.IsBuyBackReturn) && (
          <TouchSurface style={table.slipLink} onPress={this._goToInvoiceScreen} role="link">
            <CvnText style={[table.note, table.underlined]}>
              {LabelStore.getLabelWithKey('ReturnGeneral-ViewReturnsSlip')}
            </CvnText>
          </TouchSurface>
        )}
      </View>
    );
  }

  /**
   * Hours of "9-18" end the sentence with " (9-18)". Without hours the expression is an empty
   * string, which is harmless here because it sits inside a text and not directly in a View.
   */
  private _renderFooterView() {
    const table = ReturnResultStyleFactory.getStyle();
    const address = getText(this.props.contactInfo?.EmailAddress);
    const hours = getText(this.props.contactInfo?.WorkingHours);
    return (
      <CvnText style={[table.centred, table.note]}>
        {getLabel('PleaseContactUsAt')}{' '}
        <CvnText
          style={table.underlined}
          onPress={() => inBackground(goToExternalLink('mailto:' + address))}
          role="link"
        >
          {address}
        </CvnText>
        {hours && ` (${hours})`}
      </CvnText>
    );
  }

  /**
   * The modals are rendered on every pass and not on demand, since the document helper can only
   * open them through refs that are already filled.
   */
  private renderBoxes() {
    // Shared by the two modals that merely inform. The one for blocked storage stays apart because
    // its button has an action of its own.
    const notice = {
      img: null,
      buttonText: LabelStore.getLabelWithKey('common-ok'),
      showCloseButton: false,
    };
    return (
      <>
        <CtaModal
          ref={this.blockedModal}
          img={null}
          title={getLabel('pleaseAllowStoragePermissionTitle')}
          buttonText={getLabel('openSettings')}
          onCtaPress={() => inBackground(Linking.openSettings())}
        />
        <CtaModal
          ref={this.unavailableModal}
          {...notice}
          title={getLabel('featureUnavailableTitle')}
        />
        <CtaModal ref={this.errorModal} {...notice} />
        <FullScreenSpinner visible={this.state.isModalSpinnerVisible} />
      </>
    );
  }
}

/**
 * No second argument is given to connect, so dispatch arrives as a prop as well; the document
 * helper needs it.
 */
export const ReturnResultScreen = connect(select)(ReturnResultPage);
