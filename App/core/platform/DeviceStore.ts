import { AppState, type AppStateStatus } from 'react-native';
import { getEntries } from '../common/getEntries';
import { isSameId } from '../common/isSameId';
import type { Basket } from '../common/types/Basket';
import type { PendingCharge } from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import type { Profile } from '../common/types/Profile';
import type { RecentlySoldItem } from '../common/types/Product';
import { AppStateType } from './AppStateType';
import { keyValueStorage } from './keyValueStorage';
import { secureStorage } from './secureStorage';
import { mergeSellToUs, type SellToUsEntry, type SellToUsItem } from './sellToUsPicks';

/** Keys that callers pass in themselves. */
export const DeviceStoreKey = {
  MainMenuPopOver: 'is-user-first-enter',
  SellbackPopOver: 'is-sellback-first-upgrade',
  ShoppingCartTimestamp: 'cart-timestamp',
  ImageSearchPopOver: 'is-image-first-enter',
  SellToUsLastDateSelectItem: 'selltous-lastdate-select-item',
  SellToUsProductData: 'selltous-product-data',
  SellToUsProductNeedRefreshOnProfile: 'selltous-need-refresh-on-profile',
  SellToUsProductNeedRefreshOnListing: 'selltous-need-refresh-on-listing',
  homepageRecentlySoldItems: 'homepage-recentlySoldItems',
  homepageWhatsNewItems: 'homepage-whatsnew-items',
} as const;

/** For the quick sign-in: an e-mail address, or "+", dialling code, blank, national number. */
export interface LoginCredentials {
  username: string;
  password: string;
}

export type LoginMethod = 'email' | 'facebook' | 'apple' | 'mobile' | '';

/** The bag as it was last seen, for the usage reports; at first only the currency is known. */
export type SavedCart = Basket & { currency?: string };

const USER_KEY = 'saved-user-data';
const CART_KEY = 'saved-cart-data';
const GAME_MUTED_KEY = 'bf_game_muted';
const TOKEN_KEY = 'api-token';
const CREDENTIALS_KEY = 'login-credentials';
const FINGERPRINT_KEY = 'is-fp-login-active';

let lastOperation: Promise<unknown> = Promise.resolve();

/**
 * Everything runs in the order in which it was asked for, the secure store included: were the saved
 * token read late, the anonymous visitor of the first profile request would take the user's place.
 * A failed operation completes with nothing, as if the key were absent.
 */
function inOrder<Result>(operation: () => Promise<Result>): Promise<Result | undefined> {
  const result = lastOperation.then(operation).catch(() => undefined);
  lastOperation = result;
  return result;
}

const read = (key: string) => inOrder(() => keyValueStorage.getItem(key));
const write = (key: string, text: string) => inOrder(() => keyValueStorage.setItem(key, text));
const remove = (key: string) => inOrder(() => keyValueStorage.removeItem(key));
const readFlag = async (key: string) => (await read(key)) === 'true';
const writeFlag = (key: string, flag: boolean) => write(key, String(flag));

const parse = <Value>(text: string | null) => (text ? (JSON.parse(text) as Value) : null);

async function writeToken(token?: string): Promise<void> {
  try {
    await (token ? secureStorage.setItem(TOKEN_KEY, token) : secureStorage.removeItem(TOKEN_KEY));
  } catch {
    // Better no token than one that belongs to somebody else.
    await secureStorage.removeItem(TOKEN_KEY);
  }
}

/** A member's token may lie there that couldn't be read: no guest is written over it. */
let isTokenUnread = false;

/** Completes when somebody looks at the app. */
function whenInFront(): Promise<void> {
  return new Promise((resolve) => {
    const check = (state: AppStateStatus) => {
      if (state === AppStateType.active) {
        subscription.remove();
        resolve();
      }
    };
    const subscription = AppState.addEventListener('change', check);
    check(AppState.currentState);
  });
}

/** A phone that wasn't unlocked yet has started the app unseen, and gives its secrets later. */
async function readToken(): Promise<string | null> {
  try {
    return await secureStorage.getItem(TOKEN_KEY);
  } catch {
    await whenInFront();
    return secureStorage.getItem(TOKEN_KEY);
  }
}

const chargeKey = (memberId: string) => 'pending-charge-' + memberId;

/** Older versions kept one record, where now there is a list. One that can't be read is none. */
async function readCharges(memberId: string): Promise<PendingCharge[]> {
  const text = await keyValueStorage.getItem(chargeKey(memberId));
  try {
    return getEntries([parse<PendingCharge | PendingCharge[]>(text)].flat());
  } catch {
    return [];
  }
}

/** The other orders' stay: several payments may be open at once. */
const changeCharges = (memberId: string, orderId: Identifier, changed: PendingCharge[]) =>
  inOrder(async () => {
    const others = (await readCharges(memberId)).filter((each) => !isSameId(each.orderId, orderId));
    const charges = [...others, ...changed];
    await (charges.length > 0
      ? keyValueStorage.setItem(chargeKey(memberId), JSON.stringify(charges))
      : keyValueStorage.removeItem(chargeKey(memberId)));
  });

const refreshOnProfileKey = (isCatalog: boolean) =>
  DeviceStoreKey.SellToUsProductNeedRefreshOnProfile + (isCatalog ? '-catalog' : '');

