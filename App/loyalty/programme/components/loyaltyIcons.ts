/*
 * Finds the picture for a tier or a benefit by its name and by whether it is lit. Two constant
 * maps hold the pictures, and one curried function turns each map into a finder. An unknown name
 * gives undefined, which callers must be ready for.
 */
import type { ImageSourcePropType } from 'react-native';

/** Benefits that every tier has need no second picture. */
type IconMap = Record<string, { enable: ImageSourcePropType; disabled?: ImageSourcePropType }>;

/**
 * The keys are the values of `LoyaltyTierName`. A tier under another name has no picture, and
 * LoyaltyTierTabs then draws its tab with the title alone. Every path is written out in full
 * because Metro resolves `require` calls while bundling and cannot follow a path put together at
 * run time.
 */
const tabIconMap: IconMap = {
  member: {
    enable: require('../../../res/images/member-enabled.png'),
    disabled: require('../../../res/images/member-disabled.png'),
  },
  solitaire: {
    enable: require('../../../res/images/solitaire-enabled.png'),
    disabled: require('../../../res/images/solitaire-disabled.png'),
  },
  black: {
    enable: require('../../../res/images/black-enabled.png'),
    disabled: require('../../../res/images/black-disabled.png'),
  },
};

/**
 * Keys are matched exactly, case included, so a new benefit needs its own entry here before a
 * picture can be found for it. Leave `disabled` out when one picture serves both states.
 */
const contentIconMap: IconMap = {
  earn_credits: { enable: require('../../../res/images/loyalty-credits-active.png') },
  arrival_updates: { enable: require('../../../res/images/loyalty-arrival-active.png') },
  member_promotions: { enable: require('../../../res/images/loyalty-promotions-active.png') },
  welcome_coupons: {
    enable: require('../../../res/images/loyalty-coupons-active.png'),
    disabled: require('../../../res/images/loyalty-coupons-inactive.png'),
  },
  first_dibs: {
    enable: require('../../../res/images/loyalty-first-dib-active.png'),
    disabled: require('../../../res/images/loyalty-first-dib-inactive.png'),
  },
  access_secret: {
    enable: require('../../../res/images/loyalty-access-to-events-active.png'),
    disabled: require('../../../res/images/loyalty-access-to-events-inactive.png'),
  },
  birthday_month: {
    enable: require('../../../res/images/loyalty-birthday-month-savings-active.png'),
    disabled: require('../../../res/images/loyalty-birthday-month-savings-inactive.png'),
  },
  whitegloves_commission: {
    enable: require('../../../res/images/loyalty-white-glove-active.png'),
    disabled: require('../../../res/images/loyalty-white-glove-inactive.png'),
  },
  sellback_value: {
    enable: require('../../../res/images/loyalty-sell-back-active.png'),
    disabled: require('../../../res/images/loyalty-sell-back-inactive.png'),
  },
  business_day_return: {
    enable: require('../../../res/images/loyalty-14-days-returns-active.png'),
    disabled: require('../../../res/images/loyalty-14-days-returns-inactive.png'),
  },
  next_day_delivery: {
    enable: require('../../../res/images/loyalty-nextday-delivery-active.png'),
    disabled: require('../../../res/images/loyalty-nextday-delivery-inactive.png'),
  },
  private_hotline: {
    enable: require('../../../res/images/loyalty-private-hotline-active.png'),
    disabled: require('../../../res/images/loyalty-private-hotline-inactive.png'),
  },
  private_viewing: {
    enable: require('../../../res/images/loyalty-private-viewing-on-demand-active.png'),
    disabled: require('../../../res/images/loyalty-private-viewing-on-demand-inactive.png'),
  },
  personalised_events: {
    enable: require('../../../res/images/personalised-events-active.png'),
    disabled: require('../../../res/images/personalised-events-disable.png'),
  },
  firstinline_offline_events: {
    enable: require('../../../res/images/first-in-line-active.png'),
    disabled: require('../../../res/images/first-in-line-disable.png'),
  },
  vip_facebook_group: {
    enable: require('../../../res/images/facebook-vip-active.png'),
    disabled: require('../../../res/images/facebook-vip-disable.png'),
  },
  priority_customer_service: {
    enable: require('../../../res/images/priority-customer-service-active.png'),
    disabled: require('../../../res/images/priority-customer-service-disable.png'),
  },
};

/**
 * Takes the map first and returns the finder, so that both exports share one rule for unknown
 * names and for a second picture that is left out.
 */
const findIn = (icons: IconMap) => (name: string, isEnabled: boolean) => {
  // Tier names come from the server's content and may be missing from the map. Without this check,
  // destructuring the undefined entry would throw during rendering. `hasOwn` also keeps a name
  // such as 'toString' from matching what the object inherits.
  if (!Object.hasOwn(icons, name)) {
    return undefined;
  }
  // The default steps in when `disabled` is absent: 'earn_credits' gives its one picture whether
  // enabled or not, while 'first_dibs' gives the inactive picture when not enabled.
  const { enable, disabled = enable } = icons[name];
  return isEnabled ? enable : disabled;
};

export const findTierIcon = findIn(tabIconMap);
export const findBenefitIcon = findIn(contentIconMap);
