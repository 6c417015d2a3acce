/*
 * Draws a row of size buttons between two arrows, with a link to the size guide above and an
 * optional message below. The chosen size belongs to the caller, who passes it in and hears of
 * presses. What is kept here is the geometry: layout callbacks and scrolling record widths and
 * offset, from which the arrows get their targets.
 */
import { type Ref, useRef, useState } from 'react';
import { Image, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { getText } from '../../core/common/getText';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { FRAME_MS } from '../../ui/scrolling/sceneScroll';
import { CvnText } from '../../ui/text/CvnText';
import { getArrowTarget } from '../logic/getArrowTarget';
import { getProductLabel } from '../logic/getProductLabel';
import { HorizontalScrollStyleFactory } from './HorizontalScrollStyleFactory';

const LEFT_ARROW = require('../../res/images/activeLeft.png');
const RIGHT_ARROW = require('../../res/images/activeRight.png');

interface HorizontalScrollProps {
  /** The sizes' labels, in the order of the variants. */
  buttonArray: readonly string[];
  /**
   * Null or undefined selects no button and leaves the row at its start.
   */
  selectedIndex?: number | null;
  /** Also told of a size that is out of stock: the caller decides what that means. */
  onIndexChange?: (index: number) => void;
  /**
   * Changes the look of a label, not whether it can be pressed. If it is left out, the labels get
   * the sold-out look.
   */
  isInStock?: (index: number) => boolean;
  errorMessage?: string;
  sizeText?: string;
  /** Narrower and without a caption, for a row of the wishlist. */
  isWishList?: boolean;
  navigator?: SceneProps['navigator'];
  buttonLeftStyle?: StyleProp<ViewStyle>;
  buttonRightStyle?: StyleProp<ViewStyle>;
  /** For scrolling to the sizes. */
  ref?: Ref<View>;
}

/** The size selector. It shows the size that it is given and reports presses. */
export function HorizontalScroll({
  buttonArray,
  selectedIndex,
  onIndexChange,
  isInStock,
  errorMessage,
  sizeText = getProductLabel('size'),
  isWishList,
  navigator,
  buttonLeftStyle,
  buttonRightStyle,
  ref,
}: HorizontalScrollProps) {
  // Computed once, on mount, from the first label. Its `slot` is the step by which the row snaps
  // and in which scroll targets are counted.
  const [table] = useState(() => HorizontalScrollStyleFactory.getStyle(getText(buttonArray[0])));
  // Both widths are 0 until the first layout, which keeps the arrows disabled until then.
  const [visibleWidth, setVisibleWidth] = useState(0);
  const [buttonsWidth, setButtonsWidth] = useState(0);
  const scrollView = useRef<ScrollView>(null);
  // A ref, not state: scrolling writes it many times a second, and nothing that is drawn depends
  // on it.
  const offset = useRef(0);
  const { container, header, row, arrow, button, slot } = table;
  // An overflow of up to a third of a slot doesn't count. With a slot of 60 and 300 visible,
  // buttons 320 wide leave the arrows idle (300 < 300 fails), while 330 enables them (300 < 310).
  const scrollable = visibleWidth > 0 && visibleWidth < buttonsWidth - slot / 3;

  const move = (direction: -1 | 1) => {
    const sizeRow = { offset: offset.current, visibleWidth, buttonsWidth, slot };
    scrollView.current?.scrollTo({ x: getArrowTarget(direction, sizeRow) });
  };

  /** A size that was chosen beforehand must not hide beyond the row's end. */
  const revealSelected = (width: number) => {
    // The right edge of the selected button; without a selection it is 0 and nothing scrolls. For
    // index 6, a slot of 60 and a width of 310, the edge is 420, which is 110 too far. Rounding up
    // to whole slots scrolls to 120, so the button is fully visible and the row rests on a snap
    // step.
    const end = ((selectedIndex ?? -1) + 1) * slot;
    if (width > 0 && end > offset.current + width) {
      scrollView.current?.scrollTo({ x: Math.ceil((end - width) / slot) * slot, animated: false });
    }
  };

  const renderSize = (label: string, index: number) => {
    const isSelected = index === selectedIndex;
    // False entries are ignored in a style list. The selected look comes last, so it wins over the
    // sold-out one where both set the same property.
    const look = [!isInStock?.(index) && button.soldOutWord, isSelected && button.selectedWord];
    // Dropping empty parts lets a double space pass: "M  38" gives "M" and "38". A third word
    // isn't drawn, but the accessibility label still has the full text.
    const [first, second] = getText(label).split(' ').filter(Boolean);
    return (
      <TouchSurface
        key={index}
        style={[button.styles, isSelected && button._selected]}
        onPress={() => onIndexChange?.(index)}
        role="radio"
        aria-checked={isSelected}
        accessibilityLabel={getText(label)}
      >
        <CvnText style={[button.firstWord, look]} numberOfLines={1}>
          {first}
        </CvnText>
        {second ? (
          <CvnText style={[button.secondWord, look]} numberOfLines={1}>
            {second}
          </CvnText>
        ) : null}
      </TouchSurface>
    );
  };

  return (
    <View ref={ref} style={[container.styles, isWishList && container._wishList]}>
      <View style={header.styles}>
        {!isWishList && <CvnText style={header.title}>{sizeText}</CvnText>}
        <TouchSurface
          style={header.link}
          onPress={() => navigator?.go({ name: 'sizeChart' })}
          role="link"
        >
          <CvnText style={header.linkText}>{getProductLabel('sizeGuide')}</CvnText>
        </TouchSurface>
      </View>
      <View style={row.styles}>
        <TouchSurface
          style={[arrow.styles, !scrollable && arrow._idle, buttonLeftStyle]}
          disabled={!scrollable}
          onPress={() => move(-1)}
          role="button"
          accessibilityLabel={getAccessibilityLabel('previous')}
        >
          <Image source={LEFT_ARROW} style={arrow.image} />
        </TouchSurface>
        <ScrollView
          ref={scrollView}
          horizontal
          showsHorizontalScrollIndicator={false}
          snapToInterval={slot}
          decelerationRate={0}
          contentContainerStyle={row.content}
          scrollEventThrottle={FRAME_MS}
          onScroll={({ nativeEvent }) => (offset.current = nativeEvent.contentOffset.x)}
          onLayout={({ nativeEvent }) => {
            setVisibleWidth(nativeEvent.layout.width);
            // Takes the width from the event, because `visibleWidth` in this closure still holds
            // the value of the last render.
            revealSelected(nativeEvent.layout.width);
          }}
        >
          <View
            style={row.buttons}
            role="radiogroup"
            accessibilityLabel={sizeText}
            onLayout={({ nativeEvent }) => setButtonsWidth(nativeEvent.layout.width)}
          >
            {buttonArray.map(renderSize)}
          </View>
        </ScrollView>
        <TouchSurface
          style={[arrow.styles, !scrollable && arrow._idle, buttonRightStyle]}
          disabled={!scrollable}
          onPress={() => move(1)}
          role="button"
          accessibilityLabel={getAccessibilityLabel('next')}
        >
          <Image source={RIGHT_ARROW} style={arrow.image} />
        </TouchSurface>
      </View>
      {errorMessage ? (
        <CvnText style={table.error} role="alert">
          {errorMessage}
        </CvnText>
      ) : null}
    </View>
  );
}
