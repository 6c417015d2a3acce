import { waitFor } from '../scripts/lib/run.mjs';
import { MARKETPLACE } from '../journeys/ports.js';

const API = MARKETPLACE + '/api/sg/browse?path=/allproducts&pageSize=200&pageNumber=';

/** The marketplace gives 200 products at most at a time. */
async function fetchProducts(count) {
  const answer = await (await waitFor(API + 1)).json();
  for (let pageNumber = 2; answer.Products.length < count; pageNumber++) {
    const { Products } = await (await waitFor(API + pageNumber)).json();
    answer.Products.push(...Products);
  }
  answer.Context.Paging = { PageNumber: 1, PageSize: count, TotalItems: count, TotalPages: 1 };
  return answer;
}

/** Opens the app's shop with as many products on its first page. */
export async function openProducts(browser, address, count) {
  const answer = await fetchProducts(count);
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.route(/\/browse\?/, (route) =>
    route.request().method() === 'GET'
      ? route.fulfill({ json: answer, headers: { 'Access-Control-Allow-Origin': '*' } })
      : route.continue(),
  );
  await page.goto(address);
  await page.getByRole('tab', { name: 'Shop', exact: true }).click();
  // A hint lies over the shop at the first visit.
  await page.getByRole('button', { name: /^TAP HERE/ }).click();
  await page.getByText(`${count.toLocaleString('en')} Items`).waitFor();
  // By now the app has loaded what it leaves for later.
  await page.waitForTimeout(8000);
  return page;
}
