import { getEntries } from '../common/getEntries';
import { ApiClient } from './ApiClient';

/**
 * The address of a path below the API base and the profile's locale. A "." or ".." can't be encoded
 * and would lead elsewhere: as an id out of a link it makes a failed request, not an exception.
 */
function buildUrl(path: string): string {
  if (/(^|\/)\.\.?(\/|$)/.test(path.split('?')[0])) {
    throw new Error('Not an address of the API: ' + path);
  }
  return ApiClient.buildAPIUrl() + path;
}

/** Promises over ApiClient's callbacks. */
export function get<Answer>(path: string): Promise<Answer> {
  return new Promise((resolve, reject) => ApiClient.fetch(buildUrl(path), resolve, reject));
}

/** A list that is empty may come without a body, for which ApiClient gives an empty record. */
export async function getList<Entry>(path: string): Promise<NonNullable<Entry>[]> {
  return getEntries(await get<Entry[]>(path));
}

export function post<Answer>(path: string, body?: unknown): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetchPost(buildUrl(path), body, resolve, reject),
  );
}

export function put<Answer>(path: string, body?: unknown): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetchPut(buildUrl(path), body, resolve, reject),
  );
}

export function remove<Answer>(path: string, body?: unknown): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetchDelete(buildUrl(path), resolve, reject, body),
  );
}
