/*
 * Lists the selection's price and what hangs on it: the former price, the percentage off, the end
 * of a limited offer, a last-piece note and a line on paying in parts. Prices come from the
 * selection, while stock, colour, events and instalments come from the product. Each line but the
 * price depends on its own data and is left out without it.
 */
import { View } from 'react-native';
import { getText } from '../../core/common/getText';
import { settings } from '../../core/platform/settings';
import { formatEndAtDateString } from '../../core/utils/dates';
import { decorateNumber } from '../../core/utils/money';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { Picture } from '../../ui/pictures/Picture';
import { CvnText } from '../../ui/text/CvnText';
import type { ProductViewData } from '../logic/buildProductViewData';
import { getLastPieceLabel, getProductLabel } from '../logic/getProductLabel';
import { ProductDetailBehavior } from '../logic/ProductDetailBehavior';
import type { PageSelection } from '../logic/resolveSelection';
import { ContentStyleFactory } from './ContentStyleFactory';

interface InstalmentLineProps {
  product: ProductViewData;
  onOpenPlans: () => void;
}

/** A link only once there are plans to show: they come after the page. */
function InstalmentLine({ product, onOpenPlans }: InstalmentLineProps) {
  const { info, underlined } = ContentStyleFactory.getStyle();
  // IppPrice goes first, and LaybyPrice counts only if the former has no text to display; with
  // neither, no line is drawn.
  const price = [product.IppPrice, product.LaybyPrice].find((each) => getText(each?.DisplayText));
  if (!price) {
    return null;
  }
  if (!product.ippContent) {
    return (
      <View style={info.instalment}>
        <CvnText style={info.instalmentText}>{price.DisplayText}</CvnText>
      </View>
    );
  }
  // The provider's logo needs both this pressable form and IsAffirm on the price chosen above.
  return (
    <TouchSurface style={info.instalment} onPress={onOpenPlans} role="button">
      <CvnText style={[info.instalmentText, underlined]}>{price.DisplayText}</CvnText>
      {price.IsAffirm ? (
        <Picture
          source={{ uri: settings.images.affirmLogoUrl }}
          style={info.providerLogo}
          contentFit="contain"
          alt="Affirm"
        />
      ) : null}
    </TouchSurface>
  );
}

/** What the selection costs, what it saves and for how long, and how it can be paid in parts. */
export function PriceLines({
  product,
  selection: { price, strikethroughPrice, discount, eventId },
  onOpenPlans,
}: InstalmentLineProps & { selection: PageSelection }) {
  const { info, bold } = ContentStyleFactory.getStyle();
  // A discount of 0 or none falls back to the product's own: 0 with a Discount of '20' gives 20. A
  // missing Discount turns into NaN, which is falsy like 0, so no sale line appears.
  const percentOff = discount || Number(product.Discount);
  // eventId decides only whether an end date is looked for; the date itself is that of the
  // product's current event.
  const endsAt = eventId && ProductDetailBehavior.getCurrentAvailableEvent(product.Events)?.EndsAt;
  // The former price must be above 0, which also rules out a missing one, as NaN > 0 is false.
  return (
    <>
      <CvnText style={info.priceLine}>
        <CvnText style={[info.price, product.priceColor === 'red' && info.red]}>
          {decorateNumber(price)}
        </CvnText>
        {Number(strikethroughPrice) > 0 && (
          <>
            {' '}
            <CvnText style={info.formerPrice}>{decorateNumber(strikethroughPrice)}</CvnText>
          </>
        )}
      </CvnText>
      {percentOff ? (
        <CvnText style={info.sale}>
          {`${getProductLabel('sale')}: ${percentOff}% ${getProductLabel('off')}`}
        </CvnText>
      ) : null}
      {endsAt ? (
        <CvnText style={info.limitedOffer}>
          <CvnText style={bold}>{getProductLabel('priceModal-limitedOffer')}</CvnText>
          {` ${getProductLabel('priceModal-ends')} ${formatEndAtDateString(endsAt)}`}
        </CvnText>
      ) : null}
      {product.totalQuantity === 1 && <CvnText style={info.stock}>{getLastPieceLabel()}</CvnText>}
      <InstalmentLine product={product} onOpenPlans={onOpenPlans} />
    </>
  );
}
