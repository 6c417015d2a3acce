import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import * as faults from '../../core/common/reportFault';
import { renderWithStore } from '../../core/testing/render';
import type { SceneProps } from '../screen/SceneProps';
import { SceneHost } from './SceneHost';
import * as sceneRegistry from './sceneRegistry';

const sceneProps = { navigator: { isRootScreen: () => true } } as unknown as SceneProps;

test('a screen that breaks can be drawn again, and hears its focus anew', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // Read at each draw, so the same Scene function fails first and succeeds after the flag is
  // turned.
  let isBroken = true;
  const Scene = () => {
    if (isBroken) {
      throw new Error('No such field');
    }
    return <Text>Your orders</Text>;
  };
  jest.spyOn(sceneRegistry, 'loadScene').mockResolvedValue(Scene);
  const onMount = jest.fn();
  const onUnmount = jest.fn();
  renderWithStore(
    <SceneHost
      route={{ name: 'orderListing' }}
      sceneProps={sceneProps}
      onMount={onMount}
      onUnmount={onUnmount}
    />,
  );
  await screen.findByText(/something is wrong/);
  await waitFor(() => expect(onMount).toHaveBeenCalledTimes(1));
  onUnmount.mockClear();

  isBroken = false;
  fireEvent.press(screen.getByText('TRY AGAIN'));
  await screen.findByText('Your orders');
  expect(onUnmount).toHaveBeenCalled();
  await waitFor(() => expect(onMount).toHaveBeenCalledTimes(2));
});

// Both faults reject loadScene; which words appear depends on how isOwnFault sorts them.
test.each([
  ['throws on import', new Error('Cannot find native module'), /something is wrong/],
  [
    "can't be fetched",
    Object.assign(new Error('Loading module'), { name: 'AsyncRequireError' }),
    /No network found/,
  ],
])('a screen that %s leaves a report, and says what is wrong', async (_, fault, words) => {
  const reportFault = jest.spyOn(faults, 'reportFault');
  jest.spyOn(sceneRegistry, 'loadScene').mockRejectedValue(fault);
  const hooks = { onMount: jest.fn(), onUnmount: jest.fn() };
  renderWithStore(
    <SceneHost route={{ name: 'orderListing' }} sceneProps={sceneProps} {...hooks} />,
  );
  await screen.findByText(words);
  expect(reportFault).toHaveBeenCalledWith('Screen orderListing', fault);
});
