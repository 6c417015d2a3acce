/*
 * Turns a return result into the steps that remain, chosen by CollectionType. Send-in returns go
 * to SendInSteps with the steps that the result brings along. Pick-ups and drop-offs get a list
 * built here: documents to print where they are needed, then the appointment, then the refund, all
 * numbered by NextSteps. Any other type draws nothing. A press on a document button is passed up
 * with its kind, as this code doesn't open documents itself.
 */
import { View } from 'react-native';
import { AddressView } from '../../../checkout/components/AddressView';
import { getText } from '../../../core/common/getText';
import type { ReturnResult } from '../../../core/common/types/Order';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { RecordedType } from '../logic/resultRules';
import type { DocumentKind } from '../logic/ReturnDocuments';
import { NextSteps } from './NextSteps';
import { ReturnResultStyleFactory } from './ReturnResultStyleFactory';
import { SendInSteps } from './SendInSteps';

/**
 * Taken off the store and called bare, so it must not depend on being called as a method.
 */
const { getLabelWithKey } = LabelStore;

/**
 * Pairs the kind passed to the press handler with the label of its button. The const assertion
 * keeps the kinds as literals; as plain strings they wouldn't fit DocumentKind.
 */
const DOCUMENTS = [
  ['airwaybill', 'ReturnGeneral-AirwayBill'],
  ['invoice', 'ReturnGeneral-ReturnsInvoices'],
] as const;

interface CollectionStepsProps {
  result: ReturnResult;
  /**
   * Matters for pick-ups alone; the other ways need no documents in any case.
   */
  isWithoutAirWaybill: boolean;
  onOpenDocument: (kind: DocumentKind) => void;
}

function Documents({ onOpen }: { onOpen: (kind: DocumentKind) => void }) {
  const table = ReturnResultStyleFactory.getStyle();
  return (
    <>
      <CvnText style={table.text}>
        <CvnText style={table.important}>{getLabelWithKey('ReturnGeneral-important')}! </CvnText>
        {getLabelWithKey('ReturnGeneral-PrintOutTheAirwayBill_1')}
      </CvnText>
      {DOCUMENTS.map(([kind, labelKey]) => (
        <CvnCtaButton
          key={kind}
          smallStyle
          buttonStyle={table.download}
          buttonText={`${getLabelWithKey('ReturnGeneral-Download')} ${getLabelWithKey(labelKey)}`}
          onPress={() => onOpen(kind)}
        />
      ))}
    </>
  );
}

/**
 * Leaves out heading and value together when the value is empty, so a return without a time shows
 * no bare "time" heading.
 */
function Booking({ labelKey, value }: { labelKey: string; value?: string }) {
  const table = ReturnResultStyleFactory.getStyle();
  return getText(value) === '' ? null : (
    <View>
      <CvnText style={table.bold}>{getLabelWithKey(labelKey)}</CvnText>
      <CvnText style={table.text}>{value}</CvnText>
    </View>
  );
}

/**
 * Drop-off is decided first, so IsLocalReturn only tells apart the remaining collections.
 */
function getIntroductionKey({ CollectionType, IsLocalReturn }: ReturnResult): string {
  if (CollectionType === RecordedType.dropOff) {
    return 'ReturnResultScreen-YourDropOffDetails';
  }
  return IsLocalReturn
    ? 'ReturnResultScreen-YourCollectionDetails'
    : 'ReturnGeneral-YourCollectionDetailsAreAsFollows';
}

/**
 * Called for pick-ups and drop-offs only, so whatever isn't a pick-up is treated as a drop-off. A
 * drop-off shows the phone number within the address. A pick-up that isn't local shows the billing
 * number on a line of its own, and a local pick-up shows neither.
 */
function Appointment({ result }: { result: ReturnResult }) {
  const table = ReturnResultStyleFactory.getStyle();
  const isPickUp = result.CollectionType === RecordedType.pickUp;
  // Completed by the suffixes Address, Date and Time; a pick-up's date, for example, uses the key
  // 'ReturnResultScreen-pickUpDate'. All three labels must exist for both prefixes.
  const prefix = isPickUp ? 'ReturnResultScreen-pickUp' : 'ReturnResultScreen-dropOff';
  return (
    <>
      <CvnText style={table.text}>{getLabelWithKey(getIntroductionKey(result))}</CvnText>
      <View style={table.whiteBox}>
        <View>
          <CvnText style={table.bold}>{getLabelWithKey(prefix + 'Address')}</CvnText>
          <AddressView
            address={result.CollectionAddress}
            displayOldAddressWaring={false}
            displayPhoneNumber={!isPickUp}
          />
          {isPickUp && !result.IsLocalReturn && (
            <CvnText style={table.text}>
              {getLabelWithKey('ReturnResultScreen-ContactNumber')}{' '}
              {getText(result.BillingAddress?.PhoneNumber)}
            </CvnText>
          )}
          {isPickUp && Boolean(result.IsSameAsDeliveryAddress) && (
            <CvnText style={table.note}>
              {getLabelWithKey('ReturnGeneral-SameAsDeliveryAddress')}
            </CvnText>
          )}
        </View>
        <Booking labelKey={prefix + 'Date'} value={result.CollectionDate} />
        <Booking labelKey={prefix + 'Time'} value={result.CollectionTime} />
      </View>
    </>
  );
}

/** What is left to do for a requested return, by the way that it travels. */
export function CollectionSteps(props: CollectionStepsProps) {
  const { result, isWithoutAirWaybill, onOpenDocument } = props;
  // Must come before the type check below, which would otherwise drop send-in returns.
  if (result.CollectionType === RecordedType.sendIn) {
    return <SendInSteps nextSteps={result.NextSteps} />;
  }
  const isPickUp = result.CollectionType === RecordedType.pickUp;
  if (!isPickUp && result.CollectionType !== RecordedType.dropOff) {
    // A missing or unknown type gives no instructions at all, where the drop-off wording would
    // mislead.
    return null;
  }
  // All three conditions must hold: a local pick-up, or one that has no air waybill, goes straight
  // to the appointment.
  const needsDocuments = isPickUp && !result.IsLocalReturn && !isWithoutAirWaybill;
  // With documents the positions are 0, 1 and 2; without them the appointment moves up to 0 and
  // the refund to 1. There are thus at most three steps, as many as NextSteps has icons for.
  const contents = [
    ...(needsDocuments ? [<Documents key="documents" onOpen={onOpenDocument} />] : []),
    <Appointment key="appointment" result={result} />,
    <CvnText key="refund" style={ReturnResultStyleFactory.getStyle().text}>
      {getLabelWithKey('ReturnResultScreen-WeWillThenProcessYourRefund')}
    </CvnText>,
  ];
  // Positions come from the finished list, so an omitted step leaves no gap in the numbering.
  return (
    <NextSteps
      steps={contents.map((content, position) => ({
        position,
        isLast: position === contents.length - 1,
        content,
      }))}
    />
  );
}
