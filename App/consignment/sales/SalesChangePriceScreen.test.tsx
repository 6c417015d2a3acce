/*
 * Runs the price screen once against a faked back office: the new price is accepted, the quote
 * request fails with a 500, and the seller must still see success without a global error being
 * raised.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { GlobalAppEmitter, GlobalAppEvent } from '../../core/store/GlobalAppEmitter';
import { reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { createSellerStore, fakeBackOffice, pass } from '../seller.testing';
import { SalesChangePriceScreen } from './SalesChangePriceScreen';

test('a price that was taken is no reason to apologise, though its quote fails', async () => {
  jest.useFakeTimers();
  const sent = fakeBackOffice({
    update_request: { return_code: 1 },
    get_take_back_value: reply(500),
  });
  // Registered before the screen renders, so an error raised at any point of the run is counted.
  const apologise = jest.fn();
  GlobalAppEmitter.addListener(GlobalAppEvent.GLOBALERROR, apologise);
  const salesSellPrice = [{ selling_price: 1000 }];
  renderScreen(
    SalesChangePriceScreen,
    { name: 'salesChangePrice', salesRequestId: 101, salesSellPrice, salesRationChangePrice: 0.5 },
    createSellerStore(),
  );
  fireEvent.changeText(screen.getByLabelText('New Selling Price'), '900');
  fireEvent.press(screen.getByText('UPDATE PRICE'));
  await pass(2000);
  expect(screen.getByText(/PRICE\sUPDATED/)).toBeTruthy();
  // The quote must really have been asked for, or the silence checked next would prove nothing.
  expect(sent('get_take_back_value')).toHaveLength(1);
  expect(apologise).not.toHaveBeenCalled();
});
