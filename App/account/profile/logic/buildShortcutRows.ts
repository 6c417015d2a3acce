/*
 * Decides which shortcuts a member gets, where each one leads and how they are split into rows.
 * The shopping cells and the addresses are always present, while the selling cells depend on
 * feature flags for the country. The cells are plain data: `ShortcutGrid` draws them in the order
 * given here.
 */
import type { ImageSourcePropType } from 'react-native';
import type { Profile } from '../../../core/common/types/Profile';
import { FeatureFlags } from '../../../core/store/FeatureFlags';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import { getProfileLabel } from './getProfileLabel';

export interface ProfileGridCell {
  label: string;
  icon: ImageSourcePropType;
  route: RouteProps;
  isNew?: boolean;
  /** Stands under the label, and gives the icon a red dot. */
  balance?: number;
}

interface ShortcutInputs {
  profile?: Profile;
  countryCode: string;
  isTablet: boolean;
}

/** The member's shortcuts: one row on tablets, two on phones. */
export function buildShortcutRows(inputs: ShortcutInputs): ProfileGridCell[][] {
  const { profile, countryCode, isTablet } = inputs;
  // The credits carry a balance only above zero. A balance of 12 is passed on as it is; 0, a
  // missing profile or a value that is no number gives undefined, and so no dot.
  const shopping: ProfileGridCell[] = [
    {
      label: getProfileLabel('favourites'),
      icon: require('../../../res/images/icon-profile-favorite.png'),
      route: { name: 'wishProductListing' },
    },
    {
      label: getProfileLabel('orders'),
      icon: require('../../../res/images/icon-profile-order.png'),
      route: isTablet ? { name: 'order' } : { name: 'orderListing' },
    },
    {
      label: getProfileLabel('credits'),
      icon: require('../../../res/images/icon-profile-credits.png'),
      route: { name: 'credit', isGiftCardAvailable: true },
      balance: Number(profile?.CreditsBalance) > 0 ? profile?.CreditsBalance : undefined,
    },
  ];
  const addresses: ProfileGridCell = {
    label: getProfileLabel('address'),
    icon: require('../../../res/images/icon-profile-address.png'),
    route: { name: 'addressBook', isSelectingView: false },
  };
  const selling: ProfileGridCell[] = [];
  if (FeatureFlags.isShowWhiteGloves(countryCode)) {
    selling.push({
      label: getProfileLabel('sales'),
      icon: require('../../../res/images/whiteglove-profile-icon.png'),
      route: { name: 'salesList' },
    });
  }
  if (FeatureFlags.isShowSellBack(countryCode, profile?.IsMacauUser)) {
    // This flag doesn't decide whether the cell appears. It only travels along in the route.
    const isShowSellToCorvane = FeatureFlags.isShowSellCatalog(countryCode);
    selling.push({
      label: getProfileLabel('Sell'),
      icon: require('../../../res/images/sellback.png'),
      route: { name: 'sellBack', isShowSellToCorvane },
    });
  }
  // Addresses stand before the selling cells on tablets and after them on phones. The second row
  // of a phone therefore holds at least the addresses, even with both selling flags off.
  return isTablet ? [[...shopping, addresses, ...selling]] : [shopping, [...selling, addresses]];
}
