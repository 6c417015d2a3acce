/*
 * Shows the stored favourites as rows or as a strip and carries out the changes to an entry:
 * removing it, saving a size, moving it to the bag. They all pass through change, which admits one
 * at a time per entry, clears the previous refusal and absorbs a rejection. Nothing is edited
 * locally; the store's new state comes back through select and redraws the list. Opening a product
 * and announcing a finished move are left to the host's callbacks.
 */
import { Component } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import {
  BottomModalType,
  type BottomModalKind,
} from '../../../catalogue/components/BottomModalType';
import type { SetProcessing } from '../../../catalogue/components/ProductItem';
import { getEntries } from '../../../core/common/getEntries';
import type { Identifier } from '../../../core/common/types/Identifier';
import { AuthStatus } from '../../../core/store/AuthStatus';
import { CartActions } from '../../../core/store/CartActions';
import { followUp } from '../../../core/store/followUp';
import type { AppDispatch, RootState } from '../../../core/store/types';
import { WishlistActions } from '../../../core/store/WishlistActions';
import { numberWithCommas } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { explainFailure, needsOwnBox } from '../../../ui/boxes/failureMessages';
import { AwareKbScrollView } from '../../../ui/scrolling/AwareKbScrollView';
import { FailureLine } from '../../../ui/states/FailureLine';
import { CvnText } from '../../../ui/text/CvnText';
import { WishlistRow } from './WishlistRow';
import { WishlistStrip } from './WishlistStrip';
import { WishlistStyleFactory } from './WishlistStyleFactory';

const { addVariant, removeFromWishList } = WishlistActions.ActionCreator;
const { addCart } = CartActions.ActionCreator;

/**
 * Selecting the labels redraws the list when they change, although its own texts are read from
 * LabelStore.
 */
const select = ({ wishlist, profile, label }: RootState) => ({
  entries: wishlist.data,
  ids: wishlist.viewData.ids,
  profile,
  labels: label.data,
});

interface WishProductListViewProps extends ReturnType<typeof select> {
  dispatch: AppDispatch;
  showItemCount: boolean;
  /** The strip in place of the rows. */
  isForCart: boolean;
  navigator?: NavigationDelegate;
  isActiveScene: () => boolean;
  onProductClick: (
    productId: Identifier,
    variantId?: Identifier | null,
    isHasSizeSelection?: boolean,
  ) => void;
  onBottomButtonClick: (kind: BottomModalKind, isSignedIn: boolean) => void;
}

interface WishProductListViewState {
  /**
   * Holds the latest refusal only. The id ties it to a row, and the raw error is put into words at
   * render time.
   */
  refused?: { productId: Identifier; error: unknown };
}

/** The favourites as the store holds them; loading them is the host's matter. */
class WishProductList extends Component<WishProductListViewProps, WishProductListViewState> {
  override state: WishProductListViewState = {};

  /**
   * A plain Set and not state, because the lock has to hold at once: setState may apply later, and
   * a quick second tap would slip through. Nothing on screen depends on it.
   */
  private changing = new Set<Identifier>();

  /** One change at a time for each entry. A failure leaves it in place, and says why. */
  private async change(productId: Identifier, work: () => Promise<unknown>) {
    // A second call for the same entry is dropped, not queued, and resolves at once; other entries
    // can change meanwhile. The caller therefore can't tell from the promise whether its work was
    // done.
    if (!this.changing.has(productId)) {
      this.changing.add(productId);
      this.setState({ refused: undefined });
      // Catching the rejection here lets the lock below be released after a failure too; otherwise
      // the entry would ignore further taps until a remount. Only errors that needsOwnBox accepts
      // are shown by this list.
      await work().catch((error: unknown) => {
        if (needsOwnBox(error)) {
          this.setState({ refused: { productId, error } });
        }
      });
      this.changing.delete(productId);
    }
  }

  private remove = (productId: Identifier) =>
    this.change(productId, () => this.props.dispatch(removeFromWishList(productId)));

  private saveSize = async (productId: Identifier, variantId?: Identifier) => {
    // Without a variant there is nothing to save, and the call ends without touching the lock or
    // an earlier refusal.
    if (variantId) {
      await this.change(productId, () => this.props.dispatch(addVariant(productId, variantId)));
    }
  };

