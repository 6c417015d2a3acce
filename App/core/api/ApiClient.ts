import { Platform } from 'react-native';
import type { ApiError } from '../common/types/ApiError';
import { LabelStore } from '../../localisation/LabelStore';
import { ApiConfig, TestApiUrls } from '../platform/ApiConfig';
import { failAsLostConnection } from '../common/connectionFailure';
import { downloadFile, fileExists, getDocumentPath, removeFile } from '../platform/fileDownload';
import { NetworkState, type NetworkStateRecord } from '../platform/NetworkState';
import {
  bugsnagBreadcrumb,
  CorvaneCrashlytics,
  generateCrashlyticsAndBugsnagError,
} from '../platform/reporting';

type OnFailure = (error: ApiError) => void;

/** The shop that is asked until a profile names its own. */
export const DEFAULT_LOCALE = 'sg';

let apiToken: string | undefined;
let apiTokenType: string | undefined;
let profileLocale: string | undefined;
let cmsPreview = false;

/** Each callback once, and a fault inside one never calls the other. */
function settle<Answer>(
  request: Promise<Answer>,
  onSuccess: (answer: Answer) => void,
  onFailure: OnFailure,
): void {
  void request.then(onSuccess, onFailure);
}

function send(url: string, options: RequestInit): Promise<Response> {
  return fetch(url, options).catch(failAsLostConnection);
}

/** A "." or ".." out of a link can't be encoded and would lead elsewhere: the request fails. */
function refuseDotSegments(url: string): void {
  if (/\/\.\.?(\/|$)/.test(url.split('?')[0])) {
    throw new Error('Not an address of the API: ' + getReportedUrl(url));
  }
}

/** With a line break or the like in a header, no request would leave the device any more. */
function asHeaderValue(text?: string | null): string | undefined {
  return text && /^[ -~]+$/.test(text) ? text : undefined;
}

function getAuthorization(): string {
  return (apiTokenType ? apiTokenType + ' ' : '') + (apiToken ?? '');
}

function buildHeaders(sendsToken = true): Record<string, string> {
  return {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    locale: profileLocale ?? '',
    tz: String(new Date().getTimezoneOffset()),
    platform: 'mobile',
    Authorization: sendsToken ? getAuthorization() : '',
  };
}

/**
 * What reports may show of a request's body: the ids, sizes and prices of these requests. Everything
 * else may hold passwords, cards, codes or what a member has written.
 */
const REPORTED_BODIES =
  /\/api\/[^/?]+\/(basket|wishlist|negotiations|layby|vechain|campaign\/[^/]+\/(redeem|useraction))\b/;

