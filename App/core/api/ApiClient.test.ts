/*
 * Drives ApiClient against a mocked `fetch` and checks what is sent, how an answer ends for the
 * caller and what the reports may show. The helper `answer` makes a response, and `request` turns
 * the two callbacks into one promise. Token, locale and API address live outside the tests and
 * outlast them, so they are put back before each one.
 */
import { Platform } from 'react-native';
import { ApiConfig } from '../platform/ApiConfig';
import { downloadFile, fileExists, removeFile } from '../platform/fileDownload';
import { downloadFile as downloadInBrowser } from '../platform/fileDownload.web';
import { bugsnagBreadcrumb, generateCrashlyticsAndBugsnagError } from '../platform/reporting';
import { ApiClient } from './ApiClient';

// Mocked as a whole: reports can be counted and no file is written. The browser's download comes
// from its own module and stays real.
jest.mock('../platform/reporting');
jest.mock('../platform/fileDownload');

const fetchMock = jest.fn();
/**
 * Read once at loading, since a test further down changes the address in ApiConfig.
 */
const base = ApiConfig.consumerApiUrl;

function answer(status: number, body = '', holdingPage?: string) {
  // Like real headers, this gives null for a name that isn't there, `content-length` included.
  return {
    status,
    headers: { get: (name: string) => (name === 'x-holdingpage' ? (holdingPage ?? null) : null) },
    text: async () => body,
  };
}

/** How a request ends: `success` or `failure` with the value that the caller got. */
function request(url = base + 'sg/basket', method?: string, body?: unknown) {
  // Resolves on failure too, so that a test compares the error as a value instead of catching it.
  return new Promise<{ success?: unknown; failure?: unknown }>((resolve) =>
    ApiClient.fetch(
      url,
      (success) => resolve({ success }),
      (failure) => resolve({ failure }),
      method,
      body,
    ),
  );
}

// clearAllMocks forgets the calls but keeps the answers that a test has set, hence the default
// answer here.
beforeEach(() => {
  jest.clearAllMocks();
  globalThis.fetch = fetchMock;
  fetchMock.mockResolvedValue(answer(200, '{}'));
  ApiClient.clearAPIToken();
  ApiClient.setProfileLocale(undefined);
  ApiConfig.consumerApiUrl = base;
});

test('every request names the locale, the time zone and whoever asks', async () => {
  await request();
  // Without a profile the address falls back to 'sg' while the header stays empty.
  expect(ApiClient.buildAPIUrl()).toBe(base + 'sg/');
  expect(fetchMock.mock.lastCall[1].headers).toMatchObject({ locale: '', Authorization: '' });

  ApiClient.setProfileLocale('my');
  ApiClient.setAPIToken({ token: 'T1' });
  // JSON keeps a null and drops an undefined: only VariantId is left in the body.
  await request(ApiClient.buildAPIUrl() + 'basket', 'POST', {
    VariantId: null,
    EventId: undefined,
  });
  // The offset is in minutes, with the sign of getTimezoneOffset: -480 is UTC+8, so the tests have
  // to run in such a time zone. The token was set without a type and gets 'Bearer'.
  expect(fetchMock).toHaveBeenLastCalledWith(base + 'my/basket', {
    method: 'POST',
    body: '{"VariantId":null}',
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      locale: 'my',
      tz: '-480',
      platform: 'mobile',
      Authorization: 'Bearer T1',
    },
  });

  // Setting no token isn't the same as clearing it: the default type remains, with its space.
  ApiClient.setAPIToken({});
  await request();
  expect(fetchMock.mock.lastCall[1].headers.Authorization).toBe('Bearer ');
});

// The holding page counts for the exact text 'true' alone, and answers without a body don't get
// the flag. A refusal's fields are kept if its body is an object, with the status added; a single
// word like 'No' is dropped.
test.each([
  ['no content', answer(204), { success: {} }],
  ['a record', answer(200, '{"Id":1}', 'true'), { success: { Id: 1, holdingPage: true } }],
  ['another header value', answer(200, '{}', 'TRUE'), { success: { holdingPage: false } }],
  ['no body', answer(200), { success: {} }],
  ['a text', answer(200, '"done"'), { success: 'done' }],
  ['a refusal', answer(401, '{"Errors":[]}'), { failure: { Errors: [], status: 401 } }],
  ['a refusal in one word', answer(400, '"No"'), { failure: { status: 400 } }],
])('an answer with %s', async (_name, response, outcome) => {
  fetchMock.mockResolvedValue(response);
  expect(await request()).toEqual(outcome);
  expect(generateCrashlyticsAndBugsnagError).not.toHaveBeenCalled();
});

