declare module 'adyen-cse-js' {
  export function createEncryption(
    publicKey: string,
    options: object,
  ): {
    /** False for a card that it finds invalid. */
    encrypt: (card: Record<string, string>) => string | false;
  };
}
