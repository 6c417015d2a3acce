/*
 * Makes the API client throw a RangeError and checks that each loader in a table hands that error
 * to the bound fault reporter. The table's keys serve twice, as test names and as the expected
 * context, so a key must equal the text its loader reports with. Each case binds a fresh reporter,
 * runs its loader and lets the timers run before it looks at the calls.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ProfileScreen } from '../../account/profile/ProfileScreen';
import { SlotLoader } from '../../consignment/requests/SlotLoader';
import { SalesService } from '../../consignment/sales/requests/SalesService';
import { SalesListScreen } from '../../consignment/sales/SalesListScreen';
import { createSellerStore } from '../../consignment/seller.testing';
import { BrandAcceptScreen } from '../../consignment/whiteGlove/BrandAcceptScreen';
import { MarketingStaticScreen } from '../../home/MarketingStaticScreen';
import { ProductCertificateScreen } from '../../orders/certificate/ProductCertificateScreen';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { ApiClient } from '../api/ApiClient';
import { bindFaultReporter } from './reportFault';

const PIECE = { orderId: '1', orderMerchantId: '1', productId: '1', itemId: '1' };
const createStore = () => createSellerStore('SG', { CorvaneLanguage: 'en' });

/** What is loaded past the store, which would report by itself, by the context of its reports. */
const LOADS: Record<string, () => unknown> = {
  'Accepted brands': () => renderScreen(BrandAcceptScreen, { name: 'brandAccept' }).focus(),
  Certificate: () =>
    renderScreen(ProductCertificateScreen, { name: 'productCertificate', ...PIECE }).focus(),
  'Marketing page': () =>
    renderScreen(
      MarketingStaticScreen,
      { name: 'marketingStaticScreen', url: '/sale' },
      createStore(),
    ).focus(),
  'Affiliate programme': async () => {
    // The press waits for the focus, since getByText throws when the text isn't on screen yet.
    await renderScreen(ProfileScreen, { name: 'profile' }, createStore()).focus();
    fireEvent.press(screen.getByText('Affiliate Program'));
  },
  Sales: () => renderScreen(SalesListScreen, { name: 'salesList' }, createStore()).focus(),
  'Time slots': () =>
    new SlotLoader().load({
      date: '2024-03-05',
      shipmentType: 'pickup',
      onAsk: () => undefined,
      onSlots: () => undefined,
    }),
  Apology: () => SalesService.fetchPayoutOptions(undefined, 1),
  'Last payout': () => SalesService.fetchLastPayout(undefined),
};

test.each(Object.entries(LOADS))('a fault of our own is reported: %s', async (context, load) => {
  jest.useFakeTimers();
  // Throws a new error on each call: reportFault remembers the instances it has told, so one
  // shared by all cases would be reported in the first alone.
  jest.spyOn(ApiClient, 'fetch').mockImplementation(() => {
    throw new RangeError('Broken');
  });
  const report = jest.fn();
  bindFaultReporter(report);
  await load();
  // Gives failures that surface only after the load has returned a second of fake time to arrive.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(report).toHaveBeenCalledWith(context, expect.any(RangeError));
});
