/** The colours of the app's style tokens that drawings may use. */
export const colours = {
  black: '#222222',
  pure: '#000000',
  grey: '#888888',
  light: '#bbbbbb',
  line: '#dddddd',
  white: '#ffffff',
  gold: '#987a52',
  lightGold: '#e0b276',
  red: '#ff0000',
  softRed: '#d0021b',
  green: '#0aad53',
  orange: '#ff9d3f',
  cyan: '#82fff5',
  night: '#181818',
};

/** The grounds that pictures stand on, by the name used in the picture table. */
export const grounds = {
  white: '#ffffff',
  page: '#f8f8f8',
  grey: '#eeeeee',
  bar: '#000000',
  photo: '#4a4038',
  game: '#181818',
  gamebar: '#232f2f',
  blue: '#3b579d',
  coral: '#ff5a60',
};
