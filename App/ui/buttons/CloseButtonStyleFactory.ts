const base = {
  styles: { position: 'absolute', top: 20, right: 20, width: 20, height: 20, zIndex: 1 },
  /** As large as a finger, whatever the icon's size. */
  touchArea: {
    styles: {
      position: 'absolute',
      top: -12,
      right: -12,
      bottom: -12,
      left: -12,
      justifyContent: 'center',
      alignItems: 'center',
    },
  },
  image: { styles: { width: 16, height: 16 } },
} as const;

export const CloseButtonStyleFactory = {
  getStyle: () => base,
};
