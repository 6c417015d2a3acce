/**
 * Holds the texts of the storefront's own pages as data, apart from any layout. WEB_PAGES maps a
 * path to a page, and a page is a title, sometimes an introduction, and a list of titled sections.
 * Nothing is computed here: the sections stand in reading order and are the same for every
 * country. The one exception is marked in the data, as the flag for sell back tells the reader of
 * a page which section to leave out.
 */
interface Section {
  /**
   * Set on four questions of the faq page, such as faq_returns, and absent elsewhere, so code that
   * reads it must cope with undefined. It is a plain string: renaming one breaks whatever refers
   * to it by that text, and the compiler won't notice.
   */
  id?: string;
  title: string;
  /**
   * Plain text without markup. Some texts hold straight quotation marks, as around "My orders", so
   * they have to go through escapeHtml before they become part of the body that buildPage inserts
   * as it is.
   */
  text: string;
  /** Left out where we don't buy back. */
  isAboutSellBack?: boolean;
}

/**
 * The key of a page is its path without a leading slash, and it may have several parts, as in
 * checkout/thankyou. A path that has no page gives undefined, although the type of WEB_PAGES
 * promises a page for any string, so look-ups need a check.
 */
export interface WebPage {
  title: string;
  /**
   * Left out on pages that go straight to their sections, such as faq and loyalty. Test for it
   * before drawing a paragraph, or an empty one appears.
   */
  intro?: string;
  /**
   * Each page has at least one section; wechat and checkout/thankyou have exactly one. When the
   * sell-back section is dropped, filter into a new list: these arrays are shared by all requests,
   * and removing an entry here would remove it for every country.
   */
  sections: Section[];
}

/** The storefront's own pages, by path. */
export const WEB_PAGES: Record<string, WebPage> = {
  'mkt-app/app-whiteglove-faq': {
    title: 'White Glove',
    sections: [
      {
        title: 'What does it cost?',
        text: 'Nothing until your piece is sold. Then we keep a share of its price: the higher the price, the smaller the share.',
      },
      {
        title: 'Who sets the price?',
        text: 'You do. Our specialists make an offer, which you accept or answer with a price of your own.',
      },
      {
        title: 'And if it does not sell?',
        text: 'Lower the price, take our offer in credits, or have it brought home free of charge.',
      },
    ],
  },
  faq: {
    title: 'Questions and answers',
    sections: [
      {
        title: 'Is everything authentic?',
        text: 'Yes. New pieces come from the boutiques that the houses supply; pre-owned pieces are examined by our own specialists. Should a piece ever prove otherwise, you have your money back, whenever that is.',
      },
      {
        title: 'When does my order arrive?',
        text: 'Most boutiques ship within two working days. You see the estimate on every product page, and follow the parcel under "My orders".',
      },
      {
        id: 'faq_returns',
        title: 'How do I return something?',
        text: 'Within fourteen days of delivery: open the order, choose "Return" and tell us when to come. We collect free of charge in Singapore. Pieces from the outlet can’t be returned.',
      },
      {
        id: 'faq_sellback',
        isAboutSellBack: true,
        title: 'What is sell back?',
        text: 'Many bags and watches can be sold back to us within a year, at an amount you know from the first day. You are paid in credits two days after we have checked the piece.',
      },
      {
        id: 'faq_privateviewing',
        title: 'What is a private viewing?',
        text: 'Pieces from SGD 5,000 can be seen and tried on at our atelier in Singapore. Ask for an appointment on the product page.',
      },
      {
        id: 'faq_campaign',
        title: 'How does the giveaway work?',
        text: 'Every friend who opens your link adds to your winnings, once. Redeem them at the cashier of the warehouse sale, on a purchase of SGD 500 or more.',
      },
      {
        title: 'Which cards do you take?',
        text: 'Visa, Mastercard and American Express, and, by country, bank transfer and instalments.',
      },
    ],
  },
  'terms-of-use': {
    title: 'Terms of use',
    intro: 'In force since 1 January.',
    sections: [
      {
        title: 'Who sells to you',
        text: 'Each piece is sold by the boutique named on its page. We bring you together, take the payment and see to it that what arrives is what you ordered.',
      },
      {
        title: 'Prices',
        text: 'Prices include duties and taxes for the country that you shop in. Promotions can’t be combined unless we say so.',
      },
      {
        title: 'Your account',
        text: 'Keep your password to yourself. Credits belong to the account that earned them and are valid for one year.',
      },
    ],
  },
  'privacy-policy': {
    title: 'Privacy policy',
    sections: [
      {
        title: 'What we keep',
        text: 'Your name, addresses and orders, for as long as you have an account and the law asks us to. Card numbers are kept by the payment provider, never by us.',
      },
      {
        title: 'Whom we tell',
        text: 'The boutique and the courier of your order, so that they can do their part. Nobody else, unless you ask us to.',
      },
      {
        title: 'Your say',
        text: 'Ask client care for a copy of what we know about you, or to have it removed.',
      },
    ],
  },
  'about-us': {
    title: 'About us',
    intro: 'Luxury, from the first owner to the third.',
    sections: [
      {
        title: 'Forty boutiques, one bag',
        text: 'Corvane began with one cabinet of handbags in Singapore. Today more than forty boutiques on four continents sell through it, new pieces next to pre-owned ones.',
      },
      {
        title: 'The atelier',
        text: 'Behind the shop stands an atelier of eleven: leather workers, watchmakers and a gemmologist. Nothing pre-owned passes them unseen.',
      },
    ],
  },
  wechat: {
    title: 'Corvane on WeChat',
    intro: 'Client care, in the chat that you already use.',
    sections: [{ title: 'Our account', text: 'Search for corvane-care, and write to us.' }],
  },
  layby: {
    title: 'Lay-by',
    intro: 'Choose today, pay in three parts.',
    sections: [
      {
        title: 'How it works',
        text: 'Pay a third at checkout, a third after thirty days and the rest after sixty. Your piece waits in our safe and leaves it the day you have paid.',
      },
      {
        title: 'If you change your mind',
        text: 'You get back what you paid, less ten per cent for keeping the piece.',
      },
    ],
  },
  loyalty: {
    title: 'The Corvane circle',
    sections: [
      {
        title: 'Member',
        text: 'One per cent of every purchase comes back as credits.',
      },
      {
        title: 'Solitaire',
        text: 'From SGD 10,000 a year: early access to events and free care for your leather.',
      },
      {
        title: 'Black',
        text: 'By invitation: private viewings at home, and the Black Salon.',
      },
    ],
  },
  'checkout/thankyou': {
    title: 'Thank you',
    sections: [
      { title: 'Your order', text: 'You find all about it under "My orders" in a moment.' },
    ],
  },
};
