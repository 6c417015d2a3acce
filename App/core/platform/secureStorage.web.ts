import type { TextStorage } from './keyValueStorage';

interface SealedText {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

interface Vault {
  database: IDBDatabase;
  key: CryptoKey;
}

const DATABASE = 'corvane-secure';
const ENTRIES = 'entries';
const KEYS = 'keys';
const KEY_NAME = 'seal';

function answerOf<Answer>(request: IDBRequest<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(ENTRIES);
    request.result.createObjectStore(KEYS);
  };
  return answerOf(request);
}

/** Scripts can use the key but never read it, so a copy of the browser's storage opens nothing. */
async function loadKey(database: IDBDatabase): Promise<CryptoKey> {
  const saved = await answerOf<CryptoKey | undefined>(
    database.transaction(KEYS).objectStore(KEYS).get(KEY_NAME),
  );
  if (saved) {
    return saved;
  }
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  try {
    const keys = database.transaction(KEYS, 'readwrite').objectStore(KEYS);
    await answerOf(keys.add(key, KEY_NAME));
    return key;
  } catch {
    // Another tab was faster; its key is the one that counts.
    return answerOf(database.transaction(KEYS).objectStore(KEYS).get(KEY_NAME));
  }
}

async function openVault(): Promise<Vault | undefined> {
  try {
    // Missing on pages that didn't come over a secure connection, and in some private windows.
    if (!globalThis.crypto?.subtle || !globalThis.indexedDB) {
      return undefined;
    }
    const database = await openDatabase();
    return { database, key: await loadKey(database) };
  } catch {
    return undefined;
  }
}

/** Opened with the page: making it takes a while, and the first token should be kept at once. */
const vault = openVault();

/** Without a vault, secrets last as long as the page. */
const memory = new Map<string, string>();

function getEntries({ database }: Vault, mode: IDBTransactionMode): IDBObjectStore {
  return database.transaction(ENTRIES, mode).objectStore(ENTRIES);
}

export const secureStorage: TextStorage = {
  async getItem(name) {
    const open = await vault;
    if (!open) {
      return memory.get(name) ?? null;
    }
    const sealed: SealedText | undefined = await answerOf(getEntries(open, 'readonly').get(name));
    if (!sealed) {
      return null;
    }
    const text = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: sealed.iv },
      open.key,
      sealed.data,
    );
    return new TextDecoder().decode(text);
  },

  async setItem(name, text) {
    const open = await vault;
    if (!open) {
      memory.set(name, text);
      return;
    }
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      open.key,
      new TextEncoder().encode(text),
    );
    await answerOf(getEntries(open, 'readwrite').put({ iv, data }, name));
  },

  async removeItem(name) {
    const open = await vault;
    if (!open) {
      memory.delete(name);
      return;
    }
    await answerOf(getEntries(open, 'readwrite').delete(name));
  },
};
