import { Component, type ReactNode } from 'react';
import { afterFrame } from '../../core/common/afterFrame';

/**
 * Draws its contents right after the rest of the page has been shown, so that a long page's first
 * screenful needn't wait for what lies below it.
 */
export class DrawnNext extends Component<{ children: ReactNode }, { isDrawn: boolean }> {
  override state = { isDrawn: false };
  private callOff?: () => void;

  override componentDidMount() {
    this.callOff = afterFrame(() => this.setState({ isDrawn: true }));
  }

  override componentWillUnmount() {
    this.callOff?.();
  }

  override render() {
    return this.state.isDrawn && this.props.children;
  }
}
