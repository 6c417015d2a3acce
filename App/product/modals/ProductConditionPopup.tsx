/*
 * Shows a product's condition label in a modal box, with a sentence of explanation for the grades
 * that have one. A parent opens it through a ref: open and close pass the call on to the ModalBox
 * inside, and the close button uses the same close. The condition may come as plain text or as an
 * object with a UrlName, and both are brought to one lower-case grade before the text is looked
 * up.
 */
import { Component, createRef } from 'react';
import { Platform } from 'react-native';
import { ProductConditionLabel } from '../../catalogue/components/ProductConditionLabel';
import { getText } from '../../core/common/getText';
import type { ProductCondition } from '../../core/common/types/Product';
import { getWindowSize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import { type ModalAnimationType, ModalBox } from '../../ui/boxes/ModalBox';
import { CloseButton } from '../../ui/buttons/CloseButton';
import { CvnText } from '../../ui/text/CvnText';
import { ProductConditionPopupFactory } from './ProductConditionPopupFactory';

/**
 * The grades with a description label: "Mint" becomes "mint" and shows
 * "productCondition-mintDescription". A grade that is not listed shows the condition label alone.
 */
const GRADES = ['unused', 'pristine', 'mint', 'good'];

interface ProductConditionPopupProps {
  condition?: ProductCondition | null;
  animationDuration?: number;
  modalAnimationType?: ModalAnimationType;
}

/** Explains the grade of a pre-owned product. */
export class ProductConditionPopup extends Component<ProductConditionPopupProps> {
  private box = createRef<ModalBox>();

  /**
   * Arrow functions keep their `this`, so that close can be handed to the button as it is.
   */
  open = () => this.box.current?.open();
  close = () => this.box.current?.close();

  override render() {
    const { condition, animationDuration } = this.props;
    const { modalAnimationType = Platform.OS === 'ios' ? 'FADE' : 'DEFAULT' } = this.props;
    // Without a condition no box is mounted, the ref stays null and open does nothing.
    if (!condition) {
      return null;
    }
    const table = ProductConditionPopupFactory.getStyle(getWindowSize().width);
    const grade = getText(
      typeof condition === 'string' ? condition : condition.UrlName,
    ).toLowerCase();
    return (
      <ModalBox
        ref={this.box}
        style={table.styles}
        backdropOpacity={0.4}
        backdropPressToClose={false}
        animationDuration={animationDuration}
        animationType={modalAnimationType}
        accessibilityLabel={LabelStore.getLabelWithKey('productListScreen-preOwned')}
      >
        <ProductConditionLabel item={{ Condition: condition, IsPreOwned: true }} />
        {GRADES.includes(grade) && (
          <CvnText style={table.description}>
            {LabelStore.getLabelWithKey(`productCondition-${grade}Description`)}
          </CvnText>
        )}
        <CloseButton style={table.closeButton} onPress={this.close} />
      </ModalBox>
    );
  }
}
