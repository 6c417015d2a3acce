/*
 * Lets the buyer choose how returned items travel, checks that choice and sends the return
 * request. The collection options are objects that keep their own data outside React state, so a
 * change inside them shows up only through a forced redraw, while the choice, the warnings and the
 * failure live in state. Submitting runs in a fixed order: validate, send, then move on to the
 * result page, with errors going either to a modal or into the page. A new pick-up address can
 * start a reload of the time slots, whose outcome is written back into the pick-up option.
 */
import { createRef } from 'react';
import type { View } from 'react-native';
import { connect } from 'react-redux';
import { rejectEmptyAnswer } from '../../core/api/rejectEmptyAnswer';
import { getText } from '../../core/common/getText';
import { createLatestOnly } from '../../core/common/latestOnly';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { Address } from '../../core/common/types/Address';
import type { ApiError } from '../../core/common/types/ApiError';
import type { ReturnResult } from '../../core/common/types/Order';
import { followUp } from '../../core/store/followUp';
import { OrderActions } from '../../core/store/OrderActions';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { CtaModal } from '../../ui/boxes/CtaModal';
import { getUntoldFailure, hasOwnWords } from '../../ui/boxes/failureMessages';
import { getPreloadPhoneCountry, type PhoneCountry } from '../../ui/inputs/phoneCountry';
import type { CvnPicker } from '../../ui/pickers/CvnPicker';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { PhoneCountryPicker } from '../collection/components/PhoneCountryPicker';
import type { PickUpOptionData } from '../collection/logic/PickUpOptionData';
import { CollectionCards } from './components/CollectionCards';
import { ReturnPolicyFootnote } from './components/ReturnPolicyFootnote';
import { ReturnStepCaption } from './components/ReturnStepCaption';
import { ReturnStepPage } from './components/ReturnStepPage';
import { ReturnStyleFactory } from './components/ReturnStyleFactory';
import { buildReturnRequest } from './logic/buildReturnRequest';
import { CollectionOptions, type CollectionOption } from './logic/CollectionOptions';

const { getLabelWithKey } = LabelStore;
const { fetchOrderDetail, fetchPickUpDateTime, requestReturn } = OrderActions.ActionCreator;
/** The warning under the policy must be drawn before the page scrolls to its end. */
const SCROLL_DELAY_MS = 100;

const select = ({ profile, configuration, order }: RootState) => ({
  profile: profile.data,
  countries: configuration.viewData.countries,
  isFetchingCountries: configuration.isFetching,
  /** Perhaps by a form that was left meanwhile. */
  isRequesting: order.requestReturn.isOngoing,
});

type ArrangeCollectionProps = ScreenProps<'arrangeCollection', typeof select>;

/**
 * What the page draws besides the data inside the options. `validate` switches the two warnings
 * on, and the matching choice of the buyer switches them off again.
 */
interface ArrangeCollectionState {
  focused: boolean;
  /**
   * Stays undefined until a card is chosen, and `validate` refuses to go on while it is.
   */
  selectedOption?: CollectionOption;
  footnoteChecked: boolean;
  showTermsWarning: boolean;
  showArrangeCollectionWarning: boolean;
  isFetchingSlots: boolean;
  /**
   * Only the first value carries `realPhone`, which is read once to fill the options. A pick in
   * the country picker replaces the whole object with `isoCode` and `telpCountry`.
   */
  countryTelephone: PhoneCountry;
  /**
   * Shared by the slot load and the submission: either one clears it when it starts and may set it
   * when it fails.
   */
  failure?: ApiError;
}

