import { Linking, PermissionsAndroid, Platform, Share } from 'react-native';
import { joinMessageAndUrl, SHARE_LINKS } from './shareLinks';

export type ShareApp = 'facebook' | 'whatsapp' | 'twitter' | 'instagram' | 'email';

export interface ShareContent {
  url?: string;
  message?: string;
  title?: string;
  /** For apps that write e-mails. */
  subject?: string;
  /** Targets that iOS leaves out of its sheet. */
  excludedActivityTypes?: string[];
}

interface PermissionTexts {
  title: string;
  message: string;
  confirm: string;
}

/** Gives false when the sheet was cancelled. Android doesn't tell, and counts as shared. */
export async function openShareSheet(content: ShareContent): Promise<boolean> {
  const { url, title, subject, excludedActivityTypes } = content;
  // Android's sheet knows no addresses, only text.
  const shared =
    Platform.OS === 'android'
      ? { title, message: joinMessageAndUrl(content) }
      : { title, message: content.message ?? '', url };
  const { action } = await Share.share(shared, {
    subject,
    dialogTitle: title,
    excludedActivityTypes,
  });
  return action === Share.sharedAction;
}

/** Fails when the app isn't there. Whether the user then sends the message stays in that app. */
export async function shareToApp(app: ShareApp, content: ShareContent): Promise<void> {
  await Linking.openURL(SHARE_LINKS[app](content));
}

/** Android 6 to 9 ask for the storage before a product is shared; newer ones refuse it always. */
export async function requestSharePermission(texts: PermissionTexts): Promise<boolean> {
  if (Platform.OS !== 'android' || Platform.Version <= 22 || Platform.Version >= 29) {
    return true;
  }
  const answer = await PermissionsAndroid.request(
    PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE,
    { title: texts.title, message: texts.message, buttonPositive: texts.confirm },
  );
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}
