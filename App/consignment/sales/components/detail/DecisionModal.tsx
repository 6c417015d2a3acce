/*
 * Shows a confirmation box for accepting or rejecting an offer and reports the answer to its
 * parent. The parent calls open() through a ref with the decision and the workflow; both are kept
 * in state, from which picture, title, text and amount are drawn. Confirming closes the box and
 * passes the same pair to onConfirm, while closing it otherwise reports nothing.
 */
import { Component, createRef } from 'react';
import { LabelStore } from '../../../../localisation/LabelStore';
import type { AlertModal } from '../../../../ui/boxes/AlertModal';
import { MessageBox } from '../../../../ui/boxes/MessageBox';
import { ActionBar } from '../../../../ui/buttons/ActionBar';
import { CvnText } from '../../../../ui/text/CvnText';
import { formatAmount } from '../../logic/salesTexts';
import type { Workflow } from '../../logic/workflow';
import type { Decision } from '../../logic/workflowCodes';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';

const ACCEPTED = require('../../../../res/images/icon-offer-submitted.png');
const REJECTED = require('../../../../res/images/icon-offer-rejected.png');
const HEIGHT = 254;

interface DecisionModalState {
  decision: Decision;
  /**
   * Missing until open() is first called; confirm() reports nothing without it.
   */
  workflow?: Workflow;
}

/**
 * The Record type demands a title for each Decision, so a new code fails to compile until it has
 * one. A recontract shares the title of a direct sale.
 */
const TITLES: Record<Decision, string> = {
  accept_consignment: 'SalesDetailScreen-AcceptConsignmentOfferTitle',
  accept_direct_offer: 'SalesDetailScreen-AcceptDirectSellOfferTitle',
  act_item_recontract: 'SalesDetailScreen-AcceptDirectSellOfferTitle',
  reject: 'SalesDetailScreen-RejectOfferTitle',
};

/** Asks once more before a decision on an offer, none of which can be taken back. */
export class DecisionModal extends Component<
  /** Gives the request as it was when the seller was asked. */
  { onConfirm: (decision: Decision, workflow: Workflow) => void },
  DecisionModalState
> {
  /**
   * A placeholder that lets the closed box render before anyone has asked anything.
   */
  override state: DecisionModalState = { decision: 'reject' };

  private box = createRef<AlertModal>();

  open(decision: Decision, workflow: Workflow) {
    // The box opens in the callback, after the new state is rendered; opened earlier, it could
    // still show the previous decision.
    this.setState({ decision, workflow }, () => this.box.current?.open());
  }

  private confirm = () => {
    // Reads the stored workflow and not a current one, so the parent gets the very offer whose
    // amount the seller saw, even if the request has been reloaded meanwhile.
    const { decision, workflow } = this.state;
    this.box.current?.close();
    if (workflow) {
      this.props.onConfirm(decision, workflow);
    }
  };

  private renderText() {
    const { decision, workflow } = this.state;
    // Rejecting names no amount. The check on workflow also covers the first render, when there is
    // nothing to read a price from.
    if (!workflow || decision === 'reject') {
      return LabelStore.getLabelWithKey('SalesDetailScreen-RejectOfferText');
    }
    const { currencyCode, currentOffer } = workflow;
    const isConsignment = decision === 'accept_consignment';
    // Anything but accept_consignment takes the direct price here, act_item_recontract included.
    // With a consignment price of 1000 and a direct price of 600, accepting the consignment names
    // 1000, the other two name 600.
    const amount = isConsignment ? currentOffer?.consignmentPrice : currentOffer?.directPrice;
    const price = (
      <CvnText style={SalesDetailStyleFactory.getStyle().text.bold}>
        {formatAmount(currencyCode, amount)}
      </CvnText>
    );
    return isConsignment ? (
      <>
        {LabelStore.getLabelWithKey('SalesDetailScreen-AcceptConsignmentOfferText')} {price}.
      </>
    ) : (
      <>
        {LabelStore.getLabelWithKey('SalesDetailScreen-AcceptDirectSellOfferText')} {price}{' '}
        {LabelStore.getLabelWithKey('SalesDetailScreen-AcceptDirectSellOfferText2')}
      </>
    );
  }

  override render() {
    const { decision } = this.state;
    return (
      <MessageBox
        ref={this.box}
        height={HEIGHT}
        picture={decision === 'reject' ? REJECTED : ACCEPTED}
        title={LabelStore.getLabelWithKey(TITLES[decision])}
        footer={
          <ActionBar
            main={{
              text: LabelStore.getLabelWithKey('SalesDetailScreen-Confirm'),
              onPress: this.confirm,
            }}
          />
        }
      >
        {this.renderText()}
      </MessageBox>
    );
  }
}
