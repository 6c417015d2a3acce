import { readError } from '../../core/common/readError';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { ListingNotFoundView } from './ListingNotFoundView';
import { ProductListBuilder } from './ProductListBuilder';

interface ListingState {
  focused: boolean;
  /** Why there is no list: only a request that failed may work the next time. */
  error?: 'empty' | 'ended' | 'failed';
}

/** The server answers so for a sale event that is over. */
const EVENT_ENDED = 301;

/**
 * Makes the base class of a screen that is one product list. The list is built at the first focus,
 * and after a failure it is loaded again at the next.
 */
export function ListingBase<Props extends SceneProps & { name: 'productListing' | 'genericLink' }>(
  name: Props['name'],
) {
  abstract class Listing extends Screen<Props, ListingState>(name) {
    override state: ListingState = { focused: false };

    list = new ProductListBuilder();

    /** Says what the list shows, and what it reports. */
    abstract configureList(list: ProductListBuilder): ProductListBuilder;

    componentDidFocus() {
      const { focused, error } = this.state;
      if (!focused) {
        this.configureList(this.list)
          .setNavigator(this.props.navigator)
          .setTabVisibility(this.props.showTab)
          .setFloatingButton()
          .setFetchErrorCallback(this.handleError)
          .build();
        this.setState({ focused: true });
      } else if (error === 'failed') {
        this.setState({ error: undefined });
      }
    }

    /** Also while another screen lies on top: the outcome must be there on return. */
    handleError = (failure?: unknown) => {
      const error = readError(failure).status === EVENT_ENDED ? 'ended' : 'failed';
      this.setState({ error: failure === undefined ? 'empty' : error });
    };

    renderNotFound(isEvent = false) {
      const { navigator, switchTab } = this.props;
      return (
        <ListingNotFoundView
          navigator={navigator}
          isEvent={isEvent}
          onGoHome={() => switchTab('home')}
        />
      );
    }
  }
  return Listing;
}
