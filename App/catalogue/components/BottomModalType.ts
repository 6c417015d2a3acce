/** What a product cell's action did, and so which notice tells about it. Never shown. */
export const BottomModalType = {
  ADDED_TO_FAVOURITES: 'ADDED TO FAVOURITES',
  REMOVED_FROM_FAVOURITES: 'REMOVED TO FAVOURITES',
  ADDED_TO_BAG: 'ADDED TO BAG',
} as const;

export type BottomModalKind = (typeof BottomModalType)[keyof typeof BottomModalType];
