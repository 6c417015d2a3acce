/*
 * Builds the rows of the profile's lists as data: a label, what a press does and, for contacts,
 * the text at the right end. Moves within the app go through the `go` callback that the caller
 * passes in, while most contacts open an external link. A row that doesn't apply is null, so
 * whoever draws a list has to skip the nulls.
 */
import type { ImageSourcePropType } from 'react-native';
import { getText } from '../../../core/common/getText';
import { isShowCorvaneRewards } from '../../../core/common/memberType';
import type { Country } from '../../../core/common/types/Configuration';
import type { Profile } from '../../../core/common/types/Profile';
import { FeatureFlags } from '../../../core/store/FeatureFlags';
import {
  getCorvaneEmail,
  getCorvaneLineID,
  getCorvanePhoneNumber,
  getCorvaneWechatUrl,
  getCorvaneWhatsAppNumber,
  getCountry,
} from '../../../core/store/StoreAccessors';
import { getWhatsAppUrl, goToExternalLink } from '../../../core/utils/links';
import { openContact } from '../../../core/utils/openContact';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import { getProfileLabel } from './getProfileLabel';

/** Its right end shows one of `text`, `icon` and `switch`, or else an arrow. */
export interface ProfileRow {
  label: string;
  onPress?: () => void;
  /** A row whose text is empty is left out. */
  text?: string;
  icon?: ImageSourcePropType;
  switch?: boolean;
  onValueChange?: (isOn: boolean) => void;
}

export type ProfileRows = (ProfileRow | null)[];

type Go = (route: RouteProps) => void;

/** As the profile writes them. */
const AFFILIATE_COUNTRIES = ['sg', 'id', 'my', 'au', 'th'];

/**
 * Every press passes a new shallow copy of the route, so two presses don't share one object.
 */
export function buildRouteRow(name: string, go: Go, route: RouteProps): ProfileRow {
  return { label: getProfileLabel(name), onPress: () => go({ ...route }) };
}

/**
 * The same label names the row and titles the page that it opens.
 */
function buildPageRow(name: string, go: Go, shortUri: string): ProfileRow {
  return buildRouteRow(name, go, { name: 'browseScreen', title: getProfileLabel(name), shortUri });
}

export function buildInformationRows(go: Go, isSignedIn: boolean, country?: Country): ProfileRows {
  const code = country?.IsoCode ?? '';
  return [
    isSignedIn ? buildRouteRow('notificationInbox', go, { name: 'notificationList' }) : null,
    buildPageRow('aboutCorvane', go, '/about-us'),
    buildPageRow('faq', go, '/faq'),
    FeatureFlags.isShowSellTab(code)
      ? buildRouteRow('sellWithCorvane', go, { name: 'sellLanding', needShowBack: true })
      : null,
    isShowCorvaneRewards(code) ? buildRouteRow('corvaneRewards', go, { name: 'loyalty' }) : null,
    country?.GiftVouchersEnabled
      ? buildRouteRow('corvaneEGiftCard', go, {
          name: 'productDetail',
          isVoucher: true,
          productId: '',
          isMustGoBackAfterOpenCart: true,
        })
      : null,
  ];
}

export function buildContactRows(go: Go): ProfileRows {
  // An empty value still gives a row here. Its empty `text` is what leaves it out later, so `open`
  // is meant for a contact that exists. `void` drops whatever `open` returns, a promise included.
  const buildRow = (name: string, value: string, open: (contact: string) => unknown) => ({
    label: getProfileLabel(name),
    text: getText(value),
    onPress: () => void open(getText(value)),
  });
  // `+` binds tighter than `??`: without a WhatsApp address the whole of `tel:` and the number is
  // opened, and the number is dialled instead.
  const openWhatsApp = (number: string) =>
    goToExternalLink(
      getWhatsAppUrl(getCountry(), number, getProfileLabel('whatsappContact')) ?? 'tel:' + number,
    );
  // The WeChat row shows a label for the QR codes, not the address itself. `uri &&` keeps the text
  // empty when there is no address, which leaves the row out.
  const uri = getText(getCorvaneWechatUrl());
  return [
    buildRow('enquiry', getCorvaneEmail(), (address) => goToExternalLink('mailto:' + address)),
    buildRow('hotline', getCorvanePhoneNumber(), (number) => goToExternalLink('tel:' + number)),
    buildRow('whatsApp', getCorvaneWhatsAppNumber(), openWhatsApp),
    buildRow('weChat', uri && getProfileLabel('qrCodes'), () =>
      go({ name: 'browseScreen', title: getProfileLabel('weChat'), uri }),
    ),
    buildRow('line', getCorvaneLineID(), (id) => openContact('line', id)),
  ];
}

/**
 * The affiliate row needs an exact match with an entry of `AFFILIATE_COUNTRIES`, and a missing
 * profile gives none. Its press goes to a callback of its own, not through `go`.
 */
export function buildTermsRows(
  go: Go,
  profile: Profile | undefined,
  openAffiliatePage: () => void,
): ProfileRows {
  return [
    buildPageRow('termConditions', go, '/terms-of-use'),
    buildPageRow('privacyPolicy', go, '/privacy-policy'),
    AFFILIATE_COUNTRIES.includes(profile?.CountryIsoCode ?? '')
      ? { label: getProfileLabel('AffiliateProgram'), onPress: openAffiliatePage }
      : null,
  ];
}

/**
 * From the stored login method to the identity provider that the change of password works with.
 */
const IDENTITY_PROVIDERS: Record<string, 'Email' | 'Phone' | undefined> = {
  email: 'Email',
  mobile: 'Phone',
};

/**
 * A login method outside the table, such as `apple`, gives an empty `loginMethod`. The phone
 * fields are filled whatever the method is, and stay undefined without a saved number.
 */
export function buildChangePasswordRoute(loginMethod: string, profile?: Profile): RouteProps {
  return {
    name: 'changePassword',
    loginMethod: IDENTITY_PROVIDERS[loginMethod] ?? '',
    phoneCountryCode: profile?.PhoneNumber?.CountryCode,
    phoneNumber: profile?.PhoneNumber?.Number,
    isoCode: profile?.PhoneNumber?.CountryIsoCode,
  };
}
