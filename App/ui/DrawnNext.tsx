import { Component, type ReactNode } from 'react';

/**
 * Draws its contents right after the rest of the page has been shown, so that a long page's first
 * screenful needn't wait for what lies below it.
 */
export class DrawnNext extends Component<{ children: ReactNode }, { isDrawn: boolean }> {
  override state = { isDrawn: false };
  private frame = 0;
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    // A frame's callback comes before its picture; the next task comes after it.
    this.frame = requestAnimationFrame(() => {
      this.timer = setTimeout(() => this.setState({ isDrawn: true }));
    });
  }

  override componentWillUnmount() {
    cancelAnimationFrame(this.frame);
    clearTimeout(this.timer);
  }

  override render() {
    return this.state.isDrawn && this.props.children;
  }
}
