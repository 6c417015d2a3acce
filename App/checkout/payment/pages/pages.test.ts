import { buildSavedCardPage } from './cardPages';
import { buildRedirectPage } from './formPages';

it("lets no text of the server's end its attribute or its script", () => {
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
  expect(page.match(/(?<=type="hidden" name=")\w+/g)).toEqual(['MD', 'PaReq']);
});
