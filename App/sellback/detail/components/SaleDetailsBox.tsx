/*
 * Draws the card that tells a seller how a sell stands and offers the actions open at that point.
 * The wording, and the choice of notes and appointment rows, come from describeSale; the
 * components here turn empty answers into no element at all. An open offer takes the place of the
 * appointment, the notes and the other actions, so the two sets of buttons are not on screen
 * together. Presses go up to the host through callbacks, and no state is held here: the card
 * changes when a new sale comes in.
 */
import { View } from 'react-native';
import { formatDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { Credits } from '../../components/Credits';
import { SellBackImportantNote } from '../../components/SellBackImportantNote';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { TitledValue } from '../../components/TitledValue';
import {
  canSubmitAgain,
  getAppointmentTitles,
  getCancellationText,
  getHeading,
  getNotes,
  getSubtitle,
  isOfferOpen,
} from '../logic/describeSale';
import type { SaleDetail } from '../logic/SaleDetail';
import type { SaleDecision } from '../requests/saleRequests';
import { SellBackDetailStyleFactory } from './SellBackDetailStyleFactory';
import { SellBackPaymentNote } from './SellBackPaymentNote';

interface SaleDetailsBoxProps {
  sale: SaleDetail;
  /**
   * Gets 'cancel' from the plain cancel button, and 'accept' or 'reject' from an open offer.
   */
  onDecide: (decision: SaleDecision) => void;
  onSubmitAgain: () => void;
}

/** These buttons only ask, so they need no long lock: a closed question can be opened again. */
const ASKING_LOCK_MS = 300;

/** Where a sell stands, in words, and what the seller can do about it. */
export function SaleDetailsBox({ sale, onDecide, onSubmitAgain }: SaleDetailsBoxProps) {
  const { card, details, button } = SellBackDetailStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // Without a shipment the whole card is left out, even if an offer is open or the sell could be
  // submitted again.
  if (!sale.Shipment) {
    return null;
  }
  return (
    <View style={[card, details]}>
      <CvnText style={text.bold}>{getHeading(sale)}</CvnText>
      <Paragraph text={getSubtitle(sale)} />
      {isOfferOpen(sale) ? (
        <Offer sale={sale} onDecide={onDecide} />
      ) : (
        <>
          <Appointment sale={sale} />
          <Notes sale={sale} />
          {sale.CanCancel ? <CancelButton onPress={() => onDecide('cancel')} /> : null}
          <Paragraph text={getCancellationText(sale)} />
          {canSubmitAgain(sale) && (
            <CvnCtaButton
              type={CvnCtaButton.type.black}
              smallStyle
              buttonStyle={button}
              buttonText={LabelStore.getLabelWithKey('SellBackDetailScreen-submitAgain')}
              onPress={onSubmitAgain}
            />
          )}
        </>
      )}
    </View>
  );
}

/**
 * The describing functions answer '' when they have nothing to say. Returning null for that keeps
 * an empty text from adding another of the card's 12-point gaps.
 */
function Paragraph({ text, isNote }: { text?: string; isNote?: boolean }) {
  const { note, normal } = SellStyleFactory.getStyle().text;
  return text ? <CvnText style={isNote ? note : normal}>{text}</CvnText> : null;
}

/**
 * Serves both a plain cancellation and the rejection of an offer. The label is the same for both;
 * the caller's onPress settles which decision is passed on.
 */
function CancelButton({ onPress }: { onPress: () => void }) {
  return (
    <CvnCtaButton
      buttonStyle={SellBackDetailStyleFactory.getStyle().outlinedButton}
      buttonText={LabelStore.getLabelWithKey('SellBackDetailScreen-cancelSellBack')}
      clickLockTime={ASKING_LOCK_MS}
      onPress={onPress}
    />
  );
}

function Appointment({ sale }: { sale: SaleDetail }) {
  const titles = getAppointmentTitles(sale);
  // Date is the shipment's field here and hides the global Date within this function.
  const { Address = '', Date, Time } = sale.Shipment ?? {};
  if (!titles) {
    return null;
  }
  // The address row stands whenever there are titles, but date and time each need a title of their
  // own. A title without a value shows '-', so a pick-up with no time yet reads as a dash, not as
  // a blank.
  return (
    <View style={SellBackDetailStyleFactory.getStyle().appointment}>
      <TitledValue title={titles.address + ':'}>{Address.trim()}</TitledValue>
      {titles.date ? (
        <TitledValue title={titles.date + ':'}>{formatDateString(Date) || '-'}</TitledValue>
      ) : null}
      {titles.time ? <TitledValue title={titles.time + ':'}>{Time || '-'}</TitledValue> : null}
    </View>
  );
}

/**
 * A payout box comes with its text in the small note style; a deadline box comes without text, and
 * a text without a box is set as a normal paragraph. When getNotes answers {}, nothing is drawn.
 */
function Notes({ sale }: { sale: SaleDetail }) {
  const { box, text } = getNotes(sale);
  return (
    <>
      {box && (
        <View style={SellBackDetailStyleFactory.getStyle().noteBox}>
          {box === 'payout' ? (
            <SellBackPaymentNote item={sale} />
          ) : (
            <SellBackImportantNote
              note={LabelStore.getLabelWithKey('SellBackImportNote-collectionNode')}
            />
          )}
        </View>
      )}
      <Paragraph text={text} isNote={box === 'payout'} />
    </>
  );
}

/** Rejecting the new offer ends the sell, and so its button says. */
function Offer({ sale, onDecide }: Pick<SaleDetailsBoxProps, 'sale' | 'onDecide'>) {
  // The amount shown is CreditAmount, the figure now on offer, and not OriginalCreditAmount: for a
  // quote of 1000 lowered to 800 the seller sees 800 here.
  const { offer, button } = SellBackDetailStyleFactory.getStyle();
  const { text, fill } = SellStyleFactory.getStyle();
  return (
    <>
      <View style={offer.value}>
        <Credits amount={sale.CreditAmount} icon="blackLarge" textStyle={text.large} />
        <CvnText style={[text.note, text.centred]}>
          {LabelStore.getLabelWithKey('SellBackDetailScreen-verifNotSuccessWithOfferNotes')}
        </CvnText>
      </View>
      <View style={offer.buttons}>
        <View style={fill}>
          <CancelButton onPress={() => onDecide('reject')} />
        </View>
        <View style={fill}>
          <CvnCtaButton
            type={CvnCtaButton.type.black}
            buttonStyle={button}
            buttonText={LabelStore.getLabelWithKey('SalesDetailScreen-Accept')}
            clickLockTime={ASKING_LOCK_MS}
            onPress={() => onDecide('accept')}
          />
        </View>
      </View>
    </>
  );
}
