/** Platforms word a lost connection in their own ways; the app knows it by this message. */
export function failAsLostConnection(cause: unknown): never {
  throw new TypeError('Network request failed', { cause });
}
