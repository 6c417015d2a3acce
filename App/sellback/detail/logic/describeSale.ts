/*
 * Turns the state of a sell into the texts, titles and notes of its details card. readProgress
 * gathers the step results, the current step and the shipment type, and the exported functions
 * test these from top to bottom, so the order of their conditions is part of the rules. They read
 * the sell and the label store and change nothing. Nothing to say comes back as '', null or an
 * empty object, which the card leaves undrawn.
 */
import { LabelStore } from '../../../localisation/LabelStore';
import {
  CollectionType,
  isSendIn,
  SellBackStatusCode,
  StatusResultType,
} from '../../logic/sellCodes';
import { getCurrentStep } from '../../logic/sellProgress';
import type { SaleDetail } from './SaleDetail';

/* What the details of a sell say at each point of its way. Each rule takes the first that fits. */

const { IN_PROGRESS, SUCCESS, FAILED } = StatusResultType;
const { DropOff, PickUp, Return, SelfCollect } = CollectionType;

/**
 * Lets the describers answer with a bare name or null; null becomes '' and isn't looked up.
 */
const getLabel = (name: string | null) =>
  name ? LabelStore.getLabelWithKey('SellBackDetailScreen-' + name) : '';

/**
 * The derived fields come after the spread, so a step result can't overwrite them. A return counts
 * as arranged once the shipment is of type Return or SelfCollect, that is, when it no longer
 * describes the way in.
 */
function readProgress({ Icons = {}, Shipment }: SaleDetail) {
  const shipment = Shipment?.Type;
  return {
    ...Icons,
    step: getCurrentStep(Icons),
    shipment,
    isReturnArranged: shipment === Return || shipment === SelfCollect,
  };
}

export const isOfferOpen = (sale: SaleDetail) =>
  sale.StatusCode === SellBackStatusCode.verify_pending_pricechange;

export const isPaid = (sale: SaleDetail) => sale.Icons?.Payment === SUCCESS;

/**
 * Both parts are needed: the failure has to belong to the step at which the sell now stands.
 */
function isNeverCollected(sale: SaleDetail): boolean {
  const { step, Collection } = readProgress(sale);
  return step === 1 && Collection === FAILED;
}

export const canSubmitAgain = (sale: SaleDetail) =>
  Boolean(sale.CanResubmit) && isNeverCollected(sale);

/**
 * With an offer by the inspection, a failed verification and a drop_off shipment, the heading says
 * that the request is cancelled. Once the shipment is a return, the server's status is shown again
 * in capitals.
 */
export function getHeading(sale: SaleDetail): string {
  const { Verification, isReturnArranged } = readProgress(sale);
  if (!sale.Status) {
    return '';
  }
  return sale.isHasAtelierOffer && Verification === FAILED && !isReturnArranged
    ? getLabel('sellRequestCancelled')
    : sale.Status.toLocaleUpperCase();
}

function describeCollection(sale: SaleDetail): string | null {
  const { Collection, shipment } = readProgress(sale);
  if (Collection === IN_PROGRESS && shipment === DropOff) {
    return 'scheduledDropOff';
  }
  if (Collection === IN_PROGRESS && shipment === PickUp) {
    return 'scheduledPickUp';
  }
  return Collection === SUCCESS ? 'itemCollected' : null;
}

function describeVerification(sale: SaleDetail): string | null {
  const { Verification, shipment, isReturnArranged } = readProgress(sale);
  // Has to come before the plain failure below, which would otherwise hide the details of an
  // arranged return.
  if (Verification === FAILED && isReturnArranged) {
    return shipment === Return ? 'requestReturnPickUp' : 'requestReturnDropOff';
  }
  if (Verification === FAILED) {
    return sale.isHasAtelierOffer
      ? 'verifNotSuccessAfterRejectOffer'
      : 'informCancelThenArrangeAgain';
  }
  if (Verification === SUCCESS) {
    const { OriginalCreditAmount: quoted, CreditAmount: agreed } = sale;
    // A quote of 1000 against 800 means that the seller took a changed offer. If either amount is
    // missing or zero, or both are equal, the item simply reads as verified.
    return quoted && agreed && quoted !== agreed ? 'verifSuccessAfterAcceptOffer' : 'itemVerified';
  }
  return isOfferOpen(sale) ? 'verifNotSuccessWithOffer' : null;
}

