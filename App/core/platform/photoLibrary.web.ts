import type { photoLibrary as onDevices } from './photoLibrary';

/** A page can neither list nor add photos, and choosing a file needs no permission. */
export const photoLibrary: typeof onDevices = {
  isAllowed: async () => true,
  askPermission: async () => true,
  save: async () => undefined,
  findNewest: async () => undefined,
};
