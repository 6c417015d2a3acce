/*
 * Fetches a member's notifications through the store and shows them as a list that can be pulled
 * to refresh. The rows live in the component's state, while the store supplies the flag that
 * drives the refresh spinner. A screen that is opened directly loads on focus; otherwise the rows
 * can come in as a prop. The body moves from a loading indicator to rows, an empty page or a
 * button to try again, and error texts go to a box beside it.
 */
import { RefreshControl } from 'react-native';
import { connect } from 'react-redux';
import type { InboxNotification } from '../core/common/types/Profile';
import { ProfileActions } from '../core/store/ProfileActions';
import type { RootState } from '../core/store/types';
import { LabelStore } from '../localisation/LabelStore';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { getServerMessages, needsOwnBox } from '../ui/boxes/failureMessages';
import { ProblemModal } from '../ui/boxes/ProblemModal';
import { EmptyView } from '../ui/states/EmptyView';
import { LoadingIndicator } from '../ui/states/LoadingIndicator';
import { SceneScrollView } from '../ui/scrolling/SceneScrollView';
import { NoNotifications } from './components/NoNotifications';
import { NotificationRows } from './components/NotificationRows';

const select = ({ profile }: RootState) => ({ isFetching: profile.fetchNotifications.isFetching });

type NotificationListProps = ScreenProps<'notificationList', typeof select>;

interface NotificationListState {
  /**
   * Null means that no answer has come yet; an empty array is an answer and leads to
   * NoNotifications.
   */
  notifications: InboxNotification[] | null;
  isLoading: boolean;
  errorMessage: string;
}

/** All notifications of a member, read and unread. */
class NotificationList extends Screen<NotificationListProps, NotificationListState>(
  'notificationList',
) {
  override state: NotificationListState = {
    notifications: this.props.notificationList ?? null,
    isLoading: this.props.isOpenDirectly ?? true,
    errorMessage: '',
  };

  componentDidFocus() {
    // After a failed load notifications is still null, so the next focus asks again. Once there is
    // an answer, even an empty one, focus loads nothing.
    if ((this.props.isOpenDirectly ?? true) && !this.state.notifications) {
      void this.load();
    }
  }

  /**
   * Catches its own errors, so callers can drop the promise. It doesn't set isLoading at the
   * start: a pull to refresh keeps the old rows on the page, and they stay if it fails.
   */
  private load = async () => {
    try {
      const { data } = await this.props.dispatch(ProfileActions.ActionCreator.loadNotifications());
      this.setState({ notifications: data, isLoading: false, errorMessage: '' });
    } catch (error) {
      // Without a server message the first element is undefined, and the general label takes its
      // place.
      const errorMessage =
        getServerMessages(error)[0] || LabelStore.getLabelWithKey('profileScreen-Error');
      const isSilent = !needsOwnBox(error);
      this.setState({ isLoading: false, errorMessage: isSilent ? '' : errorMessage });
    }
  };

  private loadAgain = () => {
    // Swaps the button for the indicator, which a pull to refresh doesn't do because it has rows
    // to keep.
    this.setState({ isLoading: true });
    void this.load();
  };

  private clearError = () => this.setState({ errorMessage: '' });

  override render() {
    const { errorMessage } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('notificationList', {
          title: LabelStore.getLabelWithKey('notificationScreen-notification'),
          onBackPress: this.props.navigator.back,
        })}
        bottomComponents={<ProblemModal message={errorMessage} onClose={this.clearError} />}
      >
        {this.renderBody()}
      </NavScene>
    );
  }

  /** No second apology: a box, the shell's or this page's, tells of every failure. */
  private renderTryAgain() {
    const text = LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain');
    return <EmptyView button={{ text, onPress: this.loadAgain }} />;
  }

  private renderBody() {
    const { navigator, isFetching } = this.props;
    const { notifications, isLoading, errorMessage } = this.state;
    if (isLoading) {
      return <LoadingIndicator visible />;
    }
    // While errorMessage is set this gives false, which draws nothing. Closing the box clears the
    // text, and the button to try again appears.
    if (!notifications) {
      // Whether there are any is not known, so the page doesn't say that there are none.
      return errorMessage === '' && this.renderTryAgain();
    }
    return (
      <SceneScrollView
        contentContainerStyle={{ flexGrow: 1 }}
        refreshControl={<RefreshControl refreshing={isFetching} onRefresh={this.load} />}
      >
        {notifications.length > 0 ? (
          <NotificationRows notifications={notifications} navigator={navigator} hasLastDivider />
        ) : (
          <NoNotifications />
        )}
      </SceneScrollView>
    );
  }
}

export const NotificationListScreen = connect(select)(NotificationList);
