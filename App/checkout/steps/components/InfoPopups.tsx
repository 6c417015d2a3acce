/*
 * Shows one explanation at a time in a single reused box. Each public method describes its popup
 * by title, height and content and passes it to show, which stores it in state and then opens the
 * box. Most content is closed by the box's own means, but a web page asks for closing by a
 * message.
 */
import { Component, createRef, type ReactNode } from 'react';
import { PaymentGroupType, PaymentProviderName } from '../../../core/common/AppConstants';
import { GridLayout } from '../../../core/common/GridLayout';
import { getWindowSize } from '../../../core/common/windowSize';
import { readPaceMessage } from '../../../core/utils/readPaceMessage';
import { AlertModal } from '../../../ui/boxes/AlertModal';
import { AlertModalStyleFactory } from '../../../ui/boxes/AlertModalStyleFactory';
import { WebPage } from '../../../ui/web/WebPage';
import { getCheckoutLabel, getPaymentLabel } from '../logic/getCheckoutLabel';
import type { PaymentOption } from '../logic/paymentChoice';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';
import { PaymentGroupInfoView, SecurityCodeInfoView } from './infoViews';

interface Popup {
  title: string;
  height: number;
  content: ReactNode;
  /** A web page, which fills the box and brings its own way to close it. */
  isPage?: boolean;
}

interface InfoPopupsState {
  popup?: Popup;
  /** The page hasn't loaded, and so neither has its way to close the box. */
  isPageMissing?: boolean;
}

const PACE_HEIGHT = 525;

/** The explanations of the payment step, one at a time. */
export class InfoPopups extends Component<object, InfoPopupsState> {
  override state: InfoPopupsState = {};

  private box = createRef<AlertModal>();

  showGroup = ({ Type, Name, GroupInfoMessage = '' }: PaymentOption) => {
    const isPayPal = Type === PaymentGroupType.paypal;
    // An empty Name falls back to a label as well, since || is used. Whatever isn't PayPal gets
    // the credit card label and height.
    const title =
      Name || getCheckoutLabel(`paymentInfo-${isPayPal ? 'paypal' : 'creditCard'}-pageTitle`);
    const cardsHeight = GridLayout.isTablet ? 374 : 394;
    this.show({
      title,
      height: isPayPal ? 210 : cardsHeight,
      content: <PaymentGroupInfoView name={title} info={GroupInfoMessage} />,
    });
  };

  showSecurityCode = () =>
    this.show({
      title: getPaymentLabel('SecurityCode'),
      height: 486,
      content: <SecurityCodeInfoView />,
    });

  showPace = (address: string) => {
    // Measured at opening and not again: a window 500 high gives a box of 400, one of 525 or more
    // gives 525.
    const { height } = getWindowSize();
    const title = PaymentProviderName.pace;
    this.show({
      title,
      height: height < PACE_HEIGHT ? height - 100 : PACE_HEIGHT,
      isPage: true,
      content: (
        <WebPage
          uri={address}
          title={title}
          onLoadFailure={() => this.setState({ isPageMissing: true })}
          onMessage={({ text, pageAddress }) => {
            // Only a message read as CLOSE shuts the box. The page's current address and the one
            // first opened are both passed along for reading it; other messages are ignored.
            if (readPaceMessage(text, pageAddress, address)?.type === 'CLOSE') {
              this.box.current?.close();
            }
          }}
        />
      ),
    });
  };

  private show(popup: Popup) {
    // Opening waits for the state to be applied, so the box appears with the new content and
    // height. Resetting isPageMissing keeps an earlier page's failed load from giving the next
    // page a second close button.
    this.setState({ popup, isPageMissing: false }, () => this.box.current?.open());
  }

  override render() {
    // For a web page, swiping and the close button are off. If the page fails to load,
    // isPageMissing brings the button back, as touching outside doesn't close the box either.
    const { popup, isPageMissing } = this.state;
    const { generalModal } = AlertModalStyleFactory.getStyle(getWindowSize().width);
    return (
      <AlertModal
        ref={this.box}
        accessibilityLabel={popup?.title}
        modalStyle={[generalModal.styles, { height: popup?.height }]}
        containerContentStyle={{ margin: 0, alignItems: 'stretch' }}
        closeBtnStyle={CheckoutStyleFactory.getStyle().popup.title.cross}
        touchToClose={false}
        swipeToClose={!popup?.isPage}
        showCloseButton={!popup?.isPage || isPageMissing}
      >
        {popup?.content}
      </AlertModal>
    );
  }
}
