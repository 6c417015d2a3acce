/*
 * Lets a seller pick a return method, a place, a day and a time slot, and sends them as a change
 * of the sell request. The methods load on focus; after that each choice resets whatever depended
 * on it: a new method drops the day and slot, a new day drops the slot and asks for others.
 * Submitting is one path for all methods: it stops at an error or a pending question, then looks
 * for a gap, and only then sends. SlotLoader holds the pending question outside the state, so
 * isAsking is right even before a redraw.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import { ShipmentTypeCode } from '../../core/common/AppConstants';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { Address } from '../../core/common/types/Address';
import type { ApiError } from '../../core/common/types/ApiError';
import type { RootState } from '../../core/store/RootReducer';
import { getCountry } from '../../core/store/StoreAccessors';
import { LabelStore } from '../../localisation/LabelStore';
import { PickerDelegate } from '../../orders/collection/components/PickerDelegate';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { getUntoldText } from '../../ui/boxes/failureMessages';
import { ProblemModal } from '../../ui/boxes/ProblemModal';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { SubmitBar } from '../components/SubmitBar';
import { buildValidationError, getFailedField } from '../logic/buildValidationError';
import { SlotLoader } from '../requests/SlotLoader';
import { ReturnMethodCard } from './components/return/ReturnMethodCard';
import { SalesArrangeReturnStyleFactory } from './components/return/SalesArrangeReturnStyleFactory';
import {
  buildReturnChange,
  findReturnGap,
  getEarliestReturnDate,
  type ReturnEntries,
  type ReturnMethod,
} from './logic/returnRules';
import { SalesService } from './requests/SalesService';
import { changeSellRequest } from './requests/sellRequestActions';

const select = ({ profile, app }: RootState) => ({
  profile: profile.data,
  blockedDates: app.blockedPickUpReturnDate,
});

type SalesArrangeReturnProps = ScreenProps<'salesArrangeReturn', typeof select>;

interface SalesArrangeReturnState extends ReturnEntries {
  methods?: ReturnMethod[];
  isLoading: boolean;
  /** There while the chosen day has slots. */
  timePicker?: PickerDelegate;
  /** What is wrong with one field. */
  error?: ApiError;
  /**
   * Text for the problem box, from loading or from sending; empty when there is nothing to tell.
   */
  problem: string;
  isBusy: boolean;
}

/**
 * The keys are spelled out as undefined because setState merges: a key left out would keep its old
 * value.
 */
const NO_SLOTS = { time: undefined, timePicker: undefined };
const NO_DATE = { ...NO_SLOTS, date: undefined };

