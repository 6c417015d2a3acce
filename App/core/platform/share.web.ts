/*
 * Shares through the browser's own sheet, or through a link to the chosen app opened in a new tab,
 * and falls back on the clipboard where there is no sheet.
 */
import { LabelStore } from '../../localisation/LabelStore';
import { copyText } from './clipboard';
import type { ShareApp, ShareContent } from './share';
import { SHARE_LINKS } from './shareLinks';
import { showToast } from './toast';

/** Browsers without a sheet of their own put the link on the clipboard. */
export async function openShareSheet({ url, message, title }: ShareContent): Promise<boolean> {
  if (!navigator.share) {
    await copyText(url || message || '');
    showToast(LabelStore.getLabelWithKey('referralScreen-copied'));
    return true;
  }
  try {
    await navigator.share({ url, text: message, title });
    return true;
  } catch (error) {
    // Closing the sheet rejects with `AbortError`, which counts as cancelled; other failures go on
    // to the caller.
    if ((error as Error).name === 'AbortError') {
      return false;
    }
    throw error;
  }
}

export async function shareToApp(app: ShareApp, content: ShareContent): Promise<void> {
  window.open(SHARE_LINKS[app](content), '_blank', 'noopener');
}

export async function requestSharePermission(): Promise<boolean> {
  return true;
}
