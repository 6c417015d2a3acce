/*
 * Checks which of a CMS answer's documents the sell landing request reads, and how much content is
 * built from it. The cases go through one helper, which wraps a map from version name to document
 * into the answer of a fake server and passes on the service's promise. The fixtures at the top
 * are complete enough to build, and each case spoils or removes one piece to show what falls away
 * with it.
 */
import { fakeServer } from '../testing/fakeServer';
import { SellLandingService } from './SellLandingService';

const landing = {
  MainLanding: [{ Section: [{ method: 'sell_back' }], sellback_text: 'Sell back' }],
  SellCatalogLanding: [
    {
      Section1: [{ title: 'How', Steps: [{ title: '1' }] }],
      Section2: [{ selling_text: 'Sells' }],
    },
  ],
};

/**
 * Section4 and Section5 are absent and the block is still built, so neither is required. The flag
 * is text here, 'false', and comes out as the boolean false.
 */
const whiteGlove = {
  Section1: [{ title: 'White glove', Steps: [] }],
  Section2: [{ title: 'Brands' }],
  Section3: [{ title: 'Service', img: 'phone.jpg', img_tbl: '' }],
  Section6: [{ title: 'Request', contact_wa: '', is_can_submit: 'false' }],
};

function load(documents: Record<string, unknown>, options = {}) {
  const languageCode = 'en';
  const countryCode = 'sg';
  // Options override the defaults, and the faked address below is put together from the same
  // values as the request, so both agree on country and language.
  const asked = { languageCode, countryCode, ...options };
  // A string goes into the body as it stands, which lets a case send broken JSON; anything else is
  // serialised first.
  const data_value = Object.fromEntries(
    Object.entries(documents).map(([version, document]) => [
      version,
      { body: typeof document === 'string' ? document : JSON.stringify(document) },
    ]),
  );
  fakeServer({
    [`GET sg/cms?contentType=CVN_SELL_SERVICES_APPS&platform=MBL&countryCode=${asked.countryCode}&languageCode=${asked.languageCode}`]:
      { CVN_SELL_SERVICES_APPS: [{ data_value }] },
  });
  return SellLandingService.getSellLandingContent(asked);
}

// The rows fix the order of preference: the exact language, then for Chinese the country before
// "zh" (sg-zh), then "zh" before the country (zh-sg), and at last en. Case counts: with the
// country SG, sg-zh is not found and en is read.
test.each([
  ['zh-cn', 'sg', ['en', 'zh-cn', 'sg-zh'], 'zh-cn'],
  ['zh-cn', 'sg', ['en', 'zh-sg', 'sg-zh'], 'sg-zh'],
  ['zh-cn', 'sg', ['en', 'zh-sg'], 'zh-sg'],
  ['zh-cn', 'sg', ['en'], 'en'],
  ['zh-hk', 'my', ['en', 'zh-my'], 'zh-my'],
  ['zh-hk', 'au', ['en', 'zh-au'], 'zh-au'],
  ['zh-tw', 'tw', ['en', 'sg-zh'], 'en'],
  ['zh-cn', 'SG', ['en', 'sg-zh'], 'en'],
  ['ja', 'sg', ['en', 'sg-zh'], 'en'],
])('language %s in %s, with %j, reads %s', async (languageCode, countryCode, versions, chosen) => {
  // Each document carries its own version name as title, so the title that comes back tells which
  // one was chosen.
  const documents = Object.fromEntries(
    versions.map((version) => [version, { MainLanding: [{ section_title: version }] }]),
  );
  const content = await load(documents, { languageCode, countryCode });
  expect(content.mainLandingData.sectionTitle).toBe(chosen);
});

test('builds the blocks up to the first missing piece', async () => {
  const complete = await load({ en: { ...landing, WhiteGlovesLanding: [whiteGlove] } });
  expect(complete).toMatchObject({
    mainLandingData: { sellbackText: 'Sell back', sectionTitle: '' },
    sellCatalogLandingData: { title1: 'How', sellingText: 'Sells', buttonText: '' },
    whitegloveLandingData: { title1: 'White glove', img3: 'phone.jpg', isCanSubmit: false },
  });

  // The same landing has a sellback text, yet a Macau user gets it empty. Without a white glove
  // document that block is an empty object, not undefined.
  const macau = await load({ en: landing }, { isMacauUser: true });
  expect(macau.mainLandingData.sellbackText).toBe('');
  expect(macau.whitegloveLandingData).toEqual({});

  // The white glove document is complete here but comes after the broken catalogue, so both blocks
  // stay empty while the main one survives.
  const noExamples = { ...landing, SellCatalogLanding: [{ Section1: [{}] }] };
  const cut = await load({ en: { ...noExamples, WhiteGlovesLanding: [whiteGlove] } });
  expect(cut.mainLandingData.sections).toEqual([{ method: 'sell_back' }]);
  expect([cut.sellCatalogLandingData, cut.whitegloveLandingData]).toEqual([{}, {}]);

  // A flag that is neither true nor false empties its whole block, but not the blocks built before
  // it.
  const Section6 = [{ is_can_submit: 'maybe' }];
  const unreadable = await load({
    en: { ...landing, WhiteGlovesLanding: [{ ...whiteGlove, Section6 }] },
  });
  expect(unreadable.whitegloveLandingData).toEqual({});
  expect(unreadable.sellCatalogLandingData.title1).toBe('How');
});

test('commission tabs need a title each', async () => {
  const Tab1 = [{ title: 'Bags', subtitle: 'Up to', Products: [{ commission: 1 }] }];
  const build = async (Tab2: object[]) => {
    const Section4 = [{ title: 'Commission', Tab1, Tab2 }];
    const document = { ...landing, WhiteGlovesLanding: [{ ...whiteGlove, Section4 }] };
    return (await load({ en: document })).whitegloveLandingData;
  };
  await expect(build([{ title: 'Watches', Products: [] }])).resolves.toMatchObject({
    title4: 'Commission',
    products4: new Map([
      ['Bags', { subtitle: 'Up to', products: [{ commission: 1 }] }],
      ['Watches', { subtitle: '', products: [] }],
    ]),
  });
  // One tab without a title costs the whole section, its heading included, and not just that tab.
  await expect(build([{ Products: [] }])).resolves.not.toHaveProperty('title4');
  await expect(build([])).resolves.not.toHaveProperty('products4');
});

test('a missing or unreadable document fails the request', async () => {
  // Japanese is there but English was asked for: with neither the language nor en present, the
  // request rejects.
  await expect(load({ ja: landing })).rejects.toThrow();
  await expect(load({ en: '{"MainLanding":' })).rejects.toThrow();
});
