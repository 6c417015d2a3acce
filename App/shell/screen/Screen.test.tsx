/*
 * Checks how `Screen` treats store updates while another route covers it:
 * `componentDidChangeProps` hears them at once, but the drawing waits for the next focus. The page
 * records each change as a pair of the old and the new status.
 */
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { connect } from 'react-redux';
import { AppActions } from '../../core/store/AppActions';
import type { RootState } from '../../core/store/types';
import { renderScreen } from './renderScreen.testing';
import type { ScreenProps } from './SceneProps';
import { Screen } from './Screen';

const select = ({ app }: RootState) => ({ status: app.codepushSyncStatus });
type Props = ScreenProps<'cart', typeof select>;

test('a covered screen hears each change once, and draws it when it is uncovered', async () => {
  const heard: unknown[] = [];
  class Page extends Screen<Props>('cart') {
    override componentDidChangeProps({ status }: Props) {
      heard.push([status, this.props.status]);
    }
    override render() {
      return <Text>{this.props.status}</Text>;
    }
  }
  const { testStore, navigator, focus } = renderScreen(connect(select)(Page), { name: 'cart' });
  // The async `act` lets pending promises settle, and a covered screen reports its new props from
  // one.
  const change = (codepushSyncStatus: Props['status']) =>
    act(async () =>
      testStore.dispatch(AppActions.ActionCreator.setAppStatus({ codepushSyncStatus })),
    );

  await change('UP_TO_DATE');
  navigator.go({ name: 'login' });
  await change('UPDATE_INSTALLED');
  // The first entry belongs to the change made before the screen was covered.
  expect(heard.slice(1)).toEqual([['UP_TO_DATE', 'UPDATE_INSTALLED']]);
  expect(screen.getByText('UP_TO_DATE')).toBeTruthy();

  navigator.back();
  // Focusing redraws the stale screen. The update that follows finds no props left to report, so
  // the count below stays at 2.
  await focus();
  expect(screen.getByText('UPDATE_INSTALLED')).toBeTruthy();
  expect(heard).toHaveLength(2);
});