function describeEnd(sale: SaleDetail): string | null {
  // Renamed because Return already stands for the shipment type in this module.
  const { Return: returning, shipment } = readProgress(sale);
  if (returning === IN_PROGRESS) {
    // A sell that came by drop-off is fetched by the seller too, even while its shipment still has
    // the type of the way in. Despite its name, the label chosen for this speaks of self
    // collection.
    const isFetched = shipment === DropOff || shipment === SelfCollect;
    return isFetched ? 'requestReturnDropOff' : 'requestReturnPickUp';
  }
  if (returning === SUCCESS) {
    return 'returnSuccess';
  }
  return isPaid(sale) ? 'paymentSuccess' : null;
}

/**
 * Keyed by the number from getCurrentStep; the third covers both a return and a payment.
 */
const DESCRIBERS = { 1: describeCollection, 2: describeVerification, 3: describeEnd };

export function getSubtitle(sale: SaleDetail): string {
  const step = getCurrentStep(sale.Icons);
  // Without a current step the null goes straight to getLabel, and no describer is called.
  return getLabel(step && DESCRIBERS[step](sale));
}

export interface AppointmentTitles {
  address: string;
  /** A parcel has neither. */
  date?: string;
  time?: string;
}

/**
 * The key start must be followed by Address, Date and Time in the label store, so a new start
 * needs all three labels.
 */
export const buildAppointmentTitles = (keyStart: string): AppointmentTitles => ({
  address: LabelStore.getLabelWithKey(keyStart + 'Address'),
  date: LabelStore.getLabelWithKey(keyStart + 'Date'),
  time: LabelStore.getLabelWithKey(keyStart + 'Time'),
});

/** Null when the sell's shipment is of no interest to the seller any more. */
export function getAppointmentTitles(sale: SaleDetail): AppointmentTitles | null {
  const { step, Verification, shipment, isReturnArranged } = readProgress(sale);
  const isRefused = Verification === FAILED;
  // After a pass, or a refusal with no return arranged, the old appointment is over. A refusal
  // with a return is let through, as its shipment now tells how the item comes back.
  const isInspected = step === 2 && (Verification === SUCCESS || (isRefused && !isReturnArranged));
  if (isNeverCollected(sale) || isInspected || isPaid(sale)) {
    return null;
  }
  // Tested before the return cases, so a shipment still of type PickUp keeps the pick-up titles
  // even at step 3.
  if (shipment === PickUp) {
    return buildAppointmentTitles('SellBackDetailScreen-pickUp');
  }
  if (isSendIn(shipment)) {
    return { address: getLabel('sendInAddress') };
  }
  if (isRefused && isReturnArranged) {
    return buildAppointmentTitles(
      shipment === Return ? 'SalesDetailScreen-PickUp' : 'SalesDetailScreen-SelfCollection',
    );
  }
  // What is left came by drop-off or has an unknown type. At step 3 it gets the return titles: a
  // failed verification with a return in progress and a drop_off shipment reads 'Self Collection
  // Date'.
  return buildAppointmentTitles(
    step === 3 ? 'SellBackDetailScreen-return' : 'SellBackDetailScreen-dropOff',
  );
}

export interface SaleNotes {
  box?: 'deadline' | 'payout';
  text?: string;
}

export function getNotes(sale: SaleDetail): SaleNotes {
  const { step, Collection, shipment } = readProgress(sale);
  // A sell with one of the known status codes, such as an open offer or a cancellation, gets no
  // note. A collected sell that was cancelled thus doesn't promise that the item will be verified.
  if (Object.values(SellBackStatusCode).some((code) => code === sale.StatusCode)) {
    return {};
  }
  if (step === 1 && Collection === IN_PROGRESS && shipment === DropOff) {
    return { box: 'deadline' };
  }
  if (step === 1 && Collection === IN_PROGRESS && shipment === PickUp) {
    return { text: getLabel('collectionSoon') };
  }
  if (step === 1 && Collection === SUCCESS) {
    return { text: getLabel('itemAuth') };
  }
  return isPaid(sale) ? { box: 'payout', text: getLabel('creditsAreValid') } : {};
}

/**
 * Tells a cancellation by the system, which has its own text, from one by the seller. Other codes,
 * or none, give ''.
 */
export function getCancellationText({ StatusCode }: SaleDetail): string {
  if (StatusCode === SellBackStatusCode.cancelled_by_system) {
    return getLabel('informCancelThanResubmit');
  }
  return StatusCode === SellBackStatusCode.cancelled_by_seller
    ? getLabel('selBackCanceledInfo')
    : '';
}
