/*
 * Loads the address list at the first focus and shows it in one of two modes. While choosing, a
 * tap marks a row and the button either hands the address to the caller's callback or sets it on
 * the checkout. While managing, the bar has a button that reveals the remove buttons, and a
 * removal waits for an answer to an alert. Both kinds of request run through one sender, which
 * owns the spinner and the failure modal. Adding and editing are left to the form screen, which
 * gets the mode along with the address.
 */
import { createRef } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { connect } from 'react-redux';
import { GridLayout } from '../../core/common/GridLayout';
import { inBackground } from '../../core/common/inBackground';
import { isSameId } from '../../core/common/isSameId';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { Address } from '../../core/common/types/Address';
import type { ApiError } from '../../core/common/types/ApiError';
import type { Identifier } from '../../core/common/types/Identifier';
import { showAlert } from '../../core/platform/systemAlert';
import { AddressBookActions } from '../../core/store/AddressBookActions';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { followUp } from '../../core/store/followUp';
import type { RootState } from '../../core/store/types';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavBarStyleFactory } from '../../shell/bars/NavBarStyleFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { CtaModal } from '../../ui/boxes/CtaModal';
import { getUntoldFailure } from '../../ui/boxes/failureMessages';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { AddressListStyleFactory } from './components/AddressListStyleFactory';
import { AddressRow } from './components/AddressRow';
import { AnimationType } from './components/AnimationType';

const { listAddresses, removeAddress, clearActions } = AddressBookActions.ActionCreator;
const { fetchCheckout, setBillingAddress, setShippingAddress } = CheckoutActions.ActionCreator;

const select = ({ addressBook }: RootState) => ({
  addresses: addressBook.data,
  isFetching: addressBook.isFetching,
  hasFailed: Boolean(addressBook.error),
});

type SelectAddressProps = ScreenProps<'addressBook' | 'selectAddress', typeof select>;

interface SelectAddressState {
  /**
   * An id and not an address, so the choice still holds when a reload brings new objects.
   */
  selectedAddressId?: Identifier;
  isModalSpinnerVisible: boolean;
  isShowRemoveBtn: boolean;
  /**
   * Turns true at the first focus and stays so; until then neither the store's list nor its error
   * is shown.
   */
  focused: boolean;
}

const getLabel = labelsOf('selectAddressScreen-');

/** The member's addresses: to manage them, or to choose one for the checkout or a pick-up. */
class SelectAddress extends Screen<SelectAddressProps, SelectAddressState>('selectAddress') {
  /**
   * A caller's address is marked from the start, even if the list turns out not to contain it.
   */
  override state: SelectAddressState = {
    selectedAddressId: this.props.selectedAddress?.Id,
    isModalSpinnerVisible: false,
    isShowRemoveBtn: false,
    focused: false,
  };

  private failureModal = createRef<CtaModal>();

  /** Before the first focus the store's list may be an old one. */
  static getDerivedStateFromProps({ addresses }: SelectAddressProps, state: SelectAddressState) {
    // Marks the first address only if nothing is chosen yet: with addresses 1 and 2 and no choice,
    // 1 is marked. A caller's or tapped id is left alone, and an empty list marks nothing.
    return state.focused && state.selectedAddressId == null && addresses?.length
      ? { selectedAddressId: addresses[0].Id }
      : null;
  }

  componentDidFirstFocus() {
    // The request goes out before focused turns true, so the store's list isn't shown until a new
    // one has been asked for.
    this.load();
    this.setState({ focused: true });
  }

  /**
   * An arrow function, so it can also be handed over as the handler of the retry button.
   */
  private load = () => inBackground(this.props.dispatch(listAddresses()));

  /**
   * A route that doesn't say otherwise is for choosing; only an explicit false opens the managing
   * mode.
   */
  private isSelecting = () => this.props.isSelectingView ?? true;

