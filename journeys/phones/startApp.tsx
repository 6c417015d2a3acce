import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppRegistry, BackHandler, Dimensions, Linking } from 'react-native';

type Element = ReturnType<typeof screen.getByText>;

/** Counted in looks, not in time: on a first run, transforming the app holds everything up. */
const PATIENCE = 600;

/** One long `act` would hold back the very drawing that the app's next step waits for. */
export const pass = (ms = 50) => act(() => new Promise<void>((resolve) => setTimeout(resolve, ms)));

/** Lets the app run until the query finds something, and gives the find that lies on top. */
export async function see<Found>(query: () => Found[]): Promise<Found> {
  for (let look = 0; look < PATIENCE; look += 1) {
    const found = query().at(-1);
    if (found) {
      return found;
    }
    await pass();
  }
  const texts = screen.queryAllByText(/./).map(({ props }) => String(props.children));
  throw new Error(`Never saw ${query}. The page says: ${texts.join(' | ')}`);
}

export const seeText = (text: string | RegExp) => see(() => screen.queryAllByText(text));

export const seeLabel = (label: string | RegExp) => see(() => screen.queryAllByLabelText(label));

export const seeButton = (name: string | RegExp) =>
  see(() => screen.queryAllByRole('button', { name, disabled: false }));

export async function press(element: Promise<Element>) {
  fireEvent.press(await element);
  await pass();
}

/** Starts the app from its entry file, on a phone, and gives what the system can do to it. */
export function startApp() {
  const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  const listenToBack = jest.spyOn(BackHandler, 'addEventListener');
  const listenToLinks = jest.spyOn(Linking, 'addEventListener');
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(null);

  // Expo puts its own `fetch` in place when it is loaded.
  jest.requireActual('expo');
  Object.assign(globalThis, (globalThis as { realNetwork?: object }).realNetwork);
  jest.requireActual('../../index');

  // The first "main" is Expo's page for an app that registers none.
  const [, getRoot] = register.mock.calls.findLast(([name]) => name === 'main')!;
  const Root = getRoot();
  render(<Root />);

  return {
    openLink: (url: string) => act(() => listenToLinks.mock.calls.at(-1)![1]({ url })),
    /** Android's button; tells whether the app has used the press. */
    pressBack: async () => {
      let isUsed: unknown;
      const [, listener] = listenToBack.mock.calls.at(-1)!;
      await act(async () => void (isUsed = (listener as () => unknown)()));
      return isUsed;
    },
  };
}
