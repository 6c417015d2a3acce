/*
 * Defines the loyalty tiers and everything that follows from them: the credits on a purchase, the
 * commission on a sale, and the table of benefits with its explanations. TIERS is the common
 * source, and its order matters, because the values of a benefit are matched to tiers by position.
 * The explanatory tables are worked out from the same figures at load, and buildLoyalty adapts the
 * result to the shop's country.
 */
import type { Site } from '../site';
import type { Account } from '../state';
import type {
  LoyaltyBenefitInfo,
  LoyaltyContent,
  LoyaltyFaqContent,
} from '../../App/loyalty/programme/logic/LoyaltyContent';

/** Percentages: what comes back of a purchase, and by how much our commission is lower. */
const TIERS = [
  { name: 'Member', credits: 1, commissionCut: 0, hasFreeDelivery: false },
  { name: 'Solitaire', credits: 2, commissionCut: 2, hasFreeDelivery: false },
  { name: 'Black', credits: 3, commissionCut: 5, hasFreeDelivery: true },
];

/**
 * The name must match exactly, capitals included. Null or an unknown name gives the first tier, so
 * callers always get one.
 */
export const getTier = ({ memberType }: Pick<Account, 'memberType'>) =>
  TIERS.find(({ name }) => name === memberType) ?? TIERS[0]!;

/** Our share of what we sell for a member, by the selling price in Singapore dollars. */
export const COMMISSIONS = [
  { from: 500, to: 3000, percent: 25 },
  { from: 3000, to: 20000, percent: 20 },
];

/**
 * Takes the first band whose upper limit lies above the price; `from` is not checked. 2,999 falls
 * into the 25 percent band and 3,000 into the 20 percent one. A price below 500 gets the first
 * band, and one of 20,000 or more the last. The tier's cut is in percentage points, so Black pays
 * 15 percent at 3,000.
 */
export function getCommissionPercent(price: number, member: Pick<Account, 'memberType'>): number {
  const band = COMMISSIONS.find(({ to }) => price < to) ?? COMMISSIONS.at(-1)!;
  return band.percent - getTier(member).commissionCut;
}

/** A benefit's value in each tier; "dot" where the tier doesn't have it. */
type Values = string[];
/**
 * One value for each entry of TIERS, in the same order. A new tier needs a further value here, in
 * the two lists below and in the rows of BENEFITS that are written out.
 */
const ALL: Values = ['tick', 'tick', 'tick'];
const FROM_SOLITAIRE: Values = ['dot', 'tick', 'tick'];
const BLACK_ONLY: Values = ['dot', 'dot', 'tick'];

/**
 * Turns pairs into the rows of a popup's table, the left text as label and the right one as value.
 */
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
          TIERS.map(({ name, credits }) => [name, `${credits}% of what you paid`]),
        ),
      ],
    },
  ],
  Term: 'Credits hold for a year. Delivery, duties and e-gift cards earn none.',
};

/**
 * The first tier is left out because its cut is zero. Solitaire reads "18% in place of 20%" from
 * SGD 3,000.
 */
const COMMISSION: LoyaltyBenefitInfo = {
  Title: 'White glove commission',
  SectionTitle: 'Keep more of what your pieces sell for',
  Descriptions: [
    {
      Display:
        'We collect, photograph and sell for you, at a commission that falls with your tier.',
      Commissions: TIERS.slice(1).map(({ name, commissionCut }) =>
        buildTable(
          name,
          COMMISSIONS.map(({ from, percent }) => [
            `From SGD ${from.toLocaleString('en')}`,
            `${percent - commissionCut}% in place of ${percent}%`,
          ]),
        ),
      ),
    },
  ],
  Term: 'Your tier on the day of the sale counts.',
};

/**
 * `info` is the popup behind a benefit, and two rows have one. The name of the commission row is
 * also the key by which buildLoyalty finds it, so both must change together.
 */
const BENEFITS: [name: string, caption: string, values: Values, info?: LoyaltyBenefitInfo][] = [
  ['spend', 'Spend & sell per year', ['Free to join', 'SGD 10,000', 'By invitation']],
  ['earn_credits', 'Credits on every purchase', TIERS.map(({ credits }) => `${credits}%`), CREDITS],
  ['arrival_updates', 'News of new arrivals', ALL],
  ['member_promotions', 'Members-only promotions', ALL],
  ['welcome_coupons', 'Welcome coupons', ALL],
  ['first_dibs', 'First dibs on rare pieces', FROM_SOLITAIRE],
  ['access_secret', 'Access to secret sales', FROM_SOLITAIRE],
  ['birthday_month', 'Birthday month savings', ['dot', '5%', '10%']],
  ['whitegloves_commission', 'Lower white glove commission', FROM_SOLITAIRE, COMMISSION],
  ['priority_customer_service', 'Priority customer care', FROM_SOLITAIRE],
  ['vip_facebook_group', 'The collectors’ group', FROM_SOLITAIRE],
  ['next_day_delivery', 'Free delivery of every order', BLACK_ONLY],
  ['private_hotline', 'Private hotline', BLACK_ONLY],
  ['private_viewing', 'Private viewings at home', BLACK_ONLY],
  ['personalised_events', 'Personalised events', BLACK_ONLY],
  ['firstinline_offline_events', 'First in line at our sales', BLACK_ONLY],
];

export function buildLoyalty({ shop: { country } }: Site): LoyaltyContent {
  // The commission row is shown only where the country has the white glove service. Filtering
  // before the columns are built keeps the same rows in each tier.
  const offered = BENEFITS.filter(
    ([name]) => name !== 'whitegloves_commission' || country.whiteGlove,
  );
  // Turns the table round: BENEFITS has a row for each benefit, while the client gets a list for
  // each tier. `column` is the tier's position and picks its value from each row, so
  // "birthday_month" is "dot" and disabled for Member, "5%" for Solitaire and "10%" for Black. Any
  // value other than "dot" counts as enabled.
  return {
    Data: {
      Users: TIERS.map(({ name }, column) => ({
        Name: name.toLowerCase(),
        Display: name.toUpperCase(),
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

/**
 * These answers are fixed text: the SGD 10,000 and the rule of invitation also stand in the
 * "spend" row of BENEFITS, and a change to one does not reach the other.
 */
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
