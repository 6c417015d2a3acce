import { Image, type ImageStyle } from 'react-native';

const CHOSEN = require('../../res/images/radio-checked.png');
const NOT_CHOSEN = require('../../res/images/radio-normal.png');

/** The mark of one choice among several. Its row takes the press and tells the state. */
export function RadioMark({ isChosen, style }: { isChosen: boolean; style?: ImageStyle }) {
  return <Image source={isChosen ? CHOSEN : NOT_CHOSEN} style={style} />;
}
