/*
 * Builds, as text, the pages that run the processor's library, and the short calls that are run
 * later inside a page already open. Values cross into a page as global variables, which its script
 * reads by name. A saved card's page starts charging as it loads, while a new card's page first
 * posts a payment method and waits for a charge to be run in it. From there both use the same
 * functions, which charge, ask and charge again until they post a payment or an error through
 * `postToApp`.
 */
import { getEntries } from '../../../core/common/getEntries';
import { Colors } from '../../../core/common/styleTokens';
import { SdkConfig } from '../../../core/platform/SdkConfig';
import { settings } from '../../../core/platform/settings';
import { LabelStore } from '../../../localisation/LabelStore';
import { buildHtmlPage, escapeHtml, toScriptLiteral } from '../../../ui/web/pageText';
import { getNotSuccessfulText } from '../logic/paymentOutcome';
import type { StripeFormData } from '../parameters';

/*
 * The app's own pages for cards of the processor Stripe. The card's fields belong to the processor's
 * library, so its number never reaches the app. Key and secret are written into the page's text, and
 * so can't reach a page that is shown later.
 */

const STYLE = `<style>
body { margin: 0 auto; max-width: 480px; padding: 24px 20px; background: #fff; color: ${Colors.black.color}; font: 14px/20px Lato, "Helvetica Neue", Arial, sans-serif; }
h2 { margin: 0 0 8px; font-size: 14px; font-weight: 900; }
#accepted-cards { display: flex; flex-wrap: wrap; gap: 6px; margin-bottom: 24px; }
#accepted-cards img { width: 35px; height: 22px; }
#card-element { padding: 13px 12px; border: 1px solid ${Colors.lightGrey.color}; }
#card-errors { min-height: 20px; margin: 8px 0; color: ${Colors.red.color}; font-size: 13px; }
label { display: flex; align-items: center; gap: 10px; margin-bottom: 24px; }
label input { width: 18px; height: 18px; margin: 0; accent-color: ${Colors.black.color}; }
button, #submit-cancel { width: 100%; height: 44px; margin-bottom: 10px; border: 1px solid ${Colors.black.color}; border-radius: 0; background: ${Colors.black.color}; color: #fff; font: inherit; font-weight: 900; letter-spacing: 1px; cursor: pointer; }
#submit-cancel { border-color: ${Colors.lineGrey.color}; background: #fff; color: inherit; }
:disabled { opacity: 0.5; }
#charging { margin-top: 30vh; text-align: center; letter-spacing: 1px; }
form + #charging, .charging form { display: none; }
.charging #charging { display: block; }
.spinner { width: 24px; height: 24px; margin: 0 auto 20px; border: 3px solid ${Colors.lineGrey.color}; border-top-color: ${Colors.grey.color}; border-radius: 50%; animation: turn 1s linear infinite; }
@keyframes turn { to { transform: rotate(1turn); } }
</style>`;

/**
 * A charge ends as made or as refused. Neither a lost answer nor an error that isn't about the card
 * says which, as when an earlier request is still at work: so the processor is asked until it knows.
 * It charges each order's intent once, so that what has not arrived can be sent again. Every refusal
 * is posted with a type, which leads back to the checkout.
 */
