/* eslint-disable @typescript-eslint/no-require-imports -- an SDK is loaded only with its keys */
import { SdkConfig } from '../SdkConfig';
import type * as AppsFlyer from './appsFlyer';
import type * as Bugsnag from './bugsnag';
import type * as Facebook from './facebook';
import { findServices } from './findServices';
import type * as Firebase from './firebase';
import type * as OneSignal from './oneSignal';

export interface Vendors {
  appsFlyer: typeof AppsFlyer;
  bugsnag: typeof Bugsnag;
  facebook: typeof Facebook;
  firebase: typeof Firebase;
  oneSignal: typeof OneSignal;
}

const LOADERS: { [Name in keyof Vendors]: () => Vendors[Name] } = {
  appsFlyer: () => require('./appsFlyer'),
  bugsnag: () => require('./bugsnag'),
  facebook: () => require('./facebook'),
  firebase: () => require('./firebase'),
  oneSignal: () => require('./oneSignal'),
};

/**
 * The adapters over a vendor's SDK; nothing in builds without its keys. Call it at the top of a
 * module: later, the bundler takes a module that fails to load for a crash of the app.
 */
export function loadVendor<Name extends keyof Vendors>(name: Name): Vendors[Name] | undefined {
  if (!findServices(SdkConfig).includes(name)) {
    return undefined;
  }
  try {
    return LOADERS[name]();
  } catch (error) {
    // An update can bring keys to an installed app that was built without the SDK's native part.
    console.warn(`The app goes on without ${name}, whose SDK didn't load.`, error);
    return undefined;
  }
}
