import type { ReactNode } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { LastPress } from '../../core/common/LastPress';

interface PressSensorProps {
  children: ReactNode;
}

const note = ({ nativeEvent }: GestureResponderEvent) => LastPress.note(nativeEvent);

/** Android's screen reader and keys click without a touch. They are heard before who was pressed. */
const CLICKS = { onClickCapture: note };

/** Notes whatever is pressed in the app. */
export function PressSensor({ children }: PressSensorProps) {
  return (
    <View style={{ flex: 1 }} onTouchStart={note} {...CLICKS}>
      {children}
    </View>
  );
}
