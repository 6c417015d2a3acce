/*
 * Mounts `NavScene` with real scroll containers to check two things: which container's position
 * the frame reports, and what Android's screen reader may reach while a box is open. The bar
 * builder is a stub with an empty bar and no scroll handler.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Platform, Text, View } from 'react-native';
import { ModalBox } from '../../ui/boxes/ModalBox';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { NavScene } from './NavScene';

/**
 * The bar must not be null, since the frame draws `bottomComponents` only beside a bar.
 */
const navBarBuilder = { build: () => ({ navBar: <View />, containerStyle: {} }) };

// Gives `Platform.OS` its own value back, so that Android doesn't leak into other tests.
afterEach(() => jest.restoreAllMocks());

test('the page keeps its own scroll position when other containers come and go', () => {
  const scene = createRef<NavScene>();
  const draw = ({ hasForm = false, hasSheet = false }) => (
    <NavScene
      ref={scene}
      navBarBuilder={navBarBuilder}
      bottomComponents={hasSheet && <SceneScrollView />}
    >
      <SceneScrollView testID="page" />
      {hasForm && <SceneScrollView />}
    </NavScene>
  );
  render(draw({}));
  fireEvent.scroll(screen.getByTestId('page'), { nativeEvent: { contentOffset: { y: 1500 } } });

  // The sheet lies outside the frame's scroll context and never attaches, so 1500 stays. The form
  // is a child, attaches last and reports its own 0. Once it detaches, the page is last again,
  // with the 1500 it had kept.
  const positions = [{ hasSheet: true }, { hasForm: true }, {}].map((parts) => {
    screen.rerender(draw(parts));
    return scene.current?._getPositionY();
  });
  expect(positions).toEqual([1500, 0, 1500]);
});

test("Android's screen reader reads an open box, and not the page under it", () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const box = createRef<ModalBox>();
  const sheet = (
    <ModalBox ref={box} animationDuration={0}>
      <SceneScrollView>
        <Text>Box</Text>
      </SceneScrollView>
    </ModalBox>
  );
  render(
    <NavScene navBarBuilder={navBarBuilder} bottomComponents={sheet}>
      <SceneScrollView testID="page" />
    </NavScene>,
  );
  // Found before the box opens and kept: the same instance gives the current props at each check
  // below.
  const page = screen.getByTestId('page');
  act(() => box.current?.open());
  expect(page.props.importantForAccessibility).toBe('no-hide-descendants');
  expect(screen.getByText('Box')).toBeTruthy();
  act(() => box.current?.close());
  expect(page.props.importantForAccessibility).toBe('auto');
});
