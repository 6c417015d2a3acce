/*
 * Follows an over-the-air update from its discovery to the restart, with the update library and
 * the alert replaced by mocks. Each mode must hold its offer back while work is under way, show
 * the right buttons afterwards, and restart only when the offer is taken.
 */
import * as Updates from 'expo-updates';
import * as systemAlert from '../../core/platform/systemAlert';
import { checkForUpdate } from './overTheAirCheck';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: jest.fn(async () => ({ isAvailable: true })),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(async () => undefined),
}));

const isDevelopment = __DEV__;

beforeAll(() => Object.assign(globalThis, { __DEV__: false }));
afterAll(() => Object.assign(globalThis, { __DEV__: isDevelopment }));

test.each([
  ['force', ['Refresh now']],
  ['cancelable', ['Later', 'Refresh now']],
] as const)(
  'an update in the mode "%s" restarts the app when its offer is taken, once',
  async (mode, texts) => {
    const showAlert = jest.spyOn(systemAlert, 'showAlert').mockReset();
    const onStatus = jest.fn();
    const isAtWork = jest.fn(() => true);
    jest.useFakeTimers();
    await checkForUpdate({ mode }, onStatus, isAtWork);
    expect(onStatus).toHaveBeenLastCalledWith('UPDATE_INSTALLED');
    jest.advanceTimersByTime(60000);
    // A payment is under way.
    expect(showAlert).not.toHaveBeenCalled();
    // The work is over, and within one more second the offer has to appear.
    isAtWork.mockReturnValue(false);
    jest.advanceTimersByTime(1000);
    jest.useRealTimers();

    const [title, , buttons] = showAlert.mock.lastCall!;
    expect([title, buttons?.map(({ text }) => text)]).toEqual(['New Fix Available', texts]);
    expect(Updates.reloadAsync).not.toHaveBeenCalled();
    // The last button is the accepting one in both modes.
    buttons?.at(-1)?.onPress?.();
    // Lets pending promises settle first; it needs the real timers restored above.
    await new Promise(setImmediate);
    expect(Updates.reloadAsync).toHaveBeenCalledTimes(1);
    // Otherwise the second mode would count this restart too.
    jest.mocked(Updates.reloadAsync).mockClear();
  },
);
