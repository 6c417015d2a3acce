/*
 * Fills the place of the notifications when there are none, with two label texts and a style that
 * the caller decides.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { EmptyView } from '../../ui/states/EmptyView';

export function NoNotifications({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <EmptyView
      title={LabelStore.getLabelWithKey('notificationScreen-noNewNotifTitle')}
      description={LabelStore.getLabelWithKey('notificationScreen-noNewNotifMess')}
      style={style}
    />
  );
}
