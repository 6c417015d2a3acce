/*
 * Turns notifications into rows and handles their presses. A press reports an index, which is
 * looked up in the current props; the notification is then remembered as opened and its link
 * followed. A row counts as read if its own data says so or if it was opened in this instance.
 */
import { Component } from 'react';
import type { InboxNotification } from '../../core/common/types/Profile';
import { settings } from '../../core/platform/settings';
import { getCountry, getProfileLocale } from '../../core/store/StoreAccessors';
import { createGoToLinkFunc } from '../../core/utils/links';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { NotificationInboxItem } from './NotificationInboxItem';

interface NotificationRowsProps extends Pick<SceneProps, 'navigator'> {
  notifications: InboxNotification[];
  /**
   * Gives the last row a line below it too, for a list that is followed by something.
   */
  hasLastDivider?: boolean;
}

interface NotificationRowsState {
  /** Opened here. The server isn't told; the next load brings its own marks. */
  openedNotifications: InboxNotification[];
}

/** The notifications of the inbox and of the list screen. Opening one marks it read and follows it. */
export class NotificationRows extends Component<NotificationRowsProps, NotificationRowsState> {
  /**
   * Matched by object identity, so freshly loaded notifications no longer match and their own read
   * marks decide.
   */
  override state: NotificationRowsState = { openedNotifications: [] };

  /**
   * The index must lie within the current list, since the notification's link is read without a
   * check.
   */
  private open = (index: number) => {
    const notification = this.props.notifications[index];
    // Builds on the previous state, so two presses in quick succession are both kept. Opening the
    // same row twice adds it twice, which doesn't alter the result of the lookup.
    this.setState(({ openedNotifications }) => ({
      openedNotifications: [...openedNotifications, notification],
    }));
    // This only builds the function that follows the link; the empty brackets at the end run it at
    // once.
    createGoToLinkFunc({ props: { navigator: this.props.navigator } }, notification.MobileUrlLink, {
      displayName: notification.Title,
      countryIsoCode: getCountry(),
    })();
  };

  override render() {
    const { notifications, hasLastDivider } = this.props;
    const { notificationUrl, notificationUrlChina } = settings.images;
    // Joined to the banner's path with no separator; a notification without a path gets the base
    // address alone.
    const imageBase = getProfileLocale() === 'cn' ? notificationUrlChina : notificationUrl;
    return notifications.map((notification, index) => (
      <NotificationInboxItem
        key={index}
        index={index}
        title={notification.Title}
        linkText={notification.LinkText}
        time={notification.CreatedOnUtc}
        image={imageBase + (notification.BannerUrl ?? '')}
        isRead={notification.Read || this.state.openedNotifications.includes(notification)}
        isLastNotif={!hasLastDivider && index === notifications.length - 1}
        onPress={this.open}
      />
    ));
  }
}
