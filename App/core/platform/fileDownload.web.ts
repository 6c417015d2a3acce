import { failAsLostConnection } from '../common/connectionFailure';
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

/** A notice of maintenance or a proxy's page comes with a 200 too. */
async function isPdf(content: Blob): Promise<boolean> {
  return /pdf|octet-stream/.test(content.type) || (await content.slice(0, 4).text()) === '%PDF';
}

export async function downloadFile({
  url,
  headers,
  path,
  mimeType,
}: FileDownload): Promise<FileDownloadAnswer | undefined> {
  const response = await fetch(url, { headers }).catch(failAsLostConnection);
  const content = await response.blob().catch(failAsLostConnection);
  if (mimeType !== 'application/pdf' || (await isPdf(content))) {
    // The file opens under the app's own origin, where a type of the server's choice could run scripts.
    files.set(path, URL.createObjectURL(new Blob([content], { type: mimeType })));
  }
  return { status: response.status };
}

export async function openFile(path: string, _mimeType: string): Promise<void> {
  window.open(files.get(path), '_blank');
}
