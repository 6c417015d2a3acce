import { Component, createRef, isValidElement, type ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';
import { getPressHandlers } from '../buttons/getPressHandlers';

type MeasureCallback = Parameters<Text['measure']>[0];

/** A record where the server should have sent a text would take the whole page down. */
function dropRecords(content: ReactNode): ReactNode {
  if (Array.isArray(content)) {
    return content.every(isDrawable) ? content : content.filter(isDrawable);
  }
  return isDrawable(content) ? content : null;
}

function isDrawable(part: unknown): boolean {
  return Array.isArray(part)
    ? part.every(isDrawable)
    : typeof part !== 'object' || part === null || isValidElement(part);
}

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
    return (
      <Text
        {...this.props}
        {...getPressHandlers(this.props)}
        ref={this.text}
        allowFontScaling={false}
      >
        {dropRecords(this.props.children)}
      </Text>
    );
  }
}
