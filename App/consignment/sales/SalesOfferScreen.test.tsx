import { fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { createSellerStore, fakeBackOffice, pass } from '../seller.testing';
import { SalesOfferScreen } from './SalesOfferScreen';

beforeEach(() => jest.useFakeTimers());

test('who has gone back hears all the same that the offer was refused', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  let refuse = () => {};
  fakeBackOffice({
    update_request: () =>
      new Promise((resolve) => {
        refuse = () => resolve({ return_code: 0, error_msg: 'Too low.' });
      }),
  });
  const { navigator } = renderScreen(
    SalesOfferScreen,
    {
      name: 'salesOffer',
      salesRequestId: 101,
      currencyCode: 'SGD',
      consignmentSellingPrice: 1000,
    },
    createSellerStore(),
  );
  fireEvent.changeText(screen.getByLabelText(/selling price/), '12');
  fireEvent.press(screen.getByRole('button', { name: 'COUNTER OFFER' }));
  await pass(2000);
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
    const sent = fakeBackOffice({ update_request: { return_code: 0, error_msg } });
    renderScreen(
      SalesOfferScreen,
      {
        name: 'salesOffer',
        salesRequestId: 101,
        currencyCode: 'SGD',
        consignmentSellingPrice: 1000,
      },
      createSellerStore(),
    );
    const field = screen.getByLabelText('Please enter your desired selling price:');
    const submit = () => {
      fireEvent.press(screen.getByRole('button', { name: 'COUNTER OFFER' }));
      return pass(2000);
    };
    await submit();
    expect(screen.getByText('Please fill out this field')).toBeTruthy();
    fireEvent.changeText(field, '5');
    fireEvent.changeText(field, '');
    await submit();
    expect(screen.getByText('Invalid consigment prices')).toBeTruthy();

    fireEvent.changeText(field, '12.50');
    await submit();
    expect(sent('update_request')).toMatchObject([
      { consignment_selling_price: 12, direct_selling_price: 0 },
    ]);
    expect(screen.getByText(words)).toBeTruthy();
    expect(field.props.value).toBe('12');
  },
);