/** The seller chooses how and when an unsold item comes back. */
class SalesArrangeReturn extends Screen<SalesArrangeReturnProps, SalesArrangeReturnState>(
  'salesArrangeReturn',
) {
  /**
   * Loading starts as true so that the first drawing, before the focus, shows the indicator and
   * not the failure view.
   */
  override state: SalesArrangeReturnState = { isLoading: true, problem: '', isBusy: false };

  private slots = new SlotLoader();
  /**
   * Handed to all the cards, and read by submit to scroll to the field in error.
   */
  private failedField = createRef<View>();

  /**
   * Coming back from the address page must not load the methods again, but a load that failed gets
   * another try.
   */
  componentDidFocus() {
    if (!this.state.methods) {
      void this.loadMethods();
    }
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    // Otherwise the timer or a late answer would still set the state of a form that is gone.
    this.slots.cancel();
  }

  private loadMethods = oneAtATime(async () => {
    this.setState({ isLoading: true });
    try {
      this.setState({
        methods: await SalesService.fetchReturnMethods(this.props.profile),
        isLoading: false,
      });
    } catch (error) {
      this.setState({ isLoading: false, problem: getUntoldText(error) });
    }
  });

  private chooseMethod(method: ReturnMethod) {
    // Pressing the chosen method again must not wipe the day and the slot.
    if (method.code !== this.state.method?.code) {
      this.slots.cancel();
      // A cancelled question never reports its slots, so the spinner it may have started has to be
      // stopped here. The address isn't reset and serves again if the seller returns to a method
      // that needs it.
      this.setState({ ...NO_DATE, method, error: undefined, isBusy: false });
    }
  }

  /**
   * Clears only an error about the address. One about the day, such as a day without slots, still
   * holds and goes on blocking the submit.
   */
  private chooseAddress = (address?: Address) =>
    this.setState(({ error }) => ({
      address,
      error: getFailedField(error) === 'address' ? undefined : error,
    }));

  private openAddresses = () =>
    this.props.navigator.go({
      name: 'selectAddress',
      selectedAddress: this.state.address,
      onAddressSelected: this.chooseAddress,
    });

  private chooseDate(method: ReturnMethod, date: string) {
    // The day shows at once, while the old slot goes before the new ones are asked for, so that it
    // can't be sent with the wrong day.
    this.setState({ ...NO_SLOTS, date, error: undefined });
    this.slots.load({
      profile: this.props.profile,
      date,
      shipmentType: method.code,
      // Comes only after the loader's delay. Until then there is no spinner, and the check of
      // isAsking alone holds back a submit.
      onAsk: () => this.setState({ isBusy: true }),
      onSlots: this.offerSlots,
    });
  }

  private offerSlots = (slots: string[]) => {
    // The day stays on show with the error beside it. Choosing another day, or another method,
    // clears the error and opens the way to submit again.
    if (slots.length === 0) {
      this.setState({
        isBusy: false,
        error: buildValidationError('preferredDate', 'SalesReturnScreen-noSchedule'),
      });
      return;
    }
    const timePicker = new PickerDelegate({
      getValues: () => slots,
      getSelectedValue: () => slots[0],
      onValueSelected: (time) => this.setState({ time }),
    });
    // The first slot is taken at once: with 10am and 2pm on offer, the form can be sent for 10am
    // without opening the picker.
    this.setState({ isBusy: false, time: slots[0], timePicker });
  };

  /** Without a date the checks tell what is missing first. */
  private pressTime = () => (this.state.date ? this.state.timePicker?.showPicker() : this.submit());

  private submit = () => {
    const { method, error } = this.state;
    // The time isn't missing while the day's slots are on their way.
    if (!method || error || this.slots.isAsking()) {
      return;
    }
    // A gap without a message key stops the sending silently; one with a key is shown at its
    // field.
    const gap = findReturnGap(this.state);
    if (!gap) {
      void this.send(method);
    } else if (gap.messageKey) {
      // If the 12th was chosen and it is now the 13th, the date, slot and picker are cleared along
      // with the message. For another field the spread gets false and adds nothing. Scrolling
      // waits for the callback of setState, when the error has been drawn and the ref can point to
      // its field.
      const error = buildValidationError(gap.field, gap.messageKey);
      // The day that was chosen may have passed.
      this.setState({ ...(gap.field === 'preferredDate' && NO_DATE), error }, () =>
        this.navScene?._scrollToRef(this.failedField.current),
      );
    }
  };

  private send = oneAtATime(async (method: ReturnMethod) => {
    const { dispatch, navigator, salesRequestId, ownRoute } = this.props;
    // Read before the request, so that the result page shows what was sent.
    const { date, time, address } = this.state;
    this.slots.cancel();
    this.setState({ isBusy: true });
    try {
      await dispatch(changeSellRequest(salesRequestId, buildReturnChange(method, this.state)));
    } catch (failure) {
      // The entries are kept, so the seller can try again after closing the box.
      this.setState({ isBusy: false, problem: getUntoldText(failure) });
      return;
    }
    this.setState({ isBusy: false });
    // A seller who has gone back meanwhile sees the new state in the detail. Under another page, as
    // from a notification, the form must go too: it would send the same return again.
    if (!ownRoute.hasLeft()) {
      navigator.go({
        name: 'salesArrangeReturnResult',
        selectedDate: date,
        selectedTime: time,
        address,
        shipmentCode: method.code,
        addressForSelfCollect: method.code === ShipmentTypeCode.selfCollect ? method.remarks : '',
      });
    }
  });

  private renderForm(methods: ReturnMethod[]) {
    const table = SalesArrangeReturnStyleFactory.getStyle();
    // Worked out at each drawing, but time alone causes none, so a form left open can hold a day
    // that is over. That is why submit checks the day again.
    const minDate = getEarliestReturnDate(getCountry(), this.props.blockedDates);
    return (
      <>
        <AwareKbScrollView isActiveScene={() => this._isActiveScene()}>
          <View style={table.column}>
            <View style={table.header}>
              <CvnText style={table.title}>
                {LabelStore.getLabelWithKey('SalesReturnScreen-subTitle')}
              </CvnText>
              <CvnText style={table.text}>
                {LabelStore.getLabelWithKey('SalesReturnScreen-description')}
              </CvnText>
            </View>
            <View style={table.methods} role="radiogroup">
              {methods.map((method, index) => (
                <ReturnMethodCard
                  key={index}
                  method={method}
                  entries={this.state}
                  minDate={minDate}
                  error={this.state.error}
                  errorRef={this.failedField}
                  onSelect={() => this.chooseMethod(method)}
                  onAddressPress={this.openAddresses}
                  onDateChange={(date) => this.chooseDate(method, date)}
                  onTimePress={this.pressTime}
                />
              ))}
            </View>
          </View>
        </AwareKbScrollView>
        <SubmitBar
          text={LabelStore.getLabelWithKey('SalesReturnScreen-ctaSubmitButton')}
          onPress={this.submit}
        />
      </>
    );
  }

  private renderBody() {
    const { methods, isLoading, problem } = this.state;
    // Loaded methods come before the other states, so a problem while sending leaves the form in
    // place under the box.
    if (methods) {
      return this.renderForm(methods);
    }
    // After a failed load the body stays blank while the box is open. Closing it empties the
    // problem, and the view with the retry takes its place.
    if (isLoading) {
      return <LoadingIndicator visible />;
    }
    // The box says it first.
    return !problem && <LoadFailureView onTryAgain={this.loadMethods} />;
  }

  override render() {
    // The picker, the box and the spinner are handed to the scene apart from the body, so they
    // don't scroll with the form.
    const { timePicker, problem, isBusy } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('salesArrangeReturn', {
          title: LabelStore.getLabelWithKey('SalesReturnScreen-title'),
          onBackPress: this.props.navigator.back,
        })}
        extraStyle={SalesArrangeReturnStyleFactory.getStyle().page}
        bottomComponents={
          <>
            {timePicker?.renderPicker()}
            <ProblemModal message={problem} onClose={() => this.setState({ problem: '' })} />
            <FullScreenSpinner visible={isBusy} />
          </>
        }
      >
        {this.renderBody()}
      </NavScene>
    );
  }
}

export const SalesArrangeReturnScreen = connect(select)(SalesArrangeReturn);
