/*
 * Serves the storefront's web pages as HTML. A path is looked up among the fixed pages first, then
 * as a marketing address, and last as a product address; what matches none of them gets a 404 page
 * in the same layout. Addresses without "/web" are redirected there if they begin with a known
 * locale.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { buildNotFound } from '../apiFailure';
import { SHOPS, convertPrice, type Shop } from '../data/countries';
import { buildProductImage } from '../data/productRows';
import { getProduct } from '../data/products';
import { WEB_PAGES, type WebPage } from '../data/webPages';
import { STYLE_SHEET, buildPage, escapeHtml } from '../html';
import { getOrigin } from '../site';

const MARKETING: WebPage = {
  title: 'From our editors',
  intro: 'What we would put into our own bags this season.',
  sections: [
    {
      title: 'One good bag',
      text: 'Choose the leather first, the size second and the colour last. Grained calfskin forgives most, and a top handle never goes out of fashion.',
    },
    {
      title: 'One good watch',
      text: 'Steel, thirty-six millimetres, a strap you can change yourself.',
    },
  ],
};

/** An app in a browser can't see where its frame has got to, unless the page tells it. */
const TELL_ADDRESS = '<script>parent.postMessage(location.href, "*")</script>';

/**
 * Sections about selling back appear only for a shop whose country buys back, so a call without a
 * shop leaves them out. Titles and texts are escaped here because they are put straight into
 * markup.
 */
function buildTextPage({ title, intro, sections }: WebPage, shop?: Shop): string {
  const texts = sections
    .filter(({ isAboutSellBack }) => !isAboutSellBack || shop?.country.buysBack)
    .map(
      (section) =>
        `<h2${section.id ? ` id="${section.id}"` : ''}>${escapeHtml(section.title)}</h2>` +
        `<p>${escapeHtml(section.text)}</p>`,
    );
  const opening = intro ? `<p class="intro">${escapeHtml(intro)}</p>` : '';
  return buildPage(title, `<h1>${escapeHtml(title)}</h1>${opening}${texts.join('')}`);
}

/** A product's web address ends with its id. */
function buildProductWebPage(
  path: string,
  shop: Shop | undefined,
  origin: string,
): string | undefined {
  // Takes six to ten digits after the last hyphen: "leather-bag-1234567" gives 1234567. Other
  // paths give undefined, which ends in the check below.
  const product = getProduct(/-(\d{6,10})$/.exec(path)?.[1]);
  // Without a shop there is no currency to show the price in, so an unknown locale finds no
  // product page.
  if (!product || !shop) {
    return undefined;
  }
  const price = convertPrice(product.price, shop).toLocaleString('en');
  return buildPage(
    product.title,
    `<img src="${escapeHtml(buildProductImage(product, origin))};width=1000" alt="">` +
      `<h1>${escapeHtml(product.title)}</h1>` +
      `<p class="intro">${escapeHtml(product.designer.name)}</p>` +
      `<p>${shop.country.currency} ${price}</p>`,
  );
}

/** Pages of the storefront, as the clients show them in a web view. */
export function registerPageRoutes(server: FastifyInstance) {
  const answerPage = (request: FastifyRequest, reply: FastifyReply) => {
    const { locale = '', '*': rest = '' } = request.params as Record<string, string>;
    // Drops one closing slash, so that "name/" and "name" lead to the same page.
    const path = rest.replace(/\/$/, '');
    const shop = SHOPS.get(locale);
    // Matches "mkt", "mkt/spring" and "mkt-app/spring", but not "mktspring". They all show the
    // same page.
    const marketing = /^mkt(-app)?(\/|$)/.test(path) ? MARKETING : undefined;
    // The own-property check keeps inherited names such as "constructor" from passing for pages.
    // An exact entry wins over the marketing page.
    const known = Object.hasOwn(WEB_PAGES, path) ? WEB_PAGES[path] : marketing;
    const page = known
      ? buildTextPage(known, shop)
      : buildProductWebPage(path, shop, getOrigin(request));
    if (page) {
      // Only the page that ends a payment reports its address to the surrounding frame.
      const script = path === 'checkout/thankyou' ? TELL_ADDRESS : '';
      return reply.type('text/html; charset=utf-8').send(page + script);
    }
    const lost = {
      title: 'Not here',
      sections: [{ title: 'Sorry', text: 'This page has moved.' }],
    };
    return reply.code(404).type('text/html; charset=utf-8').send(buildTextPage(lost));
  };
  server.get('/web/:locale/*', answerPage);

  // Shared links have no "/web": they are those of the public shop.
  server.get('/:locale/*', (request, reply) => {
    const { locale = '', '*': rest = '' } = request.params as Record<string, string>;
    // This route catches any path of two or more parts that no other route claims, so an unknown
    // first part must end in a 404 rather than a redirect.
    if (!SHOPS.has(locale)) {
      throw buildNotFound(request.url);
    }
    return reply.redirect(`/web/${locale}/${rest}`);
  });

  // The forms of the white-glove service go to a form provider, which says nothing but "received".
  server.post('/forms/white-glove/:country', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(buildPage('Received', '<h1>Thank you</h1>')),
  );

  server.get('/storefront.css', (_request, reply) => reply.type('text/css').send(STYLE_SHEET));
}
