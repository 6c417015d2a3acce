import { type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import { ModalBox } from '../../ui/boxes/ModalBox';
import { SheetStyleFactory } from './SheetStyleFactory';

interface ProductSheetProps {
  isOpen: boolean;
  swipeToClose?: boolean;
  onClosed: () => void;
  accessibilityLabel: string;
  /** The buttons, which stay in view in a window that is too low for the rest. */
  foot: ReactNode;
  children: ReactNode;
}

/** The frame of the product page's bottom sheets. */
export function ProductSheet({ foot, children, swipeToClose = true, ...box }: ProductSheetProps) {
  const [shownHeight, setShownHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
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
        style={SheetStyleFactory.getStyle().scroll}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        onLayout={({ nativeEvent }) => setShownHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_width, height) => setContentHeight(height)}
      >
        {children}
      </ScrollView>
      {foot}
    </ModalBox>
  );
}
