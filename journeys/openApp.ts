import type { Page, Request, Route } from 'playwright-core';
import type { Account, AccountSeed } from '../marketplace/state';
import { openPage } from './browser';
import { APP, MARKETPLACE } from './ports';

export const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1024, height: 768 };
const API = MARKETPLACE + '/api/';

export interface Member extends Pick<Account, 'email' | 'password' | 'phone' | 'locale'> {
  token: string;
}

/** A guest has a token as well. */
export type Caller = Pick<Member, 'token' | 'locale'>;

/** A member of the journey's own: a copy of the demo member, with orders, credits and a card. */
export async function createMember(changes: AccountSeed = {}): Promise<Member> {
  const answer = await fetch(MARKETPLACE + '/trial-members', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(changes),
  });
  return (await answer.json()) as Member;
}

/** As after some weeks: the server knows the token no longer, a member's or a guest's. */
export async function endSession(token: string) {
  await fetch(MARKETPLACE + '/ended-sessions', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ token }),
  });
}

/** Asks the marketplace as the member, past the app: to prepare a journey or to check its result. */
export async function callApi<Answer>(member: Caller, method: string, path: string, body?: object) {
  const answer = await fetch(`${API}${member.locale}/${path}`, {
    method,
    headers: { authorization: 'Bearer ' + member.token, 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  if (!answer.ok) {
    throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
  }
  return (await answer.json()) as Answer;
}

/** Leaves the member on the device once, so that a sign-out outlasts a reload. */
function leaveSignedIn(page: Page, { token, locale }: Member) {
  const user = { ApiToken: token, Locale: locale, AuthenticationStatus: 'Authenticated' };
  return page.addInitScript((record) => {
    if (window === window.top && !sessionStorage.getItem('journey-began')) {
      sessionStorage.setItem('journey-began', 'true');
      localStorage.setItem('saved-user-data', record);
    }
  }, JSON.stringify(user));
}

interface AppOptions {
  /** Who is signed in at the start; a new visitor otherwise. */
  member?: Member;
  size?: { width: number; height: number };
  /** The page's address is the link that launches the app. */
  path?: string;
  /** Runs before the page is opened: for answers that fail, come late or make no sense. */
  prepare?: (page: Page) => Promise<unknown>;
}

/** Opens the app and gives the page with the requests that it has sent. */
export async function openApp({ member, size = PHONE, path = '/', prepare }: AppOptions = {}) {
  const { page, close } = await openPage(size);
  page.setDefaultTimeout(30000);

  const sent: Request[] = [];
  const errors: string[] = [];
  page.on('request', (request) => {
    if (request.url().startsWith(API) && request.method() !== 'OPTIONS') {
      sent.push(request);
    }
  });
  page.on('pageerror', (error) => errors.push(String(error.stack)));
  // A screen that breaks is caught and replaced; React tells the console alone.
  page.on('console', (message) => {
    if (message.type() === 'error' && /^\w*Error: /.test(message.text())) {
      errors.push(message.text());
    }
  });
  if (member) {
    await leaveSignedIn(page, member);
  }
  await prepare?.(page);
  await page.goto(APP + path);

  return {
    page,
    errors,
    /** Method and path of every request so far, below the API's address: "GET sg/profile". */
    getRequests: () =>
      sent.map((request) => `${request.method()} ${request.url().slice(API.length)}`),
    /** Waits for a request whose path contains the text, unless it has been sent already. */
    waitForRequest: async (text: string) =>
      sent.find((request) => request.url().includes(text)) ??
      page.waitForRequest((request) => request.url().includes(text)),
    /** The last request whose path contains the text. */
    findRequest: (text: string) => sent.findLast((request) => request.url().includes(text)),
    openTab: (name: string) =>
      page.getByRole('tab', { name: new RegExp(`^${name}(, \\d+)?$`) }).click(),
    close,
  };
}

/** For `page.route`: an answer that doesn't come from the marketplace. A text is sent as it is. */
export function answerWith(status: number, body: unknown = {}) {
  return (route: Route) =>
    route.fulfill({
      status,
      headers: { 'Access-Control-Allow-Origin': '*' },
      ...(typeof body === 'string' ? { body } : { json: body }),
    });
}

/** The marketplace answers as ever, and the app gets to see something else. */
export function changeAnswer<Answer extends object>(
  page: Page,
  address: RegExp,
  change: (answer: Answer) => object,
) {
  return page.route(address, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: change((await response.json()) as Answer) });
  });
}
