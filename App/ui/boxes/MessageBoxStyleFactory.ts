/*
 * Builds MessageBox's styles on those of AlertModal, taking over the width and the texts and
 * turning the fixed height into a lower limit.
 */
import { AlertModalStyleFactory } from './AlertModalStyleFactory';

/**
 * `container` undoes the `flex: 1` of AlertModal's container, so that the content's own height
 * counts in a box of automatic height.
 */
const base = {
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 30,
    paddingVertical: 25,
    gap: 8,
  },
  picture: { width: 50, height: 50 },
  container: { flexGrow: 1, flexShrink: 0, flexBasis: 'auto' },
} as const;

export const MessageBoxStyleFactory = {
  getStyle(windowWidth: number, height?: number) {
    const { generalModal, text } = AlertModalStyleFactory.getStyle(windowWidth);
    // The box grows with its text, which takes more lines in some languages.
    const box = {
      width: generalModal.styles.width,
      height: 'auto',
      minHeight: height ?? generalModal.styles.height,
    } as const;
    return { ...base, box, title: text.styles, description: text.description };
  },
};
