/*
 * Builds the HTML page that hosts the Pace widget and decides how the app reacts to what that page
 * posts. The page passes on the events that have an entry in ANSWERS, and readWidgetMessage looks
 * up the same map for the script to run next. A new answer therefore needs an entry there and
 * nothing else.
 */
import { getText } from '../../../core/common/getText';
import { ApiConfig } from '../../../core/platform/ApiConfig';
import { generateCrashlyticsAndBugsnagError } from '../../../core/platform/reporting';
import { settings } from '../../../core/platform/settings';
import { parseWebAddress } from '../../../core/utils/webAddresses';
import { buildHtmlPage, escapeHtml, toScriptLiteral } from '../../../ui/web/pageText';
import type { WebPageMessage } from '../../../ui/web/WebPageProps';
import { isOnPaceWidgetHost } from '../../payment/logic/paymentAddresses';

/**
 * The selector must match the id of the container in the page's body below.
 */
const WIDGET_OPTIONS = {
  containerSelector: '#pace-pay-container',
  type: 'checkout',
  styles: {
    textPrimaryColor: '#222222',
    textSecondaryColor: '#222222',
    timelineColor: '#222222',
    fontSize: 12,
  },
};

/** What the widget is told to do next, after each of its events. */
const ANSWERS = new Map([
  ['INIT_STARTED', 'pacePay.showProgressModal();'],
  ['INIT_SUCCESS', `pacePay.loadWidgets(${toScriptLiteral(WIDGET_OPTIONS)});`],
  ['WIDGETS_LOAD_SUCCESS', 'pacePay.hideProgressModal();'],
]);

export function buildPaceWidgetPage(total: number): string {
  const { calculatorUrl, minAmount, maxAmount } = ApiConfig.pace;
  const script = `window.pacePayCallback = function (initialise) {
    window.pacePay = initialise({
      debug: false,
      fallbackWidget: false,
      minAmount: ${toScriptLiteral(Number(minAmount))},
      maxAmount: ${toScriptLiteral(Number(maxAmount))},
      styles: { fontFamily: 'Lato', textPrimaryColor: 'red', textSecondaryColor: '#FFFFFF' },
      onEvent: function (event) {
        if (event.type === 'INIT_FAILURE') {
          postToApp(JSON.stringify({ error: { message: event.payload && event.payload.error } }));
        } else if (${toScriptLiteral([...ANSWERS.keys()])}.indexOf(event.type) >= 0) {
          postToApp(JSON.stringify({ type: event.type, payload: event.payload }));
        }
      },
    });
  };`;
  // The inline script comes before the calculator's, so that window.pacePayCallback is already
  // defined when the calculator's script runs.
  return buildHtmlPage({
    head:
      `<title>Checkout</title><link rel="stylesheet" href="${escapeHtml(settings.payment.webFontUrl)}">` +
      '<style>body { display: flex; align-items: center; height: 300px; margin: 0; background: transparent; font-family: Lato, sans-serif; } #pace-pay-container { flex: 1; }</style>',
    body:
      `<div id="pace-pay-container" data-price="${escapeHtml(getText(total))}"></div>` +
      `<script>${script}</script><script src="${escapeHtml(calculatorUrl)}"></script>`,
  });
}

/** What a message of the widget asks for: a script to be run in its page, or a page to be shown. */
export function readWidgetMessage({ text, pageAddress, isFromHtml }: WebPageMessage): {
  script?: string;
  infoAddress?: string;
} {
  // The provider's script also posts by itself, from our page, which has no web address.
  const isFromOtherSite = parseWebAddress(pageAddress) && !isOnPaceWidgetHost(pageAddress);
  // A message is dropped only if both hold: it isn't marked as coming from our HTML, and its page
  // has a web address outside the widget's hosts.
  if (!isFromHtml && isFromOtherSite) {
    return {};
  }
  // The text "null" is valid JSON, and `?? {}` keeps the destructuring from throwing on it. An
  // overlay address on another host falls through to ANSWERS, which has no such key, so neither a
  // script nor an address comes back. The same goes for INIT_FAILURE, which is posted without a
  // type.
  try {
    const { type = '', url = '' } = (JSON.parse(text) ?? {}) as { type?: string; url?: string };
    return type === 'CHECKOUT_OVERLAY_URL' && isOnPaceWidgetHost(url)
      ? { infoAddress: url }
      : { script: ANSWERS.get(type) };
  } catch (error) {
    // Text that isn't JSON ends here. One that holds an address is reported as mere information,
    // others as a warning, and the caller gets an empty answer in both cases.
    if (text.includes('http')) {
      generateCrashlyticsAndBugsnagError('Pace', 'info', 'Open pace more info', error, -1000);
    } else {
      const title = 'Pace callback format in checkout get an error';
      generateCrashlyticsAndBugsnagError('Payment', 'warning', title, error, -900);
    }
    return {};
  }
}
