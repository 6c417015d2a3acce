/*
 * Runs the requests a buyer starts from an order: confirming a transfer, paying an instalment,
 * returning an item and viewing a return. The order's sections call the handlers from
 * `createOrderHandlers`, which reach the mounted component through `getActions`. Each request goes
 * through `start` and `runCovered`, which show the spinner, clear the old failure and report a new
 * one. Answers that lead to another screen go through `open`, which first asks whether this screen
 * is still on top. Contact boxes open directly, without a request.
 */
import { Component, createRef } from 'react';
import { ContactModal } from '../../catalogue/contact/components/ContactModal';
import { ContactSuccessModal } from '../../catalogue/contact/components/ContactSuccessModal';
import type { TransferReference } from '../../checkout/payment/components/ConfirmTransferForm';
import { buildGatewayParameters } from '../../checkout/payment/logic/buildGatewayParameters';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { ApiError } from '../../core/common/types/ApiError';
import type { Identifier } from '../../core/common/types/Identifier';
import type { Order, OrderLineItem, Shipment } from '../../core/common/types/Order';
import { followUp } from '../../core/store/followUp';
import { OrderActions } from '../../core/store/OrderActions';
import type { AppDispatch } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import type { RouteProps } from '../../shell/routes/RouteProps';
import type { SceneProps } from '../../shell/screen/SceneProps';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';
import { CtaModal } from '../../ui/boxes/CtaModal';
import type { Failure } from '../../ui/boxes/failureMessages';
import { getUntoldFailure, hasOwnWords } from '../../ui/boxes/failureMessages';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { buildProductRoute } from '../logic/buildProductRoute';
import { fetchPaidOrder, payInstalment } from '../requests/payInstalment';
import { ReturnActions } from '../returns/requests/ReturnActions';

const { getLabelWithKey } = LabelStore;
const { confirmTransfer, fetchOrderDetail, fetchReturnInfo, forgetOrderDetail } =
  OrderActions.ActionCreator;

/** What a buyer can do with an order. */
export interface OrderHandlers {
  navigator: NavigationDelegate;
  onConfirmTransferFunc: (reference: TransferReference) => void;
  onLaybyPaymentFunc: () => void;
  onPressContactButton: (boutiqueId: Identifier | undefined) => void;
  onProductImagePress: (productId: Identifier, isVoucher?: boolean) => void;
  onReturnItemPress: (order: Order, shipment: Shipment) => void;
  onViewReturnDetail: (item: OrderLineItem) => void;
  onTrackOrder: (shipment: Shipment) => void;
}

/** Joins the sections of an order to the actions, which the screen draws over them. */
export function createOrderHandlers(
  navigator: NavigationDelegate,
  getActions: () => OrderDetailActions | null,
): OrderHandlers {
  // `getActions` is called at each press and not here, so the handlers can be made before the
  // component is mounted; until then those that need it do nothing.
  return {
    navigator,
    onConfirmTransferFunc: (reference) => getActions()?._onConfirmTransfer(reference),
    onLaybyPaymentFunc: () => getActions()?._doLaybyPayment(),
    onPressContactButton: (boutiqueId) => getActions()?._onContact(boutiqueId),
    // Product and tracking screens need no request first, so these two go straight to the
    // navigator.
    onProductImagePress: (id, isVoucher) => navigator.go(buildProductRoute(id, isVoucher)),
    onReturnItemPress: (order, shipment) => getActions()?._onReturnItem(order, shipment),
    onViewReturnDetail: (item) => getActions()?._onViewReturnDetail(item),
    onTrackOrder: (shipment) => navigator.go({ name: 'trackOrderScreen', shipment }),
  };
}

interface OrderDetailActionsProps extends Pick<SceneProps, 'navigator'> {
  /** As the screen asked for it; none while a tablet has no order to show. */
  orderId?: Identifier;
  /**
   * May be missing while it loads; the contact boxes are drawn from its boutiques.
   */
  order?: Order;
  dispatch: AppDispatch;
  /** An answer that comes after the member has gone elsewhere opens nothing. */
  isOnTop: () => boolean;
  /** For the screen's `FailureFooter`; nothing when another request starts. */
  onFailure: (failure: ApiError | undefined) => void;
}

/**
 * The requests that a buyer can make about an order, on phones and tablets alike, with the boxes
 * and the spinner that go with them. Draw it among the screen's bottom components.
 */
export class OrderDetailActions extends Component<
  OrderDetailActionsProps,
  { isModalSpinnerVisible: boolean }
