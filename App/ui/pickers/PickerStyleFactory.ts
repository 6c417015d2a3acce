/*
 * Holds the fixed looks of the wheel sheet and of the date fields. Both tables carry the same
 * toolbar object, so the bar above a wheel looks alike in CvnPicker and DateChooser, and a change
 * to it reaches both.
 */
import { StyleSheet } from 'react-native';
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

/**
 * The touch row of a date field takes this height too, so changing it resizes more than the
 * toolbar.
 */
const TOOLBAR_HEIGHT = 43;

/**
 * Width left over beside the labels is shared 1 : 2 : 1 between first button, empty title and last
 * button, while minWidth keeps short labels easy to hit.
 */
const toolbar = {
  styles: {
    ...Colors._bgGrey,
    ...Borders.solid,
    borderColor: Colors.lineGrey.color,
    height: TOOLBAR_HEIGHT,
    flexDirection: 'row',
  },
  button: {
    styles: {
      flexGrow: 1,
      minWidth: 88,
      justifyContent: 'center',
      paddingHorizontal: 20,
    },
    _last: { alignItems: 'flex-end' },
    text: { ...Colors.black, ...Texts.Lato_13_900, letterSpacing: 1 },
  },
  title: { flexGrow: 2 },
} as const;

const pickerStyle = {
  /** Over the boxes too, since their forms have pickers. */
  layer: { styles: { ...StyleSheet.absoluteFill, zIndex: 200 } },
  styles: Colors._lineGrey,
  toolbar,
} as const;

const datePickerStyle = {
  styles: { ...Borders.solid, borderColor: Colors.lineGrey.color },
  _editing: {
    styles: { outlineColor: Colors.black.color, outlineStyle: 'solid', outlineWidth: 1 },
    dateInput: { borderColor: Colors.black.color },
  },
  dateTouchBody: { height: TOOLBAR_HEIGHT, flexDirection: 'row' },
  dateInput: {
    styles: {
      ...Colors._white,
      ...Borders.solid,
      flexGrow: 1,
      justifyContent: 'center',
      paddingHorizontal: 15,
      borderColor: Colors.lightGrey.color,
      // Covers the frame, and so looks like the other fields of a form.
      margin: -1,
    },
    text: { ...Colors.black, ...Texts.Lato_14_400, ...Colors._transparent },
  },
  dateIcon: {
    styles: { position: 'absolute', top: 13, right: 15 },
    image: { width: 18, height: 18 },
  },
  wheel: { ...Colors._lineGrey, width: '100%', alignItems: 'center' },
  toolbar,
} as const;

export const PickerStyleFactory = {
  getPickerStyle: () => pickerStyle,
  getDatePickerStyle: () => datePickerStyle,
};
