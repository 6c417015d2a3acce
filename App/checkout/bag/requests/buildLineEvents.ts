/*
 * Turns presses on a bag line's controls into store actions, routes and messages. Removing and
 * insuring run under the screen's spinner, while moving to the wishlist has two stages: the
 * favourite is saved under the spinner, then the line is removed without it. A set of line ids
 * shared by the handlers blocks a second removal or move in that later stage. The set belongs to
 * one call of buildLineEvents, so handlers from another call don't know its lines.
 */
import type { BasketItem } from '../../../core/common/types/Basket';
import { CartActions } from '../../../core/store/CartActions';
import type { AppDispatch } from '../../../core/store/types';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import type { BagMessages } from '../components/BagMessages';
import type { CartRowEvents } from '../components/CartItemRow';
import { buildEditRoute } from '../logic/lineRoutes';
import type { WrapWithIndicator } from '../logic/WrapWithIndicator';
import { BagActions } from './BagActions';

const { applySellBackInsurance, removeSellBackInsurance } = CartActions.ActionCreator;

interface BagScreen {
  dispatch: AppDispatch;
  open: (route: RouteProps) => void;
  wrapWithIndicator: WrapWithIndicator;
  /** The screen shows nothing new of the store until the operation has ended. */
  holdRedrawing: <Result>(operation: () => Promise<Result>) => Promise<Result>;
  /**
   * Asked at the moment a message is due, since the message box may be null by then.
   */
  getMessages: () => BagMessages | null;
}

/** What the controls of a line do. */
export function buildLineEvents(screen: BagScreen): CartRowEvents {
  const { dispatch, open, wrapWithIndicator, holdRedrawing, getMessages } = screen;
  /** Lines on their way to the wishlist stay in sight, without a spinner over them. */
  const movingLines = new Set<BasketItem['Id']>();

  // The line is marked before the request starts and released after it ends. A refused removal
  // becomes a message here instead of a rejection, so the release is still reached and the
  // controls work again.
  const leaveForWishlist = async (line: BasketItem) => {
    movingLines.add(line.Id);
    await holdRedrawing(() =>
      dispatch(BagActions.removeLine(line)).then(
        (basket) => getMessages()?.showObjections(basket),
        (failure) => getMessages()?.showFailure(failure),
      ),
    );
    movingLines.delete(line.Id);
  };

  return {
    onEditCartItem: (line) => open(buildEditRoute(line)),

    onProductImagePress: (productId, isVoucher, variantId) =>
      open({ name: 'productDetail', productId, variantId, isVoucher }),

    onRemoveCartItem(line) {
      if (!movingLines.has(line.Id)) {
        void wrapWithIndicator(
          () => dispatch(BagActions.removeLine(line)),
          (basket) => getMessages()?.showObjections(basket),
        );
      }
    },

    onMoveToWishList(line) {
      if (!movingLines.has(line.Id)) {
        // The favourite is saved first: if that fails, the success callback doesn't run and the
        // line stays in the bag.
        void wrapWithIndicator(
          () => holdRedrawing(() => dispatch(BagActions.keepAsFavourite(line))),
          (outcome) => {
            // A piece that was held already gets no message about moving, but its line is removed
            // just the same.
            if (outcome === 'added') {
              getMessages()?.showMovedToWishlist();
            }
            void leaveForWishlist(line);
          },
        );
      }
    },

    onSelectSellBackGuaranteeCoupon({ Period, Selected }, { Id }) {
      // An Id of 0 would pass, as only null and undefined are refused. Without a period nothing is
      // sent, not even a removal.
      if (Period && Id != null) {
        // The coupon's present state picks the opposite action, so one control both applies and
        // removes.
        const change = Selected ? removeSellBackInsurance(Id) : applySellBackInsurance(Period, Id);
        void wrapWithIndicator(() => dispatch(change));
      }
    },
  };
}
