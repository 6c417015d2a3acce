import { getEntries } from '../common/getEntries';
import { readError } from '../common/readError';
import type { ApiError } from '../common/types/ApiError';
import { ApiClient } from './ApiClient';
import { Session } from './Session';

/** Stands for an answer of `null`, so that callers can read its fields like any record's. */
const NOTHING: object = { holdingPage: false };

/** A promise over ApiClient's callbacks, for a path below the API base and the profile's locale. */
function send<Answer>(
  path: string,
  method?: string,
  body?: unknown,
  sendsToken = true,
): Promise<Answer> {
  return new Promise((resolve, reject) =>
    ApiClient.fetch<Answer>(
      ApiClient.buildAPIUrl() + path,
      (answer) => resolve(answer ?? (NOTHING as Answer)),
      reject,
      method,
      body,
      sendsToken,
    ),
  );
}

/**
 * A request of the present user, abandoned when a member leaves.
 * Where a sign-in overtakes the request, what the guest read or was refused says nothing about the
 * member, so it is asked again. A change that the server has made is never sent twice, and none is
 * sent with a new token before it is known that nobody else has signed in.
 */
async function ask<Answer>(path: string, method?: string, body?: unknown): Promise<Answer> {
  if (method && !Session.isIdentified()) {
    await Session.untilEnd(Session.whenIdentified());
  }
  const askedIn = Session.getCount();
  const isOvertaken = () => askedIn !== Session.getCount();
  try {
    const answer = await Session.untilEnd(send<Answer>(path, method, body));
    if (method || !isOvertaken()) {
      return answer;
    }
  } catch (error) {
    if (readError(error).status !== 401 || !isOvertaken()) {
      throw error;
    }
  }
  return ask(path, method, body);
}

export function get<Answer>(path: string): Promise<Answer> {
  return ask(path);
}

/** For what anybody may see: its page still wants it when the user has changed meanwhile. */
export function getPublic<Answer>(path: string): Promise<Answer> {
  return send(path);
}

/**
 * A list that is empty may come without a body, for which ApiClient gives a record without even
 * `holdingPage`. Anything else in the list's place fails: it doesn't say that the member has none.
 */
export async function getList<Entry>(path: string): Promise<NonNullable<Entry>[]> {
  const answer = await get<Entry[] | object>(path);
  if (Array.isArray(answer)) {
    return getEntries(answer);
  }
  if (typeof answer === 'object' && Object.keys(answer).length === 0) {
    return [];
  }
  throw { status: 200 } satisfies ApiError;
}

/**
 * The list that a record holds, which is empty where the record merely lacks it. An answer that is
 * no record, and anything else in the list's place, fail: they don't say that there is nothing.
 */
export function readList<Name extends string, Entry>(
  answer: { [field in Name]?: Entry[] },
  name: Name,
): NonNullable<Entry>[] {
  const isRecord =
    answer !== NOTHING && !Array.isArray(answer) && Object.hasOwn(answer, 'holdingPage');
  const list = isRecord && !(name in answer) ? [] : answer[name];
  if (!Array.isArray(list)) {
    throw { status: 200 } satisfies ApiError;
  }
  return getEntries(list);
}

export function post<Answer>(path: string, body?: unknown): Promise<Answer> {
  return ask(path, 'POST', body);
}

/**
 * For the requests that lead to a sign-in, and so outlast the member who is leaving. A guest's token
 * goes along, since it carries the bag. A member's brings nothing, and may be why somebody signs in:
 * no longer valid, it would keep everybody out.
 */
export function postForSignIn<Answer>(path: string, body: unknown): Promise<Answer> {
  return send(path, 'POST', body, !Session.isMember());
}

export function put<Answer>(path: string, body?: unknown): Promise<Answer> {
  return ask(path, 'PUT', body);
}

export function remove<Answer>(path: string, body?: unknown): Promise<Answer> {
  return ask(path, 'DELETE', body);
}
