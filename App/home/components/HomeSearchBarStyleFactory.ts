/*
 * A fixed style table for the search bar: a grey strip with a white rounded box centred in it. The
 * grey above and below is half the difference between the two imported heights.
 */
import { SearchBarContentHeight, SearchBarHeight } from '../../core/common/AppConstants';
import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: {
    ...Colors._bgGrey,
    height: SearchBarHeight,
    justifyContent: 'center',
    paddingHorizontal: 12,
  },
  box: {
    ...Colors._white,
    height: SearchBarContentHeight,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { ...Colors.lightGrey, ...Texts.Lato_14_400, marginLeft: 6 },
} as const;

export const HomeSearchBarStyleFactory = {
  getStyle: () => base,
};
