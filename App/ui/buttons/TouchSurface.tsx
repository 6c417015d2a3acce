import { isValidElement, type Ref, useContext, useLayoutEffect } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { getPressHandlers } from './getPressHandlers';
import { PageButtonsContext } from './TapShield';

interface TouchSurfaceProps extends Omit<PressableProps, 'style' | 'ref'> {
  style?: StyleProp<ViewStyle>;
  /** Laid over the style under the finger; null for the few cards that stay as they are. */
  activeStyle?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

const FADED = { opacity: 0.5 };

function readText(content: unknown): string {
  if (Array.isArray(content)) {
    return content.map(readText).join('');
  }
  if (isValidElement<{ children?: unknown }>(content)) {
    return readText(content.props.children);
  }
  return typeof content === 'string' ? content : '';
}

/** Whatever can be pressed: it fades under the finger, so that nobody wonders and presses twice. */
export function TouchSurface({ style, activeStyle = FADED, ...props }: TouchSurfaceProps) {
  const name = props.accessibilityLabel ?? readText(props.children);
  const pageButtons = useContext(PageButtonsContext);
  useLayoutEffect(() => {
    pageButtons.add(name);
    return () => {
      pageButtons.delete(name);
    };
  }, [pageButtons, name]);
  return (
    <Pressable
      {...props}
      {...getPressHandlers(props, name)}
      style={({ pressed }) => [style, pressed && activeStyle]}
    />
  );
}
