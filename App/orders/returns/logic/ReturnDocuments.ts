/*
 * Fetches the air waybill or invoice of a return and shows it in the system's viewer.
 * `checkPermission` must run first, because `open` acts on the permission that it stores. `open`
 * then looks for a saved file and shows it, or else dispatches the download, remembers the
 * resulting path and shows the file after a short delay. Progress, refusals and failures go to the
 * listener.
 */
import { Platform } from 'react-native';
import { inBackground } from '../../../core/common/inBackground';
import { oneAtATime } from '../../../core/common/oneAtATime';
import { readError } from '../../../core/common/readError';
import type { ReturnResult } from '../../../core/common/types/Order';
import {
  fileExists,
  getDocumentPath,
  openFile,
  removeFile,
} from '../../../core/platform/fileDownload';
import { generateCrashlyticsAndBugsnagError } from '../../../core/platform/reporting';
import {
  checkStoragePermission,
  requestStoragePermission,
  type StoragePermission,
} from '../../../core/platform/storagePermission';
import type { AppDispatch } from '../../../core/store/types';
import { getUntoldText } from '../../../ui/boxes/failureMessages';
import { ReturnActions } from '../requests/ReturnActions';
import { getDocumentName } from './resultRules';

const ACTIONS = {
  airwaybill: ReturnActions.ActionCreator.getReturnAirwayBill,
  invoice: ReturnActions.ActionCreator.getReturnInvoice,
};

export type DocumentKind = keyof typeof ACTIONS;

const FOLDER = 'ReturnAwbAndInvoice';
/** The spinner must be gone before the system's viewer is laid over the page. */
const OPEN_DELAY_MS = 100;

interface DocumentListener {
  onDownloading: (isDownloading: boolean) => void;
  onRefused: (permission: 'blocked' | 'unavailable') => void;
  onFailure: (message: string) => void;
  /** A document that comes after the member has gone elsewhere is kept, but not opened. */
  isOnTop: () => boolean;
}

const isAndroid = () => Platform.OS === 'android';
const show = (path: string) => inBackground(openFile(path, 'application/pdf'));

/** The papers of one return: each is downloaded once, and opened from the device after that. */
export class ReturnDocuments {
  /**
   * Undefined until the check has answered, which matches none of the cases in `open`.
   */
  private permission?: StoragePermission;
  /**
   * Where this object's own downloads ended up, as reported by the download action. It starts
   * empty with each new object.
   */
  private savedPaths: Partial<Record<DocumentKind, string>> = {};

  constructor(
    private readonly result: ReturnResult,
    private readonly dispatch: AppDispatch,
    private readonly listener: DocumentListener,
  ) {}

  /** Until this has answered, `open` does nothing. */
  async checkPermission(): Promise<void> {
    try {
      this.permission = await checkStoragePermission();
    } catch (error) {
      const title = 'Cannot get permission status to download AWB';
      generateCrashlyticsAndBugsnagError('Android Permission', 'info', title, error);
      // A failed check counts as a refusal, so that `open` answers the press instead of ignoring
      // it.
      this.permission = 'unavailable';
    }
  }

  open = oneAtATime(async (kind: DocumentKind) => {
    if (this.permission === 'blocked' || this.permission === 'unavailable') {
      this.listener.onRefused(this.permission);
      return;
    }
    if (this.permission === 'denied') {
      // If asking itself fails, the state stays "denied" and the next press asks again.
      this.permission = await requestStoragePermission().catch(() => this.permission);
    }
    // Deliberately not an `else`: a permission granted a moment ago leads on to the document in
    // the same press.
    if (this.permission === 'granted') {
      const path = await this.findSaved(kind);
      if (path) {
        show(path);
      } else {
        await this.download(kind);
      }
    }
  });

  /** Of all returns. Android's lie in the public downloads, where they are the member's own. */
  async removeAll(): Promise<void> {
    if (!isAndroid()) {
      await removeFile(await getDocumentPath('', FOLDER));
    }
  }

  /**
   * For the reference "RTN77" this is "/ReturnAwbAndInvoice/77".
   */
  private getFolder = () => `/${FOLDER}/${getDocumentName(this.result)}`;

  private async findSaved(kind: DocumentKind): Promise<string | undefined> {
    const usual = await getDocumentPath(this.getFolder(), kind + '.pdf').catch(() => undefined);
    // The expected place comes first, then the path that the last download reported. An error
    // while looking counts as no file, which leads to a fresh download.
    for (const path of [usual, this.savedPaths[kind]]) {
      if (path && (await fileExists(path).catch(() => false))) {
        return path;
      }
    }
    return undefined;
  }

  private async download(kind: DocumentKind): Promise<void> {
    // Android gets a title such as "77-invoice"; elsewhere it stays empty.
    const title = isAndroid() ? `${getDocumentName(this.result)}-${kind}` : '';
    const action = ACTIONS[kind](this.result.Id ?? 0, title, this.getFolder(), kind);
    this.listener.onDownloading(true);
    try {
      const { path } = await this.dispatch(action);
      this.savedPaths[kind] = path;
      // The `finally` below runs before this timer, so the spinner has ended by then. `isOnTop` is
      // asked when the timer fires, which also covers a member who leaves during the delay.
      setTimeout(() => this.listener.isOnTop() && show(path), OPEN_DELAY_MS);
    } catch (failure) {
      this.savedPaths[kind] = undefined;
      const message = readError(failure).error ?? getUntoldText(failure);
      // No text means that there is nothing left to tell here, so the listener isn't called.
      if (message) {
        this.listener.onFailure(message);
      }
    } finally {
      this.listener.onDownloading(false);
    }
  }
}
