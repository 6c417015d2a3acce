/*
 * Collects the brand logos as finished SVG markup, one row for each picture. The path data of a
 * logo comes from getBrandMark; mark scales and centres it, and onDisc lays a white one over a
 * coloured circle. Both helpers run while the table is being built, as the module loads, so the
 * helpers and the colour constants have to stand above it.
 */
import { getBrandMark } from '../marketplace/pictures/getBrandMark.ts';

/**
 * Shrinks about the centre of the 24 grid: size 20 gives translate 2 and scale 0.833, so the logo
 * spans 2 to 22 with equal margins.
 */
const mark = (name, fill, size = 24) =>
  `<path transform="translate(${12 - size / 2} ${12 - size / 2}) scale(${size / 24})" d="${getBrandMark(name)}" fill="${fill}"/>`;
/**
 * The circle comes first so that the logo paints over it. At size 13 the logo spans 5.5 to 18.5,
 * well inside the disc.
 */
const onDisc = (name, colour) =>
  `<circle cx="12" cy="12" r="12" fill="${colour}"/>${mark(name, '#ffffff', 13)}`;

const whatsapp = '#25d366';
const line = '#06c755';
const wechat = '#07c160';
const contact = 'Contact rows';
const share = 'Share rows (50 by 50)';

/** [file, size, drawing on a 24 grid, ground, use] */
export const brands = [
  ['whatsapp_icon', 20, mark('whatsapp', whatsapp), 'white', `${contact}: WhatsApp on phones`],
  ['whatsapp_icon_large', 30, mark('whatsapp', whatsapp), 'white', `${contact}: WhatsApp on tablets; Drop a Hint`],
  ['line_icon', 20, mark('line', line), 'white', `${contact}: LINE on phones`],
  ['line_icon_large', 30, mark('line', line), 'white', `${contact}: LINE on tablets`],
  ['wechat_icon_small', 20, mark('wechat', wechat), 'white', `${contact}: WeChat on phones`],
  ['wechat_icon', 30, mark('wechat', wechat), 'white', `${contact}: WeChat on tablets`],
  ['icon-login-facebook', 50, mark('facebook', '#ffffff', 20), 'photo', 'Sign-in: by Facebook (50; 38 in the blue bar)'],
  ['icon-login-apple', 50, mark('apple', '#ffffff', 20), 'photo', 'Sign-in: by Apple'],
  ['icon-payment-paypal', 25, mark('paypal', '#222222', 20), 'white', 'Checkout, head of a payment group: PayPal'],
  ['icon-payment-paypal-disabled', 25, mark('paypal', '#bbbbbb', 20), 'white', 'Checkout, head of a payment group: PayPal, not offered'],
  ['icon-social-media-facebook-white', 50, onDisc('facebook', '#3b579d'), 'white', `${share}: Facebook`],
  ['icon-social-media-whatsapp', 50, onDisc('whatsapp', whatsapp), 'white', `${share}: WhatsApp`],
  ['icon-social-media-twitter', 50, onDisc('x', '#222222'), 'white', `${share}: Twitter`],
  ['icon-social-media-instragram', 50, onDisc('instagram', '#d6336c'), 'white', `${share}: Instagram`],
  ['icon-social-media-weibo', 50, onDisc('sinaweibo', '#e6162d'), 'white', `${share}: Weibo`],
  ['icon-social-media-wechat', 50, onDisc('wechat', wechat), 'white', `${share}: WeChat`],
  ['icon-social-media-qq', 50, onDisc('qq', '#1080cc'), 'white', `${share}: QQ`],
];
