import type { Identifier } from './Identifier';

/** What the server tells the client about its shops, countries and contacts. */
export interface Configuration {
  Countries: Country[];
  ShippingCountries?: ShippingCountry[];
  /** Base address of the storefront web site for the profile's locale. */
  BaseUrl?: string;
  ReturnReasons?: ReturnReason[];
  SellCatalogueMessage?: SellCatalogueMessage;
}

export interface Country {
  Id: Identifier;
  Name?: string;
  /** Upper case, such as "SG": the key of every switch per country. */
  IsoCode: string;
  CurrencyIsoCode?: string;
  DefaultLanguage?: CountryLanguage;
  AlternativeLanguages?: CountryLanguage[];
  ContactInfo?: ContactInfo;
  /** Digits without the plus sign. */
  TelephoneCountryCode?: string;
  TelephoneDisplay?: string;
  MobileRegistrationEnabled?: boolean;
  /** The sign-up form's choice of offers and promotions starts switched on. */
  ReceiveNotificationEnabled?: boolean;
  GiftVouchersEnabled?: boolean;
}

export interface CountryLanguage {
  IsoCode?: string;
  Name?: string;
  /** The locale that choosing this language gives the profile. */
  UrlLocale?: string;
}

export interface ContactInfo {
  EmailAddress?: string;
  PhoneNumber1?: string;
  PhoneNumber2?: string;
  WhatsAppNumber?: string;
  WechatUrl?: string;
  LineUrl?: string;
  WorkingHours?: string;
  Address?: {
    Name?: string;
    Line1?: string;
    Line2?: string;
    Line3?: string;
    PostalCode?: string;
  };
}

/** A country as pickers show it. */
export interface CountryViewData {
  id: Identifier;
  name: string;
  languages: CountryLanguage[];
  emailAddress: string;
  isoCode: string;
  telephoneCountryCode?: string;
  telephoneDisplay?: string;
  /** Emoji, or an empty text. */
  flagCountry: string;
  mobileRegistrationEnabled?: boolean;
}

/** A country that we ship to, with what an address there must hold. */
export interface ShippingCountry {
  CountryId: Identifier;
  CountryName?: string;
  StateRequired?: boolean;
  CityRequired?: boolean;
  PostCodeRequired?: boolean;
  IdentityNumberRequired?: boolean;
  /** `Name` is stored, `DisplayName` shown. */
  States?: { Name: string; DisplayName?: string }[];
}

export interface ReturnReason {
  Id: Identifier;
  Description?: string;
}

/** The texts and contacts that invite a user to sell through the sell catalogue. */
export interface SellCatalogueMessage {
  ProductListing?: SellCatalogueInvitation;
  ProductDetails?: SellCatalogueInvitation;
}

export interface SellCatalogueInvitation {
  Text1?: string;
  Text2?: string;
  /** "WhatsApp" or "Line": the contact that the button opens. */
  ContactType?: string;
  ContactValue?: string;
  Contacts?: SellCatalogueContact[];
}

export interface SellCatalogueContact {
  Type?: string;
  Value?: string;
}

export interface AddressValidity {
  /** The address may be used. */
  status: boolean;
  errorMessage: string | null;
  errorDescription: string | null;
}
