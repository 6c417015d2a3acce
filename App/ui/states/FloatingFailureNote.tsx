/*
 * Shows a failure's message over the foot of a list, with a button to close it and, where the
 * failure brings one, a button to try again. The message comes from `getUntoldText`, and without
 * one nothing is drawn. The note holds no state: it goes away when the parent passes another
 * `failure`, which `onClose` is there to prompt.
 */
import { useLayoutEffect } from 'react';
import { Image, View } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import { getUntoldText } from '../boxes/failureMessages';
import { shieldLastTap } from '../buttons/TapShield';
import { TouchSurface } from '../buttons/TouchSurface';
import { CvnText } from '../text/CvnText';
import { FloatingFailureNoteStyleFactory } from './FloatingFailureNoteStyleFactory';

export interface ListFailure {
  error: unknown;
  /** Absent where the control that failed is still at hand. */
  tryAgain?: () => void;
}

interface FloatingFailureNoteProps {
  failure?: ListFailure;
  onClose: () => void;
}

/** Tells at the foot of a list what the shell leaves untold. No box: the list stays in use. */
export function FloatingFailureNote({ failure, onClose }: FloatingFailureNoteProps) {
  const message = failure && getUntoldText(failure.error);
  // Depends on the message, so rendering the list again with the same text doesn't call the shield
  // anew.
  useLayoutEffect(() => {
    if (message) {
      shieldLastTap();
    }
  }, [message]);
  // Has to stay below the effect, since hooks must run in the same order on each render.
  if (!message) {
    return null;
  }
  const table = FloatingFailureNoteStyleFactory.getStyle();
  return (
    <View style={table.styles}>
      <View style={table.texts}>
        <CvnText style={table.message} role="alert">
          {message}
        </CvnText>
        {failure.tryAgain && (
          <TouchSurface style={table.action} onPress={failure.tryAgain} role="button">
            <CvnText style={table.actionText}>
              {LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain')}
            </CvnText>
          </TouchSurface>
        )}
      </View>
      <TouchSurface
        style={table.close}
        onPress={onClose}
        role="button"
        accessibilityLabel={getAccessibilityLabel('close')}
      >
        <Image source={require('../../res/images/icon-close-black.png')} style={table.cross} />
      </TouchSurface>
    </View>
  );
}
