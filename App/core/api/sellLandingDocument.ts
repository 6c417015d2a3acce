import { GridLayout } from '../common/GridLayout';
import type {
  MainLandingData,
  SellCatalogLandingData,
  SellCatalogLandingProduct,
  SellLandingContent,
  SellLandingSection,
  SellLandingStep,
  WhiteGloveBrand,
  WhiteGloveCommission,
  WhiteGloveLandingData,
} from '../common/types/SellLanding';

/** The document as marketing keeps it: every list counts with its first entry only. */
interface SellLandingDocument {
  MainLanding?: MainLanding[];
  SellCatalogLanding?: SellCatalogLanding[];
  WhiteGlovesLanding?: WhiteGlovesLanding[];
}

interface MainLanding {
  Section?: SellLandingSection[];
  sellback_text?: string;
  sellback_link_text?: string;
  section_title?: string;
}

interface SellCatalogLanding {
  Section1?: { title?: string; footer?: string; Steps?: SellLandingStep[] }[];
  Section2?: {
    title?: string;
    Products?: SellCatalogLandingProduct[];
    selling_text?: string;
    buying_text?: string;
    conjunction?: string;
  }[];
  button_text?: string;
}

interface CommissionTab {
  title?: string;
  subtitle?: string;
  Products?: WhiteGloveCommission[];
}

interface WhiteGlovesLanding {
  Section1?: { title?: string; Steps?: SellLandingStep[] }[];
  Section2?: { title?: string; button_text?: string; Products?: WhiteGloveBrand[] }[];
  Section3?: { title?: string; desc?: string; img?: string; img_tbl?: string }[];
  Section4?: { title?: string; Tab1?: CommissionTab[]; Tab2?: CommissionTab[] }[];
  Section6?: {
    title?: string;
    contact_wa?: string;
    encouragement?: string;
    button_text?: string;
    is_can_submit?: unknown;
  }[];
}

type Documents = Record<string, { body: string } | undefined>;

export interface SellLandingAnswer {
  CVN_SELL_SERVICES_APPS: { data_value: Documents }[];
}

/** Chinese versions that serve a country whose own language version is missing, best first. */
const CHINESE_VERSIONS: Record<string, string[] | undefined> = {
  sg: ['sg-zh', 'zh-sg'],
  my: ['zh-my'],
  au: ['au-zh', 'zh-au'],
};

function chooseVersion(documents: Documents, languageCode: string, countryCode: string): string {
  if (documents[languageCode]) {
    return languageCode;
  }
  const versions = languageCode.includes('zh') ? CHINESE_VERSIONS[countryCode] : undefined;
  return versions?.find((version) => documents[version]) ?? 'en';
}

/** Throws when the answer has no document for the language or the document can't be read. */
export function chooseDocument(
  answer: SellLandingAnswer,
  languageCode: string,
  countryCode: string,
): SellLandingDocument {
  const documents = answer.CVN_SELL_SERVICES_APPS[0].data_value;
  const version = chooseVersion(documents, languageCode, countryCode);
  const document = documents[version];
  if (!document) {
    throw new Error('No sell landing document in ' + version);
  }
  return JSON.parse(document.body) as SellLandingDocument;
}

function buildMainLanding(document: SellLandingDocument, isMacauUser: boolean) {
  const main = document.MainLanding?.[0];
  if (!main) {
    return undefined;
  }
  const data: MainLandingData = {
    sections: main.Section,
    // Sell-back is not offered in Macau.
    sellbackText: isMacauUser ? '' : main.sellback_text || '',
    sellbackLinkText: main.sellback_link_text || '',
    sectionTitle: main.section_title || '',
  };
  return data;
}

function buildSellCatalogLanding(document: SellLandingDocument) {
  const catalog = document.SellCatalogLanding?.[0];
  const how = catalog?.Section1?.[0];
  const examples = catalog?.Section2?.[0];
  if (!catalog || !how || !examples) {
    return undefined;
  }
  const data: SellCatalogLandingData = {
    steps: how.Steps,
    products: examples.Products,
    sellingText: examples.selling_text,
    buyingText: examples.buying_text,
    conjunction: examples.conjunction,
    title1: how.title || '',
    footer1: how.footer || '',
    title2: examples.title || '',
    buttonText: catalog.button_text || '',
  };
  return data;
}

/** The switch comes as the text "true" or "false"; without one the form is open. */
function readCanSubmit(value: unknown): boolean {
  return typeof value === 'string' && value ? (JSON.parse(value) as boolean) : true;
}

/** Commission tabs are shown only when every titled tab has its own list of products. */
function buildCommissions(
  landing: WhiteGlovesLanding,
): Pick<WhiteGloveLandingData, 'title4' | 'products4'> {
  const section = landing.Section4?.[0];
  const tab1 = section?.Tab1?.[0];
  const tab2 = section?.Tab2?.[0];
  if (!section || !tab1 || !tab2) {
    return {};
  }
  const tabs = [tab1, tab2];
  const titles = tabs.flatMap(({ title }) => title || []);
  const products = tabs.flatMap((tab) => (tab.Products ? [tab.Products] : []));
  if (!titles.length || titles.length !== products.length) {
    return {};
  }
  return {
    title4: section.title || '',
    // A record would put titles that are numbers first.
    products4: new Map(
      titles.map((title, index) => [
        title,
        { subtitle: tabs[index].subtitle || '', products: products[index] },
      ]),
    ),
  };
}

function buildWhiteGloveLanding(document: SellLandingDocument) {
  const landing = document.WhiteGlovesLanding?.[0];
  const how = landing?.Section1?.[0];
  const brands = landing?.Section2?.[0];
  const service = landing?.Section3?.[0];
  const request = landing?.Section6?.[0];
  if (!landing || !how || !brands || !service || !request) {
    return undefined;
  }
  const tabletPicture = GridLayout.isTablet ? service.img_tbl : '';
  const data: WhiteGloveLandingData = {
    title1: how.title || '',
    steps: how.Steps,
    title2: brands.title || '',
    buttonText2: brands.button_text || '',
    products2: brands.Products || [],
    title3: service.title || '',
    desc3: service.desc || '',
    img3: tabletPicture || service.img || '',
    title6: request.title || '',
    contactwa6: request.contact_wa || '',
    encouragement6: request.encouragement || '',
    buttonText6: request.button_text || '',
    isCanSubmit: readCanSubmit(request.is_can_submit),
    ...buildCommissions(landing),
  };
  return data;
}

/**
 * Cuts the document into the blocks that the sell pages draw. A piece that marketing left out
 * empties its own block and the ones after it; the pages then show nothing there.
 */
export function buildSellLandingContent(
  document: SellLandingDocument,
  isMacauUser: boolean,
): SellLandingContent {
  const content: SellLandingContent = {
    mainLandingData: {},
    sellCatalogLandingData: {},
    whitegloveLandingData: {},
  };
  const mainLandingData = buildMainLanding(document, isMacauUser);
  if (!mainLandingData) {
    return content;
  }
  content.mainLandingData = mainLandingData;
  const sellCatalogLandingData = buildSellCatalogLanding(document);
  if (!sellCatalogLandingData) {
    return content;
  }
  content.sellCatalogLandingData = sellCatalogLandingData;
  try {
    content.whitegloveLandingData = buildWhiteGloveLanding(document) ?? {};
  } catch {
    // An unreadable switch leaves the block out rather than failing the whole page.
  }
  return content;
}
