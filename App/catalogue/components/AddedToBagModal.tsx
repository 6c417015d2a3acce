import type { RefObject } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { AlertModal } from '../../ui/boxes/AlertModal';
import { AlertModalStyleFactory } from '../../ui/boxes/AlertModalStyleFactory';
import { CvnText } from '../../ui/text/CvnText';
import { HighlightButtonStyleFactory } from '../../ui/buttons/HighlightButtonStyleFactory';
import { TouchSurface } from '../../ui/buttons/TouchSurface';

interface AddedToBagModalProps {
  modalRef: RefObject<AlertModal | null>;
  onViewBag: () => void;
}

/** Tells that a favourite went into the bag, and leads there. Stays until it is closed. */
export function AddedToBagModal({ modalRef, onViewBag }: AddedToBagModalProps) {
  const { generalModal, text } = AlertModalStyleFactory.getStyle(useWindowDimensions().width);
  const { tabBar, tabBarCell, tabBarCellText } = HighlightButtonStyleFactory.getStyle();
  return (
    <AlertModal
      ref={modalRef}
      modalStyle={generalModal.styles}
      containerContentStyle={styles.content}
      showCloseButton
    >
      <View style={styles.message}>
        <Image
          source={require('../../res/images/icon-added-to-bag.png')}
          style={styles.icon}
          resizeMode="contain"
        />
        <CvnText style={text.styles}>
          {LabelStore.getLabelWithKey('productDetailScreen-modalMessage-addedToBag')}
        </CvnText>
        <CvnText style={text.description}>
          {LabelStore.getLabelWithKey('wishProductListingScreen-addToBag')}
        </CvnText>
      </View>
      <View style={tabBar.styles}>
        <TouchSurface
          style={[tabBarCell.styles, tabBarCell.active.styles]}
          onPress={onViewBag}
          role="button"
        >
          <CvnText style={tabBarCellText.active.styles}>
            {LabelStore.getLabelWithKey('productDetailScreen-modalMessage-cartSuccessButtonText')}
          </CvnText>
        </TouchSurface>
      </View>
    </AlertModal>
  );
}

const styles = StyleSheet.create({
  content: { margin: 0, alignItems: 'stretch' },
  message: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  icon: { width: 50, height: 50 },
});
