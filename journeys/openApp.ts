import { after } from 'node:test';
import { type Browser, chromium, type Page, type Request } from 'playwright-core';

const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1024, height: 768 };
const ADDRESS = 'http://localhost:4101';
const API = 'http://localhost:4100/api/';

interface AppOptions {
  size?: { width: number; height: number };
  /** The page's address is the link that launches the app. */
  path?: string;
  /** Runs before the page is opened: for answers that fail, come late or make no sense. */
  prepare?: (page: Page) => Promise<unknown>;
}

let browser: Promise<Browser> | undefined;
after(async () => (await browser)?.close());

/** Opens the app as a new visitor and gives the page with the requests that it has sent. */
export async function openApp({ size = PHONE, path = '/', prepare }: AppOptions = {}) {
  browser ??= chromium.launch({ executablePath: process.env.CHROMIUM });
  const context = await (await browser).newContext({ viewport: size });
  const page = await context.newPage();
  page.setDefaultTimeout(15000);

  const sent: Request[] = [];
  const errors: string[] = [];
  page.on('request', (request) => {
    if (request.url().startsWith(API) && request.method() !== 'OPTIONS') {
      sent.push(request);
    }
  });
  page.on('pageerror', (error) => errors.push(String(error.stack)));
  await prepare?.(page);
  await page.goto(ADDRESS + path);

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
    openTab: (name: string) => page.getByRole('tab', { name, exact: true }).click(),
    close: () => context.close(),
  };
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
