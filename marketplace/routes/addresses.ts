/*
 * Lets a signed-in member list, add, change and delete the entries of their own address book.
 * Adding and changing both pass through readAddress, which either gives a complete entry or throws
 * an error naming the field at fault. Entries live in the member's addresses array, and what is
 * sent back goes through buildAddress.
 */
import type { FastifyInstance } from 'fastify';
import { ApiFailure, buildNotFound } from '../apiFailure';
import { buildAddress } from '../data/addressView';
import { COUNTRIES } from '../data/countries';
import { type Body, readBody } from '../readBody';
import { requireMember } from '../requireMember';
import type { AddressEntry, MarketplaceState } from '../state';

function readAddress(body: Body, id: number): AddressEntry {
  const read = (key: string) => String(body[key] ?? '').trim();
  // Inside readAddress this name hides Node's own require.
  const require = (key: string, message: string) => {
    const text = read(key);
    if (!text) {
      throw new ApiFailure(400, 'Validation', message, `address.${key}`);
    }
    return text;
  };
  // The country comes first because the later rules depend on it: its states, whether a postal
  // code is needed, and the city and dialling code used as defaults. Comparing as text accepts 65
  // and "65" alike.
  const country = COUNTRIES.find((entry) => String(entry.id) === read('CountryId'));
  if (!country) {
    throw new ApiFailure(400, 'Validation', 'Please choose a country.', 'address.CountryId');
  }
  const phone = (body.ContactNumber ?? {}) as { Number?: unknown; CountryCode?: unknown };
  // Spaces are dropped before counting, so "9123 4567" passes as eight digits; a plus sign or a
  // hyphen is refused.
  const number = String(phone.Number ?? '').replace(/\s/g, '');
  if (!/^\d{6,15}$/.test(number)) {
    const message = 'Please enter a telephone number.';
    throw new ApiFailure(400, 'Validation', message, 'address.PhoneNumber');
  }
  if (country.states && !country.states.includes(read('StateOrCounty'))) {
    throw new ApiFailure(400, 'Validation', 'Please choose a state.', 'address.StateOrCounty');
  }
  return {
    Id: id,
    Name: require('Name', 'Please enter a name.'),
    Line1: require('Line1', 'Please enter a street.'),
    Line2: read('Line2'),
    Line3: read('Line3'),
    TownOrCity: read('TownOrCity') || country.city,
    StateOrCounty: read('StateOrCounty'),
    PostalCode: country.noPostCode
      ? read('PostalCode')
      : require('PostalCode', 'Please enter a postal code.'),
    IdentityNumber: read('IdentityNumber'),
    CountryId: country.id,
    ContactNumber: { Number: number, CountryCode: String(phone.CountryCode ?? country.dial) },
  };
}

export function registerAddressRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.get('/addressbook', (request) => requireMember(request).addresses.map(buildAddress));

  api.post('/addressbook', (request) => {
    const member = requireMember(request);
    // The entry is read in full before the push, so a refused one never enters the book, though
    // its id is used up.
    const address = readAddress(readBody(request), state.createId());
    member.addresses.push(address);
    return { Resource: buildAddress(address) };
  });

  api.put('/addressbook/:id', (request) => {
    const member = requireMember(request);
    const { id } = request.params as { id: string };
    const address = member.addresses.find(({ Id }) => String(Id) === id);
    if (!address) {
      throw buildNotFound('This address');
    }
    // An invalid body throws before anything is assigned, leaving the entry as it was. The change
    // replaces the whole address: an optional line left out becomes empty, while the id and the
    // place in the list stay.
    Object.assign(address, readAddress(readBody(request), address.Id));
    return { Resource: buildAddress(address) };
  });

  api.delete('/addressbook/:id', (request) => {
    const member = requireMember(request);
    const { id } = request.params as { id: string };
    // Without this check the filter would report success for an id that isn't in the book.
    if (!member.addresses.some(({ Id }) => String(Id) === id)) {
      throw buildNotFound('This address');
    }
    member.addresses = member.addresses.filter(({ Id }) => String(Id) !== id);
    return { Status: 'Ok' };
  });
}
