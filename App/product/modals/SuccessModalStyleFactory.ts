/*
 * Derives the success modal's look from the general alert's styles, so that a change there shows
 * here too.
 */
import { AlertModalStyleFactory } from '../../ui/boxes/AlertModalStyleFactory';

export const SuccessModalStyleFactory = {
  getStyle(windowWidth: number) {
    const { generalModal, contactSuccessModal, text } =
      AlertModalStyleFactory.getStyle(windowWidth);
    // The alert's fixed height becomes the least height here: a short text leaves the box as tall
    // as the alert, a longer one stretches it.
    const { width, height } = generalModal.styles;
    return {
      /** Grows with a text that takes more lines in another language. */
      styles: { width, height: 'auto', minHeight: height },
      content: { flex: 0, flexGrow: 1, flexBasis: 'auto', margin: 0, alignItems: 'stretch' },
      message: {
        ...contactSuccessModal.container,
        flex: 0,
        flexGrow: 1,
        flexBasis: 'auto',
        paddingVertical: 24,
      },
      icon: { width: 50, height: 50, marginBottom: 10 },
      title: text.styles,
      description: text.description,
    } as const;
  },
};
