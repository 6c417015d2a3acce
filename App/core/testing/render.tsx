import { render, type RenderResult } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { createTestStore } from './createTestStore';

type TestStore = ReturnType<typeof createTestStore>;

/** Draws a screen or a connected widget with the app's store around it. */
export function renderWithStore(
  element: ReactElement,
  testStore: TestStore = createTestStore(),
): RenderResult & { testStore: TestStore } {
  const result = render(<Provider store={testStore.store}>{element}</Provider>);
  return { ...result, testStore };
}