// The flag is added to the array itself. Spread into a new object, [1,2] would become one with the
// keys 0 and 1, without a length.
test('a list stays a list', async () => {
  fetchMock.mockResolvedValue(answer(200, '[1,2]'));
  const { success } = await request();
  expect(Array.isArray(success)).toBe(true);
  expect(success).toHaveLength(2);
});

// The last column counts error reports. The instalment page leaves a breadcrumb but no report, and
// a web page is a failure even with status 200.
test.each([
  ['sg/basket', 502, 1],
  ['sg/cms/html?contentType=CVN_HTML_IPP_INFO&platform=MBL', 502, 0],
  // As a proxy has it during maintenance.
  ['sg/vouchers/redeem', 200, 1],
])("a web page in place of %s's answer fails with %i", async (path, status, reports) => {
  fetchMock.mockResolvedValue(answer(status, '<html>Back soon'));
  expect(await request(base + path)).toEqual({ failure: { status } });
  expect(bugsnagBreadcrumb).toHaveBeenLastCalledWith(
    'API >= 300',
    'request',
    expect.objectContaining({ response_status: status }),
  );
  expect(generateCrashlyticsAndBugsnagError).toHaveBeenCalledTimes(reports);
});

test('a lost connection is always the same error, also halfway through an answer', async () => {
  const lost = { failure: expect.objectContaining({ message: 'Network request failed' }) };
  fetchMock.mockRejectedValue(new TypeError('Failed to fetch'));
  expect(await request()).toEqual(lost);
  // The status arrives, then reading the body fails: the second point at which a connection can
  // break.
  const broken = { ...answer(200), text: () => Promise.reject(new Error('aborted')) };
  fetchMock.mockResolvedValue(broken);
  expect(await request()).toEqual(lost);
});

test("Android's empty answer to a load is a lost connection, unless its length says otherwise", async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  const lost = { failure: expect.objectContaining({ message: 'Network request failed' }) };
  for (const [headers, method, outcome] of [
    // Over HTTP/2 nothing tells of an answer that comes in parts.
    [{}, 'GET', lost],
    [{ 'content-length': '120' }, 'GET', lost],
    [{ 'content-length': '0' }, 'GET', { success: {} }],
    [{}, 'POST', { success: {} }],
  ] as const) {
    // Real headers here, because the length has to be readable, which the helper's don't offer.
    fetchMock.mockResolvedValue({ ...answer(200), headers: new Headers(headers) });
    expect(await request(undefined, method)).toEqual(outcome);
  }
  // clearAllMocks doesn't undo a replaced property; without this, later tests would run as
  // Android.
  platform.restore();
});

// The body is shown for a few listed paths and is '-' for the others, also for unknown ones. The
// list is matched right after the locale, so '/basket' in a query doesn't open up a return's body.
// Whatever follows 'vouchers/' is masked up to the question mark, even plain words like 'redeem'.
test.each([
  ['basket', 'basket', '{"secret":1}'],
  ['campaign/7/useraction', 'campaign/7/useraction', '{"secret":1}'],
  ['campaign/7/click', 'campaign/7/click', '-'],
  ['token', 'token', '-'],
  ['profile/setpassword', 'profile/setpassword', '-'],
  ['checkout/savecard', 'checkout/savecard', '-'],
  ['account/sell', 'account/sell', '-'],
  ['addressbook/3', 'addressbook/3', '-'],
  ['adyen/details', 'adyen/details', '-'],
  ['orders/1/banktransferreference', 'orders/1/banktransferreference', '-'],
  ['orders/1/requestreturn?from=/basket', 'orders/1/requestreturn?from=/basket', '-'],
  ['sellback/sales/1/return', 'sellback/sales/1/return', '-'],
  ['product/1/requestprivateview', 'product/1/requestprivateview', '-'],
  ['vouchers/share', 'vouchers/-', '-'],
  ['vouchers/redeem', 'vouchers/-', '-'],
  ['vouchers/GIFT-123?x=1', 'vouchers/-?x=1', '-'],
  ['whatever/comes/next', 'whatever/comes/next', '-'],
])('the breadcrumb of %s', async (path, url, body) => {
  ApiClient.setAPIToken({ token: 'T1' });
  await request(`${base}sg/${path}`, 'POST', { secret: 1 });
  const [name, type, metadata] = jest.mocked(bugsnagBreadcrumb).mock.lastCall!;
  expect([name, type]).toEqual(['API', 'request']);
  expect(metadata).toMatchObject({ url: `${base}sg/${url}`, method: 'POST', body });
  expect(JSON.stringify(metadata)).not.toContain('T1');
});

