/*
 * Loads the ways in which a sold item can be paid out, lets the seller choose one and fill in its
 * fields, and sends the result. The options are fetched on mounting, with a loading indicator
 * until they are in state; the last payout is fetched after them and supplies first values for the
 * fields. The submit bar has the state checked by checkPayout, which yields either a gap to point
 * out or a payout to send. The picker, the problem message, the confirmation and the busy spinner
 * are drawn by the PayoutBoxes behind the boxes ref, not here.
 */
import { Component, createRef, type RefObject } from 'react';
import { Image, Keyboard, View } from 'react-native';
import { getText } from '../../../../core/common/getText';
import { oneAtATime } from '../../../../core/common/oneAtATime';
import type { Identifier } from '../../../../core/common/types/Identifier';
import type { Profile } from '../../../../core/common/types/Profile';
import type { LatestPaymentDetails } from '../../../../core/common/types/SellRequest';
import { showAlert } from '../../../../core/platform/systemAlert';
import type { AppDispatch } from '../../../../core/store/types';
import { LabelStore } from '../../../../localisation/LabelStore';
import { getUntoldText } from '../../../../ui/boxes/failureMessages';
import { CvnCtaButton } from '../../../../ui/buttons/CvnCtaButton';
import { CvnTextField } from '../../../../ui/inputs/CvnTextField';
import { PickerField } from '../../../../ui/pickers/PickerField';
import { AwareKbScrollView } from '../../../../ui/scrolling/AwareKbScrollView';
import { LoadingIndicator } from '../../../../ui/states/LoadingIndicator';
import { CvnText } from '../../../../ui/text/CvnText';
import { SubmitBar } from '../../../components/SubmitBar';
import {
  checkPayout,
  hasOptions,
  needsIdentityNumber,
  type Payout,
  type PayoutEntries,
  type PayoutGap,
  type PayoutOption,
  type PayoutOptions,
  suggestInformation,
} from '../../logic/payoutChoice';
import { formatAmount } from '../../logic/salesTexts';
import { SalesService } from '../../requests/SalesService';
import type { PayoutBoxes } from './PayoutBoxes';
import { PayoutGroup } from './PayoutGroup';
import { SalesPaymentStyleFactory } from './SalesPaymentStyleFactory';

const COIN = require('../../../../res/images/coin.png');
const CARD = require('../../../../res/images/credit-card.png');
const DOLLAR = require('../../../../res/images/dollar_white.png');

interface SalesPaymentContentProps {
  salesRequestId: Identifier;
  currencyCode: string;
  identificationNumber?: string;
  profile?: Profile;
  dispatch: AppDispatch;
  isActiveScene: () => boolean;
  boxes: RefObject<PayoutBoxes | null>;
  /** The back office has taken the choice. */
  onDone?: () => void;
}

interface SalesPaymentContentState extends PayoutEntries {
  /** None while they load. */
  options?: PayoutOptions;
  /**
   * The field that held up the last submit. Its error text shows until one of the two fields is
   * edited or a later check passes.
   */
  gap?: PayoutGap;
}

/** The form in which a seller chooses how to be paid for a sold item. */
export class SalesPaymentContent extends Component<
  SalesPaymentContentProps,
  SalesPaymentContentState