> {
  override state = { isModalSpinnerVisible: false };

  private messageModal = createRef<CtaModal>();
  private sentModal = createRef<ContactSuccessModal>();
  /**
   * Keyed by `BoutiqueId`, which is what the contact button passes, and not by the `Id` that the
   * box sends as its reference. Boutiques with the same key share one entry.
   */
  private contactModals = new Map<Identifier | undefined, ContactModal | null>();

  showError = (error: Failure) => this.messageModal.current?.open({ error });

  /**
   * The order is fetched again only after the confirmation has succeeded; if that fails, the error
   * goes to `runCovered` and the second request isn't made.
   */
  _onConfirmTransfer = (reference: TransferReference) =>
    this.start(async (id) => {
      const { dispatch } = this.props;
      await dispatch(confirmTransfer({ id, ...reference }));
      await dispatch(followUp(fetchOrderDetail(id)));
    });

  /**
   * Asks for the payment form, turns it into gateway parameters and opens the payment screen with
   * them. The spinner covers only this preparation, not the payment itself.
   */
  _doLaybyPayment = () =>
    this.start(async (orderId) => {
      // Read once at the start, so the later callbacks use the order as it was when the payment
      // began, even if the props have changed since.
      const { dispatch, navigator, order = {} } = this.props;
      try {
        const form = await dispatch(payInstalment(orderId, order));
        const gateway = buildGatewayParameters(form);
        // Without an address to open there is no payment screen to go to, so the shopper is told
        // and the order isn't forgotten.
        if (!gateway.url) {
          this.showError(getLabelWithKey('common-error500'));
          return;
        }
        this.open({
          name: 'payment',
          ...gateway,
          paymentResult: { orderId, isOfflinePayment: false, paidInFullWithCredits: false },
          // Called from the payment screen, long after this work has ended. A declined payment
          // just reloads the order; otherwise `fetchPaidOrder` also gets the earlier order.
          onLaybyPaymentCompleted: (isDeclined) =>
            void dispatch(
              followUp(isDeclined ? fetchOrderDetail(orderId) : fetchPaidOrder(orderId, order)),
            ),
        });
        // However the shopper returns, the instalment may be paid: PAY would take the next one.
        navigator.navigator.whenSettled(() => dispatch(forgetOrderDetail()));
      } catch (error) {
        // The box is for the server's own reasons; a bare failure is noted like any other.
        if (!hasOwnWords(error)) {
          // Reaches the `catch` in `runCovered`, which passes it on to `onFailure`.
          throw error;
        }
        this.showError(error);
      }
    });

  /**
   * Fetches what the return screen needs before opening it. The request prefers the order's own
   * `Id`, while the route gets the id that the screen asked for.
   */
  _onReturnItem = (order: Order, shipment: Shipment) =>
    this.start(async (orderId) => {
      const { data: returnInfo } = await this.props.dispatch(
        fetchReturnInfo({
          id: order.Id ?? orderId,
          merchantOrderId: shipment.MerchantOrderId ?? '',
          shipmentId: shipment.ShipmentId ?? '',
        }),
      );
      this.open({ name: 'returnItem', orderId, shipment, returnInfo });
    });

  _onViewReturnDetail = (item: OrderLineItem) => {
    const returnId = item.ReturnInfo?.ReturnId;
    // Loose comparison turns away both null and undefined but lets an id of 0 through.
    if (returnId != null) {
      // The order's id isn't used in the work, but `start` still does nothing without one.
      this.start(async () => {
        const { data } = await this.props.dispatch(
          ReturnActions.ActionCreator.getReturnDetail(returnId),
        );
        this.open({ name: 'returnResult', returnResult: data, item });
      });
    }
  };

  /**
   * A boutique without a box, or whose box has been unmounted, is passed over silently.
   */
  _onContact = (boutiqueId: Identifier | undefined) => this.contactModals.get(boutiqueId)?.open();

  /**
   * Takes the id at the press and hands it to the work, so a tablet that switches orders meanwhile
   * doesn't change which order the request is about.
   */
  private start(work: (orderId: Identifier) => Promise<void>) {
    const { orderId } = this.props;
    // Only undefined stops it; an id of 0 would still count.
    if (orderId !== undefined) {
      void this.runCovered(() => work(orderId));
    }
  }

  /**
   * One wrapped function serves all the requests, so `oneAtATime` covers them together and not
   * each kind apart.
   */
  private runCovered = oneAtATime(async (work: () => Promise<void>) => {
    this.setState({ isModalSpinnerVisible: true });
    // Comes before the work, so that an earlier failure doesn't stay on the screen during a new
    // attempt.
    this.props.onFailure(undefined);
    try {
      await work();
    } catch (reason) {
      // Ends the error here: the handlers don't wait for the result, so nobody further up would
      // catch it.
      this.props.onFailure(getUntoldFailure(reason));
    } finally {
      // In `finally`, so the spinner also goes after a failure or an early return.
      this.setState({ isModalSpinnerVisible: false });
    }
  });

  private open(route: RouteProps) {
    // Asked when the answer is there, not at the press, since the member may have left in between.
    if (this.props.isOnTop()) {
      this.props.navigator.go(route);
    }
  }

  override render() {
    const { order, navigator, isOnTop } = this.props;
    return (
      <>
        {getEntries(order?.Boutiques).map(({ Id, BoutiqueId }, index) => (
          <ContactModal
            key={`${Id}-${index}`}
            ref={(modal: ContactModal | null) => {
              // React calls this with null when a box goes, which leaves an entry that
              // `_onContact` skips. The braces keep the map that `set` returns from becoming the
              // ref's result.
              this.contactModals.set(BoutiqueId, modal);
            }}
            sendAction="SEND_MESSAGE"
            type="Order"
            refId={Id}
            subTitle={`${getLabelWithKey('OrderDetailScreen-OrderId')}: #${getText(Id)}`}
            navigator={navigator}
            isActiveScene={isOnTop}
            submitted={() => this.sentModal.current?.open()}
          />
        ))}
        <ContactSuccessModal
          ref={this.sentModal}
          description={getLabelWithKey(
            'productDetailScreen-modalMessage-contactSuccessDescription2',
          )}
        />
        <CtaModal ref={this.messageModal} buttonText={getLabelWithKey('common-ok')} />
        <FullScreenSpinner visible={this.state.isModalSpinnerVisible} />
      </>
    );
  }
}
