/*
 * Draws one product of a grid with its picture, badges, texts and price, and with a heart or a bag
 * button for its action. The render step chooses between a blank, a catalogue cell and the usual
 * cell, whose parts take their sizes from one style table for the cell's width. Taps leave through
 * the host's callbacks, and the host gets a setter with which it marks the action as running. In
 * the bag's strip the cell also reports the height of its designer line, and once the strip has
 * measured its cells it fills up what is missing to the tallest.
 */
import { PureComponent, type ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import type { Identifier } from '../../core/common/types/Identifier';
import type { ProductListItem } from '../../core/common/types/Product';
import { resizeImage } from '../../core/utils/images';
import { decorateNumber } from '../../core/utils/money';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { Picture } from '../../ui/pictures/Picture';
import { PlaceholderImage } from '../../ui/pictures/PlaceholderImage';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { CatalogueProductItem } from './CatalogueProductItem';
import { ProductConditionLabel } from './ProductConditionLabel';
import { ProductItemStyleFactory } from './ProductItemStyleFactory';
import { ProductPrice } from './ProductPrice';
import { MODE_PDL, ProductViewPromo } from './ProductViewPromo';
import { VipExclusiveBadge } from './VipExclusiveBadge';

const HEART_FILLED = require('../../res/images/icon-heart-filled.png');
const HEART_OUTLINE = require('../../res/images/icon-heart-outline.png');

/** Shows that a cell's action is running: true at its start, false at its end. */
export type SetProcessing = (isProcessing: boolean) => void;

/** What the grid passes on from its host to every cell. */
export interface ProductCellOptions {
  /** A button under the product in place of the heart. */
  shouldShowAddToBagCtaButton?: boolean;
  /** Neither heart nor button. */
  shouldHideCtaButton?: boolean;
  /**
   * Comes after the table's own styles, and so can override the cell's width or bottom margin.
   */
  extraStyles?: StyleProp<ViewStyle>;
  /**
   * Shows what the product fetched in place of the usual price block.
   */
  recentlySoldItem?: boolean;
  /** The cell stands on the page of recently sold products, not in a strip. */
  recentlySoldPage?: boolean;
  /** The cell stands in the bag's strip of favourites, whose cells end level. */
  isFromCart?: boolean;
  /** Some cell of that strip shows its prices on two lines. */
  isHasPriceWithTwoLine?: boolean;
  /** Heights of the strip's designer lines, by designer. */
  titleHeightList?: Record<string, number> | null;
  maxTitleHeight?: number | null;
  /** The strip has measured all its cells. */
  isFinishRender?: boolean;
  /**
   * Makes the cell report its height even after the strip has finished measuring.
   */
  isMustRerender?: boolean;
  /**
   * Gets the height of the designer line after layout, in the bag's strip only. The name it comes
   * with is the key under which titleHeightList is read later.
   */
  onRenderRow?: (height: number, designerName: string) => void;
  onFinishRenderRow?: () => void;
}

export interface ProductItemProps extends ProductCellOptions {
  /**
   * Without a product the cell is a low blank of the same width.
   */
  item?: ProductListItem;
  itemWidth: number;
  isInWishlist?: boolean;
  isVipProfile?: boolean;
  /**
   * Hides the VIP badge, but only together with isVipProfile.
   */
  isEventProductListing?: boolean;
  isForSellbackCatalog?: boolean;
  isFirstRow?: boolean;
  isLastRow?: boolean;
  /** Only makes the cell draw its texts again when it changes. */
  language?: string;
  onItemClick?: (productId: Identifier) => void;
  /**
   * The host has to call setProcessing(false) when its action ends, as the cell has no other way
   * to stop its spinner.
   */
  onClickBottomActionButton?: (
    productId: Identifier,
    isInWishlist: boolean,
    setProcessing: SetProcessing,
    variantId?: Identifier | null,
  ) => void;
}

interface ProductItemState {
  /** Product whose action runs; the list gives the cell to other products as it scrolls. */
  processedId: Identifier | null;
}

/** One product of a grid. */
export class ProductItem extends PureComponent<ProductItemProps, ProductItemState> {
  override state: ProductItemState = { processedId: null };

  /**
   * Runs after updates but not after the first mount, so the strip hears nothing from a cell that
   * has only been mounted. As the cell is pure, equal props cause no update and no call. A host
   * that answers with new props each time would keep this going in a circle.
   */
  override componentDidUpdate() {
    if (this.props.isFromCart) {
      this.props.onFinishRenderRow?.();
    }
  }

  private openProduct = () => {
    const { item, onItemClick } = this.props;
    onItemClick?.(item?.Id ?? '');
  };

  /**
   * Starts the action of the product shown at the moment of the tap. The id is held in the
   * closure, because by the time the host calls the setter the cell may show another product.
   */
  private startAction = () => {
    const { item, isInWishlist = false, onClickBottomActionButton } = this.props;
    const id = item?.Id ?? '';
    const setProcessing: SetProcessing = (isProcessing) =>
      this.setState(({ processedId }) => {
        // A new start replaces whichever product was running before, since the cell remembers one
        // id only.
        if (isProcessing) {
          return { processedId: id };
        }
        // An end counts only for its own product. If 7 starts and then 8, the end of 7 finds 8 in
        // the state and returns null, which leaves the state alone and 8 still running.
        return processedId === id ? { processedId: null } : null;
      });
    onClickBottomActionButton?.(id, isInWishlist, setProcessing, item?.VariantId);
  };

  /**
   * Reports while the strip is still measuring, or later when it insists. Without this check each
   * new layout after the end of measuring would be reported again.
   */
  private reportDesignerHeight = ({ nativeEvent }: LayoutChangeEvent) => {
    const { item, isFinishRender, isMustRerender, onRenderRow } = this.props;
    if (!isFinishRender || isMustRerender) {
      onRenderRow?.(nativeEvent.layout.height, item?.Designer?.Name ?? '');
    }
  };

  /**
   * Asked for at each use and not kept in the cell, because itemWidth can change. The factory
   * holds on to the latest table, so repeated calls cost little.
   */
  private getTable = () => ProductItemStyleFactory.getStyle(this.props.itemWidth);

  /**
   * Compares with the product now shown, so a cell that was handed on to another product doesn't
   * spin for the former one.
   */
  private isProcessing = (item: ProductListItem) =>
    this.state.processedId !== null && this.state.processedId === item.Id;

  override render() {
    const { item, itemWidth, extraStyles, isForSellbackCatalog, isFirstRow, isLastRow } =
      this.props;
    // The table is needed before the check for a product, as the blank takes its width from it
    // too.
    const table = this.getTable();
    if (!item) {
      return <View style={table.blank} />;
    }
    // Catalogue cells get neither heart nor bag button from here; only the tap that opens the
    // product is passed on.
    if (isForSellbackCatalog) {
      return (
        <CatalogueProductItem
          item={item}
          itemWidth={itemWidth}
          isFirstRow={isFirstRow}
          isLastRow={isLastRow}
          onPress={this.openProduct}
        />
      );
    }
    // The picture is requested in whole numbers but drawn at the cell's exact width. A cell 187.5
    // wide asks for 187 by 187 and stretches the result to 187.5.
    const { width, height } = table.image;
    return (
      <View style={[table.styles, extraStyles]}>
        <TouchSurface activeStyle={null} onPress={this.openProduct} role="link">
          <PlaceholderImage
            style={table.fillingImage}
            source={{ uri: resizeImage(item.ImageUrl, width, height).url }}
          />
          {this.renderVipBadge(item)}
          {this.renderDetails(item)}
          {this.renderLevelling(item)}
          {!item.InStock && (
            // Whatever is tapped on a sold-out product opens it.
            <>
              {this.renderAction(item)}
              {this.renderSoldOutVeil()}
            </>
          )}
        </TouchSurface>
        {item.InStock && this.renderAction(item)}
      </View>
    );
  }

  /**
   * Members browsing an event's own listing don't need the badge, so both flags must be set to
   * hide it. A VIP in an ordinary listing still sees it.
   */
  private renderVipBadge(item: ProductListItem) {
    const { isEventProductListing, isVipProfile } = this.props;
    const isAmongVips = isEventProductListing && isVipProfile;
    return item.IsInExclusiveVipEvent && !isAmongVips ? <VipExclusiveBadge /> : null;
  }

  /**
   * The place of the price depends on the kind of cell: a recently sold product has it above the
   * designer in a strip and below the title on its page. Other cells get ProductPrice, which may
   * use two lines in the bag. Only there is the designer line measured.
   */
  private renderDetails(item: ProductListItem) {
    const { itemWidth, recentlySoldItem, recentlySoldPage, isFromCart } = this.props;
    const table = this.getTable();
    // The promo needs both values. The percentage is compared with null, so 0 counts as given,
    // while the code must not be blank.
    const { PercentOff, Code } = item.DiscountInfo ?? {};
    return (
      <>
        <View style={table.details}>
          <ProductConditionLabel item={item} isFromProductItem style={table.ribbon} />
          {recentlySoldItem && !recentlySoldPage && this.renderSoldPrice(item)}
          <CvnText
            style={[table.designer.styles, recentlySoldItem && table.designer.recentlySold]}
            onLayout={isFromCart ? this.reportDesignerHeight : undefined}
          >
            {item.Designer?.Name?.toLocaleUpperCase()}
          </CvnText>
          <CvnText style={table.title} numberOfLines={1}>
            {item.Title}
          </CvnText>
          {recentlySoldItem && recentlySoldPage && this.renderSoldPrice(item)}
          {!recentlySoldItem && (
            <ProductPrice
              item={item}
              itemWidth={itemWidth}
              hasTwoLines={isFromCart && this.props.isHasPriceWithTwoLine}
            />
          )}
        </View>
        {PercentOff != null && Code ? (
          <ProductViewPromo mode={MODE_PDL} discountAmount={String(PercentOff)} promoCode={Code} />
        ) : null}
      </>
    );
  }

  /** What a recently sold product fetched: on its page with the words "Sold at" before it. */
  private renderSoldPrice(item: ProductListItem) {
    // In the strip's style list the later entries win, so amount and red override the font and
    // colour of the plain price.
    const { styles, amount, red, soldAt, soldAmount } = this.getTable().price;
    // The number is formatted even when the price is 0; on the page only the words before it are
    // then left out.
    const text = decorateNumber(item.Price);
    return this.props.recentlySoldPage ? (
      <CvnText style={soldAt} numberOfLines={1}>
        {item.Price ? LabelStore.getLabelWithKey('productListScreen-soldAt') + ': ' : null}
        <CvnText style={soldAmount}>{text}</CvnText>
      </CvnText>
    ) : (
      <CvnText style={[styles, amount, red]} numberOfLines={1}>
        {text}
      </CvnText>
    );
  }

  /**
   * Puts a spacer under the texts so that the buttons of a strip stand level although some
   * designer names wrap. It waits for the end of measuring, because the greatest height isn't
   * settled before.
   */
  private renderLevelling(item: ProductListItem) {
    const { isFromCart, isFinishRender, titleHeightList, maxTitleHeight } = this.props;
    const height = titleHeightList?.[item.Designer?.Name ?? ''] ?? 0;
    // With a greatest height of 42 and 28 for this designer the spacer is 14 high. A designer not
    // yet in the list counts as 0 and would get the full 42; the tallest line gets no spacer.
    const missing = (maxTitleHeight ?? 0) - height;
    return isFromCart && isFinishRender && missing > 0 ? (
      <View style={{ height: missing }} />
    ) : null;
  }

  /**
   * Hiding wins over the bag button when both flags are set. The caller decides where the result
   * goes: inside the surface that opens the product when it is sold out, beside it otherwise.
   */
  private renderAction(item: ProductListItem): ReactNode {
    const { shouldHideCtaButton, shouldShowAddToBagCtaButton } = this.props;
    if (shouldHideCtaButton) {
      return null;
    }
    return shouldShowAddToBagCtaButton ? this.renderButton(item) : this.renderHeart(item);
  }

  /**
   * On a sold-out product the heart is disabled, and the tap reaches the surface around it, which
   * opens the product. A running action doesn't disable the heart; its handler just ignores the
   * press.
   */
  private renderHeart(item: ProductListItem) {
    const { isInWishlist } = this.props;
    // The heart is 24 wide, and hitSlop adds 10 on each side, which makes up to 44 for the finger.
    const { heart } = this.getTable();
    const isBusy = this.isProcessing(item);
    // The button stays around its spinner, and so keeps the keyboard's focus.
    return (
      <TouchSurface
        style={heart.styles}
        hitSlop={10}
        disabled={!item.InStock}
        onPress={() => !isBusy && this.startAction()}
        aria-busy={isBusy}
        role="button"
        accessibilityLabel={getAccessibilityLabel(
          isInWishlist ? 'removeFromFavourites' : 'addToFavourites',
        )}
      >
        {isBusy ? (
          <LoadingIndicator visible extraStyle={heart.image} />
        ) : (
          <Picture source={isInWishlist ? HEART_FILLED : HEART_OUTLINE} style={heart.image} />
        )}
      </TouchSurface>
    );
  }

  /**
   * Draws one of three things: a spinner while the action runs, a button that starts it, or for a
   * sold-out product a plain view. The plain view has no handler of its own, so a tap on it opens
   * the product.
   */
  private renderButton(item: ProductListItem) {
    const { button } = this.getTable();
    if (this.isProcessing(item)) {
      return <LoadingIndicator visible extraStyle={button.spinner} />;
    }
    // In the bag an entry without a size is first asked for one.
    const isUpdate = item.InStock && this.props.isFromCart && !item.VariantId;
    // A sold-out product keeps the add-to-bag text even in the bag, because isUpdate also asks for
    // stock.
    const text = LabelStore.getLabelWithKey(
      isUpdate ? 'productListScreen-update' : 'productListScreen-addToBag',
    );
    return item.InStock ? (
      <TouchSurface style={button.styles} onPress={this.startAction} role="button">
        <CvnText style={button.text}>{text}</CvnText>
      </TouchSurface>
    ) : (
      <View style={[button.styles, button.disabled]}>
        <CvnText style={[button.text, button.disabledText]}>{text}</CvnText>
      </View>
    );
  }

  /**
   * Covers the whole touch surface and comes after the action, so heart or button look faded as
   * well. The inner band is only as high as the picture, which centres the words on the picture
   * and not on the cell.
   */
  private renderSoldOutVeil() {
    const table = this.getTable();
    const { styles, line, text } = table.soldOut;
    return (
      <View style={styles}>
        <View style={table.soldOutBand}>
          <View style={line} />
          <CvnText style={text}>{LabelStore.getLabelWithKey('productListScreen-soldOut')}</CvnText>
          <View style={line} />
        </View>
      </View>
    );
  }
}
