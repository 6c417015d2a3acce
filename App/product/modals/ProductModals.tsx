/*
 * Mounts the product page's contact forms, confirmations, explanations and notices next to each
 * other and registers each under a name in the shared ModalRegistry. Other code opens them by that
 * name and needs no ref of its own. The two contact forms lead on to a second modal: their
 * submitted callback opens the matching success modal through the same registry. What the modals
 * show comes from the product's view data, the labels and a few flags from the page.
 */
import { GiftCardHelpModal } from '../../account/giftCards/components/GiftCardHelpModal';
import { ContactModal } from '../../catalogue/contact/components/ContactModal';
import { ContactSuccessModal } from '../../catalogue/contact/components/ContactSuccessModal';
import type { Identifier } from '../../core/common/types/Identifier';
import { getCountry } from '../../core/store/StoreAccessors';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { AlertModal } from '../../ui/boxes/AlertModal';
import { SuccessModal } from '../../ui/boxes/SuccessModal';
import type { ProductViewData } from '../logic/buildProductViewData';
import { getProductLabel } from '../logic/getProductLabel';
import { IppModal } from './IppModal';
import type { ModalRegistry } from './ModalRegistry';
import { PrivateRequestModal } from './PrivateRequestModal';
import { ProductConditionPopup } from './ProductConditionPopup';
import { VipAccessOnlyModal } from './VipAccessOnlyModal';

/**
 * The bundler finds pictures by the literal path inside require, so these paths can't be put
 * together at run time.
 */
const ADDED_TO_BAG = require('../../res/images/icon-added-to-bag.png');
const OFFER_SUBMITTED = require('../../res/images/icon-offer-submitted.png');
const HEART = require('../../res/images/ic_favorite_48pt.png');

/**
 * How long the wish list notice stays before it closes by itself. The success modals get no such
 * duration.
 */
const NOTICE_MS = 2500;
/** Here paying by instalments is a lay-by, for which no bank's card is needed. */
const LAYBY_COUNTRIES = ['AU', 'NZ'];

interface ProductModalsProps extends Pick<SceneProps, 'navigator' | 'showTab'> {
  /**
   * The name given to register is the one that open and close must use, so a renamed modal has to
   * be renamed at its callers too. IppModal takes its ref through getRef, the others through ref.
   */
  modals: ModalRegistry;
  viewData: ProductViewData;
  productId: Identifier;
  isAuthenticated: boolean;
  isActiveScene: () => boolean;
  /** The last change of the bag was an update. */
  isUpdateAction: boolean;
  onViewBag: () => void;
  /**
   * Goes to the bag's confirmation alone. The offer's confirmation uses the same component without
   * a closing callback.
   */
  onCartSuccessClosed?: () => void;
}

/**
 * Puts the common prefix before a name: "offerSubmitted" is looked up as
 * "modalMessage-offerSubmitted".
 */
const getMessage = (name: string) => getProductLabel('modalMessage-' + name);

/** The modals that the page and its blocks open through the registry. */
export function ProductModals({
  modals,
  viewData,
  productId,
  navigator,
  showTab,
  isAuthenticated,
  isActiveScene,
  isUpdateAction,
  onViewBag,
  onCartSuccessClosed,
}: ProductModalsProps) {
  // What both contact forms need. It is spread first in each of them, so a prop written after it
  // would win over one of the same name.
  const form = {
    navigator,
    showTab,
    isActiveScene,
    imageURL: viewData.contactModalImage,
  };
  // Gives IppModal either a title or a subtitle, not both: "AU" yields the lay-by title, while a
  // country outside the list yields the subtitle and leaves the title to IppModal.
  const ippTitles = LAYBY_COUNTRIES.includes(getCountry())
    ? { title: getProductLabel('ippModal-titleLayby') }
    : { subTitle: getProductLabel('ippModal-subTitle') };
  // The modals are mounted along with the page and not when they are needed, because the registry
  // can reach only what has already set its ref. The condition popup is registered even for a
  // product without a condition, and then opening it shows nothing.
  return (
    <>
      <ContactModal
        {...form}
        ref={modals.register('contactModal')}
        sendAction={ContactModal.sendAction.SEND_MESSAGE}
        type="Product"
        refId={productId}
        title={getProductLabel('messageModal-title')}
        submitted={() => modals.open('contactSuccessModal')}
      />
      <PrivateRequestModal
        {...form}
        ref={modals.register('privateRequestModal')}
        productId={productId}
        submitted={() => modals.open('privateRequestSuccessModal')}
      />
      <SuccessModal
        ref={modals.register('cartSuccessModal')}
        icon={ADDED_TO_BAG}
        title={getMessage(isUpdateAction ? 'updatedToBag' : 'addedToBag')}
        description={getMessage('cartSuccessDescription')}
        action={{ text: getMessage('cartSuccessButtonText'), onPress: onViewBag }}
        onClosed={onCartSuccessClosed}
      />
      <SuccessModal
        ref={modals.register('offerSuccessModal')}
        icon={OFFER_SUBMITTED}
        title={getMessage('offerSubmitted')}
        description={getMessage('offerSuccessDescription')}
      />
      <ContactSuccessModal
        ref={modals.register('contactSuccessModal')}
        description={getMessage('contactSuccessDescription')}
      />
      <ContactSuccessModal
        ref={modals.register('privateRequestSuccessModal')}
        title={getMessage('privateRequestSuccessTitle')}
        description={getMessage('privateRequestSuccessDescription')}
      />
      <ProductConditionPopup
        ref={modals.register('productConditionModal')}
        condition={viewData.Condition}
      />
      <IppModal getRef={modals.register('ippModal')} data={viewData.ippContent} {...ippTitles} />
      <VipAccessOnlyModal
        ref={modals.register('vipAccessOnlyModal')}
        isAuthenticated={isAuthenticated}
        navigator={navigator}
        onClose={() => modals.close('vipAccessOnlyModal')}
      />
      <GiftCardHelpModal ref={modals.register('giftCardHelpModal')} />
      <AlertModal
        ref={modals.register('updateWishModal')}
        img={HEART}
        text={LabelStore.getLabelWithKey('productListScreen-wishModal-UpdateWishlist')}
        autoCloseDuration={NOTICE_MS}
      />
    </>
  );
}
