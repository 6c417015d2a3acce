import { Component, createRef } from 'react';
import { LabelStore } from '../../../../localisation/LabelStore';
import type { AlertModal } from '../../../../ui/boxes/AlertModal';
import { MessageBox } from '../../../../ui/boxes/MessageBox';
import { ActionBar } from '../../../../ui/buttons/ActionBar';
import { CvnText } from '../../../../ui/text/CvnText';
import type { Decision } from '../../logic/workflowCodes';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';

const ACCEPTED = require('../../../../res/images/icon-offer-submitted.png');
const REJECTED = require('../../../../res/images/icon-offer-rejected.png');
const HEIGHT = 254;

interface DecisionModalState {
  decision: Decision;
  price: string;
}

const TITLES: Record<Decision, string> = {
  accept_consignment: 'SalesDetailScreen-AcceptConsignmentOfferTitle',
  accept_direct_offer: 'SalesDetailScreen-AcceptDirectSellOfferTitle',
  act_item_recontract: 'SalesDetailScreen-AcceptDirectSellOfferTitle',
  reject: 'SalesDetailScreen-RejectOfferTitle',
};

/** Asks once more before a decision on an offer, none of which can be taken back. */
export class DecisionModal extends Component<
  { onConfirm: (decision: Decision) => void },
  DecisionModalState
> {
  override state: DecisionModalState = { decision: 'reject', price: '' };

  private box = createRef<AlertModal>();

  open(decision: Decision, price: string) {
    this.setState({ decision, price }, () => this.box.current?.open());
  }

  private confirm = () => {
    this.box.current?.close();
    this.props.onConfirm(this.state.decision);
  };

  private renderText() {
    const { decision } = this.state;
    if (decision === 'reject') {
      return LabelStore.getLabelWithKey('SalesDetailScreen-RejectOfferText');
    }
    const price = (
      <CvnText style={SalesDetailStyleFactory.getStyle().text.bold}>{this.state.price}</CvnText>
    );
    return decision === 'accept_consignment' ? (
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
