import { ShortUrlService } from '../../core/api/ShortUrlService';
import * as faults from '../../core/common/reportFault';
import * as launch from '../../core/platform/launchAddress';
import { settings } from '../../core/platform/settings';
import * as toast from '../../core/platform/toast';
import { DeepLinkManager } from './DeepLinkManager';

const showToast = jest.spyOn(toast, 'showToast');
const retrieveUrl = jest.spyOn(ShortUrlService, 'retrieveUrl');

test.each([
  ['opens what it stands for', () => Promise.resolve({ longurl: 'vovedevara://sg/men' }), '/men'],
  ['says so when the service fails', () => Promise.reject(new Error('502')), null],
  ['says so when the service knows no address', () => Promise.resolve({}), null],
])('a short link %s', async (_name, answer, path) => {
  jest.spyOn(launch, 'fetchLaunchAddress').mockResolvedValue(settings.shortLinks.baseUrl + '/abc');
  retrieveUrl.mockImplementation(answer);
  showToast.mockClear().mockReturnValue();
  const onLaunch = jest.fn();
  await DeepLinkManager.getLaunchUrl(onLaunch, jest.fn());
  expect(retrieveUrl).toHaveBeenLastCalledWith({ shortUrlOrId: 'abc' });
  expect(onLaunch.mock.calls).toEqual([[path]]);
  expect(showToast).toHaveBeenCalledTimes(path ? 0 : 1);
});

test('a link that nobody can read leaves the app its first page, and a report', async () => {
  const fault = new URIError('malformed');
  const report = jest.spyOn(faults, 'reportFault').mockReturnValue(undefined);
  jest.spyOn(launch, 'fetchLaunchAddress').mockRejectedValue(fault);
  const onLaunch = jest.fn();
  await DeepLinkManager.getLaunchUrl(onLaunch, jest.fn());
  expect(onLaunch.mock.calls).toEqual([[null]]);
  expect(report).toHaveBeenCalledWith('Launch link', fault);
});