const COMMON_SCRIPT = `
function post(record) { postToApp(JSON.stringify(record)); }
function fail(message) { post({ error: { type: 'payment_error', message: message || errorFailedOrder } }); }
var pause = 500;
function later(work) {
  setTimeout(work, pause);
  pause = Math.min(2 * pause, 15000);
}
function isPaid(result) { return Boolean(result.paymentIntent) && result.paymentIntent.status === 'succeeded'; }
function chargeCard(clientSecret, paymentMethodId) {
  document.body.className = 'charging';
  stripe.confirmCardPayment(clientSecret, { payment_method: paymentMethodId }).then(function (result) {
    var error = result.error;
    if (error && error.type !== 'card_error') { throw error; }
    if (isPaid(result)) { post(result); } else { askAboutCharge(clientSecret, error && function () { fail(error.message); }); }
  }).catch(function () {
    later(function () {
      askAboutCharge(clientSecret, function () { chargeCard(clientSecret, paymentMethodId); });
    });
  });
}
function askAboutCharge(clientSecret, onUncharged) {
  var askAgain = function () { later(function () { askAboutCharge(clientSecret, onUncharged); }); };
  stripe.retrievePaymentIntent(clientSecret).then(function (result) {
    var intent = result.paymentIntent || {};
    var refusal = intent.last_payment_error;
    if (isPaid(result)) {
      post(result);
    } else if (refusal || intent.status === 'canceled') {
      fail(refusal && refusal.message);
    } else if (onUncharged && /^requires_(payment_method|confirmation|action)$/.test(intent.status)) {
      onUncharged();
    } else {
      askAgain();
    }
  }).catch(askAgain);
}
function start(work) {
  try {
    window.stripe = Stripe(stripeKey, { locale: pageLanguage });
    work();
  } catch (error) {
    fail();
  }
}`;

/**
 * Both buttons are locked before the payment method is asked for, and a submit that comes while
 * they are locked is dropped. An error in the result is shown, unlocks them and is posted with the
 * library's own type, so that the shopper can correct the card here. After a success they stay
 * locked, since the charge is to follow in this page. A rejected promise ends in `fail`.
 * Cancelling posts the bare text `go_back`, not JSON, so whoever reads the posts must expect both
 * forms.
 */
const NEW_CARD_SCRIPT = `start(function () {
  var byId = function (id) { return document.getElementById(id); };
  var lock = function (isLocked) { byId('submit-button').disabled = byId('submit-cancel').disabled = isLocked; };
  var showError = function (text) { byId('card-errors').textContent = text; };
  var card = stripe.elements().create('card', { hidePostalCode: true });
  card.mount('#card-element');
  card.on('change', function (event) { showError(event.error ? event.error.message : ''); });
  byId('submit-cancel').onclick = function () { postToApp('go_back'); };
  byId('payment-form').onsubmit = function (event) {
    event.preventDefault();
    if (byId('submit-button').disabled) { return; }
    lock(true);
    stripe.createPaymentMethod({ type: 'card', card: card, billing_details: { name: payerName } }).then(function (result) {
      if (result.error) {
        showError(result.error.message || errorCardIsWrong);
        lock(false);
        post({ error: { type: result.error.type, message: result.error.message } });
      } else {
        post({ responseCode: 'create_payment_method', paymentMethod: result.paymentMethod, is_saving_card: byId('save-card').checked });
      }
    }).catch(function () { fail(); });
  };
});`;

/**
 * For text that goes into markup. A label that the script sets through `textContent` must not pass
 * through here, or its escapes would be shown as they are written.
 */
const getLabel = (key: string) => escapeHtml(LabelStore.getLabelWithKey(key));

/**
 * The keys of `values` become variable names in the page, so they must match what `script` reads:
 * renaming one here alone breaks the page at run time, unseen by the type check.
 */
function buildPage(language: string | undefined, values: object, body: string, script: string) {
  // The spread comes last, so a key in `values` that equals one of the first three would replace
  // it. A language other than exactly `ja`, or none, gives `en`.
  const globals = Object.entries({
    stripeKey: SdkConfig.stripePublishKey,
    pageLanguage: language === 'ja' ? 'ja' : 'en',
    errorFailedOrder: getNotSuccessfulText(),
    ...values,
  }).map(([name, value]) => `var ${name} = ${toScriptLiteral(value)};`);
  const { stripeScriptUrl, webFontUrl } = settings.payment;
  // The order in the body matters: the elements come first, for the script to find them, then the
  // library, then the code that calls it. If the library doesn't load, `Stripe` is undefined,
  // which throws inside `start` and is posted as a failure.
  return buildHtmlPage({
    head:
      `<title>${getLabel('PaymentResultScreen-CHECKOUT')}</title>` +
      `<link rel="stylesheet" href="${escapeHtml(webFontUrl)}">${STYLE}`,
    body:
      `${body}<script src="${escapeHtml(stripeScriptUrl)}"></script>` +
      `<script>${globals.join('')}${COMMON_SCRIPT}${script}</script>`,
  });
}

