import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import type { ApiError } from '../../core/common/types/ApiError';
import { ModalBox } from '../../ui/boxes/ModalBox';
import { SheetStyleFactory } from './SheetStyleFactory';

interface ProductSheetProps {
  isOpen: boolean;
  swipeToClose?: boolean;
  onClosed: () => void;
  accessibilityLabel: string;
  /** Why the last press did nothing: the content ends with it, and is scrolled there. */
  failure?: ApiError;
  /** The buttons, which stay in view in a window that is too low for the rest. */
  foot: ReactNode;
  children: ReactNode;
}

/** The frame of the product page's bottom sheets. */
export function ProductSheet({
  failure,
  foot,
  children,
  swipeToClose = true,
  ...box
}: ProductSheetProps) {
  const [shownHeight, setShownHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const scrollView = useRef<ScrollView>(null);
  const isFailureNew = useRef(false);
  useLayoutEffect(() => {
    isFailureNew.current = failure !== undefined;
  }, [failure]);

  /** Only now has the message its place. */
  const followContent = (_width: number, height: number) => {
    setContentHeight(height);
    if (isFailureNew.current) {
      isFailureNew.current = false;
      scrollView.current?.scrollToEnd();
    }
  };
  // A finger that scrolls the content back down must not take the sheet along.
  const isScrolling = contentHeight > shownHeight + 1;
  return (
    <ModalBox
      {...box}
      position="bottom"
      backdropPressToClose={false}
      swipeToClose={swipeToClose && !isScrolling}
    >
      <ScrollView
        ref={scrollView}
        style={SheetStyleFactory.getStyle().scroll}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        onLayout={({ nativeEvent }) => setShownHeight(nativeEvent.layout.height)}
        onContentSizeChange={followContent}
      >
        {children}
      </ScrollView>
      {foot}
    </ModalBox>
  );
}
