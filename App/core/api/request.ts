import { failAsLostConnection } from '../common/connectionFailure';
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

/** So long an answer is awaited without which the shopper can't go on. */
const PATIENCE_MS = 30000;

/** A connection may die without a word, and phones would wait for its answer for good. */
function sendInTime<Answer>(...request: Parameters<typeof send>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>;
  const patience = new Promise((resolve) => {
    timer = setTimeout(resolve, PATIENCE_MS);
  });
  return Promise.race([
    send<Answer>(...request),
    patience.then(() => failAsLostConnection('No answer came')),
  ]).finally(() => clearTimeout(timer));
}

interface Request<Answer> {
  send: () => Promise<Answer>;
  /** It reads, whatever its method: asked twice it does no harm. */
  isLoad?: boolean;
  /** Refused for want of a sign-in, it waits for one and is sent again. */
  isPatient?: boolean;
  /** Anybody may see it: its page still wants it when the user has changed meanwhile. */
  isPublic?: boolean;
}

const isRefused = (error: unknown) => readError(error).status === 401;

/**
 * A request of the present user, abandoned when a member leaves.
 * One that is refused opens the sign-in. A load waits for it, so that its page stands afterwards as
 * if nothing had been. Where a sign-in overtakes a load, what the guest read says nothing about the
 * member, so it is asked again. But a change ends with the session in which somebody has pressed for
 * it, and so does what it reads before: it is made when they press again. No change reads what is
 * public, such as the next page of a list whose heart is being set.
 */
async function ask<Answer>(
  request: Request<Answer>,
  asker = Session.findAsker(),
  isChange = request.isPatient && !request.isPublic ? Session.isChanging() : !request.isLoad,
): Promise<Answer> {
  const { send, isLoad, isPatient, isPublic } = request;
  const untilEnd = <Value>(work: Promise<Value>) => (isPublic ? work : Session.untilEnd(work));
  if (!isLoad && !Session.isIdentified()) {
    // The new token may turn out to be another member's.
    await untilEnd(Session.whenIdentified());
  }
  const askedIn = Session.getCount();
  const isOvertaken = () => askedIn !== Session.getCount();
  try {
    const answer = await untilEnd(send());
    if (isPublic || !isLoad || !isOvertaken()) {
      return answer;
    }
  } catch (error) {
    if (!isRefused(error)) {
      asker?.noteFailure(false);
      throw error;
    }
    if (!isOvertaken()) {
      if (isChange) {
        throw Session.offerSignIn(readError(error));
      }
      if (!isPatient) {
        throw error;
      }
      await untilEnd(Session.askForSignIn(readError(error), asker, isPublic));
    }
  }
  if (isChange) {
    throw Session.buildOvertaken();
  }
  return ask(request, asker, isChange);
}

function change<Answer>(path: string, method: string, body?: unknown): Promise<Answer> {
  return ask({ send: () => send<Answer>(path, method, body) });
}

/** For a load that takes another way than JSON. */
export function load<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  return ask({ send, isLoad: true, isPatient: true });
}

export function get<Answer>(path: string): Promise<Answer> {
  return load(() => send<Answer>(path));
}

/** For a page that stays covered until the answer comes. */
export function getInTime<Answer>(path: string): Promise<Answer> {
  return load(() => sendInTime<Answer>(path));
}

export function getPublic<Answer>(path: string): Promise<Answer> {
  return ask({ send: () => send<Answer>(path), isLoad: true, isPatient: true, isPublic: true });
}

/** As `getPublic`, for a page that would otherwise wait for good. */
export function getPublicInTime<Answer>(path: string): Promise<Answer> {
  const send = () => sendInTime<Answer>(path);
  return ask({ send, isLoad: true, isPatient: true, isPublic: true });
}

/** For what a guest may ask for without being sent to the sign-in, and for the sign-in itself. */
export function getAtOnce<Answer>(path: string): Promise<Answer> {
  return ask({ send: () => send<Answer>(path), isLoad: true });
}

/**
 * A list that is empty may come without a body, for which ApiClient gives a record without even
 * `holdingPage`. Anything else in the list's place fails: it doesn't say that the member has none.
 */
export async function getList<Entry>(path: string, ask = get): Promise<NonNullable<Entry>[]> {
  const answer = await ask<Entry[] | object>(path);
  if (Array.isArray(answer)) {
    return getEntries(answer);
  }
  if (typeof answer === 'object' && Object.keys(answer).length === 0) {
    return [];
  }
  throw { status: 200 } satisfies ApiError;
}

/**
 * The list that a record holds, which is empty where the record lacks it or has `null` there. An
 * answer that is no record, and anything else in the list's place, fail: they don't say that there
 * is nothing.
 */
export function readList<Name extends string, Entry>(
  answer: { [field in Name]?: Entry[] },
  name: Name,
): NonNullable<Entry>[] {
  const isRecord =
    answer !== NOTHING && !Array.isArray(answer) && Object.hasOwn(answer, 'holdingPage');
  const list = isRecord ? (answer[name] ?? []) : undefined;
  if (!Array.isArray(list)) {
    throw { status: 200 } satisfies ApiError;
  }
  return getEntries(list);
}

export function post<Answer>(path: string, body?: unknown): Promise<Answer> {
  return change(path, 'POST', body);
}

/** For a body that only says what to read. Nobody can decide on an offer before the answer has come. */
export function postToLoad<Answer>(path: string, body: unknown): Promise<Answer> {
  return load(() => sendInTime<Answer>(path, 'POST', body));
}

/** For a change that the server makes once, however often a page asks for it by itself. */
export function postRepeatable<Answer>(path: string, body: unknown): Promise<Answer> {
  return ask({ send: () => sendInTime<Answer>(path, 'POST', body), isPatient: true });
}

/** The server's codes for what was typed into the form of a sign-in. */
const ABOUT_THE_FORM = /^(ATH|PRO)-/;

/**
 * For what needs no member, and outlasts one who is leaving. The token goes along, and keeps nobody
 * out when the server knows it no longer.
 */
export async function postAtOnce<Answer>(path: string, body: unknown): Promise<Answer> {
  try {
    return await send<Answer>(path, 'POST', body);
  } catch (error) {
    const { Errors } = readError(error);
    if (!isRefused(error) || getEntries(Errors).some(({ Code }) => ABOUT_THE_FORM.test(Code))) {
      throw error;
    }
    return send(path, 'POST', body, false);
  }
}

/**
 * For the requests that lead to a sign-in. A guest's token goes along, since it carries the bag; a
 * member's brings nothing.
 */
export function postForSignIn<Answer>(path: string, body: unknown): Promise<Answer> {
  return Session.isMember() ? send(path, 'POST', body, false) : postAtOnce(path, body);
}

export function put<Answer>(path: string, body?: unknown): Promise<Answer> {
  return change(path, 'PUT', body);
}

export function remove<Answer>(path: string, body?: unknown): Promise<Answer> {
  return change(path, 'DELETE', body);
}
