/*
 * Checks that a pick which can't be stored keeps the seller on the condition page with a message.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { keyValueStorage } from '../../core/platform/keyValueStorage';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { SellBackConditionScreen } from './SellBackConditionScreen';

test('a pick that the device does not keep says so, and opens no form', async () => {
  jest.spyOn(keyValueStorage, 'setItem').mockRejectedValue(new Error('Full'));
  const { getRoutes } = renderScreen(SellBackConditionScreen, {
    name: 'sellBackCondition',
    sellbackInfo: { ProductId: 9, Conditions: [{ ConditionId: 'Mint', ConditionName: 'Mint' }] },
  });
  fireEvent.press(screen.getByText('Mint'));
  // The async `act` lets the rejected write settle and the state update before the text and the
  // route are looked at.
  await act(async () => fireEvent.press(screen.getByText('SELL NOW')));
  expect(screen.getByText(/something is wrong/)).toBeTruthy();
  expect(getRoutes().at(-1)?.name).toBe('sellBackCondition');
});
