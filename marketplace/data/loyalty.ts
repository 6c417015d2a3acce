import type { Site } from '../site';
import type { Account } from '../state';
import type {
  LoyaltyBenefitInfo,
  LoyaltyContent,
  LoyaltyFaqContent,
} from '../../App/loyalty/programme/logic/LoyaltyContent';

const TIERS = ['member', 'solitaire', 'black'];
const CREDIT_PERCENTS = [1, 2, 3];

/** How much of what a member pays comes back as credits. */
export function getCreditPercent({ memberType }: Pick<Account, 'memberType'>): number {
  return CREDIT_PERCENTS[TIERS.indexOf(memberType?.toLowerCase() ?? 'member')]!;
}

/** A benefit's value in each tier; "dot" where the tier doesn't have it. */
type Values = string[];
const ALL: Values = ['tick', 'tick', 'tick'];
const FROM_SOLITAIRE: Values = ['dot', 'tick', 'tick'];
const BLACK_ONLY: Values = ['dot', 'dot', 'tick'];

const buildTable = (Display: string, rows: [string, string][]) => ({
  Display,
  Items: rows.map(([left, right]) => ({ Display: left, Value: right })),
});

const CREDITS: LoyaltyBenefitInfo = {
  Title: 'Earn credits',
  SectionTitle: 'A part of every purchase comes back to you',
  Descriptions: [
    {
      Display: 'Credits reach your account once the time for returns has passed.',
      Commissions: [
        buildTable(
          'Credits by tier',
          ['Member', 'Solitaire', 'Black'].map((tier, index) => [
            tier,
            `${CREDIT_PERCENTS[index]}% of what you paid`,
          ]),
        ),
      ],
    },
  ],
  Term: 'Credits hold for a year. Delivery, duties and e-gift cards earn none.',
};

const COMMISSION: LoyaltyBenefitInfo = {
  Title: 'White glove commission',
  SectionTitle: 'Keep more of what your pieces sell for',
  Descriptions: [
    {
      Display:
        'We collect, photograph and sell for you, at a commission that falls with your tier.',
      Commissions: [
        buildTable('Solitaire', [
          ['Below SGD 3,000', '23% in place of 25%'],
          ['From SGD 3,000', '18% in place of 20%'],
        ]),
        buildTable('Black', [
          ['Below SGD 3,000', '20% in place of 25%'],
          ['From SGD 3,000', '15% in place of 20%'],
        ]),
      ],
    },
  ],
  Term: 'Your tier on the day of the sale counts.',
};

const BENEFITS: [name: string, caption: string, values: Values, info?: LoyaltyBenefitInfo][] = [
  ['spend', 'Spend & sell per year', ['Free to join', 'SGD 10,000', 'By invitation']],
  [
    'earn_credits',
    'Credits on every purchase',
    CREDIT_PERCENTS.map((percent) => `${percent}%`),
    CREDITS,
  ],
  ['arrival_updates', 'News of new arrivals', ALL],
  ['member_promotions', 'Members-only promotions', ALL],
  ['welcome_coupons', 'Welcome coupons', ALL],
  ['first_dibs', 'First dibs on rare pieces', FROM_SOLITAIRE],
  ['access_secret', 'Access to secret sales', FROM_SOLITAIRE],
  ['birthday_month', 'Birthday month savings', ['dot', '5%', '10%']],
  ['whitegloves_commission', 'Lower white glove commission', FROM_SOLITAIRE, COMMISSION],
  ['sellback_value', 'Higher sell back value', ['dot', '+2%', '+5%']],
  ['business_day_return', 'Returns within 14 business days', FROM_SOLITAIRE],
  ['priority_customer_service', 'Priority customer care', FROM_SOLITAIRE],
  ['vip_facebook_group', 'The collectors’ group', FROM_SOLITAIRE],
  ['next_day_delivery', 'Free next-day delivery', BLACK_ONLY],
  ['private_hotline', 'Private hotline', BLACK_ONLY],
  ['private_viewing', 'Private viewings on demand', BLACK_ONLY],
  ['personalised_events', 'Personalised events', BLACK_ONLY],
  ['firstinline_offline_events', 'First in line at our sales', BLACK_ONLY],
];

/** What a benefit makes better isn't there in every country. */
const NEEDS: Record<string, 'whiteGlove' | 'buysBack' | undefined> = {
  whitegloves_commission: 'whiteGlove',
  sellback_value: 'buysBack',
};

export function buildLoyalty({ shop: { country } }: Site): LoyaltyContent {
  const offered = BENEFITS.filter(([name]) => {
    const service = NEEDS[name];
    return !service || country[service];
  });
  return {
    Data: {
      Users: TIERS.map((tier, column) => ({
        Name: tier,
        Display: tier.toUpperCase(),
        Items: offered.map(([Name, Display, values, info]) => ({
          Name,
          Display,
          Value: values[column],
          IsEnabled: values[column] !== 'dot',
          Modals: info && [info],
        })),
      })),
    },
  };
}

export const LOYALTY_FAQ: LoyaltyFaqContent = {
  Data: {
    Items: [
      {
        Question: 'How do I join Corvane Rewards?',
        Value: 'Everybody with a Corvane account is a member, from the first day and at no cost.',
      },
      {
        Question: 'How do I reach the next tier?',
        Value:
          'What you buy and what you sell with us over twelve months are added up. From SGD 10,000 you become Solitaire; Black is by invitation.',
      },
      {
        Question: 'How long does my tier last?',
        Value: 'For twelve months from the day on which you reached it.',
      },
      {
        Question: 'Do returns count?',
        Value: 'No. A piece that you return is taken off your year’s total, with its credits.',
      },
    ],
  },
};
