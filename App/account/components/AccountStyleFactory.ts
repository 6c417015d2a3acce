/*
 * Holds the looks that the account's text links and dialogs share. `getStyle` hands out the same
 * object each time, so a change made by one user would show in all the others.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * The base of the dialog's texts; the variants spread it first and their own font or colour after
 * it, as the later spread wins.
 */
const text = {
  ...Colors.black,
  ...Texts.Lato_14_400,
  textAlign: 'center',
  lineHeight: 20,
} as const;

const base = {
  link: {
    styles: { alignSelf: 'center', paddingVertical: 10 },
    text: {
      ...Colors.grey,
      ...Texts.Lato_14_400,
      borderBottomWidth: 1,
      borderColor: Colors.grey.color,
    },
  },
  dialog: {
    content: { flexGrow: 1, flexShrink: 0, flexBasis: 'auto' },
    body: { flexGrow: 1, justifyContent: 'center', padding: 20, paddingTop: 30, gap: 10 },
    icon: { width: 50, height: 50, alignSelf: 'center' },
    title: { ...text, ...Texts.Lato_14_900, letterSpacing: 1 },
    text,
    strong: { ...text, ...Texts.Lato_14_900 },
    quiet: { ...text, ...Colors.grey },
  },
} as const;

export const AccountStyleFactory = {
  getStyle: () => base,
};
