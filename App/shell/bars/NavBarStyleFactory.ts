import { Colors, Texts } from '../../core/common/styleTokens';

const text = { ...Colors.white, ...Texts.Lato_12_900, letterSpacing: 1 };

const base = {
  search: { cancel: text },
  addressBook: { edit: text },
};

/** Texts that serve as buttons in navigation bars. */
export const NavBarStyleFactory = {
  getStyle: () => base,
};
