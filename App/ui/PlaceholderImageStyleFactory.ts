const base = {
  styles: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  /** With a size of its own the picture keeps it; otherwise it takes what its parent has. */
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  _sized: { flexBasis: 'auto' },
  _unsized: { flexBasis: 0, alignSelf: 'stretch' },
} as const;

export const PlaceholderImageStyleFactory = {
  getStyle: () => base,
};
