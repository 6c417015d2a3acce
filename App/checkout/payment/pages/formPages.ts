import { getText } from '../../../core/common/getText';
import { buildHtmlPage, escapeHtml } from '../../../ui/web/pageText';
import type { GatewayParameters } from '../parameters';

/** By the prototype, since a field named "submit" would hide the form's own function. */
const SUBMIT = '<script>HTMLFormElement.prototype.submit.call(document.forms[0]);</script>';

const GATEWAY_FIELDS = [
  'bu_code',
  'country_code',
  'datetime',
  'platform_name',
  'txn_ref_no',
  'signature',
] as const;

const buildInput = (name: string, value: unknown) =>
  `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(getText(value))}">`;

/** Posts itself to the hosted gateway. */
export function buildGatewayPage(address: string, fields: GatewayParameters): string {
  const inputs = GATEWAY_FIELDS.map((name) => buildInput(name, fields[name])).join('');
  return buildHtmlPage({
    head: `<meta http-equiv="Content-Security-Policy" content="default-src * 'unsafe-inline'">`,
    body: `<form hidden method="post" action="${escapeHtml(address)}">${inputs}</form>${SUBMIT}`,
  });
}

/** Posts itself to the bank's or the provider's page, in its own place: the parent is the app. */
export function buildRedirectPage(address: string, fields?: Record<string, string>): string {
  const inputs = Object.entries(fields ?? {})
    .filter(([, value]) => value !== '')
    .map(([name, value]) => buildInput(name, value));
  return buildHtmlPage({
    body:
      `<form hidden method="post" action="${escapeHtml(address)}" id="adyenForm" name="adyenForm" target="_self">` +
      `${inputs.join('')}<input type="submit" value="Send"><input type="reset"></form>${SUBMIT}`,
  });
}