  /**
   * The entry leaves the favourites only once the bag has taken it. An entry that won't go just
   * stays: asked to try again, the shopper would put a second piece into the bag.
   */
  private moveToBag = (productId: Identifier, variantId?: Identifier | null) =>
    this.change(productId, async () => {
      // Read once before the first await, so the bag request and the later sign-in check use the
      // same profile even if the props change in between.
      const { dispatch, profile, onBottomButtonClick } = this.props;
      // If addCart rejects, the removal and the notice are both skipped and change handles the
      // error. The notice comes last, after the follow-up has been awaited.
      if (variantId) {
        await dispatch(addCart(productId, variantId, 1, null, profile));
        await dispatch(followUp(removeFromWishList(productId)));
        onBottomButtonClick(BottomModalType.ADDED_TO_BAG, AuthStatus.isAuthenticated(profile.data));
      }
    });

  /**
   * A row opens the product with its saved variant and the size-selection flag, whereas a cell of
   * the strip passes the id alone.
   */
  private openRow = (productId: Identifier, variantId?: Identifier | null) =>
    this.props.onProductClick(productId, variantId, true);

  private openCell = (productId: Identifier) => this.props.onProductClick(productId);

  private handleCellButton = async (
    productId: Identifier,
    _kind: BottomModalKind,
    setProcessing: SetProcessing,
    variantId?: Identifier | null,
  ) => {
    if (!variantId) {
      // The size is chosen on the product's page.
      this.openCell(productId);
      return;
    }
    // moveToBag resolves after a refused move as well, so the flag is cleared without a finally.
    // If the entry is already changing, the flag goes on and straight off again.
    setProcessing(true);
    await this.moveToBag(productId, variantId);
    setProcessing(false);
  };

  override render() {
    // A cell has no place for a message, so in the strip the refusal stands above all of them,
    // whichever entry it concerns. Rows show it at their own entry.
    const { entries, ids, isForCart } = this.props;
    return isForCart ? (
      <>
        {this.renderRefusal()}
        <WishlistStrip
          entries={getEntries(entries)}
          wishlistIds={ids}
          header={this.renderCount()}
          onSelectItem={this.openCell}
          onClickBottomActionButton={this.handleCellButton}
        />
      </>
    ) : (
      this.renderRows()
    );
  }

  private renderRows() {
    // Only the row whose Id matches the refused one receives the message, and the others get
    // false. If that entry disappears from the store, its message goes with it.
    const { entries, labels, navigator, isActiveScene } = this.props;
    const { rows, hint } = WishlistStyleFactory.getStyle();
    return (
      <AwareKbScrollView style={rows} isActiveScene={isActiveScene} isKeyboardOverlapTarBar>
        {this.renderCount()}
        <View style={hint.styles}>
          <CvnText style={hint.text}>
            {LabelStore.getLabelWithKey('wishProductListingScreen-PleaseSelectSize')}
          </CvnText>
        </View>
        {getEntries(entries).map((entry, index, all) => (
          <WishlistRow
            key={entry.Id}
            entry={entry}
            isLast={index === all.length - 1}
            refusal={entry.Id === this.state.refused?.productId && this.renderRefusal()}
            navigator={navigator}
            labels={labels}
            onOpen={this.openRow}
            onRemove={this.remove}
            onSaveSize={this.saveSize}
            onAddToBag={this.moveToBag}
          />
        ))}
      </AwareKbScrollView>
    );
  }

  private renderRefusal() {
    // Several lines of explanation are joined into one text. With no refusal the result is
    // undefined, which React renders as nothing.
    const { refused } = this.state;
    return (
      refused && (
        <FailureLine
          text={explainFailure(refused.error).join('\n')}
          style={WishlistStyleFactory.getStyle().refusal}
        />
      )
    );
  }

  private renderCount() {
    // Counts the ids, not the entries drawn. One id takes the singular label and two the plural;
    // with none, or with the count switched off, there is no header.
    const { showItemCount, ids } = this.props;
    const { count } = WishlistStyleFactory.getStyle();
    const key = ids.length > 1 ? 'productListScreen-Items' : 'productListScreen-Item';
    return showItemCount && ids.length > 0 ? (
      <View style={count.styles}>
        <CvnText style={count.text}>
          {numberWithCommas(ids.length)} {LabelStore.getLabelWithKey(key)}
        </CvnText>
      </View>
    ) : null;
  }
}

/**
 * The store supplies entries, ids, profile and labels, and dispatch comes along because no mapping
 * replaces it; the remaining props are the host's to set.
 */
export const WishProductListView = connect(select)(WishProductList);
