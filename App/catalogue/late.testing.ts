import { act } from '@testing-library/react-native';

/** An answer of `fakeServer` that comes when the test says so. */
export function createLateAnswer() {
  let resolve: (answer: unknown) => void = () => undefined;
  const promise = new Promise((settle) => (resolve = settle));
  return { wait: () => promise, give: (answer: unknown) => act(async () => resolve(answer)) };
}

/** Lets the answers come, and gives a new grid the time to measure itself. */
export const settle = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 50)));