> {
  override state: SalesPaymentContentState = {
    otherIndex: 0,
    information: '',
    identityNumber: this.props.identificationNumber ?? '',
  };

  /**
   * Not drawn itself, so it lives outside state. load() fills it before the options appear, and
   * chooseOther() reads it to suggest the information; it stays an empty object when there was
   * nothing to choose from.
   */
  private lastPayout: LatestPaymentDetails = {};
  private isShown = false;
  private scrollView = createRef<AwareKbScrollView>();
  /**
   * The keys are the gaps that belong to a field, so submit() finds the place to scroll to by the
   * gap itself.
   */
  private fields = { identity: createRef<View>(), information: createRef<View>() };

  override componentDidMount() {
    this.isShown = true;
    void this.load();
  }

  override componentWillUnmount() {
    this.isShown = false;
  }

  private async load() {
    const { profile, salesRequestId, boxes } = this.props;
    const { options, problem } = await SalesService.fetchPayoutOptions(profile, salesRequestId);
    // The form may have gone while the options were on their way. Stopping here spares the second
    // request and keeps a problem from being shown for a form that is no longer there.
    if (!this.isShown) {
      return;
    }
    // The last payout is worth asking for only when there is something to choose. Otherwise the
    // problem is shown, and render() offers another try for options that hold no choice.
    if (hasOptions(options)) {
      this.lastPayout = await SalesService.fetchLastPayout(profile);
    } else {
      boxes.current?.showProblem(problem);
    }
    // Filled in this once: a number that the seller has corrected is never put back.
    const identityNumber =
      getText(this.lastPayout.identification_number) || this.state.identityNumber;
    // Both values land in one update, so the form appears with its number already filled in. A
    // number from the last payout takes precedence over the one that came with the props.
    this.setState({ options, identityNumber });
  }

  private loadAgain = () => {
    // Without options render() falls back to the loading indicator, so the try-again button is
    // gone while the new request runs.
    this.setState({ options: undefined });
    void this.load();
  };

  private chooseCredit = () => {
    Keyboard.dismiss();
    this.setState({ group: 'credit' });
  };

  /**
   * The index points into the list of options other than credit. The information is replaced by
   * the suggestion for the chosen option, even when the same one is picked again, so text typed
   * for one method is not carried over to another.
   */
  private chooseOther(others: PayoutOption[], otherIndex: number) {
    this.setState({
      group: 'other',
      otherIndex,
      information: suggestInformation(others[otherIndex], this.lastPayout),
    });
  }

  private pressCash(others: PayoutOption[]) {
    Keyboard.dismiss();
    // A press on the group that is already chosen must not reach chooseOther(), which would
    // overwrite the typed information. Coming back from credit does go through it: an otherIndex
    // of 2 is still 2 then, but the information is suggested afresh.
    if (this.state.group !== 'other') {
      this.chooseOther(others, this.state.otherIndex);
    }
  }

  private showPicker(others: PayoutOption[]) {
    const names = others.map(({ name }) => name);
    this.props.boxes.current?.showPicker({
      names,
      selected: names[this.state.otherIndex],
      // The picker returns a name, so its position has to be looked up: with the names A, B and C,
      // a pick of C gives index 2. This relies on the names being distinct, as indexOf stops at
      // the first match.
      onPick: (name) => this.chooseOther(others, names.indexOf(name)),
    });
  }

  private submit(options: PayoutOptions) {
    // The answer is a string naming what is missing, or else the payout to send. A missing group
    // has no field to mark, so it becomes an alert; the other strings mark a field and scroll to
    // it.
    const payout = checkPayout(options, this.state, this.props.profile?.CountryIsoCode);
    if (payout === 'group') {
      showAlert(
        LabelStore.getLabelWithKey('salesPaymentScreen-paymentMethod'),
        LabelStore.getLabelWithKey('salesPaymentScreen-error-payment'),
        [{ text: LabelStore.getLabelWithKey('salesPaymentScreen-ok') }],
        { cancelable: true },
      );
    } else if (typeof payout === 'string') {
      this.setState({ gap: payout });
      // What is wrong stands at the foot of the field, and the text's is high.
      const { information } = SalesPaymentStyleFactory.getStyle();
      // This comes to 180 for the information field, the height set in the style table, and 0 for
      // the identity field.
      const offset = payout === 'information' ? information.height : 0;
      this.scrollView.current?._scrollToRef(this.fields[payout].current, offset);
    } else {
      // Takes away an error left from an earlier press before the request starts.
      this.setState({ gap: undefined });
      void this.send(payout);
    }
  }

  private send = oneAtATime(async (payout: Payout) => {
    // The props are read once at the start, so the request, the callback and the boxes stay those
    // of this payout even if the props change while it runs.
    const { profile, salesRequestId, dispatch, boxes, onDone } = this.props;
    Keyboard.dismiss();
    boxes.current?.setBusy(true);
    try {
      // onDone and the confirmation wait for the dispatch to succeed, in that order. A rejected
      // dispatch skips both and shows its text instead, and the finally block takes the spinner
      // away in either case.
      await dispatch(SalesService.sendPayout(profile, salesRequestId, payout));
      onDone?.();
      boxes.current?.showConfirmation();
    } catch (failure) {
      boxes.current?.showProblem(getUntoldText(failure));
    } finally {
      boxes.current?.setBusy(false);
    }
  });

  /**
   * Both groups use this field, but each renders it only while selected, so the identity ref has
   * one field at most to point at. For a country that needs no number the condition is false and
   * React draws nothing.
   */
  private renderIdentityField() {
    const { identityNumber, gap } = this.state;
    return (
      needsIdentityNumber(this.props.profile?.CountryIsoCode) && (
        <CvnTextField
          ref={this.fields.identity}
          title={LabelStore.getLabelWithKey('salesPaymentScreen-identity')}
          inputBlockStyle={SalesPaymentStyleFactory.getStyle().field}
          textInputProps={{
            value: identityNumber,
            // The error goes with the first edit and can come back only at the next submit, since
            // nothing is checked while typing.
            onChangeText: (text) => this.setState({ identityNumber: text, gap: undefined }),
          }}
          errorMsg={
            gap === 'identity'
              ? LabelStore.getLabelWithKey('salesPaymentScreen-error-identity')
              : undefined
          }
        />
      )
    );
  }

  /**
   * The credit amount is printed as it stands beside its icon, without the currency formatting
   * that the cash amount gets. The remarks show before the group is chosen, the identity field
   * only afterwards.
   */
  private renderCredit({ name, amount, remarks }: PayoutOption) {
    const table = SalesPaymentStyleFactory.getStyle();
    const isSelected = this.state.group === 'credit';
    return (
      <PayoutGroup icon={COIN} name={name} isSelected={isSelected} onSelect={this.chooseCredit}>
        <View style={table.amount}>
          <CvnText style={table.text}>
            {LabelStore.getLabelWithKey('salesPaymentScreen-payout') + ': '}
          </CvnText>
          <Image source={DOLLAR} style={table.creditIcon} />
          <CvnText style={table.bold}>{amount}</CvnText>
        </View>
        {!!remarks && <CvnText style={table.remarks}>{remarks}</CvnText>}
        {isSelected && this.renderIdentityField()}
      </PayoutGroup>
    );
  }

  /**
   * Needs at least one option, since it reads the one at otherIndex at once; render() sees to that
   * by checking the length. Before any choice the index is 0, so the group shows the payout of the
   * first option.
   */
  private renderCash(others: PayoutOption[]) {
    const table = SalesPaymentStyleFactory.getStyle();
    const { group, otherIndex, information, gap } = this.state;
    const { name, amount } = others[otherIndex];
    const methodTitle = LabelStore.getLabelWithKey('salesPaymentScreen-paymentMethod');
    return (
      <PayoutGroup
        icon={CARD}
        name={LabelStore.getLabelWithKey('salesPaymentScreen-cash')}
        isSelected={group === 'other'}
        onSelect={() => this.pressCash(others)}
      >
        <CvnText style={table.text}>
          {LabelStore.getLabelWithKey('salesPaymentScreen-payout') + ': '}
          <CvnText style={table.bold}>{formatAmount(this.props.currencyCode, amount)}</CvnText>
        </CvnText>
        {group === 'other' && (
          <>
            <View>
              <CvnText style={table.caption}>{methodTitle}</CvnText>
              <PickerField
                hint={name}
                accessibilityLabel={methodTitle}
                onPress={() => this.showPicker(others)}
              />
            </View>
            {this.renderIdentityField()}
            <CvnTextField
              ref={this.fields.information}
              title={LabelStore.getLabelWithKey('salesPaymentScreen-paymentInformation')}
              inputBlockStyle={table.field}
              inputTextStyle={table.information}
              showDeleteButton={false}
              textInputProps={{
                value: information,
                multiline: true,
                onChangeText: (text) => this.setState({ information: text, gap: undefined }),
              }}
              errorMsg={
                gap === 'information'
                  ? LabelStore.getLabelWithKey('salesPaymentScreen-error-information')
                  : undefined
              }
            />
          </>
        )}
      </PayoutGroup>
    );
  }

  override render() {
    const table = SalesPaymentStyleFactory.getStyle();
    const { options } = this.state;
    // Missing options mean that loading is under way. Options that are present but hold no choice
    // pass this test and lead to the try-again button below.
    if (!options) {
      return <LoadingIndicator visible />;
    }
    return (
      <View style={table.page}>
        <AwareKbScrollView
          ref={this.scrollView}
          isActiveScene={this.props.isActiveScene}
          isKeyboardOverlapTarBar
        >
          <View style={table.titleBlock}>
            <CvnText style={table.title}>
              {LabelStore.getLabelWithKey('salesPaymentScreen-pageTitle')}
            </CvnText>
            <CvnText style={table.text}>
              {LabelStore.getLabelWithKey('salesPaymentScreen-pageSubtitle')}
            </CvnText>
          </View>
          <View style={table.groups} role="radiogroup">
            {options.credit && this.renderCredit(options.credit)}
            {options.others.length > 0 && this.renderCash(options.others)}
          </View>
          {!hasOptions(options) && (
            <CvnCtaButton
              type={CvnCtaButton.type.white}
              buttonText={LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain')}
              buttonStyle={table.tryAgain}
              onPress={this.loadAgain}
            />
          )}
        </AwareKbScrollView>
        <SubmitBar
          text={LabelStore.getLabelWithKey('salesPaymentScreen-buttonText')}
          style={table.bar}
          onPress={() => this.submit(options)}
        />
      </View>
    );
  }
}
