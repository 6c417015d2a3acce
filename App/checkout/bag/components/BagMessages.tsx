import { Component, createRef } from 'react';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { Basket } from '../../../core/common/types/Basket';
import { LabelStore } from '../../../localisation/LabelStore';
import { AlertModal } from '../../../ui/boxes/AlertModal';
import { CtaModal } from '../../../ui/boxes/CtaModal';
import { getUntoldFailure } from '../../../ui/boxes/failureMessages';

const HEART = require('../../../res/images/ic_favorite_48pt.png');
const NOTICE_MS = 2500;

function tell(box: CtaModal | null, error: ApiError) {
  box?.open({ error: getUntoldFailure(error) });
}

/** What the bag tells the shopper. It outlives the last line, whose leaving may be the news. */
export class BagMessages extends Component {
  private ctaModal = createRef<CtaModal>();
  private errorModal = createRef<CtaModal>();
  private movedToWishlistRef = createRef<AlertModal>();

  /** Opens only where the server holds something against the bag or a line. */
  showObjections = (basket: Basket) => this.ctaModal.current?.open({ data: basket });

  /** A line that has reached the wishlist and can't leave the bag has not moved. */
  showFailure = (error: ApiError) => {
    this.movedToWishlistRef.current?.close();
    tell(this.ctaModal.current, error);
  };

  showCheckoutFailure = (error: ApiError) => tell(this.errorModal.current, error);

  showMovedToWishlist = () => this.movedToWishlistRef.current?.open();

  override render() {
    return (
      <>
        <AlertModal
          ref={this.movedToWishlistRef}
          img={HEART}
          text={LabelStore.getLabelWithKey('productListScreen-wishModal-MovedToWishlist')}
          autoCloseDuration={NOTICE_MS}
        />
        <CtaModal
          ref={this.ctaModal}
          buttonText={LabelStore.getLabelWithKey('cartScreen-BackToShoppingMsg')}
        />
        <CtaModal
          ref={this.errorModal}
          buttonText={LabelStore.getLabelWithKey('common-ok')}
          showCloseButton={false}
        />
      </>
    );
  }
}
