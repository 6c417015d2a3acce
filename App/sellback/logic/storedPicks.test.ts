/*
 * Tests the life of stored picks against the device storage: when they expire, what adding and
 * removing return, and how a sell with a lost answer is kept from happening twice. Picks are often
 * written straight to the storage and then handled through storedPicks, while failing writes and
 * the sell-back service are faked with spies.
 */
import { SellBackService } from '../../core/api/SellBackService';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { keyValueStorage } from '../../core/platform/keyValueStorage';
import {
  addPick,
  loadFreshPicks,
  removeSoldPicks,
  submitPicks,
  takeHubFlag,
  takeListingFlag,
} from './storedPicks';

/**
 * These go past DeviceStore, so they must equal the keys it uses, or the tests would fill entries
 * that nobody reads.
 */
const PICKS = 'selltous-product-data';
const PICKED_AT = 'selltous-lastdate-select-item';
const HOUR = 3600_000;

const plain = (ProductId: number, isSelected = true) => ({
  ProductId,
  Condition: 'Mint',
  isSelected,
});
const priced = (id: number) => ({ SellbackId: 'S' + id, Item: plain(id) });
const store = (picks: unknown) => keyValueStorage.setItem(PICKS, JSON.stringify(picks));
const read = async () => JSON.parse((await keyValueStorage.getItem(PICKS)) ?? 'null');
/**
 * Only the next write fails; those after it work again, so a test can repeat the same call and see
 * it succeed.
 */
const failNextWrite = () =>
  jest.spyOn(keyValueStorage, 'setItem').mockRejectedValueOnce(new Error('The disk is full'));

// Takes the spies off, so that a faked service or an unused write failure can't reach the next
// test.
afterEach(() => jest.restoreAllMocks());

// The age must be below 48 hours: 47.9 passes with six minutes to spare for the run, while exactly
// 48 is already too old. In the dropped cases the other lists are told once and both entries are
// gone.
test.each([
  ['47 hours old', JSON.stringify([plain(1)]), String(Date.now() - 47.9 * HOUR), true],
  ['48 hours old', JSON.stringify([plain(1)]), String(Date.now() - 48 * HOUR), false],
  ['without a time', JSON.stringify([plain(1)]), '', false],
  ['with an unreadable time', JSON.stringify([plain(1)]), 'soon', false],
  ['that are no JSON', '[{', String(Date.now()), false],
])('picks %s', async (_name, picks, pickedAt, areKept) => {
  await keyValueStorage.setItem(PICKS, picks);
  await keyValueStorage.setItem(PICKED_AT, pickedAt);
  const tellOthers = jest.fn();
  expect(await loadFreshPicks(tellOthers)).toEqual(areKept ? [plain(1)] : []);
  expect(tellOthers).toHaveBeenCalledTimes(areKept ? 0 : 1);
  expect(await keyValueStorage.getItem(PICKS)).toBe(areKept ? picks : null);
  expect(await keyValueStorage.getItem(PICKED_AT)).toBe(areKept ? pickedAt : null);
});

test('a new pick comes back with all selected ones, unless the device has not kept it', async () => {
  // Pick 2 is stored but not selected, so it is missing from the answer below.
  await store([priced(1), plain(2, false)]);
  expect(await addPick(plain(3))).toEqual([priced(1), plain(3)]);
  failNextWrite();
  // Product 1 is still stored, but as Mint. The id alone would match; comparing the condition too
  // reveals that the new pick wasn't kept.
  expect(await addPick({ ...plain(1), Condition: 'Good' })).toBeNull();
});

test('sold picks leave, every list is told once, and a failed write loses nothing', async () => {
  const picks = [priced(1), priced(2), plain(3)];
  await store(picks);
  failNextWrite();
  await removeSoldPicks(['S1']);
  expect(await read()).toEqual(picks);

  await removeSoldPicks(['S1']);
  expect(await read()).toEqual([priced(2), plain(3)]);
  // One flag for the catalogue and one for each hub. Taking a flag lowers it, so the second round
  // finds none raised.
  const takeAll = () => Promise.all([takeListingFlag(), takeHubFlag(true), takeHubFlag(false)]);
  expect(await takeAll()).toEqual([true, true, true]);
  expect(await takeAll()).toEqual([false, false, false]);
});

test('picks whose answer was lost are sold once, though they are offered anew with others', async () => {
  const offer = (id: number) => {
    const { SellbackId, Item } = priced(id);
    return { SellbackId, Item: { ...Item, Title: 'Tote ' + id } };
  };
  // An earlier sale of the same product, there before the pick is sent. It must not pass for the
  // sale of this pick.
  const sales: object[] = [{ Id: 100, Type: 'SellToUs', Item: offer(1).Item }];
  const sell = jest.spyOn(SellBackService, 'submitSellBack');
  jest
    .spyOn(SellBackService, 'listSellBackSales')
    .mockImplementation(async () => ({ Items: sales }));

  await store([offer(1)]);
  // The sale is made and then the answer fails, as when the connection drops after the server has
  // done its work.
  sell.mockImplementation(async () => {
    sales.unshift({ Id: 101, Type: 'SellToUs', Item: offer(1).Item });
    throw new TypeError('Network request failed');
  });
  await expect(submitPicks({ sellbackIds: ['S1'] })).rejects.toThrow();

  // Picking the same product again keeps it on the list, although its sale 101 exists by now.
  expect(await addPick(plain(1))).toHaveLength(1);
  await store([...(await read()), offer(2)]);
  // Saves both as fresh offers over the stored picks; the sale of S1 must still be recognised
  // afterwards.
  await DeviceStore.saveSellToUs([offer(1), offer(2)]);
  sell.mockResolvedValue({ Resource: { Items: [{ Id: 102 }] } });
  const { Resource } = await submitPicks({ sellbackIds: ['S1', 'S2'] });
  // Sale 101 is found among the existing sales and 102 comes from the new request, which was sent
  // for S2 alone.
  expect(Resource?.Items?.map(({ Id }) => Id)).toEqual([101, 102]);
  expect(sell).toHaveBeenLastCalledWith({ sellbackIds: ['S2'] });

  await submitPicks({ sellbackIds: ['S1'] });
  // S1 was the only one asked for and is already sold, so no request goes out and the count stays
  // at two.
  expect(sell).toHaveBeenCalledTimes(2);
  // Adding another product does clear S1 away. S2 stays, since the faked list of sales never shows
  // 102, and is matched loosely because it now also carries its SellsBefore.
  expect(await addPick(plain(3))).toEqual([expect.objectContaining(offer(2)), plain(3)]);
});
