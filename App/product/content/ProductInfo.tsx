/*
 * Composes the top of the product page from smaller parts: share button, condition, heading,
 * boutique, promo code and price lines, then, outside the padded block, notes on holidays, the
 * sell-back guarantee and sold-out pieces. The product supplies the facts, while the selection
 * supplies the price to share and the stock that decides on the sold note. The conditions are
 * worked out before the drawing, since the guarantee affects both its own block and the spacing of
 * the note after it.
 */
import { View } from 'react-native';
import { ProductConditionLabel } from '../../catalogue/components/ProductConditionLabel';
import { ProductViewPromo } from '../../catalogue/components/ProductViewPromo';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import type { HolidaySettings } from '../../core/common/types/Listing';
import { FeatureFlags } from '../../core/store/FeatureFlags';
import { getCountry } from '../../core/store/StoreAccessors';
import { formatDateStringForSBGuarantee } from '../../core/utils/dates';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { ShareButton } from '../../ui/sharing/ShareButton';
import { CvnText } from '../../ui/text/CvnText';
import { DisplayMode, SellBackGuaranteeInfo } from '../components/SellBackGuaranteeInfo';
import { buildProductLink } from '../logic/buildProductLink';
import type { ProductViewData } from '../logic/buildProductViewData';
import { getProductLabel } from '../logic/getProductLabel';
import { NO_INDEX } from '../logic/ProductDetailBehavior';
import type { PageSelection } from '../logic/resolveSelection';
import type { ModalRegistry } from '../modals/ModalRegistry';
import { ContentStyleFactory } from './ContentStyleFactory';
import { PriceLines } from './PriceLines';
import { ProductHeading } from './ProductHeading';

const WHATSAPP = require('../../res/images/whatsapp_icon_large.png');
/**
 * Joined straight onto the product link, so it carries its own leading slash and question mark and
 * relies on a link without a query.
 */
const HINT_QUERY = '/deeplink?utm_source=int-social&utm_medium=app&utm_campaign=whatsapp';

interface ProductInfoProps extends Pick<SceneProps, 'navigator'> {
  product: ProductViewData;
  selection: PageSelection;
  modals: ModalRegistry;
}

/**
 * The boutique's own message wins; an empty one gives way to a standard sentence that ends with
 * the date in bold and a full stop.
 */
function HolidayNotice({ Message, EndDate }: HolidaySettings) {
  const { info, bold } = ContentStyleFactory.getStyle();
  return (
    <View style={info.holiday}>
      <CvnText style={info.holidayText}>
        {getText(Message) || (
          <>
            {getProductLabel('holidayMessage')}
            <CvnText style={bold}>{formatDateStringForSBGuarantee(EndDate)}</CvnText>.
          </>
        )}
      </CvnText>
    </View>
  );
}

function Guarantee({ product, navigator }: Pick<ProductInfoProps, 'product' | 'navigator'>) {
  // Flags that may be missing become booleans here: no EligibleForInsurancePlus gives isEligible
  // false, while no IsNonSellbackGuaranteeRule gives isSBGProduct true. On tablets the
  // show-or-hide control is disabled, and the style table shrinks its icon to 0 to match.
  return (
    <SellBackGuaranteeInfo
      mode={DisplayMode.Simple}
      price={product.SellbackPrice}
      nextPrice={product.SellbackNextPrice}
      fullPriceEffectiveDate={product.SellbackNextPriceDate}
      isEligible={Boolean(product.EligibleForInsurancePlus)}
      isSBGProduct={!product.IsNonSellbackGuaranteeRule}
      isHideDescAtStart={false}
      isDisabledShowHideDesc={GridLayout.isTablet}
      styleToogleable={ContentStyleFactory.getStyle().info.guarantee}
      onPressReadMore={() =>
        navigator.go({
          name: 'browseScreen',
          title: LabelStore.getLabelWithKey('SellBackInfo-faq'),
          shortUri: '/faq#faq_sellback',
        })
      }
    />
  );
}

/** The first block under the pictures: what the piece is and what it costs. */
export function ProductInfo({ product, selection, modals, navigator }: ProductInfoProps) {
  const { block, info } = ContentStyleFactory.getStyle();
  const { Boutique, DiscountInfo } = product;
  const holiday = Boutique?.HolidaySettings;
  // The promo line needs both the percentage and the code; either one empty drops it.
  const percentOff = getText(DiscountInfo?.PercentOff);
  const promoCode = getText(DiscountInfo?.Code);
  // Zero stock counts only once a variant is chosen: quantity 0 with NO_INDEX shows no note, 0
  // with a chosen variant does.
  const isSoldOut = selection.quantity <= 0 && selection.variantIndex !== NO_INDEX;
  // The country must allow it first; then eligibility or a price above 0 is enough. A missing
  // price becomes NaN and fails the test, so a piece that is not eligible needs a real price.
  const hasGuarantee =
    FeatureFlags.isShowSellBack(getCountry()) &&
    (Boolean(product.EligibleForInsurancePlus) || Number(product.SellbackPrice) > 0);
  // For sharing, updatedPrice is laid over a copy of the product, so the data carries the
  // selection's price and the product itself stays unchanged.
  return (
    <>
      <View style={block}>
        <ShareButton
          isForSpecificApp
          source="product_detail"
          message={LabelStore.getLabelWithKey('common-shareButtonMessage')}
          url={buildProductLink(product) + HINT_QUERY}
          productData={{ ...product, updatedPrice: selection.price }}
          icon={WHATSAPP}
          text={getProductLabel('shareButtonMsg')}
          style={info.share}
          iconStyle={info.shareIcon}
          textStyle={info.shareText}
        />
        <ProductConditionLabel
          item={product}
          style={info.condition}
          onClick={() => modals.open('productConditionModal')}
        />
        <ProductHeading product={product} navigator={navigator} />
        {Boutique ? (
          <CvnText
            style={info.boutique}
          >{`${getProductLabel('by')} ${getText(Boutique.Name)}`}</CvnText>
        ) : null}
        {percentOff && promoCode ? (
          <ProductViewPromo discountAmount={percentOff} promoCode={promoCode} />
        ) : null}
        <PriceLines
          product={product}
          selection={selection}
          onOpenPlans={() => modals.open('ippModal')}
        />
      </View>
      {holiday?.InHolidayMode ? <HolidayNotice {...holiday} /> : null}
      {hasGuarantee && <Guarantee product={product} navigator={navigator} />}
      {isSoldOut && (
        <CvnText style={[info.soldNote, hasGuarantee && info.soldNoteAfterGuarantee]}>
          {getProductLabel('soldItemWishListInfo-title')}
        </CvnText>
      )}
    </>
  );
}
