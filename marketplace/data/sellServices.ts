/*
 * Builds the content of the sell tab for one site: the ways to sell, the catalogue landing page
 * and the white glove page. buildEnglish assembles the whole tree and calls the smaller builders
 * for the parts that depend on products, designers or commissions. Prices pass through
 * convertPrice for the site's shop, and pictures get its origin. buildSellServices then packs the
 * tree as JSON text, so nothing in it may rely on values that JSON can't hold.
 */
import type { Site } from '../site';
import { convertPrice } from './countries';
import { DESIGNERS } from './designers';
import { COMMISSIONS } from './loyalty';
import { buildBuyBackPromise } from './productPromises';
import { buildProductImage } from './productRows';
import { PRODUCTS, isInStock, type Product } from './products';

/**
 * Chosen once, when the module loads, and shared by all sites: up to four bags from designers of
 * level 1.4 or more. A bag that sells out later stays in the list until a restart.
 */
const EXAMPLES = PRODUCTS.filter(
  (product) => product.category.id === 10 && product.designer.level >= 1.4 && isInStock(product),
).slice(0, 4);

/**
 * The sell-back amount comes from the same promise that buildBuyBackPromise makes elsewhere, so
 * the two can't differ. A struck-through price of 0 means that the piece is not reduced.
 */
function buildExample(product: Product, site: Site) {
  const { shop, origin } = site;
  return {
    id: product.id,
    image: buildProductImage(product, origin),
    brand_name: product.designer.name,
    product_name: product.title,
    currency: shop.country.currency,
    final_price: convertPrice(product.price, shop),
    buying_price: buildBuyBackPromise(product, site).SellbackPrice,
    strikethrough_price: product.percentOff > 0 ? convertPrice(product.retail, shop) : 0,
  };
}

/** A picture of the house's own work stands for each accepted brand. */
function buildBrands({ origin }: Site) {
  // The cut to six comes before the search for pictures, so a brand that drops out below is not
  // replaced and the list can be shorter.
  return DESIGNERS.filter(({ level, makes }) => level >= 1.2 && makes.includes(10))
    .slice(0, 6)
    .flatMap((designer) => {
      // Compares designers by identity, which works as long as products refer to the very objects
      // in DESIGNERS.
      const piece = PRODUCTS.find(
        (product) => product.designer === designer && product.category.id === 10,
      );
      const image = piece && buildProductImage(piece, origin);
      // flatMap removes the empty array, so a designer without a bag or a picture leaves no gap.
      return image ? { brand_name: designer.name, image, image_tbl: image } : [];
    });
}

/**
 * Makes one entry for each band in COMMISSIONS, with its limits converted to the shop's currency.
 * The percentage carries the charge; the fixed commission is 0.
 */
function buildCommissions(title: string, categoryId: number, site: Site) {
  // Every seventh piece illustrates a band, so that the pictures are spread out: bands 0, 1 and 2
  // take pieces 0, 7 and 14. With three bands the category therefore needs at least 15 pieces, and
  // a new band needs seven more.
  const pieces = PRODUCTS.filter(({ category }) => category.id === categoryId);
  return {
    title,
    subtitle: 'Our share of the selling price',
    Products: COMMISSIONS.map(({ from, to, percent }, index) => ({
      image: buildProductImage(pieces[index * 7]!, site.origin),
      min_price: convertPrice(from, site.shop),
      max_price: convertPrice(to, site.shop),
      commission: 0,
      commission_percentage: percent,
    })),
  };
}

/**
 * Each section is a list with a single entry, and the tabs too. The right to submit is sent as the
 * text "true" or "false", and a country that doesn't set whiteGlove gives "false".
 */
function buildWhiteGlove(site: Site) {
  const picture = `${site.origin}/images/banners/white-glove.webp`;
  return {
    Section1: [
      {
        title: 'How it works',
        Steps: [
          { title: 'Tell us', description: 'Send a picture and choose a time.' },
          { title: 'Hand it over', description: 'We collect it in white gloves.' },
          { title: 'Get paid', description: 'You approve the price; we do the rest.' },
        ],
      },
    ],
    Section2: [{ title: 'Houses we accept', button_text: 'SEE ALL', Products: buildBrands(site) }],
    Section3: [
      {
        title: 'Eleven pairs of eyes',
        desc: 'Our specialists clean, photograph and authenticate your piece before it is shown.',
        img: picture,
        img_tbl: picture,
      },
    ],
    Section4: [
      {
        title: 'What it costs',
        Tab1: [buildCommissions('Bags', 10, site)],
        Tab2: [buildCommissions('Watches', 13, site)],
      },
    ],
    Section6: [
      {
        title: 'Ready when you are',
        contact_wa: '',
        encouragement: 'Nine pieces out of ten find an owner within six weeks.',
        button_text: 'START SELLING',
        is_can_submit: String(site.shop.country.whiteGlove ?? false),
      },
    ],
  };
}

/**
 * Where the country has no white glove service, the filter leaves sell_back as the only way to
 * sell. The two landing pages below are sent in either case.
 */
const buildEnglish = (site: Site) => ({
  MainLanding: [
    {
      section_title: 'Ways to sell',
      sellback_text: 'Bought it from us? We buy it back, for credits, in one tap.',
      sellback_link_text: 'See how it works',
      Section: [
        {
          method: 'sell_to_corvane',
          requirements: ['A bag or watch from our catalogue', 'In good condition'],
          conjunction: 'and',
          button: 'GET AN OFFER',
        },
        {
          method: 'sell_back',
          requirements: ['A piece you bought here'],
          conjunction: 'or',
          button: 'SELL IT BACK',
        },
        {
          method: 'white_glove',
          requirements: ['Any piece from an accepted designer', 'Worth SGD 500 or more'],
          conjunction: 'and',
          button: 'LET US SELL IT',
        },
      ].filter(({ method }) => method === 'sell_back' || site.shop.country.whiteGlove),
    },
  ],
  SellCatalogLanding: [
    {
      button_text: 'FIND YOUR PIECE',
      Section1: [
        {
          title: 'How it works',
          footer: 'Paid in credits within two days of our check.',
          Steps: [
            { title: 'Find it', description: 'Look for your piece in the catalogue.', note: '' },
            {
              title: 'Grade it',
              description: 'Tell us its condition.',
              note: 'Be fair: we check.',
            },
            { title: 'Send it', description: 'We collect it free of charge.', note: '' },
          ],
        },
      ],
      Section2: [
        {
          title: 'Sell one, choose the next',
          selling_text: 'Sell this',
          buying_text: 'and buy one of these',
          conjunction: 'or',
          Products: EXAMPLES.map((product) => buildExample(product, site)),
        },
      ],
    },
  ],
  WhiteGlovesLanding: [buildWhiteGlove(site)],
});

/** The sell tab's texts, by language; each body is JSON text, as the content team keeps it. */
export function buildSellServices(site: Site) {
  // The body is a string inside the answer, so a client has to parse it a second time.
  return [{ data_value: { en: { body: JSON.stringify(buildEnglish(site)) } } }];
}
