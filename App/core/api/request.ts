import { ApiClient } from './ApiClient';

/** Promises over ApiClient's callbacks, for paths below the API base and the profile's locale. */
export function get<Answer>(path: string): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetch(ApiClient.buildAPIUrl() + path, resolve, reject),
  );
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
