import type { StoragePermission } from './storagePermission';

/** Browsers keep the app's files in the page, for which nobody needs to be asked. */
export const checkStoragePermission = async (): Promise<StoragePermission> => 'granted';

export const requestStoragePermission = checkStoragePermission;
