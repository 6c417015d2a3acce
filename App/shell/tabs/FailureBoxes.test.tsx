import { act, render } from '@testing-library/react-native';
import { showAlert } from '../../core/platform/systemAlert';
import { GlobalAppEmitter, type GlobalAppEventName } from '../../core/store/GlobalAppEmitter';
import { FailureBoxes } from './FailureBoxes';

jest.mock('../../core/platform/systemAlert');

// Phones lay one alert over the other, where browsers would queue them.
test.each<[GlobalAppEventName[], string[]]>([
  [['GLOBALERROR'], ['Error!']],
  [['GLOBALERROR', 'LOAD_PROFILE_ERROR'], ['Load Profile Error']],
  [['LOAD_PROFILE_ERROR', 'LOAD_PROFILE_ERROR'], ['Load Profile Error']],
  [['GLOBALERROR', 'NETWORK_REQUEST_FAILED'], []],
])('%j brings the alerts %j', (events, titles) => {
  jest.useFakeTimers();
  jest.mocked(showAlert).mockClear();
  render(<FailureBoxes />);
  act(() => events.forEach((event) => GlobalAppEmitter.emit(event)));
  act(() => jest.advanceTimersByTime(700));
  expect(jest.mocked(showAlert).mock.calls.map(([title]) => title)).toEqual(titles);
});
