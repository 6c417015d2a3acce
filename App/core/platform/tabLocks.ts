/** Only a browser runs the app several times at once, each time in a tab. */
export const holdTabLock = (_name: string) => (): void => undefined;

export const findTabLocks = async (): Promise<string[]> => [];