  /**
   * Takes a function and not a promise, so the request doesn't start before the spinner has been
   * asked for. onDone runs after a success only.
   */
  private send = oneAtATime(async (request: () => Promise<unknown>, onDone: () => void) => {
    this.setState({ isModalSpinnerVisible: true });
    // Both outcomes first hide the spinner and do the rest in the setState callback, so the modal
    // or the next step comes once the spinner is gone from the render. With two handlers in one
    // then, an exception in the success handler isn't reported as a failed request.
    await request().then(
      () => this.setState({ isModalSpinnerVisible: false }, onDone),
      (error: ApiError) =>
        this.setState({ isModalSpinnerVisible: false }, () =>
          this.failureModal.current?.open({ error: getUntoldFailure(error) }),
        ),
    );
  });

  private _useSelectedAddress = () => {
    const { addresses, selectedAddress, onAddressSelected, billing, navigator, dispatch } =
      this.props;
    const id = this.state.selectedAddressId;
    // A second press while the screen is already leaving would go back one screen too far.
    if (navigator.isPopping()) {
      return;
    }
    if (onAddressSelected) {
      // isSameId also matches across types: '2' finds the address with id 2. If the list doesn't
      // contain the id, the caller gets its own address back, as with id 9 in a list of 1 and 2.
      // No request is sent on this path.
      onAddressSelected(addresses?.find(({ Id }) => isSameId(Id, id)) ?? selectedAddress);
      navigator.back();
    } else if (id != null) {
      // Reached only with an id, so without any choice the button does nothing. The screen closes
      // after a success, provided that it is still on top; after a refusal the list stays and
      // another address can be tried.
      void this.send(
        async () => {
          // Awaited, so the checkout is fetched only after the server has taken the address. A
          // refusal skips the fetch and goes to the failure handler in send.
          await dispatch(billing ? setBillingAddress(id) : setShippingAddress(id));
          // Also when the member has gone back meanwhile: the order goes to the new address.
          void dispatch(followUp(fetchCheckout()));
        },
        () => this._isOnTop() && navigator.back(),
      );
    }
  };

  private _removeAddress = ({ Id = '' }: Address) => {
    const { dispatch } = this.props;
    // The checkout is fetched along with the list, since the removed address may have been the one
    // it used.
    const reload = () => {
      void dispatch(followUp(listAddresses()));
      void dispatch(followUp(fetchCheckout()));
    };
    showAlert(getLabel('deleteAddressTitle'), getLabel('deleteAddressMessage'), [
      {
        text: getLabel('deleteBtn'),
        // The request is made only in this handler, so the cancel button leaves everything as it
        // was. The reload follows once the removal has succeeded.
        onPress: () => void this.send(() => dispatch(removeAddress(Id)), reload),
      },
      { text: getLabel('cancelBtn') },
    ]);
  };

  private openEditor(subject: { address?: Address; billing?: boolean }) {
    const { isFromCheckout = false, navigator, dispatch } = this.props;
    // Keeps a tap that arrives while another screen is on top from putting the form over it.
    if (this._isOnTop()) {
      dispatch(clearActions());
      const isSelectingView = this.isSelecting();
      // The mode is passed resolved to true or false, so the form follows the same one as this
      // list. It decides there whether the checkout is reloaded after a save.
      navigator.go({ name: 'editAddress', ...subject, isSelectingView, isFromCheckout });
    }
  }

  /**
   * billing isn't passed here: the form uses it only to set a newly added address on the checkout.
   */
  private _editAddress = (address: Address) => this.openEditor({ address });

  private _createAddress = () => this.openEditor({ billing: this.props.billing });

  private choose = ({ Id }: Address) => this.setState({ selectedAddressId: Id });

  private toggleRemoveButtons = () => {
    // Has to come before setState, because it animates the next layout change only.
    LayoutAnimation.configureNext(AnimationType.CustomLayoutLinear);
    this.setState(({ isShowRemoveBtn }) => ({ isShowRemoveBtn: !isShowRemoveBtn }));
  };

