/*
 * Picks one of three layouts by mode, for the ordinary product, the voucher or the sell-catalogue
 * piece, and stacks its blocks with dividers between them. Each layout receives the same full set
 * of props and uses what it needs. No state is kept here: presses go back through callbacks, open
 * a dialog by name through modals, or move the navigator.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BoutiqueItem } from '../../catalogue/boutiques/components/BoutiqueItem';
import { ProductListCard } from '../../catalogue/components/ProductListCard';
import { getText } from '../../core/common/getText';
import { ProductDetailMode } from '../../core/common/ProductDetailMode';
import { Colors } from '../../core/common/styleTokens';
import type { ProductListItem } from '../../core/common/types/Product';
import type { SellBackPromotion } from '../../core/common/types/SellBack';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { SellBackMessageBar } from '../components/SellBackMessageBar';
import type { ProductViewData } from '../logic/buildProductViewData';
import type { PageSelection } from '../logic/resolveSelection';
import type { ModalRegistry } from '../modals/ModalRegistry';
import { ProductDetailStyleFactory } from '../ProductDetailStyleFactory';
import { CatalogueInfo } from './CatalogueInfo';
import { ContentStyleFactory } from './ContentStyleFactory';
import { DescriptionTabs } from './DescriptionTabs';
import { ProductInfo } from './ProductInfo';
import { PromiseRows } from './PromiseRows';
import { VoucherValues } from './VoucherValues';

/**
 * Spread into the message bar as plain props, which is why textColor takes the bare colour string
 * out of the Colors entry.
 */
const PROMOTION_BAR = { height: 55, backgroundColor: '#6eabda', textColor: Colors.white.color };

interface ProductDetailContentProps extends Pick<SceneProps, 'navigator'> {
  productViewData: ProductViewData;
  mode: ProductDetailMode;
  selection: PageSelection;
  modals: ModalRegistry;
  /** The sizes, with their error line. */
  variantSelector?: ReactNode;
  onSelectVoucher: (index: number) => void;
  /**
   * Null or undefined leaves out the bar together with its divider.
   */
  notificationMessage?: SellBackPromotion | null;
  onPressNotification: () => void;
  isAuthenticated: boolean;
  /**
   * Read, like whatsNewItems, by the sell-catalogue layout alone.
   */
  showSellCatalogInfo?: boolean;
  whatsNewItems?: ProductListItem[];
}

/**
 * The layouts place the dividers, so an optional block must bring its own inside the same
 * condition, or two would meet when it is absent.
 */
const Divider = () => <View style={ProductDetailStyleFactory.getStyle().blockDivider} />;

/**
 * The promotion bar, the sizes and the boutique are optional; the other blocks are drawn for each
 * product. Dialogs are opened by key, so the names used here must match those the modal registry
 * knows.
 */
function ProductForm(props: ProductDetailContentProps) {
  const { productViewData: product, selection, modals, navigator } = props;
  const { notificationMessage, variantSelector } = props;
  const openBoutique = () => {
    // Without an address there is nowhere to go, so pressing the boutique's name does nothing.
    const boutiqueUrl = getText(product.Boutique?.Url);
    if (boutiqueUrl) {
      navigator.go({
        name: 'boutiqueDetail',
        boutiqueUrl,
        boutiqueName: getText(product.Boutique?.Name),
      });
    }
  };
  return (
    <>
      <ProductInfo product={product} selection={selection} modals={modals} navigator={navigator} />
      {notificationMessage ? (
        <>
          <Divider />
          <SellBackMessageBar
            {...PROMOTION_BAR}
            navigator={navigator}
            message={notificationMessage}
            onPressFunc={props.onPressNotification}
          />
        </>
      ) : null}
      {variantSelector ? <Divider /> : null}
      {variantSelector}
      <Divider />
      <PromiseRows
        product={product}
        variantIndex={selection.variantIndex}
        onRequestViewing={() => modals.open('privateRequestModal')}
      />
      <Divider />
      <DescriptionTabs product={product} />
      {product.Boutique ? (
        <>
          <Divider />
          <BoutiqueItem
            type={BoutiqueItem.type.ProductDetail}
            item={product.Boutique}
            shouldShowMessageButton={product.Boutique.IsMessagingEnabled === true}
            onClickName={openBoutique}
            onClickBoutique={() => modals.open('contactModal')}
          />
        </>
      ) : null}
      <Divider />
    </>
  );
}

/**
 * isVoucher on the tabs hides the item code and gender, and variantIndex is all that is used of
 * the selection.
 */
function VoucherForm({
  productViewData,
  selection,
  modals,
  onSelectVoucher,
}: ProductDetailContentProps) {
  return (
    <>
      <VoucherValues
        voucher={productViewData}
        variantIndex={selection.variantIndex}
        onSelectVoucher={onSelectVoucher}
        onOpenHelp={() => modals.open('giftCardHelpModal')}
      />
      <Divider />
      <DescriptionTabs product={productViewData} isVoucher />
      <Divider />
    </>
  );
}

/**
 * Does without selection and modals. With whatsNewItems undefined the recommendations are left
 * out; an empty list still counts as given and reaches the card.
 */
function CatalogueForm(props: ProductDetailContentProps) {
  const { productViewData: product, navigator, whatsNewItems } = props;
  return (
    <>
      <CatalogueInfo
        product={product}
        navigator={navigator}
        isAuthenticated={props.isAuthenticated}
        showSellCatalogInfo={props.showSellCatalogInfo}
      />
      <Divider />
      <DescriptionTabs product={product} />
      {whatsNewItems && (
        <ProductListCard
          navigator={navigator}
          products={whatsNewItems}
          titleLine1={LabelStore.getLabelWithKey('homeScreen-Recommended')}
          titleLine2={LabelStore.getLabelWithKey('homeScreen-forYou')}
          isRecommendation
          showTopDivider
          showBottomDivider
        />
      )}
    </>
  );
}

/**
 * Each mode needs an entry: for one without, Form would be undefined and React would throw on
 * drawing it.
 */
const FORMS = {
  [ProductDetailMode.PD_MODE_PDP]: ProductForm,
  [ProductDetailMode.PD_MODE_VOUCHER]: VoucherForm,
  [ProductDetailMode.PD_MODE_SB_CATALOG]: CatalogueForm,
};

/** All that the product page says beside its pictures. It draws what it is given and asks nothing. */
export function ProductDetailContent(props: ProductDetailContentProps) {
  // A change of mode changes the component type, so React mounts a new form and the chosen tab
  // starts over.
  const Form = FORMS[props.mode];
  return (
    <View style={ContentStyleFactory.getStyle().sheet}>
      <Form {...props} />
    </View>
  );
}
