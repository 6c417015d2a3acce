import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { MainMenuBar } from './MainMenuBar';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

const menuList = [
  { displayName: 'Men', mobileLink: '/men' },
  { displayName: 'Pre-owned', mobileLink: '/preowned' },
  { displayName: 'Sale', mobileLink: '/sale' },
];

it('brings the current listing into the middle once all entries are measured', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockImplementation(() => undefined);
  const go = jest.fn();
  const navigator = { go } as unknown as NavigationDelegate;
  const store = createStore(() => ({ mainMenuList: { menuList } }));
  const draw = (titleUrl: string) => (
    <Provider store={store}>
      <MainMenuBar titleUrl={titleUrl} navigator={navigator} />
    </Provider>
  );
  const layOut = (element: object, x: number, width: number) =>
    fireEvent(element as never, 'layout', { nativeEvent: { layout: { x, width } } });

  render(draw('/men'));
  const [all, men, sale, ...others] = screen.getAllByRole('link');
  expect(others).toEqual([]);
  layOut(screen.UNSAFE_getByType(ScrollView), 0, 800);
  layOut(men, 520, 60);
  layOut(sale, 580, 70);
  expect(scrollTo).not.toHaveBeenCalled();

  layOut(all, 400, 120);
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 140, animated: false });

  fireEvent.press(sale);
  expect(go).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'productListing', url: '/sale' }),
  );
  screen.rerender(draw('/sale'));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 205, animated: true });
});