/** The last step of a return: how the items travel, and the request itself. */
class ArrangeCollection extends Screen<ArrangeCollectionProps, ArrangeCollectionState>(
  'arrangeCollection',
) {
  /**
   * Has to stay above `options`: class fields are initialised in the order they are written, and
   * the options read the phone number from this state. The props are read once here, so a profile
   * that changes later does not alter the country.
   */
  override state: ArrangeCollectionState = {
    focused: false,
    footnoteChecked: false,
    showTermsWarning: false,
    showArrangeCollectionWarning: false,
    isFetchingSlots: false,
    countryTelephone: getPreloadPhoneCountry(
      getText(this.props.profile?.TelephoneNumber),
      this.props.profile?.CountryName,
      this.props.countries,
      this.props.profile?.PhoneNumber?.CountryCode,
    ),
  };

  /**
   * Must also be declared before `options`, which receives the function itself as `onChange`;
   * further down it would still be undefined at that moment.
   */
  private redraw = () => this.forceUpdate();
  private options = new CollectionOptions({
    returnInfo: this.props.returnInfo,
    profile: this.props.profile,
    phoneNumber: this.state.countryTelephone.realPhone ?? '',
    onChange: this.redraw,
  });
  /**
   * One instance for the whole life of the screen, so that the slot requests of successive address
   * changes all pass through the same guard.
   */
  private latestSlots = createLatestOnly();
  private caption = createRef<View>();
  private countryPicker = createRef<CvnPicker>();
  private errorModal = createRef<CtaModal>();

  componentDidFocus() {
    this.setState({ focused: true });
  }

  /**
   * Clears only the warning about the missing option. The one about the policy stays until the
   * policy box is touched.
   */
  private selectOption = (selectedOption: CollectionOption) =>
    this.setState({ selectedOption, showArrangeCollectionWarning: false });

  /**
   * Works from the previous state, since the new tick is the opposite of the old one. The warning
   * goes away in both directions; unticking does not bring it back, only the next submission can.
   */
  private togglePolicy = () =>
    this.setState(({ footnoteChecked }) => ({
      footnoteChecked: !footnoteChecked,
      showTermsWarning: false,
    }));

  private openPolicy = () =>
    this.props.navigator.go({
      name: 'browseScreen',
      title: getLabelWithKey('profileScreen-faq'),
      shortUri: '/faq#faq_returns',
    });

  /**
   * The address page answers through the callback in its route, so the choice arrives in
   * `changeAddress` rather than as a result of this call.
   */
  private openAddresses = () =>
    this.props.navigator.go({
      name: 'selectAddress',
      selectedAddress: this.options.pickUp?.getAddress(),
      onAddressSelected: this.changeAddress,
    });

  private changeAddress = (address: Address | undefined) => {
    const { pickUp } = this.options;
    // Without a pick-up option there is nowhere to keep the address, and without an address the
    // old one remains.
    if (!pickUp || !address) {
      return;
    }
    pickUp.setPickUpAddress(address);
    pickUp.setPickUpAddressWarning(false);
    // Slots are asked for again only if the return info carries this flag. The promise can be
    // dropped because `loadSlots` turns a failed request into state itself.
    if (this.props.returnInfo.DateTimeChanged) {
      void this.loadSlots(pickUp, address);
    }
    // The address now sits in the option, not in React state, so without this the card would keep
    // showing the old one when no slots are loaded.
    this.redraw();
  };

  private async loadSlots(pickUp: PickUpOptionData, address: Address) {
    const { requestReturnData, returnInfo, dispatch } = this.props;
    // The ids of the return info win over those of the request data. `??` gives way only for null
    // or undefined, so an empty id would be kept.
    const request = fetchPickUpDateTime({
      id: requestReturnData.id,
      merchantOrderId: returnInfo.MerchantOrderId ?? requestReturnData.merchantOrderId,
      shipmentId: returnInfo.ShipmentId ?? '',
      addressbookId: address.Id ?? '',
    });
    this.setState({ isFetchingSlots: true, failure: undefined });
    // The check for an empty answer sits inside the chain, so such an answer ends in the same
    // `catch` as a failed request. Both leave `slots` undefined and a failure on the page.
    const slots = await this.latestSlots(dispatch(request))
      .then(({ data }) => rejectEmptyAnswer(data))
      .catch(this.noteFailure);
    // Also without an answer: what was chosen for the old address must not be sent for the new one.
    this.options.offerSlots(pickUp, slots);
    // Follows `offerSlots` so that the spinner hides the page until the option holds the new
    // slots, and this state change then draws them.
    this.setState({ isFetchingSlots: false });
  }

  /**
   * Returns undefined on purpose: used as a `catch` handler, its result becomes the value of the
   * awaited chain.
   */
  private noteFailure = (reason: unknown): undefined => {
    this.setState({ failure: getUntoldFailure(reason) });
  };

  /** Gives the chosen option once nothing is missing, and otherwise shows what is. */
  private validate(): CollectionOption | undefined {
    const { selectedOption, footnoteChecked } = this.state;
    // Faults are reported one at a time: first the option, then its fields, then the policy. With
    // no option chosen and the policy unticked, only the first warning appears; once both the
    // option and its fields are in order, the second one does.
    const fieldAtFault = selectedOption?.validation();
    if (!selectedOption) {
      this.setState({ showArrangeCollectionWarning: true });
      this.navScene?._scrollToRef(this.caption.current);
    } else if (fieldAtFault) {
      // An option is not React state, so anything it noted about its fields while validating needs
      // a redraw to be seen.
      this.redraw();
      this.navScene?._scrollToRef(fieldAtFault);
    } else if (!footnoteChecked) {
      this.setState({ showTermsWarning: true });
      this.navScene?._scrollToBottom(SCROLL_DELAY_MS);
    } else {
      return selectedOption;
    }
    return undefined;
  }

  private submit = oneAtATime(async () => {
    const { isRequesting, returnInfo, navigator } = this.props;
    // `oneAtATime` guards this screen's own button, while `isRequesting` comes from the store and
    // also covers a request begun elsewhere. In that case validation is skipped too, so no
    // warnings light up.
    const option = isRequesting ? undefined : this.validate();
    if (!option) {
      return;
    }
    this.setState({ failure: undefined });
    try {
      const returnResult = await this.send(option);
      // Also for a buyer who has gone back meanwhile, and would otherwise ask once more.
      navigator.goWhenSettled({ name: 'returnResult', returnResult, item: returnInfo.Items });
    } catch (error) {
      this.explain(error);
    }
  });

  /**
   * An error with words of its own is told in the modal; the others are shown as the failure of
   * the page.
   */
  private explain(error: unknown) {
    if (hasOwnWords(error)) {
      this.errorModal.current?.open({ error });
    } else {
      this.noteFailure(error);
    }
  }

  private async send(option: CollectionOption): Promise<ReturnResult> {
    const { requestReturnData, refundMethod, dispatch } = this.props;
    const { telpCountry } = this.state.countryTelephone;
    const body = buildReturnRequest(requestReturnData, refundMethod, option, telpCountry);
    const { data } = await dispatch(requestReturn(requestReturnData.id, body));
    // Not awaited, so the result page need not wait for the order to reload. `||` is used because
    // an empty order id must fall back as well. If the request itself throws, this line is not
    // reached.
    void dispatch(followUp(fetchOrderDetail(getText(data.OrderId) || requestReturnData.id)));
    return data;
  }

  override render() {
    const { navigator } = this.props;
    const { state } = this;
    const error = getLabelWithKey('SellBackRequestScreen-noneSelectedCollection');
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('arrangeCollection', {
          title: getLabelWithKey('RefundMethodScreen-RETURN'),
          onBackPress: navigator.back,
        })}
        extraStyle={ReturnStyleFactory.getStyle().page}
        bottomComponents={this.renderBoxes()}
      >
        <ReturnStepPage
          focused={state.focused}
          isActiveScene={() => this._isActiveScene()}
          back={{ labelKey: 'ReturnItemScreen-BACK', onPress: navigator.back }}
          next={{ labelKey: 'ReturnItemScreen-SUBMIT', onPress: () => void this.submit() }}
          failure={state.failure}
        >
          <ReturnStepCaption
            ref={this.caption}
            step={3}
            title={getLabelWithKey('ReturnGeneral-ArrangeCollection')}
            description={getLabelWithKey('ReturnGeneral-PleaseScheduleAReturnBelow')}
            error={state.showArrangeCollectionWarning ? error : undefined}
          />
          <CollectionCards
            options={this.options}
            selectedOption={state.selectedOption}
            countryTelephone={state.countryTelephone}
            onSelect={this.selectOption}
            onChange={this.redraw}
            onPressSelectAddress={this.openAddresses}
            openCountryPicker={() => this.countryPicker.current?.show()}
          />
          <ReturnPolicyFootnote
            checked={state.footnoteChecked}
            showWarning={state.showTermsWarning}
            onCheck={this.togglePolicy}
            onPolicyPress={this.openPolicy}
          />
        </ReturnStepPage>
      </NavScene>
    );
  }

  /**
   * Holds what is drawn over the page. Each drop-off numbers its pickers by position, as in
   * `dropOffTimePicker0`, to keep the names apart. The country list is empty while countries are
   * being fetched. A picked code `'65'` becomes the number 65, whereas text that is no number
   * gives NaN and takes the fallback.
   */
  private renderBoxes() {
    const { pickUp, dropOffs } = this.options;
    const { countries, isFetchingCountries, isRequesting } = this.props;
    const { countryTelephone, isFetchingSlots } = this.state;
    return (
      <>
        {pickUp?.renderTimePicker('pickUpTimePicker')}
        {pickUp?.renderDatePicker('pickUpDatePicker')}
        {dropOffs.flatMap((option, index) => [
          option.renderTimePicker(`dropOffTimePicker${index}`),
          option.renderDatePicker(`dropOffDatePicker${index}`),
        ])}
        <PhoneCountryPicker
          ref={this.countryPicker}
          countries={isFetchingCountries ? [] : countries}
          isoCode={countryTelephone.isoCode}
          onPick={({ isoCode, telpCountry }) =>
            this.setState({ countryTelephone: { isoCode, telpCountry: Number(telpCountry) || '' } })
          }
        />
        <CtaModal ref={this.errorModal} buttonText={getLabelWithKey('checkoutScreen-OK')} />
        <FullScreenSpinner visible={isRequesting || isFetchingSlots} />
      </>
    );
  }
}

export const ArrangeCollectionScreen = connect(select)(ArrangeCollection);
