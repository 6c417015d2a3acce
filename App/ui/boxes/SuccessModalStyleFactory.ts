/*
 * Builds the look that SuccessModal hands to MessageBox, from the contact box's container for the
 * given window width; the flex values and vertical padding follow the spread, so they win.
 */
import { AlertModalStyleFactory } from './AlertModalStyleFactory';

export const SuccessModalStyleFactory = {
  getStyle(windowWidth: number) {
    const { contactSuccessModal } = AlertModalStyleFactory.getStyle(windowWidth);
    return {
      container: { flex: 0, flexGrow: 1, flexBasis: 'auto', margin: 0, alignItems: 'stretch' },
      content: {
        ...contactSuccessModal.container,
        flex: 0,
        flexGrow: 1,
        flexBasis: 'auto',
        paddingVertical: 24,
      },
      picture: { width: 50, height: 50, marginBottom: 10 },
    } as const;
  },
};
