/*
 * Draws the current selling price of a consigned item with the ways to go on from it: change the
 * price, ask for the item back, or sell it directly under a new contract. The labels in the
 * section steer the layout, and the workflow supplies the amounts. Changing the price and
 * recontracting go through the host's own functions, whereas a return is a plain navigation to
 * another route.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { formatAmount } from '../../logic/salesTexts';
import type { PriceChangeSection } from '../../logic/workflow';
import { DirectSellBox, OrDivider } from '../OfferBoxes';
import { PriceTable, SellPriceRow } from '../price/PriceTable';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';
import { ActionButton } from './ActionButton';
import type { BlockProps } from './SalesDetailHost';

export function PriceChangeBlock({
  section,
  salesRequestId,
  workflow,
  host,
}: BlockProps & { section: PriceChangeSection }) {
  const { panel, text, actionButton } = SalesDetailStyleFactory.getStyle();
  // The table shows just the first entry of `salesSellPrice`, but the whole of `priceChange` goes
  // to the host when the seller wants another price.
  const { currencyCode, currentOffer, priceChange } = workflow;
  // The labels double as switches. Without a `returnLabel` the change button stands alone at full
  // width; with one it becomes the white half of a pair. Without a `recontractLabel` the divider,
  // the text and the direct sale box all go. The tests compare with undefined, so an empty label
  // would still count as present.
  const { changeLabel, returnLabel, recontractLabel } = section;
  const changePrice = () => host.openPriceChange({ salesRequestId, ...priceChange });
  return (
    <View style={panel}>
      <CvnText style={text.body}>
        {LabelStore.getLabelWithKey('SalesDetailScreen-ChangePriceDescription')}
      </CvnText>
      <PriceTable
        headers={[
          LabelStore.getLabelWithKey('SalesDetailScreen-SellingPrice'),
          LabelStore.getLabelWithKey('SalesDetailScreen-TakeBackValue') + '*',
        ]}
      >
        <SellPriceRow
          titleKey="SalesDetailScreen-CurrentSellingPrice"
          currencyCode={currencyCode}
          price={priceChange.salesSellPrice[0]}
        />
      </PriceTable>
      <CvnText style={text.note}>
        {LabelStore.getLabelWithKey('SalesDetailScreen-ConsignmentTOC')}
      </CvnText>
      {returnLabel === undefined ? (
        <ActionButton text={changeLabel} onPress={changePrice} />
      ) : (
        <View style={actionButton.pair}>
          <ActionButton isHalf isWhite text={changeLabel} onPress={changePrice} />
          <ActionButton
            isHalf
            text={returnLabel}
            onPress={() => host.navigator.go({ name: 'salesArrangeReturn', salesRequestId })}
          />
        </View>
      )}
      {recontractLabel !== undefined && (
        <>
          <OrDivider />
          <CvnText style={text.body}>
            {LabelStore.getLabelWithKey('SalesDetailScreen-RecontractDescription')}
          </CvnText>
          <DirectSellBox price={formatAmount(currencyCode, currentOffer?.directPrice)}>
            <ActionButton
              text={recontractLabel}
              onPress={() => host.confirm('act_item_recontract', workflow)}
            />
          </DirectSellBox>
        </>
      )}
    </View>
  );
}
