import { Platform } from 'react-native';
import type { ReactNativeBlobUtil } from 'react-native-blob-util';

export interface FileDownload {
  url: string;
  headers: Record<string, string>;
  /** Where the file goes, from `getDocumentPath`. */
  path: string;
  /** Of the notification, where the system shows one. */
  title: string;
  mimeType: string;
}

export interface FileDownloadAnswer {
  /** Absent where the system's download manager keeps it to itself. */
  status?: number;
  /** Of a proxy, or a notice of maintenance: they come with a 200 too. */
  isWebPage?: boolean;
}

/** Loaded at the first download: nobody needs it at start. */
async function loadFiles(): Promise<ReactNativeBlobUtil> {
  return (await import('react-native-blob-util')).default;
}

/** Android's documents stay in the public downloads, where their notification leads. */
export async function getDocumentPath(folder: string, fileName: string): Promise<string> {
  const { dirs } = (await loadFiles()).fs;
  const base = Platform.OS === 'android' ? dirs.LegacyDownloadDir : dirs.DocumentDir;
  return `${base}${folder}/${fileName}`;
}

export async function fileExists(path: string): Promise<boolean> {
  return (await loadFiles()).fs.exists(path);
}

/** Removes a file or a whole folder; one that isn't there is no fault. */
export async function removeFile(path: string): Promise<void> {
  const { fs } = await loadFiles();
  if (await fs.exists(path)) {
    await fs.unlink(path);
  }
}

export async function downloadFile(
  download: FileDownload,
): Promise<FileDownloadAnswer | undefined> {
  const { url, headers, path, title, mimeType } = download;
  const files = await loadFiles();
  const target =
    Platform.OS === 'android'
      ? {
          addAndroidDownloads: {
            useDownloadManager: true,
            notification: true,
            title,
            mime: mimeType,
            path,
          },
        }
      : { path };
  const response = await files.config(target).fetch('GET', url, headers);
  const info = response?.info();
  return response && { status: info?.status, isWebPage: isWebPage(info?.headers) };
}

function isWebPage(answerHeaders: Record<string, string> = {}): boolean {
  return Object.entries(answerHeaders).some(
    ([name, value]) => /^content-type$/i.test(name) && /html/i.test(value),
  );
}

/** Shows the file in the system's viewer. */
export async function openFile(path: string, mimeType: string): Promise<void> {
  const files = await loadFiles();
  if (Platform.OS === 'android') {
    await files.android.actionViewIntent(path, mimeType);
  } else {
    await files.ios.openDocument(path);
  }
}
