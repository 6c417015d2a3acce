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
  _pressed: { opacity: 0.5 },
  image: { width: 38, height: 38 },
} as const;

export const FloatingButtonStyleFactory = {
  getStyle: () => base,
};
