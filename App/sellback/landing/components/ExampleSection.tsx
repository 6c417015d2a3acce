/*
 * Draws an example of selling: one product under a badge, then the products that could be bought,
 * with a divider between them. The order of `content.products` alone gives the roles, and each
 * product is drawn by the same `Example` card.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { AcceptedBrandCard } from '../../../consignment/whiteGlove/components/AcceptedBrandCard';
import { WhiteGloveLine } from '../../../consignment/whiteGlove/components/WhiteGloveLine';
import { getText } from '../../../core/common/getText';
import type {
  SellCatalogLandingData,
  SellCatalogLandingProduct,
} from '../../../core/common/types/SellLanding';
import { resizeImage } from '../../../core/utils/images';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { getRecords } from '../../logic/readSellRecords';
import { SellLandingStyleFactory } from './SellLandingStyleFactory';

/**
 * Used as both width and height when a picture's address is made.
 */
const PICTURE_SIZE = 175;

/** One product to sell, and others that its credits would go towards. */
export function ExampleSection({ content }: { content: SellCatalogLandingData }) {
  const { examples } = SellLandingStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // The first product is the one sold and the rest are bought. Of three products, the first goes
  // into the selling card and the other two into buying cards with one divider, since only an
  // index above 0 puts a divider before its card.
  const [sold, ...bought] = getRecords(content.products);
  // Without any product the badge and the texts are left out too, as they would describe nothing.
  // With a single product the buying text is still drawn, over an empty row of cards.
  if (!sold) {
    return null;
  }
  return (
    <View style={examples.section}>
      <View style={examples.badge}>
        <CvnText style={examples.badgeText}>{getText(content.sellingText)}</CvnText>
      </View>
      <View style={examples.sellingCard}>
        <Example product={sold} />
      </View>
      <CvnText style={[text.normal, text.centred, examples.buyingText]}>
        {getText(content.buyingText)}
      </CvnText>
      <View style={examples.buyingCards}>
        {bought.map((product, index) => (
          <Fragment key={index}>
            {index > 0 && (
              <WhiteGloveLine
                text={getText(content.conjunction)}
                containerExtraStyle={examples.divider}
                lineExtraStyle={examples.dividerLine}
              />
            )}
            <View style={examples.buyingCard}>
              <Example product={product} />
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * The card gets the same three labels whether the product is sold or bought, and the prices go to
 * it just as they came. Only the picture is changed on the way: `resizeImage` turns its address
 * into one for a square of `PICTURE_SIZE`.
 */
function Example({ product }: { product: SellCatalogLandingProduct }) {
  return (
    <AcceptedBrandCard
      image={resizeImage(getText(product.image), PICTURE_SIZE, PICTURE_SIZE).url}
      brandName={product.brand_name}
      productName={product.product_name}
      buyingPrice={product.buying_price}
      currency={product.currency}
      strikethroughPrice={product.strikethrough_price}
      finalPrice={product.final_price}
      sellLabel={LabelStore.getLabelWithKey('sellCatalogLandingScreen-sellLabel')}
      uptoText={LabelStore.getLabelWithKey('sellCatalogLandingScreen-upTo')}
      youPayText={LabelStore.getLabelWithKey('sellCatalogLandingScreen-youPay')}
    />
  );
}
