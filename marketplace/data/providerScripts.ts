/*
 * Stand-ins for the scripts that payment providers put into the app's pages. They offer the calls
 * that the app makes, and nothing else.
 */

export const buildCardScript = (origin: string) => `window.Stripe = function () {
  var box;
  var read = function (name) { return box.querySelector('[name=' + name + ']').value.replace(/\\D/g, ''); };
  var field = function (name, label, hint, width) {
    return '<input name="' + name + '" aria-label="' + label + '" placeholder="' + hint + '" inputmode="numeric" autocomplete="off"' +
      ' style="flex:' + width + ';min-width:0;padding:0;border:0;outline:0;font:inherit">';
  };
  var charge = function (fields) {
    return fetch('${origin}/pay/stripe/charge', { method: 'POST', body: new URLSearchParams(fields) })
      .then(function (answer) { return answer.json(); });
  };
  var askHolder = function () {
    return new Promise(function (resolve) {
      var dialog = document.body.appendChild(document.createElement('div'));
      dialog.style.cssText = 'position:fixed;inset:0;padding:48px 24px;background:#fff';
      dialog.innerHTML = '<h1>Is it you?</h1><p>Your bank asks you to confirm this payment.</p>' +
        '<button value="paid">Confirm</button><button value="declined">Decline</button>';
      dialog.onclick = function (event) {
        if (event.target.value) { dialog.remove(); resolve(event.target.value); }
      };
    });
  };
  var card = {
    on: function (name, listener) { box.addEventListener('input', function () { listener({}); }); },
    mount: function (selector) {
      box = document.querySelector(selector);
      box.style.display = 'flex';
      box.innerHTML = field('number', 'Card number', 'Card number', 4) + field('expiry', 'Expiry', 'MM / YY', 1.5) + field('cvc', 'CVC', 'CVC', 1);
    },
  };
  return {
    elements: function () { return { create: function () { return card; } }; },
    createPaymentMethod: async function (options) {
      var number = read('number'), expiry = read('expiry');
      if (number.length < 14 || expiry.length !== 4 || read('cvc').length < 3) {
        return { error: { type: 'validation_error', message: 'Your card is incomplete.' } };
      }
      return { paymentMethod: {
        id: 'pm_' + Math.random().toString(36).slice(2),
        billing_details: options.billing_details,
        card: {
          brand: { 3: 'amex', 4: 'visa', 5: 'mastercard' }[number[0]] || 'unknown',
          last4: number.slice(-4),
          exp_month: Number(expiry.slice(0, 2)),
          exp_year: 2000 + Number(expiry.slice(2)),
        },
      } };
    },
    confirmCardPayment: async function (secret) {
      var result = await charge({ secret: secret });
      return result.needsHolder ? charge({ secret: secret, outcome: await askHolder() }) : result;
    },
    retrievePaymentIntent: function (secret) {
      return fetch('${origin}/pay/stripe/intent?secret=' + secret).then(function (answer) { return answer.json(); });
    },
  };
};`;

/**
 * Returns script text that passes a factory to the page's `pacePayCallback`. `origin` is filled in
 * when the text is built; everything else runs in the page. `tell` defers each event by a timeout,
 * so the two INIT events arrive, in order, after the caller has received the returned object.
 * loadWidgets takes the full price from the container's `data-price`: 300 shows three parts of
 * 100.00. It replaces the container's content and inline style, so anything placed there before is
 * lost. The link's own navigation is cancelled, and the address goes to the native app as a
 * message instead.
 */
export const buildPaceScript = (origin: string) => `pacePayCallback(function (options) {
  var tell = function (type) { setTimeout(function () { options.onEvent({ type: type, payload: {} }); }); };
  tell('INIT_STARTED');
  tell('INIT_SUCCESS');
  return {
    showProgressModal: function () { document.body.style.opacity = 0; },
    hideProgressModal: function () { document.body.style.opacity = 1; },
    loadWidgets: function (widget) {
      var box = document.querySelector(widget.containerSelector);
      var third = (box.dataset.price / 3).toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 });
      var parts = ['Today', 'In 30 days', 'In 60 days'].map(function (day) {
        return '<div style="flex:1;padding-top:12px;border-top:2px solid"><b>' + third + '</b><br>' + day + '</div>';
      });
      box.style.cssText = 'padding:0 20px;font-size:14px;line-height:20px;text-align:center;color:' + widget.styles.textPrimaryColor;
      box.innerHTML = '<p>Three payments, no interest.</p><div style="display:flex;gap:8px;margin:32px 0">' + parts.join('') +
        '</div><a href="#" style="color:inherit">Learn more</a>';
      box.querySelector('a').onclick = function (event) {
        event.preventDefault();
        ReactNativeWebView.postMessage(JSON.stringify({ type: 'CHECKOUT_OVERLAY_URL', url: '${origin}/pace/learn-more' }));
      };
      tell('WIDGETS_LOAD_SUCCESS');
    },
  };
});`;
