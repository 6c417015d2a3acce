import { Component, createRef } from 'react';
import { Text, type TextProps } from 'react-native';

type MeasureCallback = Parameters<Text['measure']>[0];

/**
 * Every visible text of the app. Font sizes follow the system's through the style tokens, within
 * limits that the layouts bear, so the toolkit's own font scaling stays off.
 */
export class CvnText extends Component<TextProps> {
  private text = createRef<Text>();

  /** Reports the frame of the drawn text; a text that isn't on screen yet reports nothing. */
  measure(callback: MeasureCallback) {
    this.text.current?.measure(callback);
  }

  override render() {
    return <Text {...this.props} ref={this.text} allowFontScaling={false} />;
  }
}
