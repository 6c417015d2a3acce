/*
 * Renders the result page and the return slip with small records and checks what the member sees:
 * the step icons, the authorisation number, the download buttons and the address lines. The
 * helpers read the rendered screen, so they must be called after `open` has been awaited.
 */
import { screen } from '@testing-library/react-native';
import type { OrderLineItem, ReturnResult } from '../../core/common/types/Order';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { ReturnInvoiceScreen } from './ReturnInvoiceScreen';
import { ReturnResultScreen } from './ReturnResultScreen';

const open = (returnResult: ReturnResult, item?: OrderLineItem | OrderLineItem[]) =>
  renderScreen(ReturnResultScreen, { name: 'returnResult', returnResult, item }).focus();

/**
 * Finds the icons by their accessibility label and returns the labels in order, which shows both
 * how many there are and how they are numbered.
 */
const getIcons = () =>
  screen.queryAllByRole('img', { name: /^Step/ }).map(({ props }) => props.accessibilityLabel);
const hasRma = () => screen.queryByText('Return Authorisation (RMA):') !== null;

test("a warning takes its place among the steps' icons, and stands below them", async () => {
  const NextSteps = [
    { Type: 'Warning', Title: 'Do keep the receipt' },
    { Type: 'Step', StepNumber: 1, Title: 'Do pack' },
    { Type: 'Step', StepNumber: 2, Title: 'Do post' },
    { Type: 'Note', Title: 'Do nothing' },
  ];
  await open({ CollectionType: 'Send In', NextSteps });
  // The warning comes first in the list and takes number 1, so the steps begin at 2. The entry of
  // type "Note" gets neither an icon nor a text.
  expect(getIcons()).toEqual(['Step 2', 'Step 3']);
  expect(screen.getAllByText(/^Do /).map(({ props }) => props.children)).toEqual([
    'Do pack',
    'Do post',
    'Do keep the receipt',
  ]);
  expect(hasRma()).toBe(false);
});

/**
 * Its category is among those that travel without a waybill and its condition isn't 5, so a
 * buy-back return of this bag needs no papers.
 */
const bag = { Condition: { Id: 3 }, Tracking: { ParentCategoryId: 7 } };
const buyBack = { CollectionType: 'Pick Up', IsBuyBackReturn: true };

// One item in condition 5 brings the papers back for the whole return, and so does an empty list.
// "PickUp" without its space matches no known way and gives no steps, but its tracking number
// alone is enough to show the authorisation number.
test.each<[ReturnResult, OrderLineItem | OrderLineItem[] | undefined, number, boolean]>([
  [{ CollectionType: 'Drop Off' }, undefined, 2, false],
  [{ CollectionType: 'Pick Up', IsLocalReturn: true }, undefined, 2, false],
  [{ CollectionType: 'Pick Up' }, bag, 3, true],
  [buyBack, bag, 2, true],
  [buyBack, [bag, { Tracking: { ParentCategoryId: 132 } }], 2, true],
  [buyBack, [bag, { ...bag, Condition: { Id: 5 } }], 3, true],
  [buyBack, [], 3, true],
  [{ CollectionType: 'PickUp', TrackingNumber: 'T1' }, undefined, 0, true],
])('%j for %j has %d steps; its number shows: %s', async (result, item, steps, rma) => {
  await open(result, item);
  expect([getIcons().length, hasRma()]).toEqual([steps, rma]);
  // The two download buttons belong to the three-step course, the one with an air waybill.
  expect(screen.queryAllByText(/^DOWNLOAD/)).toHaveLength(steps === 3 ? 2 : 0);
});

test('the slip stands without a Singapore address and without shipments', () => {
  const returnInvoice = {
    CreatedAt: '2021-03-04T15:06:07Z',
    ShippingAddress: { Name: 'Ada', Line1: '1 Quay', Line2: '', PostalCode: '1001' },
  };
  renderScreen(ReturnInvoiceScreen, { name: 'returnInvoice', returnInvoice });
  expect(screen.getByText('04/03/2021 03:06:07 PM')).toBeTruthy();
  // The empty `Line2` and the absent town leave no blank line between the street and the postal
  // code.
  expect(screen.getByText(/^Ada/).props.children).toBe('Ada\n1 Quay\n1001');
  expect(screen.queryByText(/undefined|Invalid/)).toBeNull();
});
