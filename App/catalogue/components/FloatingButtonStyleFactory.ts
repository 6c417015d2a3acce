/**
 * Pins a 40 by 40 button 35 from the right and bottom edges, raised by zIndex.
 */
const base = {
  styles: {
    position: 'absolute',
    right: 35,
    bottom: 35,
    width: 40,
    height: 40,
    justifyContent: 'center',
    alignItems: 'center',
    zIndex: 1,
  },
  image: { width: 38, height: 38 },
} as const;

export const FloatingButtonStyleFactory = {
  getStyle: () => base,
};
