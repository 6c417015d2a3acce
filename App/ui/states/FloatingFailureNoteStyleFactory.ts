/*
 * Holds the fixed styles of the note, which is placed absolutely and so takes no room from the
 * list.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * The side insets take 99 together: a parent 400 wide gives a note of 301, and from 559 on it
 * stays at 460.
 */
const base = {
  styles: {
    ...Colors._white,
    position: 'absolute',
    left: 12,
    // Leaves the floating button free.
    right: 87,
    bottom: 24,
    maxWidth: 460,
    flexDirection: 'row',
    alignItems: 'flex-start',
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.25)',
  },
  texts: { flex: 1, paddingVertical: 12, paddingLeft: 15 },
  message: { ...Texts.Lato_12_400, ...Colors.red, lineHeight: 17 },
  action: { alignSelf: 'flex-start', paddingVertical: 8, marginBottom: -6 },
  actionText: { ...Texts.Lato_12_900, ...Colors.black, textDecorationLine: 'underline' },
  close: { padding: 14 },
  cross: { width: 12, height: 12 },
} as const;

export const FloatingFailureNoteStyleFactory = {
  getStyle: () => base,
};
