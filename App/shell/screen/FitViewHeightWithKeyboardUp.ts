import { Component } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';
import { getWindowSize } from '../../core/common/windowSize';
import {
  calculateModalHeightWhenKeyboardUp,
  type ModalFrame,
} from './calculateModalHeightWhenKeyboardUp';
import { TabHelper } from '../routes/TabHelper';
import type { SceneProps } from './SceneProps';

interface FitViewProps extends Partial<Pick<SceneProps, 'navigator' | 'showTab'>> {
  /** For a modal: answers for the screen that shows it, whatever it is asked about. */
  isActiveScene: (screen: unknown) => boolean;
  bottomBarHeight?: number;
}

/**
 * Makes the base class of what must stay in sight above the keyboard, such as modals with fields.
 * Subclasses define `keyboardDidShow`, which gets the frame that is free, and `keyboardDidHide`.
 */
export function FitViewHeightWithKeyboardUp<
  Props extends object = object,
  State extends object = object,
>(contentHeight: number, margin = 10) {
  return class FitView extends Component<Props & FitViewProps, State> {
    /** Android lifts the tab bar onto the keyboard, where it would take the room. */
    _hidesTabBar =
      Platform.OS === 'android' &&
      TabHelper.isShowTabBar(this.props.navigator?.getCurrentRoutes().at(-1)?.name ?? '');
    _keyboardSubscriptions: { remove: () => void }[] = [];

    keyboardDidShow?(frame: ModalFrame): void;
    keyboardDidHide?(): void;

    override componentDidMount() {
      this._keyboardSubscriptions = [
        Keyboard.addListener('keyboardDidShow', (event) => this._onKeyboardShown(event)),
        Keyboard.addListener('keyboardDidHide', () => this._onKeyboardHidden()),
      ];
    }

    override componentWillUnmount() {
      this._keyboardSubscriptions.forEach((subscription) => subscription.remove());
    }

    _onKeyboardShown(event: KeyboardEvent) {
      const { isActiveScene, showTab, bottomBarHeight = 0 } = this.props;
      if (!isActiveScene(this)) {
        return;
      }
      if (this._hidesTabBar) {
        showTab?.(false);
      }
      const { height } = getWindowSize();
      this.keyboardDidShow?.(
        calculateModalHeightWhenKeyboardUp(event, contentHeight, height, bottomBarHeight, margin),
      );
    }

    _onKeyboardHidden() {
      const { isActiveScene, showTab } = this.props;
      if (!isActiveScene(this)) {
        return;
      }
      if (this._hidesTabBar) {
        showTab?.(true);
      }
      this.keyboardDidHide?.();
    }
  };
}
