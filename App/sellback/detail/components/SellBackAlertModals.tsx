/*
 * Asks the seller to confirm a decision, and reports it once it is confirmed. A holder of the
 * instance calls open with the decision and the sell; both go into state, which picks the wording
 * and is read again on confirmation. Confirming closes the box and hands the same pair to
 * onConfirm. Nothing is sent from here, and closing the box in another way reports nothing.
 */
import { Component, createRef } from 'react';
import { Image } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import type { AlertModal } from '../../../ui/boxes/AlertModal';
import { MessageBox } from '../../../ui/boxes/MessageBox';
import { ActionBar } from '../../../ui/buttons/ActionBar';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import type { SaleDetail } from '../logic/SaleDetail';
import type { SaleDecision } from '../requests/saleRequests';
import { SellBackDetailStyleFactory } from './SellBackDetailStyleFactory';

interface SellBackAlertModalsProps {
  /** Gives the sell as it was when the seller was asked. */
  onConfirm: (decision: SaleDecision, sale: SaleDetail) => void;
}

/**
 * The two are set together in open, so the question on screen and the answer given on confirmation
 * concern the same sell.
 */
interface SellBackAlertModalsState {
  decision: SaleDecision;
  /**
   * Missing until the first open; confirm then reports nothing.
   */
  sale?: SaleDetail;
}

const DOLLAR = require('../../../res/images/dollar-black.png');
const HEIGHT = 254;

/**
 * Label keys are kept here instead of texts, so that the lookup waits until render. The picture
 * paths have to be literal strings, because the bundler resolves them when it builds the app.
 */
const ACCEPTING = {
  icon: require('../../../res/images/icon-offer-submitted.png'),
  titleKey: 'SellBackDetailScreen-AcceptOfferTitle',
  textKey: 'SellBackDetailScreen-AcceptOfferText',
};

/** Rejecting an offer and cancelling come to the same for the seller. */
const ENDING = {
  icon: require('../../../res/images/icon-offer-rejected.png'),
  titleKey: 'SellBackDetailScreen-RejectOfferTitle',
  textKey: 'SellBackDetailScreen-RejectOfferText',
};

/** Asks before a decision on a sell is sent: none of them can be taken back. */
export class SellBackAlertModals extends Component<
  SellBackAlertModalsProps,
  SellBackAlertModalsState
> {
  override state: SellBackAlertModalsState = { decision: 'cancel' };

  private modal = createRef<AlertModal>();

  /**
   * The sell is kept as passed in, so a refresh of the host's data while the box is open changes
   * neither the amount shown nor the sell confirmed.
   */
  open = (decision: SaleDecision, sale: SaleDetail) => {
    this.setState({ decision, sale });
    this.modal.current?.open();
  };

  private confirm = () => {
    const { decision, sale } = this.state;
    this.modal.current?.close();
    if (sale) {
      this.props.onConfirm(decision, sale);
    }
  };

  override render() {
    const isAccepting = this.state.decision === 'accept';
    // 'reject' and 'cancel' both fall to ENDING; just 'accept' has its own wording and shows an
    // amount.
    const { icon, titleKey, textKey } = isAccepting ? ACCEPTING : ENDING;
    return (
      <MessageBox
        ref={this.modal}
        height={HEIGHT}
        picture={icon}
        title={LabelStore.getLabelWithKey(titleKey)}
        footer={
          <ActionBar
            main={{
              text: LabelStore.getLabelWithKey('SellBackDetailScreen-Confirm'),
              onPress: this.confirm,
            }}
          />
        }
      >
        {LabelStore.getLabelWithKey(textKey)}
        {isAccepting && this.renderAmount()}
      </MessageBox>
    );
  }

  /**
   * Continues the sentence of the message, as in "text: [icon] 800". The dash stands in for a null
   * or undefined amount, while 0 is shown as 0.
   */
  private renderAmount() {
    return (
      <>
        {': '}
        <Image source={DOLLAR} style={SellBackDetailStyleFactory.getStyle().inlineIcon} />{' '}
        <CvnText style={SellStyleFactory.getStyle().text.bold}>
          {this.state.sale?.CreditAmount ?? '-'}
        </CvnText>
      </>
    );
  }
}
