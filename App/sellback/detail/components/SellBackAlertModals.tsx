import { Component, createRef } from 'react';
import { Dimensions, Image, View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { LabelStore } from '../../../localisation/LabelStore';
import { AlertModal } from '../../../ui/boxes/AlertModal';
import { AlertModalStyleFactory } from '../../../ui/boxes/AlertModalStyleFactory';
import { CvnText } from '../../../ui/text/CvnText';
import { ActionBar } from '../../components/ActionBar';
import { Credits } from '../../components/Credits';
import type { SaleDetail } from '../logic/SaleDetail';
import type { SaleDecision } from '../requests/saleRequests';
import { SellBackDetailStyleFactory } from './SellBackDetailStyleFactory';

interface SellBackAlertModalsProps {
  onConfirm: (decision: SaleDecision) => void;
}

interface SellBackAlertModalsState {
  decision: SaleDecision;
  /** What accepting brings. */
  creditAmount?: number;
}

const ACCEPTING = {
  icon: require('../../../res/images/icon-offer-submitted.png'),
  titleKey: 'SellBackDetailScreen-AcceptOfferTitle',
  textKey: 'SellBackDetailScreen-AcceptOfferText',
  margin: GridLayout.isTablet ? 44 : 40,
};

/** Rejecting an offer and cancelling come to the same for the seller. */
const ENDING = {
  icon: require('../../../res/images/icon-offer-rejected.png'),
  titleKey: 'SellBackDetailScreen-RejectOfferTitle',
  textKey: 'SellBackDetailScreen-RejectOfferText',
  margin: GridLayout.isTablet ? 44 : 30,
};

/** Asks before a decision on a sell is sent: none of them can be taken back. */
export class SellBackAlertModals extends Component<
  SellBackAlertModalsProps,
  SellBackAlertModalsState
> {
  override state: SellBackAlertModalsState = { decision: 'cancel' };

  private modal = createRef<AlertModal>();

  open = (decision: SaleDecision, sale: SaleDetail) => {
    this.setState({ decision, creditAmount: sale.CreditAmount });
    this.modal.current?.open();
  };

  private confirm = () => {
    this.modal.current?.close();
    this.props.onConfirm(this.state.decision);
  };

  override render() {
    const isAccepting = this.state.decision === 'accept';
    const { icon, titleKey, textKey, margin } = isAccepting ? ACCEPTING : ENDING;
    const { modal } = SellBackDetailStyleFactory.getStyle();
    const box = AlertModalStyleFactory.getStyle(Dimensions.get('window').width);
    const title = LabelStore.getLabelWithKey(titleKey);
    return (
      <AlertModal
        ref={this.modal}
        modalStyle={[box.generalModal.styles, modal.styles]}
        touchToClose={false}
        showCloseButton
        accessibilityLabel={title}
      >
        <View style={[modal.content, { paddingHorizontal: margin }]}>
          <Image source={icon} style={[box.image.styles, modal.icon]} />
          <CvnText style={box.text.styles}>{title}</CvnText>
          <CvnText style={box.text.description}>
            {LabelStore.getLabelWithKey(textKey)}
            {isAccepting && ': '}
          </CvnText>
          {isAccepting && (
            <View style={modal.amount}>
              <Credits amount={this.state.creditAmount ?? '-'} />
            </View>
          )}
        </View>
        <ActionBar main={{ labelKey: 'SellBackDetailScreen-Confirm', onPress: this.confirm }} />
      </AlertModal>
    );
  }
}
