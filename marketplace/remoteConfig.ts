import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

const FILE = join(__dirname, 'remote-config.json');

/** Read each time: a test or a developer changes the file, and the next request sees it. */
export async function readRemoteConfig(): Promise<Record<string, unknown>> {
  return JSON.parse(await readFile(FILE, 'utf8')) as Record<string, unknown>;
}

/** Whether the closed-stores notice names the country. */
export async function isStoreClosed(iso: string): Promise<boolean> {
  const notice = (await readRemoteConfig()).closed_stores;
  if (typeof notice !== 'string' || notice === '') {
    return false;
  }
  try {
    const { list } = JSON.parse(notice) as { list?: unknown };
    return Array.isArray(list) && list.includes(iso);
  } catch {
    // The clients take a text that isn't JSON as no notice; so do we.
    return false;
  }
}
