/*
 * Builds the one configuration answer that clients read for countries, shipping rules, return
 * reasons and sales contacts. The same country seeds are reshaped twice, once for the shop list
 * and once for shipping. The site supplies the origin and the shop's own country. Contact details
 * come from buildContactInfo in both places that show them, so they agree.
 */
import type { FastifyInstance } from 'fastify';
import { COUNTRIES, buildLanguage, type CountrySeed } from '../data/countries';
import { getSite, type Site } from '../site';

const SELL_COUNTRIES = ['SG', 'MY', 'HK', 'TW', 'AU'];

/**
 * The numbers are derived from the country's id. With id 3 and dial code 65 the phone is "+65 3158
 * 0103", WhatsApp is "6581580103" and the post code is 100000 + 3 * 4111 = 112333.
 */
function buildContactInfo(country: CountrySeed) {
  const iso = country.iso.toLowerCase();
  return {
    EmailAddress: `care.${iso}@corvane.test`,
    PhoneNumber1: `+${country.dial} 3158 0${100 + country.id}`,
    PhoneNumber2: '+65 3158 0100',
    WhatsAppNumber: `${country.dial}81580${100 + country.id}`,
    LineUrl: '@corvane',
    WorkingHours: 'Mon to Sat, 9am to 8pm',
    Address: {
      Name: 'Corvane Client Care',
      Line1: '12 Larkhill Arcade',
      Line2: 'Level 4',
      Line3: country.city,
      PostalCode: country.noPostCode ? '' : String(100000 + country.id * 4111),
    },
  };
}

function buildCountry(country: CountrySeed, { origin }: Site) {
  // The order of the languages carries meaning: the first is the default, and a country with just
  // one gets an empty list of alternatives.
  const [first, ...others] = country.languages.map((language) => buildLanguage(country, language));
  return {
    Id: country.id,
    Name: country.name,
    IsoCode: country.iso,
    CurrencyIsoCode: country.currency,
    DefaultLanguage: first,
    AlternativeLanguages: others,
    ContactInfo: { ...buildContactInfo(country), WechatUrl: `${origin}/web/sg/wechat` },
    TelephoneCountryCode: country.dial,
    TelephoneDisplay: `+${country.dial}`,
    MobileRegistrationEnabled: country.phoneSignUp ?? false,
    ReceiveNotificationEnabled: SELL_COUNTRIES.includes(country.iso),
    GiftVouchersEnabled: country.giftVouchers ?? false,
  };
}

/**
 * A state is required as soon as the seed has a states list, even an empty one. The city is
 * required everywhere except in SG.
 */
function buildShippingCountry(country: CountrySeed) {
  return {
    CountryId: country.id,
    CountryName: country.name,
    StateRequired: country.states != null,
    CityRequired: country.iso !== 'SG',
    PostCodeRequired: !country.noPostCode,
    IdentityNumberRequired: country.identityNumber ?? false,
    States: (country.states ?? []).map((name) => ({ Name: name, DisplayName: name })),
  };
}

/**
 * Ids follow the position, from 1 to 5, so inserting or moving a reason renumbers those after it.
 */
const RETURN_REASONS = [
  'It does not fit',
  'It looks different from the pictures',
  'I changed my mind',
  'It arrived damaged',
  'I received another piece',
].map((description, index) => ({ Id: index + 1, Description: description }));

function buildSellMessage({ shop: { country } }: Site) {
  const { WhatsAppNumber, LineUrl } = buildContactInfo(country);
  // Taiwan and Thailand get Line as the main contact and the others WhatsApp. The Contacts list is
  // the same for all.
  const isLine = country.iso === 'TW' || country.iso === 'TH';
  const contact = {
    ContactType: isLine ? 'Line' : 'WhatsApp',
    ContactValue: isLine ? LineUrl : WhatsAppNumber,
    Contacts: [
      { Type: 'WhatsApp', Value: WhatsAppNumber },
      { Type: 'WeChat', Value: 'corvane-care' },
    ],
  };
  return {
    ProductListing: {
      Text1: 'Not sure what your piece is worth?',
      Text2: 'Send us a picture and have an offer within the hour.',
      ...contact,
    },
    ProductDetails: {
      Text1: 'Do you own this piece?',
      Text2: 'Talk to a specialist about selling it to us.',
      ...contact,
    },
  };
}

export function registerConfigurationRoutes(api: FastifyInstance) {
  api.get('/configuration', (request) => {
    const site = getSite(request);
    // The filter below compares objects, so this must be the very entry held in COUNTRIES, or the
    // country would be listed twice.
    const own = site.shop.country;
    return {
      BaseUrl: `${site.origin}/web/${site.shop.locale}`,
      Countries: COUNTRIES.map((country) => buildCountry(country, site)),
      // The shop's own country comes first: the checkout takes its rules from the first entry.
      ShippingCountries: [own, ...COUNTRIES.filter((country) => country !== own)].map(
        buildShippingCountry,
      ),
      ReturnReasons: RETURN_REASONS,
      SellCatalogueMessage: buildSellMessage(site),
    };
  });
}
