/*
 * Runs the counter offer screen against a faked back office. The tests follow one path: render
 * with the same route, type a price into the labelled field, press the button and let the fake
 * timers run. They check that a refusal still reaches a seller who has left, that an empty or
 * cleared price sends nothing, and that changed terms are shown before a request goes out.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { buildDetail, createSellerStore, fakeBackOffice, pass } from '../seller.testing';
import { SalesOfferScreen } from './SalesOfferScreen';

beforeEach(() => jest.useFakeTimers());

const OFFERED = buildDetail('st_in_nego');
const ROUTE = {
  name: 'salesOffer',
  salesRequestId: 101,
  currencyCode: 'SGD',
  consignmentSellingPrice: 1000,
  takeBackValue: 750,
} as const;

const submit = () => {
  fireEvent.press(screen.getByRole('button', { name: 'COUNTER OFFER' }));
  return pass(2000);
};

test('who has gone back hears all the same that the offer was refused', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  // Does nothing until update_request is called and puts the real resolver here, so calling it has
  // an effect only once the offer is on its way.
  let refuse = () => {};
  fakeBackOffice({
    get_request_details: OFFERED,
    // This promise stays open until refuse() is called, which keeps the request in flight while
    // the seller goes back.
    update_request: () =>
      new Promise((resolve) => {
        refuse = () => resolve({ return_code: 0, error_msg: 'Too low.' });
      }),
  });
  const { navigator } = renderScreen(SalesOfferScreen, ROUTE, createSellerStore());
  fireEvent.changeText(screen.getByLabelText(/selling price/), '12');
  await submit();
  navigator.back();
  refuse();
  await pass();
  expect(alert.mock.calls.map(([, message]) => message)).toEqual(['Too low.']);
});

test.each([
  ['Too low.', 'Too low.'],
  ['', /something is wrong/],
])(
  'no offer goes out without a price, and one refused with %j can be changed',
  async (error_msg, words) => {
    const sent = fakeBackOffice({
      get_request_details: OFFERED,
      update_request: { return_code: 0, error_msg },
    });
    renderScreen(SalesOfferScreen, ROUTE, createSellerStore());
    const field = screen.getByLabelText('Please enter your desired selling price:');
    await submit();
    expect(screen.getByText('Please fill out this field')).toBeTruthy();
    // Typing and then clearing leaves a price of 0 instead of none, which leads to the second
    // message, not the first.
    fireEvent.changeText(field, '5');
    fireEvent.changeText(field, '');
    await submit();
    expect(screen.getByText('Invalid consigment prices')).toBeTruthy();

    fireEvent.changeText(field, '12.50');
    await submit();
    // One entry in the list proves that the two presses before it sent nothing. The typed 12.50
    // goes out as 12.
    expect(sent('update_request')).toMatchObject([
      { consignment_selling_price: 12, direct_selling_price: 0 },
    ]);
    expect(screen.getByText(words)).toBeTruthy();
    expect(field.props.value).toBe('12');
  },
);

test('an offer that has become better is shown before the seller asks for less', async () => {
  // The route still says 1000 and 750. A price of 1200 is above that old offer but below the new
  // 1500, so the seller would be asking for less.
  const better = { consignment_selling_price: 1500, take_back_value: 1125 };
  const sent = fakeBackOffice({
    get_request_details: { ...OFFERED, sell_offers: [better] },
    update_request: { return_code: 1 },
  });
  renderScreen(SalesOfferScreen, ROUTE, createSellerStore());
  fireEvent.changeText(screen.getByLabelText(/selling price/), '1200');
  await submit();
  expect(sent('update_request')).toEqual([]);
  expect(screen.getByText(LabelStore.getLabelWithKey('common-termsChanged'))).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.getByText('Selling Price: SGD 1500')).toBeTruthy();
  await submit();
  expect(sent('update_request')).toMatchObject([{ consignment_selling_price: 1200 }]);
});