test("an error page doesn't give away the code that its address hides", async () => {
  fetchMock.mockResolvedValue(answer(502, 'Cannot GET /api/sg/vouchers/GIFT-123'));
  await request(base + 'sg/vouchers/GIFT-123');
  const reports = [bugsnagBreadcrumb, generateCrashlyticsAndBugsnagError].flatMap(
    (report) => jest.mocked(report).mock.calls as unknown[],
  );
  // The request's breadcrumb, the failure's breadcrumb and the error report; with fewer, the next
  // check could pass for lack of anything to look at.
  expect(reports).toHaveLength(3);
  expect(JSON.stringify(reports)).not.toContain('GIFT');
});

// The dots are looked for before the question mark, both at the end and in the middle of a path.
// The error still arrives through the failure callback.
test.each(['sg/vouchers/..', 'sg/orders/./abandon?x=1'])('%s is never asked', async (path) => {
  expect(await request(base + path)).toEqual({ failure: expect.any(Error) });
  expect(fetchMock).not.toHaveBeenCalled();
});

test("a form's values can't add fields to it", async () => {
  await new Promise((resolve, reject) =>
    ApiClient.postToGoogleForm(
      'https://forms.example',
      { 'a b': '1&c=2', d: '+' },
      resolve,
      reject,
    ),
  );
  // Encoded, '&' and '=' no longer separate fields, and '+' isn't read as a space.
  expect(fetchMock.mock.lastCall[1].body).toBe('a%20b=1%26c%3D2&d=%2B');
});

test("the browser's download fails as a lost connection when offline", async () => {
  fetchMock.mockRejectedValue(new TypeError('Failed to fetch'));
  const download = { url: base, headers: {}, path: '/a.pdf', title: '', mimeType: '' };
  await expect(downloadInBrowser(download)).rejects.toThrow('Network request failed');
});

// A known name selects its address, and the picker's list counts by its first entry. Other text is
// taken as the address itself, for which the selection reads 'UAT'.
test('test builds choose their API', () => {
  ApiClient.setAPIUrl(['SIT']);
  expect(ApiClient.getApiSelected()).toBe('SIT');
  ApiClient.setAPIUrl('https://elsewhere.example/api/');
  expect([ApiClient.getAPIUrl(), ApiClient.getApiSelected()]).toEqual([
    'https://elsewhere.example/api/',
    'UAT',
  ]);
});

// The three codes tell the cases apart: '-999' for no answer at all, '-998' for a web page or a
// status other than 200, '-997' for a file that isn't there afterwards. A 401 is passed on as a
// bare number, without a label.
test.each([
  [{ status: 200 }, true, { success: '/documents/1/invoice.pdf' }],
  // The system's download manager keeps the status to itself.
  [{}, true, { success: '/documents/1/invoice.pdf' }],
  [undefined, true, { failure: expect.objectContaining({ status: '-999' }) }],
  [{ status: 401 }, true, { failure: { status: 401 } }],
  [{ status: 403 }, true, { failure: expect.objectContaining({ status: '-998' }) }],
  [{ status: 204 }, true, { failure: expect.objectContaining({ status: '-998' }) }],
  [
    { status: 200, isWebPage: true },
    true,
    { failure: expect.objectContaining({ status: '-998' }) },
  ],
  [{ status: 200 }, false, { failure: expect.objectContaining({ status: '-997' }) }],
])('a download answered with %j, file there: %s', async (downloaded, exists, outcome) => {
  const { getDocumentPath } = jest.requireMock('../platform/fileDownload');
  getDocumentPath.mockImplementation(async (folder: string, file: string) => `${folder}/${file}`);
  jest.mocked(downloadFile).mockResolvedValue(downloaded);
  jest.mocked(fileExists).mockResolvedValue(exists);
  const ending = await new Promise((resolve) =>
    ApiClient.downloadPdfFile(
      base + 'sg/returns/1',
      (success) => resolve({ success }),
      (failure) => resolve({ failure }),
      '1-invoice',
      '/documents/1',
      'invoice',
    ),
  );
  expect(ending).toEqual(outcome);
  // An older document never passes for the new one.
  expect(removeFile).toHaveBeenCalledWith('/documents/1/invoice.pdf');
  // Nor does a refusal stay behind as a document.
  const isRefused = /-998|401/.test(JSON.stringify(outcome));
  // The first removal comes before the download, the second after a refusal. With '-999' and
  // '-997' it stays at one.
  expect(removeFile).toHaveBeenCalledTimes(isRefused ? 2 : 1);
});
