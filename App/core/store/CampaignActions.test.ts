/*
 * Runs the campaign requests through a test store against a fake server and checks the link to
 * share that the reducer adds. The link must follow the caller's locale, fall back to sg, survive
 * a failed user action, and be absent when the answer holds no campaign.
 */
import { ApiConfig } from '../platform/ApiConfig';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply } from '../testing/fakeServer';
import { CampaignActions } from './CampaignActions';

const { getCampaignInfo, campaignUserAction } = CampaignActions.ActionCreator;

test.each([
  ['sg', 'T9', '/sg/game/12/T9'],
  ['hk', undefined, '/hk/game/12'],
  [undefined, '', '/sg/game/12'],
])('the link to share, for locale %s and token %s', async (locale, UrlToken, path) => {
  const store = createTestStore();
  // The server is asked under sg in each case: the locale shapes the link alone, not the request.
  fakeServer({
    'GET sg/campaign/12': { Resource: { CampaignId: 12, UrlToken } },
    'POST sg/campaign/12/useraction': reply(500, {}),
  });
  await store.dispatch(getCampaignInfo(12, locale));
  const getLink = () => store.getState().campaign.data?.Resource?.shareLink;
  const link = ApiConfig.websiteDomain + path + '?utm_source=int-bf2019&utm_medium=app';
  expect(getLink()).toBe(link);

  const lost = store.dispatch(campaignUserAction(12, { time: 100001 }, locale));
  await expect(lost).rejects.toMatchObject({ status: 500 });
  expect(getLink()).toBe(link);
});

test('an answer without a campaign has no link', async () => {
  const store = createTestStore();
  fakeServer({ 'GET sg/campaign/12': { SuccessMessage: 'Over' } });
  await store.dispatch(getCampaignInfo(12, 'sg'));
  expect(store.getState().campaign.data).toMatchObject({ SuccessMessage: 'Over', locale: 'sg' });
  expect(store.getState().campaign.data).not.toHaveProperty('Resource');
});
