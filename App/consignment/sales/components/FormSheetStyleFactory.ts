/*
 * Builds the look of the form sheet from that of the alert box, so both share the same width and
 * title text at a given window width.
 */
import { Shapes } from '../../../core/common/styleTokens';
import { AlertModalStyleFactory } from '../../../ui/boxes/AlertModalStyleFactory';

const header = {
  ...Shapes.bottomGreyBorder,
  height: 49,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

export const FormSheetStyleFactory = {
  getStyle(windowWidth: number) {
    // Just the width is taken over; the height comes from the caller and is capped at 96%.
    const { generalModal, text } = AlertModalStyleFactory.getStyle(windowWidth);
    return {
      styles: { width: generalModal.styles.width, maxHeight: '96%' },
      header,
      close: { top: 15 },
      title: text.styles,
    } as const;
  },
};
