import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import { CoverableView } from '../../ui/boxes/sceneCover';
import { type SceneScroll, SceneScrollContext } from '../../ui/scrolling/sceneScroll';
import { ProductListStyleFactory } from './ProductListStyleFactory';

interface HeadedListProps {
  /** Scrolls away with the products. */
  head: ReactNode;
  /** Stands under the head, and stays under the navigation bar once it has got there. */
  bar: ReactNode;
  onPinChange?: (isPinned: boolean) => void;
  /** The list view of a builder with `setHeaded`. */
  children: ReactNode;
}

const HeadContext = createContext<ReactNode>(null);

/** The list keeps one header element for good; what it shows comes from the page around it. */
export function ListHead() {
  return useContext(HeadContext);
}

/** A product list under a head of its page's own: a boutique, an event, a photo. */
export function HeadedList({ head, bar, onPinChange, children }: HeadedListProps) {
  const table = ProductListStyleFactory.getStyle();
  const scene = useContext(SceneScrollContext);
  const headHeight = useRef(Infinity);
  const [isPinned, setPinned] = useState(false);

  const scroll = useMemo<SceneScroll | null>(
    () =>
      scene && {
        ...scene,
        onScroll: (event) => {
          scene.onScroll(event);
          setPinned(event.nativeEvent.contentOffset.y > headHeight.current);
        },
      },
    [scene],
  );
  useEffect(() => onPinChange?.(isPinned), [isPinned, onPinChange]);

  const header = (
    <View style={table.head}>
      <View onLayout={({ nativeEvent }) => (headHeight.current = nativeEvent.layout.height)}>
        {head}
      </View>
      {bar && isPinned ? <View style={table.pinnedBar.place} /> : bar}
    </View>
  );
  return (
    <>
      <HeadContext value={header}>
        <SceneScrollContext value={scroll}>{children}</SceneScrollContext>
      </HeadContext>
      {isPinned && <CoverableView style={table.pinnedBar.styles}>{bar}</CoverableView>}
    </>
  );
}
