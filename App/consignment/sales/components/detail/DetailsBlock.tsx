/*
 * Turns one section of a workflow into what the seller sees: a panel of text, often with a button,
 * an appointment or an offer box. DetailsBlock chooses by the section's kind and leaves price
 * changes and open offers to blocks of their own. Amounts and currency come from the workflow,
 * while navigation and the payout come from the host, so the same block works in hosts that treat
 * the payout differently.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { formatAmount } from '../../logic/salesTexts';
import type { DetailsSection, LogisticsSection } from '../../logic/workflow';
import { ConsignmentBox, DirectSellBox } from '../OfferBoxes';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';
import { ActionButton } from './ActionButton';
import { OffersBlock } from './OffersBlock';
import { PriceChangeBlock } from './PriceChangeBlock';
import type { BlockProps } from './SalesDetailHost';

/**
 * The order is address, date, time, and must stay that of the values in Appointment, which finds a
 * caption by its index.
 */
const COURIER_CAPTIONS = [
  'SalesDetailScreen-PickUpAddress',
  'SalesDetailScreen-PickUpDate',
  'SalesDetailScreen-PickUpTime',
];
/**
 * Same order as the courier's captions, since either list may be picked for the same values.
 */
const COLLECTION_CAPTIONS = [
  'SalesDetailScreen-SelfCollectionAddress',
  'SalesDetailScreen-SelfCollectionDate',
  'SalesDetailScreen-SelfCollectionTime',
];

/**
 * An empty or missing text draws no text element, so the panel's gap does not open above the
 * children.
 */
function TextPanel({ text, children }: { text?: string; children?: ReactNode }) {
  const table = SalesDetailStyleFactory.getStyle();
  return (
    <View style={table.panel}>
      {!!text && <CvnText style={table.text.body}>{text}</CvnText>}
      {children}
    </View>
  );
}

function Appointment({
  isCourier,
  address,
  date,
  time,
}: NonNullable<LogisticsSection['appointment']>) {
  const { groupBox, text } = SalesDetailStyleFactory.getStyle();
  // Time comes last in both lists, so leaving it out when it is missing shifts no caption: an
  // address and a date still use captions 0 and 1.
  const captions = isCourier ? COURIER_CAPTIONS : COLLECTION_CAPTIONS;
  return (
    <View style={groupBox}>
      {(time ? [address, date, time] : [address, date]).map((value, index) => (
        <View key={index}>
          <CvnText style={text.bold}>{LabelStore.getLabelWithKey(captions[index]) + ':'}</CvnText>
          <CvnText style={text.body}>{value}</CvnText>
        </View>
      ))}
    </View>
  );
}

/** One of the things that a request's state has to tell or to ask. */
export function DetailsBlock({ section, ...props }: BlockProps & { section: DetailsSection }) {
  const { salesRequestId, host, workflow } = props;
  const { currencyCode, currentOffer } = workflow;
  const { payout, navigator } = host;
  // There is no default case, so a kind added to DetailsSection draws nothing until it gets a case
  // here.
  switch (section.kind) {
    case 'verification':
      return (
        <TextPanel
          text={LabelStore.getLabelWithKey('SalesDetailScreen-VerificationSuccessfulDesc')}
        />
      );
    // Description and appointment are independent: without a key no label is looked up, and
    // without an appointment the group box is left out.
    case 'logistics':
      return (
        <TextPanel
          text={section.descriptionKey && LabelStore.getLabelWithKey(section.descriptionKey)}
        >
          {section.appointment && <Appointment {...section.appointment} />}
        </TextPanel>
      );
    case 'priceChange':
      return <PriceChangeBlock section={section} {...props} />;
    // The host's payout offers either open or render. With open, the panel gets a button that
    // leads to the form; with render, the form is drawn directly below the panel. Both receive the
    // currency of the request.
    case 'payoutPrompt':
      return (
        <>
          <TextPanel text={LabelStore.getLabelWithKey('SalesDetailScreen-ItemSoldText')}>
            {'open' in payout && (
              <ActionButton text={section.label} onPress={() => payout.open(currencyCode)} />
            )}
          </TextPanel>
          {'render' in payout && (
            <View style={SalesDetailStyleFactory.getStyle().payout}>
              {payout.render(currencyCode)}
            </View>
          )}
        </>
      );
    // The text is shown as the section holds it, not looked up as a label.
    case 'payoutInformation':
      return <TextPanel text={section.text} />;
    // The button only leads to the page for arranging the return and gives it the request's id;
    // nothing is sent from here.
    case 'return':
      return (
        <TextPanel text={LabelStore.getLabelWithKey(section.textKey)}>
          <ActionButton
            text={section.label}
            onPress={() => navigator.go({ name: 'salesArrangeReturn', salesRequestId })}
          />
        </TextPanel>
      );
    // The offer type is compared with the exact strings 'Consignment' and 'Direct Sell'; with
    // another value only the sentence remains. The boxes get no children here, so they carry no
    // button, and the direct sale leaves out its terms.
    case 'acceptedOffer':
      return (
        <TextPanel
          text={LabelStore.getLabelWithKey('SalesDetailScreen-SalesOfferDescAtelierAccepted')}
        >
          {section.offerType === 'Consignment' && (
            <ConsignmentBox
              currencyCode={currencyCode}
              sellingPrice={currentOffer?.consignmentPrice}
              takeBackValue={currentOffer?.takeBackValue}
            />
          )}
          {section.offerType === 'Direct Sell' && (
            <DirectSellBox price={formatAmount(currencyCode, currentOffer?.directPrice)} />
          )}
        </TextPanel>
      );
    case 'offers':
      return <OffersBlock section={section} {...props} />;
  }
}