function getReportedUrl(url: string): string {
  return url.includes('/yourls') ? 'yourls' : url.replace(/\/vouchers\/[^/?#]+/, '/vouchers/-');
}

function networkText(network: NetworkStateRecord | undefined): string | null {
  return network ? JSON.stringify(network) : null;
}

function leaveRequestBreadcrumb(url: string, method?: string, body?: string): void {
  const network = NetworkState.getNetworkState();
  const record = {
    url: getReportedUrl(url),
    ...(method && { method }),
    locale: profileLocale ?? '',
    ...(body !== undefined && { body: REPORTED_BODIES.test(url) ? body : '-' }),
  };
  bugsnagBreadcrumb('API', 'request', { ...record, network: networkText(network) });
  CorvaneCrashlytics.logMessage('Request API', { ...record, network });
}

function leaveFailureBreadcrumb(url: string, status: number, response?: string): void {
  const reportedUrl = getReportedUrl(url);
  const network = NetworkState.getNetworkState();
  const record = {
    url: reportedUrl,
    // An error page tends to repeat the address, and with it what the mask hides.
    ...(response && { response: reportedUrl === url ? response : '-' }),
    response_status: status,
  };
  bugsnagBreadcrumb('API >= 300', 'request', { ...record, network: networkText(network) });
  CorvaneCrashlytics.logMessage('Request API >= 300', { ...record, network });
}

function reportUnreadableAnswer(url: string, title: string, message: string): void {
  // Countries without instalments have no such page, which is no fault.
  if (url.includes('cms/html?contentType=CVN_HTML_IPP_INFO')) {
    return;
  }
  const error = new URIError(message);
  generateCrashlyticsAndBugsnagError('Request', 'warning', title, error, -997);
}

/** Undefined for a body that is no JSON, since `null` is an answer. */
function parseBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A proxy's page or a notice of maintenance, where the server's own answer was expected. */
function refuseUnreadable(url: string, status: number, text: string): ApiError {
  if (text) {
    leaveFailureBreadcrumb(url, status, text);
  }
  reportUnreadableAnswer(
    url,
    'Request response string invalid',
    `Get response json from : ${getReportedUrl(url)} failed with status code : ${status}`,
  );
  return { status };
}

/**
 * Only an answer without a body is an empty one. Android takes one for that too whose connection
 * breaks before the body comes: to a load it was none, unless its length says that it is empty.
 */
async function readAnswer(url: string, response: Response, isLoad: boolean): Promise<unknown> {
  const { status, headers } = response;
  if (status === 204) {
    return {};
  }
  // A connection that breaks while the answer is on its way leaves no empty answer.
  const text = await response.text().catch(failAsLostConnection);
  if (text === '') {
    const isWhole = Platform.OS !== 'android' || !isLoad || headers.get('content-length') === '0';
    return isWhole ? {} : failAsLostConnection('No body came');
  }
  const answer = parseBody(text);
  if (answer === undefined) {
    throw refuseUnreadable(url, status, text);
  }
  if (answer === null || typeof answer !== 'object') {
    return answer;
  }
  // Added in place, so that a list stays a list.
  const holdingPage = headers.get('x-holdingpage') === 'true';
  return Object.assign(answer, { holdingPage });
}

async function readRefusal(url: string, response: Response): Promise<ApiError> {
  const { status } = response;
  let text: string;
  try {
    text = await response.text();
  } catch {
    leaveFailureBreadcrumb(url, status);
    reportUnreadableAnswer(
      url,
      'Request response invalid',
      `Get response json and string from : ${getReportedUrl(url)} failed with status code : ${status}`,
    );
    return { status };
  }
  const body = parseBody(text);
  return body === undefined
    ? refuseUnreadable(url, status, text)
    : { ...(typeof body === 'object' && body), status };
}

async function request(
  url: string,
  method?: string,
  body?: unknown,
  sendsToken?: boolean,
): Promise<unknown> {
  refuseDotSegments(url);
  const bodyText = body == null ? undefined : JSON.stringify(body);
  leaveRequestBreadcrumb(url, method, bodyText);
  let response: Response;
  try {
    response = await send(url, { method, body: bodyText, headers: buildHeaders(sendsToken) });
  } catch (error) {
    NetworkState.forceUpdateConnectionInfo();
    throw error;
  }
  if (NetworkState.isReachable() !== true) {
    NetworkState.forceUpdateConnectionInfo();
  }
  if (response.status >= 200 && response.status < 300) {
    return readAnswer(url, response, !method || method === 'GET');
  }
  throw await readRefusal(url, response);
}

async function downloadPdf(
  url: string,
  title: string,
  folder: string,
  fileName: string,
): Promise<string> {
  refuseDotSegments(url);
  const { 'Content-Type': contentType, locale, platform, Authorization } = buildHeaders();
  const headers = {
    Accept: 'application/pdf',
    'Content-Type': contentType,
    locale,
    platform,
    Authorization,
  };
  const path = await getDocumentPath(folder, fileName + '.pdf');
  // An older document would pass for the new one.
  await removeFile(path);
  const answer = await downloadFile({ url, headers, path, title, mimeType: 'application/pdf' });
  const fail = (label: string, status: string): ApiError => ({
    error: LabelStore.getLabelWithKey(label),
    status,
  });
  if (!answer) {
    throw fail('common-DownloadSuccessButNoData', '-999');
  }
  if (answer.isWebPage || (answer.status && answer.status !== 200)) {
    // What was saved is a refusal, not a document to open next time.
    await removeFile(path);
    if (answer.status === 401) {
      throw { status: 401 } satisfies ApiError;
    }
    throw fail('common-DownloadSuccessButInvalidData', '-998');
  }
  if (!(await fileExists(path))) {
    throw fail('common-DownloadSuccessButNoFileFound', '-997');
  }
  return path;
}

async function postForm(url: string, options: RequestInit, failure: string): Promise<Response> {
  const response = await send(url, { method: 'POST', ...options });
  if (response.status < 200 || response.status >= 300) {
    throw new Error(failure + response.status);
  }
  return response;
}

function encodeForm(fields: Record<string, string>): string {
  return Object.entries(fields)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
}

async function postMultipart(url: string, fields: Record<string, unknown>): Promise<unknown> {
  const body = new FormData();
  Object.entries(fields).forEach(([name, value]) => body.append(name, value as string));
  // No header of ours: the platform writes the type together with the boundary of the parts.
  const response = await postForm(url, { body }, 'Submit failed with response code : ');
  return parseBody(await response.text()) ?? {};
}

/** The one object through which the app talks to the marketplace's consumer API. */
export const ApiClient = {
  fetch<Answer>(
    url: string,
    onSuccess: (answer: Answer) => void,
    onFailure: OnFailure,
    method?: string,
    body?: unknown,
    sendsToken?: boolean,
  ): void {
    settle(request(url, method, body, sendsToken) as Promise<Answer>, onSuccess, onFailure);
  },

  fetchPost<Answer>(
    url: string,
    body: unknown,
    onSuccess: (answer: Answer) => void,
    onFailure: OnFailure,
  ): void {
    ApiClient.fetch(url, onSuccess, onFailure, 'POST', body);
  },

  fetchPut<Answer>(
    url: string,
    body: unknown,
    onSuccess: (answer: Answer) => void,
    onFailure: OnFailure,
  ): void {
    ApiClient.fetch(url, onSuccess, onFailure, 'PUT', body);
  },

  fetchDelete<Answer>(
    url: string,
    onSuccess: (answer: Answer) => void,
    onFailure: OnFailure,
    body?: unknown,
  ): void {
    ApiClient.fetch(url, onSuccess, onFailure, 'DELETE', body);
  },

  /** Saves a PDF on the device; `folder` begins with a slash. Gives the file's path. */
  downloadPdfFile(
    url: string,
    onSuccess: (path: string) => void,
    onFailure: OnFailure,
    title: string,
    folder: string,
    fileName: string,
  ): void {
    settle(downloadPdf(url, title, folder, fileName), onSuccess, onFailure);
  },

  postToGoogleForm(
    url: string,
    fields: Record<string, string>,
    onSuccess: (answer: { status: number }) => void,
    onFailure: OnFailure,
  ): void {
    const headers = {
      Accept: 'text/html',
      'Content-Type': 'application/x-www-form-urlencoded',
    };
    const posted = postForm(
      url,
      { headers, body: encodeForm(fields) },
      'Submit google form failed with response code : ',
    );
    settle(
      posted.then(({ status }) => ({ status })),
      onSuccess,
      onFailure,
    );
  },

  postFormData<Answer>(
    url: string,
    fields: Record<string, unknown>,
    onSuccess: (answer: Answer) => void,
    onFailure: OnFailure,
  ): void {
    settle(postMultipart(url, fields) as Promise<Answer>, onSuccess, onFailure);
  },

  setAPIToken({ token, tokenType }: { token?: string; tokenType?: string | null }): void {
    apiToken = asHeaderValue(token);
    apiTokenType = asHeaderValue(tokenType ?? 'Bearer');
  },

  clearAPIToken(): void {
    apiToken = undefined;
    apiTokenType = undefined;
  },

  setProfileLocale(locale?: string): void {
    profileLocale = locale;
  },

  getProfileLocale: (): string | undefined => profileLocale,

  setCMSPreview(isPreview: boolean): void {
    cmsPreview = isPreview;
  },

  isCMSPreview: (): boolean => cmsPreview,

  buildAPIUrl: (): string => `${ApiConfig.consumerApiUrl}${profileLocale || DEFAULT_LOCALE}/`,

  buildAffirmCalculatorUrl: (): string =>
    `${ApiConfig.affirmCalculatorUrl}${ApiConfig.affirmPublicKey}/`,

  getAPIUrl: (): string => ApiConfig.consumerApiUrl,

  getApiSelected(): 'STAGING' | 'SIT' | 'UAT' {
    const { STAGING, SIT } = TestApiUrls;
    const current = ApiConfig.consumerApiUrl;
    return current === STAGING ? 'STAGING' : current === SIT ? 'SIT' : 'UAT';
  },

  /** Only test builds offer the choice; a list comes from the picker. */
  setAPIUrl(choice: string | string[]): void {
    const name = Array.isArray(choice) ? (choice[0] ?? '') : choice;
    ApiConfig.consumerApiUrl = Object.hasOwn(TestApiUrls, name)
      ? TestApiUrls[name as keyof typeof TestApiUrls]
      : name;
  },
};
