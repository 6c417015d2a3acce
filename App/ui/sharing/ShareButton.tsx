import {
  Image,
  Platform,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { GridLayout } from '../../core/common/GridLayout';
import { openShareSheet, shareToApp, type ShareApp } from '../../core/platform/share';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { CvnText } from '../text/CvnText';
import { ShareButtonStyleFactory } from './ShareButtonStyleFactory';
import { shareProductToWhatsApp, type SharedProduct } from './shareProduct';
import { TouchSurface } from '../buttons/TouchSurface';

export type ShareSource = 'product_detail' | 'games' | 'referral';

interface ShareButtonProps {
  /** The link to share. */
  url: string;
  message: string;
  title?: string;
  /** For targets that write e-mails. */
  subject?: string;
  excludedActivityTypes?: string[];
  /** Product links end in "/deeplink", with which the storefront opens them in the app. */
  isDeeplink?: boolean;
  /** Shares into the app named by `social`, without the system's sheet. */
  isForSpecificApp?: boolean;
  social?: ShareApp;
  source?: ShareSource;
  /** What is shared, for the product's own message and for analytics. */
  productData?: SharedProduct | null;
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** For screen readers: the app that the icon shows, where `social` doesn't name it. */
  appName?: string;
}

const DEEPLINK = '/deeplink';

const ICONS = {
  ios: {
    phone: require('../../res/images/icon-nav-share-black-copy.png'),
    tablet: require('../../res/images/icon-nav-share-white-copy.png'),
  },
  android: {
    phone: require('../../res/images/icon-android-nav-share-black-copy.png'),
    tablet: require('../../res/images/icon-android-nav-share-white-copy.png'),
  },
};

const isCampaign = (source: ShareSource) => source === 'games' || source === 'referral';

function getDefaultIcon(): ImageSourcePropType {
  const icons = Platform.OS === 'ios' ? ICONS.ios : ICONS.android;
  return GridLayout.isTablet ? icons.tablet : icons.phone;
}

/** A link that already carries the mark, with or without a query behind it, stays as it is. */
function buildSharedUrl(url: string, isDeeplink: boolean, source: ShareSource): string {
  const isAmended = isDeeplink && url !== '' && !url.includes(DEEPLINK) && !isCampaign(source);
  return isAmended ? url + DEEPLINK : url;
}

/** Shares a link of the storefront: through the system's sheet, or straight into one app. */
export function ShareButton({
  url,
  message,
  title = '',
  subject = '',
  excludedActivityTypes = [],
  isDeeplink = true,
  isForSpecificApp = false,
  social,
  source = 'product_detail',
  productData,
  icon = getDefaultIcon(),
  iconStyle,
  style,
  text = '',
  textStyle,
  appName = isForSpecificApp ? social : undefined,
}: ShareButtonProps) {
  const table = ShareButtonStyleFactory.getStyle();
  const sharedUrl = buildSharedUrl(url, isDeeplink, source);
  const content = { url: sharedUrl, message, title, subject, excludedActivityTypes };

  const openSheet = async () => {
    if (!(await openShareSheet(content))) {
      return;
    }
    if (isCampaign(source)) {
      AnalyticsManager.send(ANALYTICS_EVENTS.CAMPAIGN_SHARE);
    } else if (source === 'product_detail') {
      AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_DETAIL_SHARE, { product: productData });
    }
  };

  const share = async () => {
    if (!isForSpecificApp) {
      await openSheet();
    } else if (isCampaign(source)) {
      AnalyticsManager.send(ANALYTICS_EVENTS.CAMPAIGN_SHARE, { extraProps: social });
      if (social) {
        await shareToApp(social, content);
      }
    } else if (source === 'product_detail' && productData) {
      await shareProductToWhatsApp(productData, sharedUrl);
    }
  };

  const press = () => {
    if (sharedUrl !== '') {
      // A sheet that was closed or an app that isn't there is nothing to bother the user with.
      share().catch(() => undefined);
    }
  };

  const name = text || getAccessibilityLabel('share');
  return (
    <TouchSurface
      style={[table.styles, style]}
      onPress={press}
      role="button"
      accessibilityLabel={appName ? `${name}: ${appName}` : name}
    >
      <Image source={icon} style={iconStyle} />
      {text !== '' && <CvnText style={[table.text.styles, textStyle]}>{text}</CvnText>}
    </TouchSurface>
  );
}
