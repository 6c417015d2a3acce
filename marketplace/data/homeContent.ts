/*
 * Assembles the home page: hero banners, new products, running sales, style promotions and the
 * recently sold pieces, which are passed through as given. The choice of new products is made
 * once, when the module loads, and only their rows are built for each call. Banners and promotions
 * are built anew each time, because their image addresses depend on the site's origin.
 */
import type { Site } from '../site';
import { buildSaleEvent } from './cards';
import { EVENTS, getEventEnd } from './events';
import { buildProductRow } from './productRows';
import { PRODUCTS, isInStock } from './products';

const DARK = '#000000';
const LIGHT = '#ffffff';

function buildHeroBanners({ origin, shop }: Site) {
  // `fields` is spread last, so a banner can replace any of these defaults as well as add to them,
  // as the second button of the bags banner does.
  const buildBanner = (theme: string, fields: Record<string, unknown>) => ({
    BannerUrl: `${origin}/images/banners/${theme}.webp`,
    TitleFontSize: 'large',
    TitleFontColor: DARK,
    TitleFontAttributes: [],
    DescriptionFontSize: 'small',
    DescriptionFontColor: DARK,
    DescriptionFontAttributes: [],
    VerticalAlignment: 'middle',
    HorizontalAlignment: 'left',
    ButtonStyle: 'solid',
    ButtonColor: DARK,
    LinkTextFontColor: LIGHT,
    LinkTextFontSize: 'small',
    ...fields,
  });
  // The texts leave here unresolved: the ampersand in a title is an HTML entity, and the doubled
  // backslash yields a backslash and an n, not a line break. The white glove banner comes last and
  // only where the shop's country has that service.
  return [
    buildBanner('new-season', {
      Title: 'The New Season',
      Description: 'Soft structure, quiet colours and the bags to carry them.',
      LinkText: 'SHOP NEW IN',
      MobileLink: '/newin',
    }),
    buildBanner('bags', {
      Title: 'Bags &amp; Their Makers',
      Description: 'Forty-eight houses, one standard of craft.',
      LinkText: 'SHOP BAGS',
      MobileLink: '/bags',
      LinkText2: 'DESIGNERS',
      MobileLink2: '/designers',
      ButtonStyle2: 'outline',
      ButtonColor2: LIGHT,
      LinkTextFontColor2: DARK,
      LinkTextFontSize2: 'small',
    }),
    buildBanner('pre-owned', {
      Title: 'Once Loved,\\nTwice Precious',
      Description: 'Authenticated pre-owned pieces, graded by hand.',
      LinkText: 'SHOP PRE-OWNED',
      MobileLink: '/preowned',
    }),
    ...(shop.country.whiteGlove
      ? [
          buildBanner('white-glove', {
            Title: 'We Sell It for You',
            Description: 'Collected at your door, photographed, insured and sold.',
            LinkText: 'HOW IT WORKS',
            MobileLink: '/sell/white-glove',
          }),
        ]
      : []),
  ];
}

/**
 * Works like the hero banners, with fewer defaults. The popup fields are optional, and their
 * message is HTML, while `Description` is plain text.
 */
function buildStylePromotions({ origin }: Site) {
  const buildPromotion = (theme: string, fields: Record<string, unknown>) => ({
    BannerUrl: `${origin}/images/promotions/${theme}.webp`,
    TitleFontColor: DARK,
    DescriptionFontColor: DARK,
    ...fields,
  });
  return [
    buildPromotion('watches', {
      SubTitle: 'The collector',
      Title: 'Watches to hand down',
      Description: 'How to choose a first serious watch, and which ones to pass on.',
      LinkText: 'Shop watches',
      MobileLink: '/watches',
    }),
    buildPromotion('shoes', {
      SubTitle: 'The edit',
      Title: 'Ten pairs, every occasion',
      Description: 'From the morning train to the last dance.',
      LinkText: 'Shop shoes',
      MobileLink: '/shoes',
    }),
    buildPromotion('jewellery', {
      SubTitle: 'For members',
      Title: 'A gift with your jewels',
      Description: 'A travel case with each order above SGD 1,500.',
      LinkText: 'Shop jewellery',
      MobileLink: '/jewellery',
      PopupLinkText: 'Terms and conditions',
      PopupMessage:
        '<h3>A gift with fine jewellery</h3><p>One travel case for each order, while they last. ' +
        'The gift is returned together with the jewellery.</p>',
    }),
    buildPromotion('men', {
      SubTitle: 'Men',
      Title: 'Coats to grow old in',
      Description: 'Wool and cashmere that look better every winter.',
      LinkText: 'Shop men',
      MobileLink: '/men/clothing',
    }),
  ];
}

/** What the home page opens with: new bags of the leading houses, one of each. */
function findNewProducts() {
  // `filter` returns a new array, so sorting it newest first leaves the order of PRODUCTS alone;
  // other modules pick pieces from that list by position.
  const chosen = PRODUCTS.filter(
    (product) =>
      product.category.id === 10 &&
      product.designer.level >= 1.4 &&
      !product.isPreOwned &&
      !product.isClearance &&
      product.price >= 2500 &&
      isInStock(product),
  ).sort((a, b) => b.createdAt - a.createdAt);
  const houses = new Set<unknown>();
  // `add` returns the set, which is truthy, so the first piece of each designer passes and later
  // ones fail at `has`. As the list is sorted, that first piece is the designer's newest. Pieces
  // 21 to 32 of the sorted list then fill the row up to twelve: with eight designers, four of them
  // are used.
  return chosen
    .filter(({ designer }) => !houses.has(designer) && houses.add(designer))
    .concat(chosen.slice(20, 32))
    .slice(0, 12);
}

/**
 * Stock and age are judged only here, at load; a later change in stock does not alter the choice.
 */
const NEW_PRODUCTS = findNewProducts();
const MOST_EVENTS = 12;

export function buildHomeContent(site: Site, recentlySold: unknown[]) {
  // Sales of positive length renew themselves, so only those with a negative length drop out here.
  // Of the fourteen in the table thirteen remain, and the limit of twelve cuts off the last of
  // these, The Classic Hour.
  const events = EVENTS.filter((event) => getEventEnd(event) > Date.now()).slice(0, MOST_EVENTS);
  return {
    HeroBanners: buildHeroBanners(site),
    NewProducts: NEW_PRODUCTS.map((product) => buildProductRow(product, site)),
    FeaturedEvents: events.map((event) => buildSaleEvent(event, site)),
    CorStyle: buildStylePromotions(site),
    WhiteGloves: { Items: recentlySold },
  };
}
