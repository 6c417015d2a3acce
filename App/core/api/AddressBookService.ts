/*
 * Lists and changes address book entries through the shared request helpers, all under the path
 * 'addressbook'. Adding and updating send the same body; an entry to change or remove is named by
 * its id, which passes through `pathPart` on its way into the path.
 */
import type { Address, AddressInput } from '../common/types/Address';
import type { Identifier } from '../common/types/Identifier';
import { getList, post, put, remove } from './request';
import { pathPart } from './urlParts';

function buildAddressBody(input: AddressInput) {
  return {
    Name: input.name,
    Line1: input.line1,
    Line2: input.line2,
    Line3: input.line3,
    TownOrCity: input.townOrCity,
    StateOrCounty: input.stateOrCounty,
    PostalCode: input.postalCode,
    IdentityNumber: input.identityNumber,
    CountryId: input.countryId,
    ContactNumber: { Number: input.phoneNumber, CountryCode: input.phoneCountryCode },
  };
}

export const AddressBookService = {
  listAddresses() {
    return getList<Address>('addressbook');
  },

  addAddress(input: AddressInput) {
    return post<{ Resource?: Address }>('addressbook', buildAddressBody(input));
  },

  // The id goes into the path alone, as the body holds named fields only.
  updateAddress(input: AddressInput & { id: Identifier }) {
    return put<unknown>('addressbook/' + pathPart(input.id), buildAddressBody(input));
  },

  removeAddress({ id }: { id: Identifier }) {
    return remove<unknown>('addressbook/' + pathPart(id));
  },
};
