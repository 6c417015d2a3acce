/** Banners and hero pictures: the table of their names, sizes and what they show. */
import { drawScene } from './drawScene.mjs';

/**
 * Width of the first picture that `both` makes. The caller passes heights only, so the sign-in
 * pair starts as 414 by 896; changing this number changes the proportions of each phone half made
 * by `both`. The size-chart entries further down write 414 out themselves and would stay as they
 * are.
 */
const phone = 414;
/**
 * Width of the second picture in a `both` pair: heights [896, 1024] give a tablet picture of 1024
 * by 1024, a square, beside the tall phone one. One setting therefore has to suit two quite
 * different proportions.
 */
const tablet = 1024;

/**
 * Makes one table entry. `use` and `type` are kept as plain data on the entry for whoever reads
 * the table, and neither is handed to the drawing. `type` falls back to 'jpg', so only the entries
 * that differ name 'png'. `setting` is not kept as a field; it lives on in the closure of `svg`.
 */
const scene = (name, width, height, use, setting, type = 'jpg') => ({
  name,
  width,
  height,
  type,
  use,
  // Drawing waits until `svg()` is called, so importing the table draws nothing, and each call
  // draws again because no result is stored. `setting` is spread last: a `name`, `width` or
  // `height` in it would win over the entry's own, so settings hold just `kind` and, for some,
  // `shade`. For 'bitmap1' the call receives name 'bitmap1', width 172, height 110, kind
  // 'atelier-leather' and shade true.
  svg: () => drawScene({ name, width, height, ...setting }),
});

/** A phone and a tablet picture of the same scene. */
const both = (names, heights, use, setting, types = ['jpg', 'jpg']) => [
  scene(names[0], phone, heights[0], `${use} (phones, as wide as the window)`, setting, types[0]),
  scene(names[1], tablet, heights[1], `${use} (tablets, as wide as the window)`, setting, types[1]),
];

/**
 * One flat list: `both` returns two entries, hence the spread, while `scene` adds one. No name
 * occurs twice, but a `kind` may: 'vip' is drawn at four sizes, and 'atelier-leather' at 172 by
 * 110 with `shade` and at 140 by 84 without. A change to how a kind is drawn thus shows in each
 * picture that uses it. In a pair, names, heights and types go by position, phone first: ['png',
 * 'jpg'] makes 'pre-login-banner' a png of 414 by 200 and 'tablet-pre-login' a jpg of 1024 by 300.
 */
