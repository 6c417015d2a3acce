/*
 * Checks that local addresses in the settings take the host of the address the bundle was loaded
 * from, and stay as they are where that gives no other host.
 */
import { NativeModules } from 'react-native';
import type * as Settings from './settings';

test.each([
  ['an Android emulator', 'http://10.0.2.2:8081/index.bundle?platform=android', '10.0.2.2'],
  ['an iPhone', 'http://192.168.1.20:8081/index.bundle?platform=ios', '192.168.1.20'],
  ['a phone on a cable', 'http://localhost:8081/index.bundle', 'localhost'],
  ['code that is built in', 'file:///app/main.jsbundle', 'localhost'],
  ['no address', null, 'localhost'],
])('the marketplace is on the computer that the code came from: %s', (_, scriptURL, host) => {
  jest.spyOn(NativeModules.SourceCode, 'getConstants').mockReturnValue({ scriptURL });
  // The settings work out the host while they load, so each row needs a fresh copy, loaded after
  // the spy is in place.
  jest.isolateModules(() => {
    const { settings } = jest.requireActual<typeof Settings>('./settings');
    expect(settings.api.consumerApiUrl).toBe(`http://${host}:4000/api/`);
    // Names before the host don't lead to an address of numbers.
    expect(settings.shortLinks.baseUrl).toBe(
      `http://${host === 'localhost' ? 'short.localhost' : host}:4000`,
    );
  });
});
