/*
 * Draws one large button in the shape of a search box; it takes no input and leaves the
 * destination to the caller's onPress.
 */
import { Image, View } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { HomeSearchBarStyleFactory } from './HomeSearchBarStyleFactory';

/** Looks like a search box and leads to the page that has one. */
export function HomeSearchBar({ onPress }: { onPress: () => void }) {
  const style = HomeSearchBarStyleFactory.getStyle();
  // The grey margin reacts to a press as well as the white box, since the touch surface carries
  // the outer style.
  return (
    <TouchSurface style={style.styles} role="button" onPress={onPress}>
      <View style={style.box}>
        <Image source={require('../../res/images/icon-search-small.png')} alt="" />
        <CvnText style={style.text}>{LabelStore.getLabelWithKey('homeScreen-Search')}</CvnText>
      </View>
    </TouchSurface>
  );
}
