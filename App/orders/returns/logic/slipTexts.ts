/*
 * Formats the addresses on a return slip from records in which any part may be absent. Parts are
 * turned into text, blank ones are dropped and the rest is joined, so that no stray separator
 * remains.
 */
import { getText } from '../../../core/common/getText';
import type { Address } from '../../../core/common/types/Address';
import type { Country } from '../../../core/common/types/Configuration';
import { settings } from '../../../core/platform/settings';

/** What is missing leaves no empty line. */
function joinLines(lines: unknown[]): string {
  return lines.map(getText).filter(Boolean).join('\n');
}

function getPostalLine({ Name, ContactInfo }: Country): string {
  // Gives the country's name and postal code with a space between, or just the one that is there.
  return [Name, ContactInfo?.Address?.PostalCode].map(getText).filter(Boolean).join(' ');
}

export function getLetterheadAddress(country: Country | undefined): string {
  const street = getText(country?.ContactInfo?.Address?.Line1);
  return [street, country && getPostalLine(country)].filter(Boolean).join(', ');
}

export function getShippingFromAddress(address: Address | undefined): string {
  const { Name, Line1, Line2, Line3, TownOrCity, StateOrCounty, PostalCode, CountryName } =
    address ?? {};
  return joinLines([Name, Line1, Line2, Line3, TownOrCity, StateOrCounty, PostalCode, CountryName]);
}

export function getShippingToAddress(country: Country | undefined): string {
  // This `Name` belongs to the address; the country's own name comes with the postal line. Without
  // a country, the company's telephone number is the one line left.
  const { Name, Line1, Line2, Line3 } = country?.ContactInfo?.Address ?? {};
  const postalLine = country && getPostalLine(country);
  return joinLines([Name, Line1, Line2, Line3, postalLine, settings.company.phoneNumber]);
}
