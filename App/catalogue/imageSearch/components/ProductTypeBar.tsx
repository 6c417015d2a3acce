/*
 * Draws a row of chips that scrolls sideways and acts as a radio group. It keeps no state of its
 * own: the parent hands in the names and the chosen index, a press gives back the index of the
 * pressed chip, and the mark moves once the parent passes a new index.
 */
import { Image, ScrollView, View } from 'react-native';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { ImageSearchStyleFactory } from './ImageSearchStyleFactory';

const TICK = require('../../../res/images/icon-tick-white.png');

interface ProductTypeBarProps {
  /**
   * The order matters: a chip is known by its place alone, as key and in the callback, so equal
   * names remain separate chips.
   */
  productTypes: string[];
  /**
   * Left out, it equals no index, so no chip is marked.
   */
  selectedIndex?: number;
  onProductTypeClick: (index: number) => void;
}

/** The kinds of product that were seen in the picture, to narrow the matches down to one. */
export function ProductTypeBar(props: ProductTypeBarProps) {
  const { bar } = ImageSearchStyleFactory.getStyle();
  return (
    <View style={bar.styles} role="radiogroup">
      <ScrollView
        horizontal
        directionalLockEnabled
        bounces={false}
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={bar.content}
      >
        {props.productTypes.map((name, index) => (
          <ProductTypeChip
            key={index}
            title={name}
            isSelected={index === props.selectedIndex}
            onClick={() => props.onProductTypeClick(index)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

interface ProductTypeChipProps {
  title: string;
  isSelected: boolean;
  onClick: () => void;
}

/**
 * Later entries of a style array win, so `_selected` overrides the plain look, and the `false` of
 * an unselected chip adds nothing.
 */
function ProductTypeChip({ title, isSelected, onClick }: ProductTypeChipProps) {
  const { chip } = ImageSearchStyleFactory.getStyle();
  return (
    <TouchSurface style={chip.touch} onPress={onClick} role="radio" aria-checked={isSelected}>
      <View style={[chip.styles, isSelected && chip._selected]}>
        <CvnText
          style={[chip.title.styles, isSelected && chip.title._selected]}
          numberOfLines={1}
          ellipsizeMode="middle"
        >
          {title}
        </CvnText>
        {isSelected && <Image source={TICK} style={chip.tick} resizeMode="contain" />}
      </View>
    </TouchSurface>
  );
}
