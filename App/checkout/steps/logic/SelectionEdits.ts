import { type CreditCardData, findCardMethod } from './cardEntry';
import {
  chooseGroup,
  isAdyenGroup,
  isSavedCard,
  type PaymentChoice,
  type PaymentOption,
} from './paymentChoice';
import type { Marks } from './stepChecks';

export interface Selection {
  choice: PaymentChoice;
  marks: Marks;
  /** On tablets, while the ways of paying are shown: what CANCEL puts back. */
  prevSelectedPayment?: PaymentChoice;
}

const NO_CHOICE_MARKS = { paymentMethod: '', ippBank: '', ippTenure: '', savedCard: '' };

const withoutSavedCard = (choice: PaymentChoice) =>
  isSavedCard(choice.selectedGroup) ? {} : choice;

/** What each deed in the payment section makes of the choice and its marks. */
export const SelectionEdits = {
  chooseGroup: ({ choice, marks }: Selection, group: PaymentOption) => ({
    choice: chooseGroup(choice, group),
    marks: {
      ...marks,
      ...NO_CHOICE_MARKS,
      creditCard: isAdyenGroup(group) ? marks.creditCard : undefined,
    },
  }),

  change: ({ choice, marks }: Selection, changes: PaymentChoice) => ({
    choice: { ...choice, ...changes },
    marks: { ...marks, ...NO_CHOICE_MARKS },
  }),

  /** The card carries the marks of its other fields on. */
  changeCard({ choice, marks }: Selection, creditCardData: CreditCardData) {
    const brand = findCardMethod(choice.selectedGroup ?? {}, creditCardData.CardSelected);
    return {
      choice: { ...choice, creditCardData, selectedMethod: brand ?? choice.selectedMethod },
      marks: { ...marks, creditCard: undefined },
    };
  },

  /** After a removal; CANCEL must not bring the card back either. */
  forgetSavedCard: ({ choice, prevSelectedPayment }: Selection) => ({
    choice: withoutSavedCard(choice),
    prevSelectedPayment: prevSelectedPayment && withoutSavedCard(prevSelectedPayment),
  }),

  /** A card typed meanwhile is kept, unless it would take the place of the one that was chosen. */
  cancel: ({ choice, marks, prevSelectedPayment: before = {} }: Selection) => ({
    marks: { ...marks, ...NO_CHOICE_MARKS },
    choice: isAdyenGroup(before.selectedGroup)
      ? before
      : { ...before, creditCardData: choice.creditCardData },
    prevSelectedPayment: undefined,
  }),
};