/** What outlives the process on this device. No operation ever fails. */
export const DeviceStore = {
  loadUser: () =>
    inOrder(async () => {
      const user = parse<Profile>(await keyValueStorage.getItem(USER_KEY));
      if (!user || user.ApiToken) {
        // Older versions kept the token in the record.
        return user;
      }
      const token = await readToken().catch(() => {
        isTokenUnread = true;
        return null;
      });
      return token ? { ...user, ApiToken: token } : user;
    }),

  saveUser: (user: Profile | null) =>
    inOrder(async () => {
      if (!user) {
        // The token first, and neither step depends on the other: either ends the sign-in.
        await secureStorage.removeItem(TOKEN_KEY).catch(() => undefined);
        await keyValueStorage.removeItem(USER_KEY);
        isTokenUnread = false;
        return;
      }
      if (isTokenUnread && user.AuthenticationStatus !== 'Authenticated') {
        return;
      }
      isTokenUnread = false;
      const { ApiToken, ...record } = user;
      await keyValueStorage.setItem(USER_KEY, JSON.stringify(record));
      await writeToken(ApiToken);
    }),

  loadCart: () => inOrder(async () => parse<SavedCart>(await keyValueStorage.getItem(CART_KEY))),

  saveCart: (cart: SavedCart | null) =>
    cart ? write(CART_KEY, JSON.stringify(cart)) : remove(CART_KEY),

  /** Each member has their own, one for each order, the latest last. */
  loadCharges: (memberId: string) => inOrder(() => readCharges(memberId)),
  saveCharge: (memberId: string, charge: PendingCharge) =>
    changeCharges(memberId, charge.orderId, [charge]),
  forgetCharge: (memberId: string, orderId: Identifier) => changeCharges(memberId, orderId, []),

  /** True until the key was visited. */
  isFirstTime: async (key: string) => (await read(key)) !== 'false',
  setVisited: (key: string) => write(key, 'false'),

  setCMSPreviewDisplay: (isShown: boolean) => writeFlag('is-show-cms-preview', isShown),
  isShowCMSPreview: () => readFlag('is-show-cms-preview'),

  /** Without the quick sign-in the device has no use for the password. */
  setFingerprintLogin: (isActive: boolean) =>
    inOrder(async () => {
      await keyValueStorage.setItem(FINGERPRINT_KEY, String(isActive));
      if (!isActive) {
        await secureStorage.removeItem(CREDENTIALS_KEY);
      }
    }),
  isFingerprintLoginActive: () => readFlag(FINGERPRINT_KEY),

  setLoginMethod: (method: LoginMethod) => write('current-login-method', method),
  getLoginLoginMethod: () => read('current-login-method'),

  setConsApiUrl: (url: string) => write('cons-api-url', url),
  loadConsApiUrl: () => read('cons-api-url'),

  setLoginCredentials({ username, password }: LoginCredentials): void {
    void inOrder(() =>
      secureStorage.setItem(CREDENTIALS_KEY, JSON.stringify({ username, password })),
    );
  },

  /** False when none are stored. */
  getLoginCredentials: () =>
    inOrder(
      async () => parse<LoginCredentials>(await secureStorage.getItem(CREDENTIALS_KEY)) ?? false,
    ),

  getTimestamp: read,
  setTimestamp: (key: string, milliseconds: number) => write(key, String(milliseconds)),

  setUserReviewed: (isReviewed: boolean) => writeFlag('is-user-reviewed', isReviewed),
  isUserReviewed: () => readFlag('is-user-reviewed'),

  /** The game is silent until the player asks for its sounds. */
  isGameMuted: async () => (await read(GAME_MUTED_KEY)) !== 'false',
  /** True once the choice is stored. */
  setGameMuted: (isMuted: boolean) =>
    inOrder(() => keyValueStorage.setItem(GAME_MUTED_KEY, String(isMuted)).then(() => true)),

  getStoredVersion: () => read('stored-app-versions'),
  setStoredVersion: (version: string) => write('stored-app-versions', version),

  removeItem: remove,

  /** The stored text: its readers parse it. */
  getSellToUs: () => read(DeviceStoreKey.SellToUsProductData),

  saveSellToUs: (input: SellToUsItem | SellToUsEntry[]) =>
    inOrder(async () => {
      const key = DeviceStoreKey.SellToUsProductData;
      const stored = await keyValueStorage
        .getItem(key)
        .then(parse)
        .catch(() => null);
      await keyValueStorage.setItem(key, JSON.stringify(mergeSellToUs(stored, input)));
    }),

  /** In one write: should it fail, the former picks are still there. */
  replaceSellToUs: (entries: SellToUsEntry[]) =>
    write(DeviceStoreKey.SellToUsProductData, JSON.stringify(entries)),

  getSellToUsNeedRefreshOnListing: () => read(DeviceStoreKey.SellToUsProductNeedRefreshOnListing),
  saveSellToUsNeedRefreshOnListing: () =>
    writeFlag(DeviceStoreKey.SellToUsProductNeedRefreshOnListing, true),

  getSellToUsNeedRefreshOnProfile: (isCatalog: boolean) => read(refreshOnProfileKey(isCatalog)),
  saveSellToUsNeedRefreshOnProfile: (isCatalog: boolean) =>
    writeFlag(refreshOnProfileKey(isCatalog), true),

  saveRecentlySold: (items: RecentlySoldItem[]) =>
    write(DeviceStoreKey.homepageRecentlySoldItems, JSON.stringify(items)),
  getSavedRecentlySold: () => read(DeviceStoreKey.homepageRecentlySoldItems),

  saveWhatsNew: (items: unknown[]) =>
    write(DeviceStoreKey.homepageWhatsNewItems, JSON.stringify(items)),
  getSavedWhatsNew: () => read(DeviceStoreKey.homepageWhatsNewItems),
};