/** Shown while the card is charged. It lies in the page, for the bank's questions to cover it. */
const buildChargingNote = () =>
  `<div id="charging" role="status"><div class="spinner"></div>${getLabel('PaymentResultScreen-caption-processingPayment')}</div>`;

/** Takes a new card, and charges it when `buildChargeScript` is run in it. */
export function buildNewCardPage(form: StripeFormData | undefined, language?: string): string {
  // The list may be absent or null and may hold nulls, so it goes through `getEntries` first. The
  // empty `alt` marks the icons as decoration for screen readers.
  const icons = getEntries(form?.accepted_cards).map(
    (address) => `<img src="${escapeHtml(address)}" alt="">`,
  );
  // The note must directly follow the form: the style `form + #charging` hides it there until
  // `chargeCard` sets the class `charging` on the body, which swaps the two. The first button has
  // no type and so submits the form, while `submit-cancel` is a plain button and doesn't. Without
  // `form` the page still works, with no icons and no amount.
  const body = `<form id="payment-form">
    <h2 id="card-info-title">${getLabel('checkoutScreen-paymentGroup-AcceptedCards')}</h2>
    <div id="accepted-cards">${icons.join('')}</div>
    <h2 id="card-fields-title">${getLabel('PaymentScreen-CreditOrDebitCard')}</h2>
    <div id="card-element"></div>
    <div id="card-errors" role="alert"></div>
    <label><input type="checkbox" id="save-card"><span id="card-helper-save-text">${getLabel('checkoutScreen-paymentGroup-SaveCard')}</span></label>
    <button id="submit-button"><span id="submit-button-text">${getLabel('PaymentScreen-PayNow')}</span> <span id="order-amount">${escapeHtml(form?.total ?? '')}</span></button>
    <input type="button" id="submit-cancel" value="${getLabel('selectAddressScreen-cancelBtn')}">
  </form>${buildChargingNote()}`;
  // The label is passed unescaped, as it becomes a script literal and is shown as plain text, when
  // the library gives no message of its own.
  const values = {
    payerName: form?.payer_name,
    errorCardIsWrong: LabelStore.getLabelWithKey(
      'checkoutScreen-paymentGroup-CardInformationIsWrong',
    ),
  };
  return buildPage(language, values, body, NEW_CARD_SCRIPT);
}

/** Charges a saved card at once; the processor lays the bank's questions over it. */
export function buildSavedCardPage(form: StripeFormData, clientSecret?: string, language?: string) {
  // With no form before it, the note is visible from the start. The charge runs inside `start`,
  // because `chargeCard` needs the `stripe` object that is made there.
  return buildPage(
    language,
    { stripeClientSecret: clientSecret, stripePaymentMethodId: form.payment_method_id },
    buildChargingNote(),
    'start(function () { chargeCard(stripeClientSecret, stripePaymentMethodId); });',
  );
}

/**
 * To be run in the new card's page once that has posted its payment method: `chargeCard` and
 * `stripe` exist only inside such a page. The call also hides the form.
 */
export function buildChargeScript(clientSecret: string, paymentMethodId: string): string {
  return `chargeCard(${toScriptLiteral(clientSecret)}, ${toScriptLiteral(paymentMethodId)});`;
}

/**
 * Asks without charging. As no `onUncharged` is passed, a status such as `requires_action` with no
 * recorded error ends nothing, and the question is repeated after 500 ms, then 1000, 2000 and so
 * on up to 15000. Only a success, a recorded error or a cancelled intent is posted.
 */
export const buildQuestionScript = (clientSecret: string): string =>
  `askAboutCharge(${toScriptLiteral(clientSecret)});`;
