/*
 * A fixed style table for a notification row; the unread colour and the divider are separate
 * entries that the row adds when they apply. The picture takes 12 + 50 + 12 = 74 of the width, and
 * the text fills the rest.
 */
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

const base = {
  styles: { ...Colors._white, flexDirection: 'row', paddingVertical: 15 },
  _unread: Colors._grayf32,
  divider: Shapes.bottomGreyBorder,
  image: { styles: { ...Colors._bgGrey, width: 50, height: 74, marginLeft: 12, marginRight: 12 } },
  text: {
    styles: { flex: 1, marginRight: 12 },
    regular: { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 },
    bold: { ...Colors.black, ...Texts.Lato_14_900 },
    time: { ...Colors.grey, ...Texts.Lato_12_400, marginTop: 5 },
    arrow: { transform: [{ rotate: '270deg' }] },
  },
} as const;

export const NotificationInboxItemStyleFactory = {
  getStyle: () => base,
};
