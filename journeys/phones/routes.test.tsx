/*
 * Signs a fresh member in, puts a piece into the basket and fetches real orders and sell-back
 * data, from which buildRoutes makes its routes. The navigator is then reset to one route after
 * another, while console errors and texts drawn outside a Text gather in one list. Listening
 * starts only after the sign-in, so the steps before it can't add complaints. The list is compared
 * once at the end, so one run names all the pages that complained.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Order, OrderList } from '../../App/core/common/types/Order';
import type { SellBackItemList, SellBackSaleList } from '../../App/core/common/types/SellBack';
import type { NavigationDelegate } from '../../App/shell/stack/NavigationDelegate';
import { buildRoutes } from './buildRoutes';
import { createMember } from './createMember';
import { pass, press, seeButton, seeLabel, seeText, startApp } from './startApp';

interface Drawn {
  type: string;
  children: (Drawn | string)[] | null;
}

/** Texts outside of a `Text`, which phones refuse to draw. */
function findStrayTexts({ type, children }: Drawn): string[] {
  return (children ?? []).flatMap((child) => {
    if (typeof child !== 'string') {
      return findStrayTexts(child);
    }
    // Only the direct parent counts: a View holding 'a' and a Text holding 'b' gives ['a'].
    return type === 'Text' ? [] : [child];
  });
}

/** Counts the requests under way from now on. */
function watchRequests(): () => number {
  let count = 0;
  const ask = globalThis.fetch;
  globalThis.fetch = (...inputs) => {
    count += 1;
    // Counts down on failure too, or a failed request would keep the page loop below waiting for
    // good.
    return ask(...inputs).finally(() => (count -= 1));
  };
  return () => count;
}

test('every page opens without a complaint', async () => {
  const { openLink } = startApp();
  await seeText(/The New Season/i);
  const { email, password, callApi } = await createMember();
  openLink('vovedevara://sg/account/credits');
  fireEvent.changeText(await seeLabel('Email'), email);
  fireEvent.changeText(await seeLabel('Password'), password);
  await press(seeButton('SIGN IN'));
  await seeText('AVAILABLE CREDITS');

  await callApi('POST', 'basket', { ProductId: 1200196, VariantId: 12001961 });
  const { Orders = [] } = await callApi<OrderList>('GET', 'orders?pageNumber=1&pageSize=20');
  const delivered = Orders.find(({ DisplayStatus }) => DisplayStatus === 'Partly delivered')!;
  const bought = await callApi<SellBackItemList>('GET', 'sellback/items');
  const sold = await callApi<SellBackSaleList>('GET', 'sellback/sales');
  const routes = buildRoutes({
    order: await callApi<Order>('GET', 'orders/' + delivered.Id),
    itemsToSellBack: bought.Items!,
    sale: sold.Items![0],
  });

  const complaints: string[] = [];
  let page = '';
  jest.spyOn(console, 'error').mockImplementation((...words) => {
    const text = words.join(' ');
    // The app's own timers don't know that they run in a test.
    if (!text.includes('not wrapped in act')) {
      complaints.push(`${page}: ${text}`);
    }
  });
  const countRequests = watchRequests();
  const { navigator } = screen.UNSAFE_root.findAll(({ props }) => props.navigator).at(-1)!
    .props as { navigator: NavigationDelegate };
  const [bottom] = navigator.getCurrentRoutes();
  for (const route of routes) {
    // Set before the reset, so that errors logged during the first draw carry the right page's
    // name.
    page = route.name;
    await act(async () => navigator.navigator.resetTo([bottom, route]));
    // Looks at least three times, since a page may ask for its data only after its first draw, and
    // then goes on until no request is under way.
    for (let looks = 0; looks < 3 || countRequests() > 0; looks += 1) {
      await pass();
    }
    const strayTexts = [screen.toJSON()].flat().flatMap((root) => findStrayTexts(root as Drawn));
    complaints.push(...strayTexts.map((text) => `${page}: "${text}" outside of a Text`));
  }
  expect(complaints).toEqual([]);
});
