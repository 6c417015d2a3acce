/*
 * Pins the addresses that the two content services ask for, and the shape of the home content once
 * the gaps in an answer are filled. The fake server notes requests in the order of the calls, and
 * the profile locale that is set first leads each path.
 */
import { ApiClient } from '../../core/api/ApiClient';
import { fakeServer } from '../../core/testing/fakeServer';
import { HomeContentService } from '../../core/api/HomeContentService';
import { StaticScreenService } from './StaticScreenService';

test('what comes from links and profiles stays one value of the address', async () => {
  ApiClient.setProfileLocale('sg');
  const requests = fakeServer({});
  const { getContents } = StaticScreenService;
  const { listContent } = HomeContentService;
  // Nothing is prepared as an answer, so a call may fail; the test needs only the requests that
  // were noted.
  await Promise.allSettled([
    getContents('en', 'SG', 'icons&countryCode=US'),
    getContents('en', 'SG', ''),
    listContent({ countryCode: null }),
    listContent({ countryCode: 'S&G', isCMSPreview: true }),
  ]);
  const STATIC =
    'sg/cms?contentType=CVN_STATIC_SCREENS&platform=MBL&countryCode=SG&languageCode=en';
  // An empty path and a null country add no parameter, while "S&G" stays one value as "S%26G".
  expect(requests.map(({ path }) => path)).toEqual([
    STATIC + '&path=icons%26countryCode%3DUS',
    STATIC,
    'sg/cms?contentType=CVN_HOME_PAGE&platform=MBL',
    'sg/cms?contentType=CVN_HOME_PAGE&countryCode=S%26G&platform=MBL&preview=true',
  ]);
});

test('the page gets whole lists, whatever the content editors left out', async () => {
  ApiClient.setProfileLocale('sg');
  const promotion = { Title: 'Ten pairs' };
  fakeServer({
    'GET sg/cms?contentType=CVN_HOME_PAGE&platform=MBL': {
      HeroBanners: null,
      CorStyle: [null, promotion],
      WhiteGloves: null,
    },
  });
  expect(await HomeContentService.listContent()).toEqual({
    HeroBanners: [],
    NewProducts: [],
    FeaturedEvents: [],
    CorStyle: [promotion],
    WhiteGloves: { Items: [] },
  });
});