export const scenes = [
  ...both(['loginscreen-8877-a', 'loginscreen-8877-a-tablet'], [896, 1024], 'Sign-in pages: the whole background, white texts over it', { kind: 'night' }),
  ...both(['pre-login-banner', 'tablet-pre-login'], [200, 300], 'Account page, guests: behind the dark greeting and two buttons', { kind: 'greeting' }, ['png', 'jpg']),
  ...both(['login-banner', 'tablet-post-login'], [100, 150], 'Account page, members: behind the dark greeting', { kind: 'silk' }, ['png', 'jpg']),
  ...both(['maintenance-bg', 'maintenance-bg-tablet'], [896, 1024], 'Update and holding page: background, black texts in its upper part', { kind: 'pause' }),
  ...both(['product-listing-404-banner', 'product-listing-404-banner-tablet'], [340, 400], 'Listing not found: black text at the left half, the picture speaks at the right', { kind: 'mismatch' }, ['png', 'jpg']),
  ...both(['product-listing-event-404-banner', 'product-listing-event-404-banner-tablet'], [340, 400], 'Event not found: white text over it', { kind: 'event-over' }, ['png', 'jpg']),
  ...both(['shop-event', 'shop-event-tablet'], [140, 240], 'Listing not found: link to events, black title in its middle', { kind: 'event' }),
  ...both(['shop-outlet', 'shop-outlet-tablet'], [140, 240], 'Listing not found: link to the outlet, white title in its middle', { kind: 'outlet' }),
  ...both(['shop-sale', 'shop-sale-tablet'], [140, 240], 'Listing not found: link to the sale, white title in its middle', { kind: 'sale' }),
  scene('vip-access-only-modal-bg', 335, 440, 'Members only, guests on phones: white texts and a button on its lower half', { kind: 'vip' }),
  scene('vip-access-only-modal-bg-for-authenticated-user', 335, 400, 'Members only, signed in on phones: white texts on its lower half', { kind: 'vip' }),
  scene('vip-access-only-modal-bg-tablet', 600, 460, 'Members only, guests on tablets', { kind: 'vip' }),
  scene('vip-access-only-modal-bg-tablet-for-authenticated-user', 600, 420, 'Members only, signed in on tablets', { kind: 'vip' }),
  ...both(['membership-bg', 'membership-tablet-bg'], [320, 420], 'Loyalty page: header, white title at its bottom', { kind: 'membership' }),
  ...both(['social-gifting-banner', 'social-gifting-banner-tablet'], [150, 351], 'Game and giveaway: banner without text', { kind: 'gifting' }),
  ...both(['credits-banner', 'credits-banner-tablet'], [220, 260], 'Credits: behind black figures', { kind: 'credits' }),
  ...both(['gift-card-banner', 'gift-card-banner-tablet'], [240, 360], 'Gift card: black amount at the right (phones) or middle (tablets)', { kind: 'gift-card' }),

  ...both(['sellback-listing-banner', 'tablet-pre-login-2'], [260, 260], 'Sell hub: behind a centred block of black text', { kind: 'sell-hub' }, ['png', 'png']),
  scene('sell-landing-banner', 768, 330, 'Sell services: banner as wide as the screen', { kind: 'sell-landing' }),
  scene('banner-whiteglove', 335, 234, 'Sell services: white glove (335 by 234)', { kind: 'white-glove' }),
  scene('banner-sell-catalog', 335, 234, 'Sell services: sell catalogue and sell back (335 by 234)', { kind: 'sell-catalog' }),
  ...both(['sellcatalog-header', 'sellcatalog-header-tablet'], [164, 351], 'Sell catalogue: header without text', { kind: 'sell-catalog' }),
  ...both(['sellback-info-header', 'sellback-info-header-tablet'], [200, 351], 'Sell-back information: header without text', { kind: 'sell-back' }),
  ...both(['startselling', 'whitegloves-footer-tablet'], [300, 340], 'White glove: footer; invitation over the upper part (phones) or the right 46% (tablets), black text', { kind: 'start-selling' }),
  scene('white-glove-benefit-header', 768, 307, 'White glove, benefits: header, 0.4 of the width high', { kind: 'white-glove' }),
  scene('white-glove-how-work-header', 768, 307, 'White glove, how it works: header, 0.4 of the width high', { kind: 'white-glove-box' }),

  scene('bitmap1', 172, 110, 'Ateliers on phones: leather; white text in its middle', { kind: 'atelier-leather', shade: true }, 'png'),
  scene('bitmap2', 172, 110, 'Ateliers on phones: jewellery; white text in its middle', { kind: 'atelier-jewellery', shade: true }, 'png'),
  scene('bitmap3', 172, 110, 'Ateliers on phones: watches; white text in its middle', { kind: 'atelier-watch', shade: true }, 'png'),
  scene('bitmap4', 172, 110, 'Ateliers on phones: our experts; white text in its middle', { kind: 'atelier-expert', shade: true }, 'png'),
  scene('leather-atelier', 140, 84, 'Ateliers on tablets: leather; text at its right', { kind: 'atelier-leather' }),
  scene('jewellery-atelier', 140, 84, 'Ateliers on tablets: jewellery; text at its right', { kind: 'atelier-jewellery' }),
  scene('watch-atelier', 140, 84, 'Ateliers on tablets: watches; text at its right', { kind: 'atelier-watch' }),
  scene('our-expert', 140, 84, 'Ateliers on tablets: our experts; text at its right', { kind: 'atelier-expert' }),

  scene('home-women', 62, 62, 'Home, round shortcuts (62 across): women', { kind: 'circle-women' }, 'png'),
  scene('home-men', 62, 62, 'Home, round shortcuts: men', { kind: 'circle-men' }, 'png'),
  scene('new-in', 62, 62, 'Home, round shortcuts: new in', { kind: 'circle-new' }, 'png'),
  scene('in-demand', 62, 62, 'Home, round shortcuts: in demand and boutiques', { kind: 'circle-demand' }, 'png'),
  scene('home-sale', 62, 62, 'Home, round shortcuts: outlet and pre-order', { kind: 'circle-sale' }, 'png'),
  scene('home-brand-new', 62, 62, 'Home, round shortcuts: pre-owned', { kind: 'circle-preowned' }, 'png'),

  scene('bag-size', 414, 300, 'Size chart: bag with its measures (as wide as the window)', { kind: 'size-bag' }),
  scene('women-wallet', 414, 260, "Size chart: women's wallet with its measures", { kind: 'size-women-wallet' }),
  scene('men-wallet', 414, 260, "Size chart: men's wallet with its measures", { kind: 'size-men-wallet' }, 'png'),
  scene('price-dropdown', 335, 200, 'White-glove questions: how a price steps down over the weeks', { kind: 'price-steps' }),
];
