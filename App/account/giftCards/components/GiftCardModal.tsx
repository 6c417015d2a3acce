import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import { useWindowSize } from '../../../core/common/windowSize';
import { ModalBox } from '../../../ui/boxes/ModalBox';
import { CloseButton } from '../../../ui/buttons/CloseButton';
import { GiftCardModalStyleFactory } from './GiftCardModalStyleFactory';

export type GiftCardModalHandle = Pick<ModalBox, 'open' | 'close'>;

/** The two ways in which an owner gets hold of a box. */
export interface GiftCardModalRefs {
  ref?: Ref<GiftCardModalHandle>;
  onRefAssociate?: (box: ModalBox) => void;
}

interface GiftCardModalProps extends GiftCardModalRefs {
  title: string;
  isOpen?: boolean;
  /** With it, the cross leaves the closing to the owner. */
  onClosePress?: () => void;
  children: ReactNode;
}

/** The frame of every box about e-gift cards: only its cross closes it. */
export function GiftCardModal(props: GiftCardModalProps) {
  const { title, isOpen, onClosePress, ref, onRefAssociate, children } = props;
  const { width, height } = useWindowSize();
  const box = useRef<ModalBox>(null);
  const close = () => box.current?.close();

  useImperativeHandle(ref, () => ({ open: () => box.current?.open(), close }));
  useEffect(() => {
    if (box.current) {
      onRefAssociate?.(box.current);
    }
  }, [onRefAssociate]);

  return (
    <ModalBox
      ref={box}
      isOpen={isOpen}
      style={GiftCardModalStyleFactory.getStyle(width, height).box}
      animationType={Platform.OS === 'ios' ? 'FADE' : 'DEFAULT'}
      backdropOpacity={0.4}
      backdropPressToClose={false}
      swipeToClose={false}
      accessibilityLabel={title}
    >
      {children}
      <CloseButton onPress={onClosePress ?? close} />
    </ModalBox>
  );
}
