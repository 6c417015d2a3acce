/*
 * Shows the notifications in a modal box at the top of the screen, or an empty state if there are
 * none. The owner holds a ref to this component and calls open and close, which pass the call on
 * to the box. The notifications come in through props; the rows follow their own links, while the
 * button below them leads to the full list.
 */
import { Component, createRef } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import type { InboxNotification } from '../../core/common/types/Profile';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { ModalBox } from '../../ui/boxes/ModalBox';
import { NoNotifications } from './NoNotifications';
import { NotificationInboxStyleFactory } from './NotificationInboxStyleFactory';
import { NotificationRows } from './NotificationRows';

interface NotificationInboxProps extends Pick<SceneProps, 'navigator'> {
  /**
   * Left out, it counts as an empty list, so the empty state is shown.
   */
  notifications?: InboxNotification[];
}

/**
 * From this many rows on, the list gets a fixed height and scrolls; two rows take the height of
 * their content, while three or four get the fixed one.
 */
const ROWS_IN_SIGHT = 3;
/** The looks come from the style table alone. */
const OWN_LOOKS = 0;

/** Hangs under the bell with what a member hasn't read. It stays open under the pages it opens. */
export class NotificationInbox extends Component<NotificationInboxProps> {
  /**
   * Null until the box is mounted and again after it is unmounted; open and close then do nothing.
   */
  private box = createRef<ModalBox>();

  /**
   * An arrow function, like close, so that it stays bound to the instance when handed on as a
   * callback.
   */
  open = () => this.box.current?.open();
  close = () => this.box.current?.close();

  /**
   * Records the event, then navigates, and doesn't close the box.
   */
  private viewAll = () => {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_NOTIFICATION_VIEW_ALL);
    this.props.navigator.go({ name: 'notificationList' });
  };

  override render() {
    const { notifications = [] } = this.props;
    const { styles, arrow, empty } = NotificationInboxStyleFactory.getStyle();
    // Pressing the strip around the arrow closes the box. It is kept away from screen readers and
    // the tab order, as it has no text to announce.
    return (
      <ModalBox
        ref={this.box}
        position="top"
        style={styles}
        animationDuration={0}
        swipeToClose={false}
        accessibilityLabel={LabelStore.getLabelWithKey('notificationScreen-notification')}
      >
        <Pressable style={arrow.styles} accessible={false} tabIndex={-1} onPress={this.close}>
          <View style={arrow.triangle} />
        </Pressable>
        {notifications.length > 0 ? (
          this.renderList(notifications)
        ) : (
          <NoNotifications style={empty} />
        )}
      </ModalBox>
    );
  }

  private renderList(notifications: InboxNotification[]) {
    const { rows, button } = NotificationInboxStyleFactory.getStyle();
    return (
      <>
        <ScrollView style={[rows.styles, notifications.length >= ROWS_IN_SIGHT && rows._long]}>
          <NotificationRows notifications={notifications} navigator={this.props.navigator} />
        </ScrollView>
        <CvnCtaButton
          type={OWN_LOOKS}
          buttonStyle={button.styles}
          buttonTextStyle={button.text}
          buttonText={LabelStore.getLabelWithKey(
            'eventListingScreen-eventCard-ViewAll',
          ).toUpperCase()}
          onPress={this.viewAll}
        />
      </>
    );
  }
}
