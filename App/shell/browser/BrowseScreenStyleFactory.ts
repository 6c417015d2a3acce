import { Colors } from '../../core/common/styleTokens';

const base = {
  controls: {
    styles: {
      ...Colors._white,
      height: 49,
      paddingLeft: 25,
      borderTopWidth: 1,
      borderColor: Colors.lineGrey.color,
    },
    row: { flex: 1, width: '48%', flexDirection: 'row', justifyContent: 'space-between' },
    button: { width: 44, alignItems: 'center', justifyContent: 'center' },
  },
} as const;

export const BrowseScreenStyleFactory = {
  getStyle: () => base,
};
