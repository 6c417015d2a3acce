import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LastPress } from '../../core/common/LastPress';

interface PressSensorProps {
  children: ReactNode;
}

/** Android's screen reader and keys click without a touch. They are heard before who was pressed. */
const CLICKS = { onClickCapture: LastPress.note };

const TOUCHES = {
  onTouchStart: LastPress.hold,
  onTouchEnd: LastPress.release,
  onTouchCancel: LastPress.release,
};

/** Notes whatever is pressed in the app. */
export function PressSensor({ children }: PressSensorProps) {
  return (
    <View style={{ flex: 1 }} {...TOUCHES} {...CLICKS}>
      {children}
    </View>
  );
}
