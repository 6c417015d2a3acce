/** The sell tab's texts, by language; each body is JSON text, as the content team keeps it. */
const ENGLISH = {
  MainLanding: [
    {
      section_title: 'Three ways to sell',
      sellback_text: 'Bought it from us? We buy it back, for credits, in one tap.',
      sellback_link_text: 'SEE MY ITEMS',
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
      ],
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
          Products: [] as unknown[],
        },
      ],
    },
  ],
};

export const SELL_SERVICES = [{ data_value: { en: { body: JSON.stringify(ENGLISH) } } }];
