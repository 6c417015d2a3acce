/*
 * Draws the bar of buttons under a product and carries out what a press on the heart means. The
 * store supplies the wishlist state and the profile through `select`, while the parent decides
 * which buttons appear. A press on the heart runs `pressHeart`, and its promise goes straight to
 * the parent, which has to deal with a failure. The other buttons only call the parent's handlers.
 */
import { Image, View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { isSameId } from '../../core/common/isSameId';
import type { Identifier } from '../../core/common/types/Identifier';
import type { AppDispatch, RootState } from '../../core/store/types';
import { WishlistActions } from '../../core/store/WishlistActions';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { getProductLabel } from '../logic/getProductLabel';
import { ProductDetailFooterStyleFactory } from './ProductDetailFooterStyleFactory';
import { Spinner } from '../../ui/states/Spinner';

const FILLED_HEART = require('../../res/images/icon-heart-filled.png');
const OUTLINED_HEART = require('../../res/images/icon-heart-outline.png');

const { addToWishList, addVariant, removeFromWishList } = WishlistActions.ActionCreator;

/**
 * The wishlist's ids are compared as strings, hence the conversion of `productId`. The result is a
 * new object on each run, but `connect` compares it field by field, so the footer renders again
 * only when a field has changed.
 */
const select = ({ wishlist, profile }: RootState, { productId }: { productId: Identifier }) => ({
  isInWishlist: wishlist.viewData.ids.includes(String(productId)),
  isWishlistBusy: wishlist.ongoingItems.some((id) => isSameId(id, productId)),
  profile,
});

/**
 * Taking the store's part from `select` keeps the props in step with it. `dispatch` is there
 * because `connect` gets no second argument.
 */
interface ProductDetailFooterProps extends ReturnType<typeof select> {
  dispatch: AppDispatch;
  productId: Identifier;
  /** The size that the heart acts on. */
  variantId?: Identifier | null;
  isVoucher?: boolean;
  isSellBackCatalog?: boolean;
  /** A press on the heart changes the wishlist's size instead of removing the product. */
  isUpdateWishList?: boolean;
  /** Called when the wishlist's size has been changed, or when the heart needs a size first. */
  onWishListBtnPress?: () => void;
  /** Is handed what a press on the heart has started, which may fail. */
  onWishListRequest: (request: Promise<void>) => void;
  enablePrivateViewingBtn?: boolean;
  onPrivateViewingBtnPress?: () => void;
  enableOfferBtn: boolean;
  onOfferBtnPress: () => void;
  /** Off shows SOLD OUT. */
  enableCartBtn: boolean;
  cartBtnText: string;
  onCartBtnPress: () => void;
  sellToUsBtnText?: string;
  onSellToUsBtnPress?: () => void;
}

/**
 * The order of the cases matters. A product that is being worked on is left alone; next, a missing
 * size is asked for if the parent gave a handler, even for a product already in the wishlist. Only
 * then does the press add, change the size or remove. For a listed product with a size,
 * `isUpdateWishList` alone decides between the last two.
 */
async function pressHeart(props: ProductDetailFooterProps) {
  const { dispatch, productId, variantId, isInWishlist, onWishListBtnPress, profile } = props;
  // Ends with a resolved promise, so a second press during a request looks like a success to the
  // parent and sends nothing.
  if (props.isWishlistBusy) {
    return;
  }
  if (!variantId && onWishListBtnPress) {
    onWishListBtnPress();
  } else if (!isInWishlist) {
    // The event needs the wishlist that the request returns, so it waits for the answer. A failed
    // request rejects here, and no event is sent.
    const { Resource } = await dispatch(addToWishList(productId, variantId));
    AnalyticsManager.send(ANALYTICS_EVENTS.ADD_WISHLIST, { wishlist: Resource, profile });
  } else if (variantId && props.isUpdateWishList) {
    // The parent hears of the change only after the request has succeeded; a failure skips the
    // callback and reaches it through the promise.
    await dispatch(addVariant(productId, variantId));
    onWishListBtnPress?.();
  } else {
    await dispatch(removeFromWishList(productId));
  }
}

function Footer(props: ProductDetailFooterProps) {
  const { isVoucher, isSellBackCatalog, enablePrivateViewingBtn, enableOfferBtn } = props;
  const { sellToUsBtnText = getProductLabel('sellToCorvane'), enableCartBtn } = props;
  // The 1 stands for the last button, cart or sell, which is drawn in every case; with viewing and
  // offer the count is 3. The heart isn't counted. `Boolean` is needed for the optional prop,
  // since `Number(undefined)` is NaN.
  const table = ProductDetailFooterStyleFactory.getStyle(
    1 + Number(Boolean(enablePrivateViewingBtn)) + Number(enableOfferBtn),
  );
  // While a size is being changed the heart stays outlined, and its accessibility label speaks of
  // adding, although the product is in the wishlist.
  const isFilled = props.isInWishlist && !props.isUpdateWishList;
  const white = { buttonStyle: table.whiteButton, buttonTextStyle: table.text };
  // `buttonStyle` has to follow the spread, or the white style would win. The text style is kept
  // from `white`.
  const black = { ...white, type: CvnCtaButton.type.black, buttonStyle: table.blackButton };
  return (
    <View style={table.bar}>
      {!isVoucher && !isSellBackCatalog && (
        <CvnCtaButton
          buttonStyle={table.heartCell}
          onPress={() => props.onWishListRequest(pressHeart(props))}
          accessibilityLabel={getAccessibilityLabel(
            isFilled ? 'removeFromFavourites' : 'addToFavourites',
          )}
        >
          {props.isWishlistBusy ? (
            <Spinner size="small" color={table.spinner.color} />
          ) : (
            <Image source={isFilled ? FILLED_HEART : OUTLINED_HEART} style={table.heart} />
          )}
        </CvnCtaButton>
      )}
      {enablePrivateViewingBtn && (
        <CvnCtaButton
          {...white}
          buttonText={getProductLabel('makeRequest-button')}
          onPress={props.onPrivateViewingBtnPress}
        />
      )}
      {enableOfferBtn && (
        <CvnCtaButton
          {...white}
          buttonText={getProductLabel('offerModal-makeOffer')}
          onPress={props.onOfferBtnPress}
        />
      )}
      {isSellBackCatalog ? (
        <CvnCtaButton {...black} buttonText={sellToUsBtnText} onPress={props.onSellToUsBtnPress} />
      ) : (
        <CvnCtaButton
          {...black}
          buttonStyle={enableCartBtn ? table.blackButton : table.soldOut}
          buttonDisabled={!enableCartBtn}
          buttonText={enableCartBtn ? props.cartBtnText : getProductLabel('cartModal-soldOut')}
          onPress={props.onCartBtnPress}
        />
      )}
    </View>
  );
}

/** The buttons under the product page. Only the heart makes requests of its own. */
export const ProductDetailFooter = connect(select)(Footer);
