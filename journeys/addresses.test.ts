/*
 * Adds an address abroad and deletes an old one, once on a phone and once on a tablet. The form is
 * worked as a member would, with a refused attempt on the way, and the address book is then read
 * from the API to see what was really saved.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Address } from '../App/core/common/types/Address';
import { callApi, createMember, openApp, PHONE, TABLET } from './openApp';
import { pressFirst } from './steps';

for (const [device, size] of [
  ['phone', PHONE],
  ['tablet', TABLET],
] as const) {
  test(`an address abroad is added and an old one deleted on a ${device}`, async () => {
    const member = await createMember();
    const { page, openTab, errors, close } = await openApp({ member, size });
    // Opens a list, takes an option and confirms it. The list must be gone before the next step,
    // or a second pick could find the options of the first.
    const pick = async (field: RegExp, name: string) => {
      await pressFirst(page, field);
      await page.getByRole('option', { name }).click();
      await pressFirst(page, 'DONE');
      await page.getByRole('listbox').waitFor({ state: 'hidden' });
    };

    await openTab('Me');
    await page.getByText('Addresses', { exact: true }).click();
    await pressFirst(page, 'Add a new address');
    await page.getByLabel('Full Name').fill('Clara Whitmore');
    await page.getByLabel('Address 1').fill('9 Harbour Terrace');
    await page.getByLabel('Postal Code').fill('3000');
    await page.getByLabel('Contact Number').fill('8123-4567');
    await pick(/^Country/, 'Malaysia');
    await pick(/^State/, 'Johor');
    // Changing the country must drop the state chosen for the old one: Johor is not in Australia,
    // so the save below is refused until QLD is picked.
    await pick(/^Country/, 'Australia');
    await pressFirst(page, 'SAVE ADDRESS');
    await page.getByText('Please choose a state.').waitFor();
    await pick(/^State/, 'QLD');
    await pressFirst(page, 'SAVE ADDRESS');
    await page.getByText('3000 Australia').waitFor();

    await pressFirst(page, 'EDIT');
    await pressFirst(page, 'Remove Address');
    await pressFirst(page, 'Delete');
    await page.getByText('18 Nassim Crescent').waitFor({ state: 'hidden' });
    const saved = await callApi<Address[]>(member, 'GET', 'addressbook');
    // The number typed as 8123-4567 is stored without its hyphen, and of the old addresses only
    // the one not deleted remains.
    assert.deepEqual(
      saved.map((address) => [address.Line1, address.StateOrCounty, address.ContactNumber?.Number]),
      [
        ['5 Battery Walk', '', '81234567'],
        ['9 Harbour Terrace', 'QLD', '81234567'],
      ],
    );
    assert.deepEqual(errors, []);
    await close();
  });
}
