/*
 * Builds the texts, pictures, contacts and form settings that vary by country on the white-glove
 * pages. Fixed values come from the settings and wording from the labels, whose keys are put
 * together from the country and a position. getWhiteGloveContent builds the whole anew at each
 * call, and mapCountries fills one entry for each known country. Callers look entries up by
 * country and must expect undefined.
 */
import type { ImageSourcePropType } from 'react-native';
import type { Address } from '../../../core/common/types/Address';
import { settings } from '../../../core/platform/settings';
import { labelsOf } from '../../../localisation/LabelStore';

/**
 * Adding a country here calls for its labels and its form in the settings, as the builders below
 * run for the whole list.
 */
const COUNTRIES = ['SG', 'MY', 'HK', 'TW', 'AU', 'ID'] as const;

type WhiteGloveCountry = (typeof COUNTRIES)[number];

/** By upper-case ISO code. The pages are also reached from countries that have no entry. */
type ByCountry<Entry> = Record<string, Entry | undefined>;

interface OrBoxEntry {
  /** A text, or the divider between two conditions. */
  type: 'string' | 'line';
  value: string;
}

export interface IconGrid {
  items: { icon: ImageSourcePropType; title: string; detail: string }[];
  comment?: string;
}

export interface FormConfiguration {
  /** The hosted web form that receives the country's requests. */
  endpoint: string;
  /** From our name of a field to the hosted form's. */
  fieldName: Record<string, string | undefined>;
  preferredPickUpDateComment: string;
  submitSuccessDescription: string;
  /**
   * Undefined for Australia.
   */
  fillForm?: string;
  /** Being there, it offers the pick-up. */
  pickUpInfo?: object;
  /**
   * Set for Singapore alone, with the office as its one address.
   */
  dropOffInfo?: { Address: Address & { PhoneNumber: string } }[];
}

interface WhiteGloveContent {
  orBox: ByCountry<OrBoxEntry[]>;
  grid: Record<'howItWork' | 'benefit', (country: string) => IconGrid>;
  wechat: ByCountry<string>;
  /** WhatsApp numbers, without the dial code. */
  whatapps: ByCountry<string>;
  line: ByCountry<string>;
  form: ByCountry<FormConfiguration>;
}

/**
 * The order matters: the first icon goes with the texts of item1. React Native's bundler needs a
 * literal path in each require, so these can't be built from names.
 */
const HOW_IT_WORKS_ICONS = [
  require('../../../res/images/white-glove-collect.png'),
  require('../../../res/images/white-glove-list.png'),
  require('../../../res/images/white-glove-paid.png'),
];

const BENEFIT_ICONS = [
  require('../../../res/images/10-days-listing.png'),
  require('../../../res/images/creative-marketing.png'),
  require('../../../res/images/payment-guarantee.png'),
  require('../../../res/images/peace-of-mind.png'),
];

/**
 * Stands for the shared start of the keys, so the builders name just the rest.
 */
const getLabel = labelsOf('WhiteGloveScreen-labels-');

/**
 * The entries are built at once, for all six countries, even if one is wanted.
 */
function mapCountries<Entry>(build: (country: WhiteGloveCountry) => Entry): ByCountry<Entry> {
  return Object.fromEntries(COUNTRIES.map((country) => [country, build(country)]));
}

function buildOrBox(country: WhiteGloveCountry): OrBoxEntry[] {
  const text = (line: number): OrBoxEntry => ({
    type: 'string',
    value: getLabel(`orBox-${country}-line${line}`),
  });
  // Taiwan has a third line, which follows the second without a divider.
  return [text(1), { type: 'line', value: '' }, text(2), ...(country === 'TW' ? [text(3)] : [])];
}

/**
 * Labels count from 1 and icons from 0: the first icon with the prefix benefit-SG reads
 * benefit-SG-item1-title. A longer icon list needs more labels.
 */
function buildGridItems(prefix: string, icons: ImageSourcePropType[]): IconGrid['items'] {
  return icons.map((icon, index) => ({
    icon,
    title: getLabel(`${prefix}-item${index + 1}-title`),
    detail: getLabel(`${prefix}-item${index + 1}-detail`),
  }));
}

/**
 * Gives the office the shape of a saved address, so it can be shown like one. Number is taken out
 * of the settings because an address holds it under ContactNumber and PhoneNumber instead. The
 * fixed fields follow the spread and so win over settings of the same name.
 */
function buildOffice() {
  const { Number: number, ...office } = settings.whiteGlove.office;
  return {
    ...office,
    Id: 1,
    Line2: '',
    Line3: '',
    TownOrCity: '',
    StateOrCounty: '',
    CountryId: 200,
    CountryName: 'Singapore',
    CountryIsoCode: 'SG',
    ContactNumber: { CountryCode: '65', Number: number },
    PhoneNumber: number,
    IsAddressValid: true,
    IsStateValid: true,
  };
}

/**
 * The settings are spread first, so the labels win where both name a field.
 */
function buildForm(country: WhiteGloveCountry): FormConfiguration {
  return {
    ...settings.whiteGlove.forms[country],
    preferredPickUpDateComment: getLabel(`form-${country}-preferredPickUpDateComment`),
    submitSuccessDescription: getLabel(`form-${country}-submitSuccessDescription`),
    fillForm: country === 'AU' ? undefined : getLabel(`form-${country}-fillForm`),
    pickUpInfo: {},
    dropOffInfo: country === 'SG' ? [{ Address: buildOffice() }] : undefined,
  };
}

/** What differs from country to country, in the language of the moment. */
export function getWhiteGloveContent(): WhiteGloveContent {
  const { weChatId, lineUrl, whatsAppNumberSingapore, whatsAppNumberAustralia } =
    settings.whiteGlove;
  // In whatapps the spread has to come first: it gives every country Singapore's number, which the
  // entries for TW and AU then replace. The empty string for Taiwan means no number, as it does in
  // wechat and line. The grids are functions, so their labels are read when a page asks for a
  // country.
  return {
    orBox: mapCountries(buildOrBox),
    grid: {
      howItWork: (country) => ({
        items: buildGridItems('howItWork-' + country, HOW_IT_WORKS_ICONS),
        comment: getLabel(`howItWork-${country}-comment`),
      }),
      benefit: (country) => ({ items: buildGridItems('benefit-' + country, BENEFIT_ICONS) }),
    },
    wechat: mapCountries((country) => (country === 'TW' ? '' : weChatId)),
    whatapps: {
      ...mapCountries(() => whatsAppNumberSingapore),
      TW: '',
      AU: whatsAppNumberAustralia,
    },
    line: mapCountries((country) => (country === 'TW' ? lineUrl : '')),
    form: mapCountries(buildForm),
  };
}
