/*
 * Shows the first alert of systemAlertQueue in a ModalBox and removes it once a button is pressed
 * or the box has closed. The component holds no state of its own: a change in the queue makes it
 * draw again, with the next alert or with nothing.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { systemAlertQueue, type AlertButton } from '../../core/platform/systemAlertQueue';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../text/CvnText';
import { ModalBox } from './ModalBox';
import { SystemDialogHostStyleFactory } from './SystemDialogHostStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';

/**
 * Two buttons still share a row; a third turns the whole set into a column.
 */
const MAX_SIDE_BY_SIDE = 2;

/**
 * Draws the alerts of platforms that have none of their own, above everything else: the shell puts
 * it last. Where the system shows its own alerts, there is never anything to draw.
 */
export function SystemDialogHost() {
  // React compares snapshots by identity, so getFirst has to return the same object until the
  // queue changes; a fresh copy on each call would make it render again and again.
  const alert = useSyncExternalStore(
    systemAlertQueue.subscribe,
    systemAlertQueue.getFirst,
    systemAlertQueue.getFirst,
  );
  if (!alert) {
    return null;
  }

  const table = SystemDialogHostStyleFactory.getStyle();
  // An alert without buttons gets a lone OK with no onPress: pressing it just takes the alert off
  // the queue.
  const buttons: readonly AlertButton[] =
    alert.buttons.length > 0 ? alert.buttons : [{ text: LabelStore.getLabelWithKey('common-ok') }];
  const isStacked = buttons.length > MAX_SIDE_BY_SIDE;
  // The alert goes first, since what the button does may bring up the next one.
  const press = (button: AlertButton) => {
    systemAlertQueue.removeFirst();
    button.onPress?.();
  };
  // The alert's id is the box's key, so the next alert mounts a new box instead of taking over the
  // state of the one just answered.
  return (
    <View style={[StyleSheet.absoluteFill, { zIndex: 1000 }]}>
      <ModalBox
        key={alert.id}
        isOpen
        style={table.styles}
        animationType="FADE"
        animationDuration={120}
        backdropPressToClose={alert.cancelable ?? false}
        swipeToClose={false}
        onClosed={systemAlertQueue.removeFirst}
        accessibilityLabel={alert.title}
      >
        <CvnText style={table.title.styles}>{alert.title}</CvnText>
        {alert.message ? <CvnText style={table.message.styles}>{alert.message}</CvnText> : null}
        <View style={[table.buttons.styles, isStacked && table.buttons._stacked.styles]}>
          {buttons.map((button, index) => {
            // A lone button is last too, so the default OK gets the highlighted look.
            const isLast = index === buttons.length - 1;
            return (
              <TouchSurface
                key={index}
                style={[
                  table.button.styles,
                  isStacked && table.buttons._stacked.button,
                  isLast && table.button._last.styles,
                ]}
                onPress={() => press(button)}
                role="button"
              >
                <CvnText style={[table.button.text, isLast && table.button._last.text]}>
                  {button.text}
                </CvnText>
              </TouchSurface>
            );
          })}
        </View>
      </ModalBox>
    </View>
  );
}
