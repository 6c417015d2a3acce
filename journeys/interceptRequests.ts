import type { Page } from 'playwright-core';

export interface Answer {
  status: number;
  body: string;
  isJson?: boolean;
}

/** Gets the server's own answer on demand, and gives the app's; none is a broken connection. */
export type Answerer = (askServer: () => Promise<Answer>) => Promise<Answer | undefined>;

/**
 * Answers in the server's place the requests that match `wanted`: method and address, and after a
 * blank the body. `page.route` can do the same, but it turns the browser's cache off and has every
 * script pass through this process, which a thousand starts of the app can't afford.
 */
export async function interceptRequests(
  page: Page,
  wanted: RegExp,
  answer: (
    sent: string,
    askServer: () => Promise<Answer>,
    hasToken: boolean,
  ) => ReturnType<Answerer>,
) {
  const session = await page.context().newCDPSession(page);
  session.on('Fetch.requestPaused', ({ requestId, request }) => {
    const { method, url, headers, postData } = request;
    const sent = `${method} ${url} ${postData ?? ''}`.trim();
    const askServer = async () => {
      const response = await fetch(url, { method, headers, body: postData });
      const isJson = response.headers.get('content-type')?.includes('json');
      return { status: response.status, body: await response.text(), isJson };
    };
    const handle = async () => {
      if (method === 'OPTIONS' || !wanted.test(sent)) {
        return session.send('Fetch.continueRequest', { requestId });
      }
      const given = await answer(sent, askServer, Boolean(headers.Authorization));
      return given
        ? session.send('Fetch.fulfillRequest', {
            requestId,
            responseCode: given.status,
            responseHeaders: [{ name: 'Access-Control-Allow-Origin', value: '*' }],
            body: Buffer.from(given.body).toString('base64'),
          })
        : session.send('Fetch.failRequest', { requestId, errorReason: 'Failed' });
    };
    // The page may have been closed meanwhile.
    handle().catch(() => undefined);
  });
  await session.send('Fetch.enable', {
    patterns: [{ resourceType: 'Fetch' }, { resourceType: 'XHR' }],
  });
}