  /**
   * The button that toggles removal exists only in the managing mode. While choosing, the title
   * depends on the role: with billing set, its key ends in 'titleSelectBillingAddress'.
   */
  private _createNavBarBuilder() {
    const onBackPress = this.props.navigator.back;
    if (this.isSelecting()) {
      const role = this.props.billing ? 'Billing' : 'Shipping';
      const title = getLabel(`titleSelect${role}Address`);
      return NavBarFactory.create('selectAddress', { title, onBackPress });
    }
    const title = getLabel('titleAddressBook');
    return NavBarFactory.create('selectAddress', { title, onBackPress }).setRightButton({
      extraStyle: AddressListStyleFactory.getStyle().barButton,
      onPress: this.toggleRemoveButtons,
      component: (
        <CvnText style={NavBarStyleFactory.getStyle().addressBook.edit}>
          {LabelStore.getLabelWithKey(this.state.isShowRemoveBtn ? 'common-done' : 'common-edit')}
        </CvnText>
      ),
    });
  }

  private renderRows(addresses: Address[]) {
    const table = AddressListStyleFactory.getStyle();
    // The two modes exclude each other in a row: the selected icon shows while choosing, the
    // remove button only while managing and after the bar's button was pressed.
    const rows = addresses.map((address, index) => (
      <AddressRow
        key={index}
        address={address}
        selected={isSameId(address.Id, this.state.selectedAddressId)}
        isShowSelectedIcon={this.isSelecting()}
        isRemovable={!this.isSelecting() && this.state.isShowRemoveBtn}
        onSelectAddress={this.choose}
        onEditAddress={this._editAddress}
        onRemoveAddress={this._removeAddress}
        extraStyle={GridLayout.isTablet ? table.row._tablet : table.row._phone}
      />
    ));
    if (!GridLayout.isTablet) {
      return rows;
    }
    // Tablets show two rows side by side. Three addresses give Math.ceil(1.5), so 2 lines: rows 0
    // and 1, then row 2 beside an empty cell, which keeps the last row at half the width.
    return Array.from({ length: Math.ceil(rows.length / 2) }, (_, line) => (
      <View key={line} style={table.pair}>
        {rows[2 * line]}
        {rows[2 * line + 1] ?? <View style={table.emptyCell} />}
      </View>
    ));
  }

  /**
   * The button for using an address lies outside the scroll view, so it stays in sight however
   * long the list is.
   */
  private renderList(addresses: Address[]) {
    const { content, addLink, dock } = AddressListStyleFactory.getStyle();
    const { isTablet } = GridLayout;
    return (
      <>
        <SceneScrollView contentContainerStyle={content}>
          {this.renderRows(addresses)}
          <TouchSurface
            style={[addLink.styles, isTablet && addLink._tablet]}
            onPress={this._createAddress}
            role="button"
          >
            <CvnText style={addLink.text}>{getLabel('addAddress')}</CvnText>
          </TouchSurface>
        </SceneScrollView>
        {this.isSelecting() && (
          <View style={dock.styles}>
            <CvnCtaButton
              type={CvnCtaButton.type.black}
              buttonText={getLabel('useAddress')}
              buttonStyle={[dock.button, isTablet && dock._tablet]}
              clickLockTime={0}
              onPress={this._useSelectedAddress}
            />
          </View>
        )}
      </>
    );
  }

  private renderContent() {
    const { addresses, isFetching, hasFailed } = this.props;
    const { focused } = this.state;
    // A list counts more than an error: if a later reload fails, the addresses already loaded stay
    // visible. An empty array passes as well and leaves just the link for adding an address.
    if (focused && addresses) {
      return this.renderList(addresses);
    }
    // Before the first focus an error in the store may come from an earlier attempt, so the
    // loading indicator takes its place.
    return focused && hasFailed ? (
      <LoadFailureView onTryAgain={this.load} />
    ) : (
      <LoadingIndicator visible={isFetching} />
    );
  }

  /**
   * The modal and the spinner are outside the changing content, so they stay mounted whether the
   * list, the failure or the indicator is shown.
   */
  override render() {
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={this._createNavBarBuilder()}
        extraStyle={AddressListStyleFactory.getStyle().page}
        bottomComponents={
          <>
            <CtaModal ref={this.failureModal} buttonText={getLabel('backToSelectAddress')} />
            <FullScreenSpinner visible={this.state.isModalSpinnerVisible} />
          </>
        }
      >
        {this.renderContent()}
      </NavScene>
    );
  }
}

export const SelectAddressScreen = connect(select)(SelectAddress);
