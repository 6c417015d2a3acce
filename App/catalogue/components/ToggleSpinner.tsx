import { Component } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';

interface ToggleSpinnerProps {
  extraStyle?: StyleProp<ViewStyle>;
}

/** A spinner that is switched by its owner, which then needn't redraw itself. */
export class ToggleSpinner extends Component<ToggleSpinnerProps, { isShown: boolean }> {
  override state = { isShown: false };

  show = (isShown: boolean) =>
    this.setState((state) => (state.isShown === isShown ? null : { isShown }));

  override render() {
    return <LoadingIndicator visible={this.state.isShown} extraStyle={this.props.extraStyle} />;
  }
}
