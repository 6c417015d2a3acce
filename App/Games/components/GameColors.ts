/** The game has a dark palette of its own. */
export const GameColors = {
  ground: '#181818',
  bar: '#232F2F',
  accent: '#82fff5',
  /** The accent on light sheets. */
  teal: '#00a4a9',
  sheet: '#f0f0f2',
  light: '#eeeeee',
  spent: '#ec3a50',
} as const;
