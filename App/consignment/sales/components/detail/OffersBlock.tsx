import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import type { Amount } from '../../../routes';
import { formatAmount } from '../../logic/salesTexts';
import type { OffersSection } from '../../logic/workflow';
import type { Decision } from '../../logic/workflowCodes';
import { ConsignmentBox, DirectSellBox, OrDivider } from '../OfferBoxes';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';
import { ActionButton } from './ActionButton';
import type { BlockProps } from './SalesDetailHost';

export function OffersBlock({
  section,
  salesRequestId,
  workflow,
  host,
}: BlockProps & { section: OffersSection }) {
  const { panel, text, actionButton } = SalesDetailStyleFactory.getStyle();
  const { currencyCode, currentOffer } = workflow;
  const { consignmentPrice, takeBackValue, directPrice } = currentOffer ?? {};
  const { introKey, consignment } = section;

  const renderAccept = (decision: Decision, price?: Amount) => (
    <ActionButton
      text={LabelStore.getLabelWithKey('SalesDetailScreen-Accept')}
      isEnabled={section.canAccept}
      onPress={() => host.confirm(decision, formatAmount(currencyCode, price))}
    />
  );

  const counter = () =>
    host.openCounterOffer({
      salesRequestId,
      currencyCode,
      consignmentSellingPrice: consignmentPrice,
      directSellPrice: directPrice,
      takeBackValue,
    });

  return (
    <View style={panel}>
      {!!introKey && <CvnText style={text.body}>{LabelStore.getLabelWithKey(introKey)}</CvnText>}
      {consignment && (
        <ConsignmentBox
          currencyCode={currencyCode}
          sellingPrice={consignment.selling_price}
          takeBackValue={consignment.take_back_value}
        >
          {renderAccept('accept_consignment', consignmentPrice)}
        </ConsignmentBox>
      )}
      {consignment && !!directPrice && <OrDivider />}
      {!!directPrice && (
        <DirectSellBox price={formatAmount(currencyCode, directPrice)}>
          {renderAccept('accept_direct_offer', directPrice)}
        </DirectSellBox>
      )}
      <View style={actionButton.pair}>
        <ActionButton
          isHalf
          isWhite
          text={LabelStore.getLabelWithKey('SalesDetailScreen-RejectAllOffers')}
          isEnabled={section.canReject}
          onPress={() => host.confirm('reject', '')}
        />
        <ActionButton
          isHalf
          text={LabelStore.getLabelWithKey('SalesDetailScreen-CounterOffer')}
          isEnabled={section.canCounter}
          onPress={counter}
        />
      </View>
    </View>
  );
}
