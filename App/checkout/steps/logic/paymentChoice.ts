import { PaymentGroupType, PaymentProviderName } from '../../../core/common/AppConstants';
import { getText } from '../../../core/common/getText';
import { parseJson } from '../../../core/common/parseJson';
import type {
  Checkout,
  PaymentGroup,
  PaymentMethod,
  SavedCard,
  Tenure,
} from '../../../core/common/types/Checkout';
import type { CheckoutParameters } from '../parameters';
import { type CreditCardData, findCardMethod, NO_CARD_MARKS } from './cardEntry';
import { isCardExpired } from './cardTypes';
import { getCheckoutLabel } from './getCheckoutLabel';

/** One box of the payment step: a group of the server, or a saved card. */
export type PaymentOption = PaymentGroup & Omit<SavedCard, 'Id'>;

export interface PaymentChoice {
  selectedGroup?: PaymentOption;
  /** None for a saved card. */
  selectedMethod?: PaymentMethod;
  selectedIppBank?: PaymentMethod;
  selectedIppTenure?: Tenure;
  creditCardData?: CreditCardData;
}

const { adyen, stripe } = PaymentProviderName;

export const isSavedCard = (option?: PaymentOption) => option?.Type === 'SavedCard';

/** Instalments by the shopper's bank. */
export const isIpp = (option?: PaymentOption) => option?.Type === 'IPP';

const isCardGroup = (option: PaymentOption | undefined, provider: string) =>
  option?.Type === PaymentGroupType.creditCard && option.Provider === provider;

/** Its cards are typed into the app's form. */
export const isAdyenGroup = (option?: PaymentOption) => isCardGroup(option, adyen);

/** Its cards are typed into the processor's page, after the review. */
export const isStripeGroup = (option?: PaymentOption) => isCardGroup(option, stripe);

export const getCardProvider = (card: PaymentOption): string =>
  getText(card.Id).startsWith('pm_') ? stripe : adyen;

export const isLayby = ({ selectedMethod }: PaymentChoice): boolean =>
  getText(selectedMethod?.PaymentTypeCode).toLowerCase() === 'layby';

export const getMethodName = ({ DisplayInfo, Name }: PaymentMethod): string =>
  getText(DisplayInfo?.Name) || getText(Name);

export const getTenureName = ({ TenurePlan }: Tenure, months = getCheckoutLabel('months')) =>
  `${getText(TenurePlan)} ${months}`;

export function isSameOption(one: PaymentOption, other?: PaymentOption): boolean {
  return one.Type === other?.Type && one.Id === other?.Id && one.Provider === other?.Provider;
}

const toOption = (card: SavedCard): PaymentOption => ({
  ...card,
  Type: 'SavedCard',
  Name: 'SavedCard' + getText(card.Id),
  Enabled: true,
});

export function getPaymentOptions({ SavedCards = [], PaymentGroups = [] }: Checkout) {
  return [...SavedCards.map(toOption), ...PaymentGroups];
}

/** What the server explains about a method in a country; its remarks may be anything. */
export function getHelpText(method: PaymentMethod, countryKey: string): string {
  const remarks = parseJson<{
    DisplayInfoCustom?: { CheckoutPayment?: Record<string, string> };
  }>(method.DisplayInfo?.Remarks);
  return getText(remarks?.DisplayInfoCustom?.CheckoutPayment?.[countryKey]);
}

function findServerChoice({ PaymentGroups = [] }: Checkout): PaymentChoice | undefined {
  return PaymentGroups.flatMap((selectedGroup) =>
    (selectedGroup.PaymentMethods ?? [])
      .filter(({ IsSelected }) => IsSelected)
      .map((method): PaymentChoice => {
        const selectedIppTenure = method.Tenures?.find(({ IsSelected }) => IsSelected);
        return isIpp(selectedGroup)
          ? { selectedGroup, selectedIppBank: method, selectedIppTenure }
          : { selectedGroup, selectedMethod: method };
      }),
  ).at(-1);
}

/** What is chosen when a step opens. The server has the last word on all that it knows about. */
export function deriveChoice(route: CheckoutParameters, checkout: Checkout): PaymentChoice {
  const { selectedGroup, selectedMethod, selectedIppBank, selectedIppTenure } = route;
  if (isSavedCard(selectedGroup)) {
    return { selectedGroup };
  }
  const stripeGroup = route.prevCheckoutData?.PaymentGroups?.find(isStripeGroup);
  if (stripeGroup) {
    return { selectedGroup: stripeGroup, selectedMethod: stripeGroup.PaymentMethods?.[0] };
  }
  const cards = checkout.SavedCards?.filter(({ IsSelected }) => IsSelected) ?? [];
  if (!selectedGroup && cards.length > 0) {
    const card = cards.findLast((each) => !isCardExpired(each));
    return { selectedGroup: card && toOption(card) };
  }
  const carried = { selectedGroup, selectedMethod, selectedIppBank, selectedIppTenure };
  const choice = findServerChoice(checkout) ?? carried;
  return isAdyenGroup(choice.selectedGroup)
    ? { ...choice, creditCardData: route.creditCardData }
    : choice;
}

/** The way of paying that the server has noted, if it says so. Another device may have chosen it. */
export function readSavedWay(checkout: Checkout): string {
  const { selectedGroup, selectedMethod, ...instalments } = deriveChoice({}, checkout);
  return [
    selectedGroup?.Type,
    isSavedCard(selectedGroup) ? selectedGroup?.Id : selectedGroup?.Provider,
    (selectedMethod ?? instalments.selectedIppBank)?.Code,
    instalments.selectedIppTenure?.TenurePlan,
  ]
    .map(getText)
    .filter(Boolean)
    .join();
}

/** A typed card is kept for a return to its group, but not its marks. */
export function chooseGroup(choice: PaymentChoice, group: PaymentOption): PaymentChoice {
  const card = choice.creditCardData;
  const isForCard = isAdyenGroup(group);
  const brand = isForCard ? findCardMethod(group, card?.CardSelected) : undefined;
  return {
    selectedGroup: group,
    selectedMethod: brand ?? group.PaymentMethods?.[0],
    creditCardData: card && !isForCard ? { ...card, ...NO_CARD_MARKS } : card,
  };
}

export function isChoiceComplete(choice: PaymentChoice): boolean {
  const { selectedGroup: group } = choice;
  if (isIpp(group)) {
    return Boolean(choice.selectedIppBank && choice.selectedIppTenure);
  }
  if (isAdyenGroup(group)) {
    return Boolean(choice.creditCardData);
  }
  return isSavedCard(group) || Boolean(group && choice.selectedMethod);
}

/** For the next step's route: a card's number and code stay behind. */
export function withoutCardSecrets(choice: PaymentChoice): PaymentChoice {
  const card = choice.creditCardData;
  return { ...choice, creditCardData: card && { ...card, CardNumber: '', CVC: '' } };
}
