/*
 * Shares of the window that widths and heights take on tablets. Phones take the whole window less
 * a fixed margin instead.
 */

/** Form columns and full-width buttons. */
export const getTabletSmallShrinkScale = () => 0.43;

/** Content columns: checkout, bag, payment result, returns. */
export const getTabletNormalShrinkScale = () => 0.6;

/** The facet column of the filter screen. */
export const getTabletFilterScreenScale = () => 0.32;

/** Boxes over the screen; `contactModalHeight` is for the contact and feedback forms. */
export const getTabletPopupModalScale = () => ({
  height: 0.6,
  width: 0.5,
  contactModalHeight: 0.3,
});

/** The product gallery's height for its width. */
export const getTabletImageScale = () => 2;
