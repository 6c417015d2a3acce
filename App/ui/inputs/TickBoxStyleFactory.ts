/**
 * Sizes the tick box and dims it while disabled.
 */
const base = { styles: { width: 20, height: 20 }, _disabled: { opacity: 0.4 } } as const;

export const TickBoxStyleFactory = {
  getStyle: () => base,
};
