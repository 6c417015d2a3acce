/*
 * Checks the pages as text, and runs the saved card's script in a separate context with a scripted
 * processor. The first tests look at escaping and at the fields of the redirect form. The others
 * feed in answers in turn and compare what the page posts.
 */
import { runInNewContext } from 'node:vm';
import { buildSavedCardPage } from './cardPages';
import { buildRedirectPage } from './formPages';

it("lets no text of the server's end its attribute or its script", () => {
  // Would close a quoted attribute and then a script element if it were written unescaped. It is
  // used as id, secret, address, field name and value.
  const hostile = '"></script><script>alert(1)//';
  const form = {
    accepted_cards: null,
    total: '',
    is_saved_cards: true,
    payment_method_id: hostile,
  };
  expect(buildSavedCardPage(form, hostile)).not.toContain('<script>alert');
  expect(buildRedirectPage(hostile, { [hostile]: hostile })).not.toContain('<script>alert');
});

it('posts the fields in order, without the empty ones', () => {
  const page = buildRedirectPage('https://bank.example', { MD: '1', empty: '', PaReq: '2' });
  // Matches hidden inputs alone, so the form's submit and reset inputs don't count.
  expect(page.match(/(?<=type="hidden" name=")\w+/g)).toEqual(['MD', 'PaReq']);
});

describe('a charge', () => {
  const FORM = { accepted_cards: null, total: '', is_saved_cards: true, payment_method_id: 'pm_1' };
  const PAID = { paymentIntent: { status: 'succeeded' } };
  const UNPAID = { paymentIntent: { status: 'requires_payment_method' } };
  const DECLINED = { type: 'card_error', message: 'Declined.' };
  const REFUSED = { error: { type: 'payment_error', message: 'Declined.' } };
  const LOCKED = { error: { type: 'invalid_request_error', code: 'lock_timeout' } };
  const LOST = { error: { type: 'api_connection_error' } };

  /** What the page posts when the processor answers charges and questions so, in turn. */
  async function charge(charges: object[], answers: object[]) {
    const page = buildSavedCardPage(FORM, 'pi_1_secret_2');
    // The bare tag skips the library's element, which has a `src`.
    const [, script = ''] = /<script>([^]*)<\/script>/.exec(page) ?? [];
    const posted: unknown[] = [];
    const confirmCardPayment = jest.fn(async () => charges.shift());
    const retrievePaymentIntent = jest.fn(async () => answers.shift());
    const stripe = { confirmCardPayment, retrievePaymentIntent };
    // `stripe` is given as a global of its own, because `window` is a plain object here and what
    // `start` sets on it can't be read by the bare name.
    runInNewContext(script, {
      window: {},
      stripe,
      Stripe: () => stripe,
      document: { body: {} },
      postToApp: (text: string) => posted.push(JSON.parse(text)),
      // Runs the work as a microtask, so the growing pauses cost no time.
      setTimeout: (work: () => void) => void Promise.resolve().then(work),
    });
    // This is the real timer: the whole chain of promises has ended before it fires.
    await new Promise((resolve) => setTimeout(resolve, 20));
    return { posted, left: [...charges, ...answers] };
  }

  // The third case runs charge (lost), question (unpaid), charge (locked), question (unpaid),
  // charge (locked), question (paid). In the second, a declined card is posted only after the
  // intent has been looked up and found unpaid.
  it.each<[string, object[], object[], object]>([
    ['is made', [PAID], [], PAID],
    ['is refused', [{ error: DECLINED }], [UNPAID], REFUSED],
    ['is at work when it is sent again', [LOST, LOCKED, LOCKED], [UNPAID, UNPAID, PAID], PAID],
    [
      'is refused in the meantime',
      [LOCKED],
      [{ paymentIntent: { ...UNPAID.paymentIntent, last_payment_error: DECLINED } }],
      REFUSED,
    ],
  ])('that %s', async (_name, charges, answers, expected) => {
    expect(await charge(charges, answers)).toEqual({ posted: [expected], left: [] });
  });
});
