/*
 * Builds the product page, the gift card product and the list of recently sold pieces, and accepts
 * requests for a private view. The page starts from the general product row and adds description,
 * variants, promises and instalments, which depend on the site and partly on the account. The list
 * of sold pieces is exported because the home page shows it as well.
 */
import type { FastifyInstance } from 'fastify';
import { buildNotFound, readText } from '../apiFailure';
import { buildBoutiqueSummary } from '../data/cards';
import { convertPrice } from '../data/countries';
import { getEventEnd } from '../data/events';
import { buildInstalments } from '../data/paymentGroups';
import {
  buildBuyBackPromise,
  canExtendPromise,
  getDelivery,
  takesCoupons,
} from '../data/productPromises';
import { buildProductImage, buildProductRow } from '../data/productRows';
import { PRODUCTS, type Product, getProduct, isInStock } from '../data/products';
import { buildVariants } from '../data/variants';
import { buildVoucherProduct } from '../data/vouchers';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';
import { type Site, getSite } from '../site';
import type { Account } from '../state';

/**
 * Puts the text together from the product's fields. A noun with a single final "s" counts as
 * plural: "earrings" takes "these", while "dress" takes "this".
 */
function buildDescription(product: Product): string {
  const { colour, designer, material, subCategory, condition, isPreOwned, isClearance } = product;
  const piece = subCategory.noun.toLowerCase();
  const opening = `${designer.name} makes ${/[^s]s$|sses$/.test(piece) ? 'these' : 'this'} ${piece} in ${material.name.toLowerCase()}`;
  const state = isPreOwned
    ? `Our specialists examined it by hand and graded it ${condition.Name}; ` +
      'small signs of wear, where there are any, show in the pictures.'
    : 'It is new, unworn and comes with its dust bag, box and papers.';
  const returns = isClearance
    ? 'Pieces from the outlet can’t be returned.'
    : 'Should you change your mind, you have fourteen days to return it.';
  return (
    `${opening}, finished in ${colour.name.toLowerCase()}. ${state}\n\n` +
    `Every piece is authenticated before it reaches you. ${returns}`
  );
}

function buildAttributes({ colour, condition, material, strap, subCategory, vintage }: Product) {
  const attributes: [string, string | undefined][] = [
    ['Colour', colour.name],
    ['Material', material.name],
    ['Condition', condition.Name],
    ['Strap', strap],
    ['Period', vintage],
    ['Comes with', subCategory.materials === 'metal' ? 'Box and papers' : 'Dust bag'],
  ];
  // Attributes without a value, such as the strap of a piece that has none, are left out rather
  // than sent empty.
  return attributes.flatMap(([type, name]) => (name ? [{ AttributeType: type, Name: name }] : []));
}

function buildProductPage(product: Product, account: Account, site: Site) {
  const { boutique, event } = product;
  const { shop, origin } = site;
  // Built ahead of the answer because the first variant also serves as the default one, so a
  // product needs at least one variant.
  const variants = buildVariants(product, account, site);
  // The row is spread first, so a field named again below replaces the row's. The price limits for
  // offers and private views compare the unconverted price, so they are the same amount whatever
  // currency the shop uses.
  return {
    ...buildProductRow(product, site),
    Description: buildDescription(product),
    SecondaryImageUrls: ['side', 'detail'].map((view) => buildProductImage(product, origin, view)),
    Boutique: buildBoutiqueSummary(boutique, site),
    Attributes: buildAttributes(product),
    Gender: [{ Name: product.gender }],
    CategoryPath: [product.category.name, product.subCategory.name],
    DefaultVariantId: variants[0]!.VariantId,
    Variants: variants,
    QtyAvailable: product.variants.reduce((sum, { quantity }) => sum + quantity, 0),
    Events: event
      ? [
          {
            EventId: event.id,
            Title: event.title,
            EndsAt: new Date(getEventEnd(event)).toISOString(),
            AvailableOnMobile: true,
            IsAvailable: true,
          },
        ]
      : [],
    Returnable: !product.isClearance,
    EstimatedDelivery: getDelivery(product).text,
    NoDiscounts: !takesCoupons(product),
    NoCredits: false,
    AllowNegotiations: product.isPreOwned && product.price >= 1000,
    IsPrivateViewable: shop.country.iso === 'SG' && product.price >= 5000,
    ...buildInstalments(product.price, site),
    ...buildBuyBackPromise(product, site),
    EligibleForInsurancePlus: canExtendPromise(product, site),
    IsNonSellbackGuaranteeRule: false,
  };
}

const SOLD_PAGE = 24;
/**
 * Worked out once when the module loads: a piece that sells out later doesn't join the list until
 * the server restarts.
 */
const SOLD = PRODUCTS.filter((product) => product.isPreOwned && !isInStock(product));

/** Pieces that found a new owner lately, as the home page and their own list show them. */
export function buildRecentlySold(site: Site, pageNumber: number) {
  const { shop, origin } = site;
  // Pages count from 1: page 2 starts at index 24. A page past the end gives an empty list.
  const start = (pageNumber - 1) * SOLD_PAGE;
  return SOLD.slice(start, start + SOLD_PAGE).map((product) => ({
    ProductId: product.id,
    ImageUrl: buildProductImage(product, origin),
    Price: convertPrice(product.price, shop),
    Title: product.title,
    ProductUrl: `${origin}/web/${shop.locale}/productId/${product.id}`,
    DesignerName: product.designer.name,
  }));
}

export function registerProductRoutes(api: FastifyInstance) {
  // Shared by the routes for one product, so that an unknown id is answered with the same "not
  // found" error.
  const findProduct = (request: { params: unknown }) => {
    const product = getProduct((request.params as { id: string }).id);
    if (!product) {
      throw buildNotFound('This product');
    }
    return product;
  };

  // Doesn't call requireMember, unlike the private view below; the request's account is passed on
  // for the variants.
  api.get('/product/:id', (request) =>
    buildProductPage(findProduct(request), request.account, getSite(request)),
  );

  api.post('/product/:id/requestprivateview', (request) => {
    requireMember(request);
    // Called for its error alone, so that a view can't be requested for an unknown product.
    findProduct(request);
    const body = readBody(request);
    readText(body.PhoneNumber, 'PhoneNumber');
    return { Status: 'Ok' };
  });

  api.get('/vouchers', (request) => buildVoucherProduct(getSite(request)));

  api.get('/recentlysoldproducts', (request) => {
    const { pageNumber } = request.query as { pageNumber?: string };
    // Whatever arrives becomes a whole page number of at least 1: "2.7" gives 2, while "abc", "0",
    // "-3" and a missing value give 1.
    const page = Math.max(1, Math.floor(Number(pageNumber)) || 1);
    return {
      Products: buildRecentlySold(getSite(request), page),
      Context: {
        Paging: {
          PageNumber: page,
          TotalItems: SOLD.length,
          TotalPages: Math.ceil(SOLD.length / SOLD_PAGE),
        },
      },
    };
  });
}
