import type { CheckoutHandlers } from '../components/CheckoutPageProps';
import type { ContactDetails } from './contactDetails';
import { getCheckoutLabel } from './getCheckoutLabel';
import { type Selection, SelectionEdits } from './SelectionEdits';
import type { Policy } from './stepChecks';

/** What the shopper has typed, chosen and ticked on the page, and what is wrong with it. */
export interface PageEntries extends Selection {
  contact: ContactDetails;
  tickedPolicies: Policy[];
}

export type EditEntries = (change: (entries: PageEntries) => Partial<PageEntries>) => void;

/** The deeds that change the entries, and so take away the red line of whatever they mend. */
export function buildEntryHandlers(edit: EditEntries) {
  return {
    editContact: (changes) =>
      edit(({ contact, marks }) => ({
        contact: { ...contact, ...changes },
        marks: {
          ...marks,
          emailAddress: changes.emailAddress === undefined ? marks.emailAddress : '',
          identityNumber: changes.identityNumber === undefined ? marks.identityNumber : '',
        },
      })),
    leaveEmailField: () =>
      edit(({ contact }) => ({
        marks: { emailAddress: contact.emailAddress ? '' : getCheckoutLabel('error-emailAddress') },
      })),
    changeChoice: (changes) => edit((entries) => SelectionEdits.change(entries, changes)),
    changeCard: (card) => edit((entries) => SelectionEdits.changeCard(entries, card)),
    startSelecting: () => edit(({ choice }) => ({ prevSelectedPayment: choice })),
    togglePolicy: (policy) =>
      edit(({ tickedPolicies: ticked, marks }) => ({
        marks: { ...marks, [`${policy}PolicyConfirm`]: '' },
        tickedPolicies: ticked.includes(policy)
          ? ticked.filter((each) => each !== policy)
          : [...ticked, policy],
      })),
  } satisfies Partial<CheckoutHandlers>;
}
