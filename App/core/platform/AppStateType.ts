/**
 * The values that React Native's AppState reports, named for comparisons.
 */
export const AppStateType = {
  active: 'active',
  background: 'background',
  inactive: 'inactive',
} as const;
