import { ApiClient } from './ApiClient';

/** Promises over ApiClient's callbacks, for paths below the API base and the profile's locale. */
export function get<Answer>(path: string): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetch(ApiClient.buildAPIUrl() + path, resolve, reject),
  );
}

/** A list that is empty may come without a body, for which ApiClient gives an empty record. */
export async function getList<Entry>(path: string): Promise<Entry[]> {
  const answer = await get<Entry[]>(path);
  return Array.isArray(answer) ? answer : [];
}

export function post<Answer>(path: string, body?: unknown): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetchPost(ApiClient.buildAPIUrl() + path, body, resolve, reject),
  );
}

export function put<Answer>(path: string, body?: unknown): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetchPut(ApiClient.buildAPIUrl() + path, body, resolve, reject),
  );
}

export function remove<Answer>(path: string, body?: unknown): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetchDelete(ApiClient.buildAPIUrl() + path, resolve, reject, body),
  );
}
