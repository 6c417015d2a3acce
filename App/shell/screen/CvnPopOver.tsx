/*
 * Draws a dimmed layer over the app with a white box and a triangle that points at a control. The
 * type picks one name, which serves both as part of the label keys and as the entry in the style
 * table of `CvnPopOverStyleFactory`. The component keeps no state of its own: a tap calls
 * `onPress`, and the hint stays until its parent sets `isVisible` to false. While it shows, an
 * effect hands the layer to `keepFocusInside`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { type LayoutRectangle, Pressable, View } from 'react-native';
import { useWindowSize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import { keepFocusInside } from '../../ui/boxes/keepFocusInside';
import { shieldLastTap } from '../../ui/buttons/TapShield';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { CvnPopOverStyleFactory } from './CvnPopOverStyleFactory';

export const PopOverType = { MainMenuModal: 0, SellBack: 1, ImageSearch: 2 } as const;

export type PopOverType = (typeof PopOverType)[keyof typeof PopOverType];

interface CvnPopOverProps {
  isVisible: boolean;
  /** Called on a tap anywhere. */
  onPress: () => void;
  type?: PopOverType;
  /** The screen that shows it. */
  from?: string;
  /** The shell's frame, which the layer covers. */
  rootViewLayout?: LayoutRectangle | null;
}

/**
 * Indexed by the number of a `PopOverType`, so both must keep the same order. The names are also
 * keys of the style table: type 1 gives `sellBack`, which reads `table.sellBack` and the label
 * `cvnFirstBrowsePopOver-sellBack-tapHere`.
 */
const LABEL_GROUPS = ['mainMenuModal', 'sellBack', 'imageSearch'] as const;

/** A hint over the whole app: a white box that points at the control it explains. */
export function CvnPopOver({
  isVisible,
  onPress,
  type = PopOverType.MainMenuModal,
  from,
  rootViewLayout,
}: CvnPopOverProps) {
  const window = useWindowSize();
  const layer = useRef<View>(null);
  // Reaches the latest `onPress` without making it a dependency. A parent that passes a new
  // function on each render would otherwise restart the effect, and shield the last tap again.
  const dismiss = useEffectEvent(onPress);
  useEffect(() => {
    if (isVisible) {
      shieldLastTap();
      // Effects run after the layer is mounted, so the ref is filled by now. What this returns is
      // the effect's cleanup, which React runs when the hint hides or unmounts.
      return keepFocusInside(layer.current, () => dismiss());
    }
  }, [isVisible]);

  // Comes after the hooks, which React needs in the same order on every render, hidden or not.
  if (!isVisible) {
    return null;
  }
  const group = LABEL_GROUPS[type];
  const table = CvnPopOverStyleFactory.getStyle(window.width);
  const label = (name: string) =>
    LabelStore.getLabelWithKey(`cvnFirstBrowsePopOver-${group}-${name}`);
  const isOnHomeSearch = type === PopOverType.ImageSearch && from === 'home';
  // Only the image search has a variant for the home page. Its `top` replaces the one in the
  // group's styles, because it comes later in the style array.
  const home = isOnHomeSearch ? table.imageSearch.home : undefined;
  const pointer = home?.pointer ?? table[group].pointer;
  return (
    <TouchSurface
      activeStyle={null}
      ref={layer}
      tabIndex={-1}
      style={[table.styles, { height: rootViewLayout?.height ?? window.height }]}
      role="button"
      accessibilityLabel={`${label('tapHere')}. ${label('content')}`}
      onPress={onPress}
    >
      {/* No double taps here: the bars stay where they are, and may be pressed again at once. */}
      {table.bars.map((bar, index) => (
        <Pressable key={index} style={bar} onPress={onPress} accessible={false} tabIndex={-1} />
      ))}
      <View style={[table[group].styles, home?.styles]}>
        {type !== PopOverType.SellBack && <View style={[table.pointerUp.styles, pointer]} />}
        <View style={table.box.styles}>
          <CvnText style={table.box.title}>{label('tapHere')}</CvnText>
          {type === PopOverType.ImageSearch && (
            <CvnText style={table.box.heading}>{label('visualSearch')}</CvnText>
          )}
          <CvnText style={table.box.text}>{label('content')}</CvnText>
        </View>
        {type === PopOverType.SellBack && <View style={[table.pointerDown.styles, pointer]} />}
      </View>
    </TouchSurface>
  );
}
