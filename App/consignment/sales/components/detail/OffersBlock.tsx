/*
 * Draws the offers made for a sell request: a consignment box, a direct sale box, or both with a
 * divider between them, above a pair of buttons to reject or to counter. The section says whether
 * there is a consignment offer and which buttons are enabled, while the direct price is read from
 * the workflow's current offer. Nothing is sent from here: a press is handed to the host together
 * with data from the workflow that was drawn.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { formatAmount } from '../../logic/salesTexts';
import { getOfferToCounter, type OffersSection } from '../../logic/workflow';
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
  // Undefined when there is no current offer. The `!!` tests below hide the box for that and for a
  // price of 0 alike; a bare `directPrice &&` would leave the 0 itself as a child of the View.
  const directPrice = currentOffer?.directPrice;
  const { introKey, consignment } = section;

  // Both accept buttons hang on the one `canAccept`, so they are enabled or disabled together and
  // differ only in the decision they pass on.
  const renderAccept = (decision: Decision) => (
    <ActionButton
      text={LabelStore.getLabelWithKey('SalesDetailScreen-Accept')}
      isEnabled={section.canAccept}
      onPress={() => host.confirm(decision, workflow)}
    />
  );

  return (
    <View style={panel}>
      {!!introKey && <CvnText style={text.body}>{LabelStore.getLabelWithKey(introKey)}</CvnText>}
      {consignment && (
        <ConsignmentBox
          currencyCode={currencyCode}
          sellingPrice={consignment.selling_price}
          takeBackValue={consignment.take_back_value}
        >
          {renderAccept('accept_consignment')}
        </ConsignmentBox>
      )}
      {consignment && !!directPrice && <OrDivider />}
      {!!directPrice && (
        <DirectSellBox price={formatAmount(currencyCode, directPrice)}>
          {renderAccept('accept_direct_offer')}
        </DirectSellBox>
      )}
      <View style={actionButton.pair}>
        <ActionButton
          isHalf
          isWhite
          text={LabelStore.getLabelWithKey('SalesDetailScreen-RejectAllOffers')}
          isEnabled={section.canReject}
          onPress={() => host.confirm('reject', workflow)}
        />
        <ActionButton
          isHalf
          text={LabelStore.getLabelWithKey('SalesDetailScreen-CounterOffer')}
          isEnabled={section.canCounter}
          onPress={() => host.openCounterOffer(getOfferToCounter(salesRequestId, workflow))}
        />
      </View>
    </View>
  );
}
