/*
 * Checks which box remains when failures come together or a screen opens its own. The first test
 * reads the calls of a mocked showAlert; the second lets the mock fill the alert queue, so that
 * boxes are really drawn. Fake timers carry both past the delay of the general apology.
 */
import { act, render, screen } from '@testing-library/react-native';
import { showAlert } from '../../core/platform/systemAlert';
import { systemAlertQueue } from '../../core/platform/systemAlertQueue';
import { GlobalAppEmitter, type GlobalAppEventName } from '../../core/store/GlobalAppEmitter';
import { CtaModal } from '../../ui/boxes/CtaModal';
import { SystemDialogHost } from '../../ui/boxes/SystemDialogHost';
import { FailureBoxes } from './FailureBoxes';

jest.mock('../../core/platform/systemAlert');

// Phones lay one alert over the other, where browsers would queue them.
test.each<[GlobalAppEventName[], string[]]>([
  [['GLOBALERROR', 'GLOBALERROR'], ['Error!']],
  [['GLOBALERROR', 'LOAD_PROFILE_ERROR'], ['Load Profile Error']],
  [['LOAD_PROFILE_ERROR', 'LOAD_PROFILE_ERROR'], ['Load Profile Error']],
  [['GLOBALERROR', 'NETWORK_REQUEST_FAILED'], []],
])('%j brings the alerts %j', (events, titles) => {
  jest.useFakeTimers();
  // Calls made for the previous row would otherwise count for this one.
  jest.mocked(showAlert).mockClear();
  render(<FailureBoxes />);
  act(() => events.forEach((event) => GlobalAppEmitter.emit(event)));
  // Exactly the apology's delay: at 699 the first row would still have no alert.
  act(() => jest.advanceTimersByTime(700));
  expect(jest.mocked(showAlert).mock.calls.map(([title]) => title)).toEqual(titles);
});

test.each<GlobalAppEventName>(['GLOBALERROR', 'NETWORK_REQUEST_FAILED'])(
  "the box for %s gives way to a screen's box that opens later",
  (event) => {
    jest.useFakeTimers();
    // Returns the queue's entry, through which FailureBoxes withdraws its apology.
    jest
      .mocked(showAlert)
      .mockImplementation((title) => systemAlertQueue.add({ title, buttons: [] }));
    const draw = (isOpen: boolean) => (
      <>
        <CtaModal messages="Sold out" isOpen={isOpen} />
        <FailureBoxes />
        <SystemDialogHost />
      </>
    );
    const countBoxes = () => {
      act(() => jest.advanceTimersByTime(1000));
      // Hidden boxes count too, so one lying beneath another is not missed.
      return screen.queryAllByText(/^(OOPS|Error)!$/, { includeHiddenElements: true }).length;
    };
    render(draw(false));
    act(() => GlobalAppEmitter.emit(event));
    expect(countBoxes()).toBe(1);
    screen.rerender(draw(true));
    // Still one: the later box has replaced the earlier, not joined it.
    expect(countBoxes()).toBe(1);
    expect(screen.getByText('Sold out')).toBeTruthy();
  },
);
