import { failAsLostConnection } from './connectionFailure';
import type { FileDownload, FileDownloadAnswer } from './fileDownload';

/** A browser gives no folder of its own: files live as long as the page, by their path. */
const files = new Map<string, string>();

export async function getDocumentPath(folder: string, fileName: string): Promise<string> {
  return `${folder}/${fileName}`;
}

export async function fileExists(path: string): Promise<boolean> {
  return files.has(path);
}

export async function removeFile(path: string): Promise<void> {
  for (const [name, address] of files) {
    if (name === path || name.startsWith(path + '/')) {
      URL.revokeObjectURL(address);
      files.delete(name);
    }
  }
}

export async function downloadFile({
  url,
  headers,
  path,
}: FileDownload): Promise<FileDownloadAnswer | undefined> {
  const response = await fetch(url, { headers }).catch(failAsLostConnection);
  files.set(path, URL.createObjectURL(await response.blob().catch(failAsLostConnection)));
  return { status: response.status };
}

export async function openFile(path: string, _mimeType: string): Promise<void> {
  window.open(files.get(path), '_blank');
}
