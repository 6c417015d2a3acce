/*
 * Registers its scroll view with the surrounding scene while mounted and passes scroll events on
 * to it. Without a scene it is an ordinary scroll view.
 */
import { type Ref, useContext, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useImportanceUnderBoxes } from '../boxes/sceneCover';
import { SCROLL_EVENT_INTERVAL, SceneScrollContext, type ScrollEvent } from './sceneScroll';

interface SceneScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** The scroll view of a page's main content: the page's bar follows it. */
export function SceneScrollView({ ref, onScroll, ...props }: SceneScrollViewProps) {
  const scene = useContext(SceneScrollContext);
  const scrollView = useRef<ScrollView>(null);
  // The component needs a ref of its own to attach, so the caller's ref is pointed at the same
  // scroll view.
  useImperativeHandle(ref, () => scrollView.current as ScrollView);

  useEffect(() => {
    const container = scrollView.current;
    if (!scene || !container) {
      return undefined;
    }
    // The cleanup uses the captured container, because the ref may be empty by then.
    scene.attach(container);
    return () => scene.detach(container);
  }, [scene]);

  return (
    <ScrollView
      {...props}
      ref={scrollView}
      importantForAccessibility={useImportanceUnderBoxes()}
      scrollEventThrottle={SCROLL_EVENT_INTERVAL}
      onScroll={(event: ScrollEvent) => {
        scene?.onScroll(event);
        onScroll?.(event);
      }}
    />
  );
}
