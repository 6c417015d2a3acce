import { Session } from '../api/Session';

export interface SentRequest {
  method: string;
  /** Below the API base: "sg/profile". */
  path: string;
  headers: Record<string, string>;
  body?: unknown;
}

class Reply {
  constructor(
    readonly status: number,
    readonly text: string,
  ) {}
}

/** An answer other than a 200 with a JSON body. */
export function reply(status: number, body?: unknown): Reply {
  return new Reply(status, body === undefined ? '' : JSON.stringify(body));
}

/** A 200 whose body isn't JSON, as a proxy in between sends it. */
export const unreadableReply = new Reply(200, '<html>');

/**
 * Answers the app's requests. `answers` goes from "GET sg/profile" to the answer's JSON, a `reply`,
 * or a function that gives one of them (or a promise of it, to answer late) for each request. The
 * requests are recorded in order.
 */
export function fakeServer(answers: Record<string, unknown>): SentRequest[] {
  // A sign-in of the test before may have left open who the user is.
  Session.identify(false);
  const requests: SentRequest[] = [];
  globalThis.fetch = (async (url: string, options: RequestInit = {}) => {
    const request: SentRequest = {
      method: options.method ?? 'GET',
      path: url.split('/api/')[1],
      headers: options.headers as Record<string, string>,
      body: options.body ? JSON.parse(options.body as string) : undefined,
    };
    requests.push(request);
    const key = `${request.method} ${request.path}`;
    const answer = key in answers ? answers[key] : reply(404, { Errors: [{ Message: key }] });
    const value = typeof answer === 'function' ? await answer(request) : answer;
    const { status, text } = value instanceof Reply ? value : reply(200, value);
    return { status, headers: { get: () => null }, text: async () => text };
  }) as unknown as typeof fetch;
  return requests;
}
