/*
 * Lets the customer pick a listed coupon or type a code, and then apply it to the bag or remove
 * the one it has. The owner calls open, which loads the coupons, sets the state from the applied
 * one and only then shows the box. Choices stay in local state until apply sends a single code.
 * Success closes the box, while a refusal leaves it open and shows the reason under the code
 * entry. Requests run through wrapWithIndicator, which is given what to do with the outcome.
 */
import { createRef } from 'react';
import { Keyboard, Platform, ScrollView, View, type LayoutChangeEvent } from 'react-native';
import { getEntries } from '../../../../core/common/getEntries';
import { getText } from '../../../../core/common/getText';
import type { ApiError } from '../../../../core/common/types/ApiError';
import type { Discount } from '../../../../core/common/types/Basket';
import type { CheckoutCoupon } from '../../../../core/common/types/Checkout';
import { CheckoutActions } from '../../../../core/store/CheckoutActions';
import type { AppDispatch } from '../../../../core/store/types';
import { formatDateCouponString } from '../../../../core/utils/dates';
import { labelsOf, LabelStore } from '../../../../localisation/LabelStore';
import type { ModalFrame } from '../../../../shell/screen/calculateModalHeightWhenKeyboardUp';
import { FitViewHeightWithKeyboardUp } from '../../../../shell/screen/FitViewHeightWithKeyboardUp';
import { getUntoldFailure } from '../../../../ui/boxes/failureMessages';
import { ModalBox } from '../../../../ui/boxes/ModalBox';
import { CloseButton } from '../../../../ui/buttons/CloseButton';
import { CvnCtaButton } from '../../../../ui/buttons/CvnCtaButton';
import { CouponCard } from '../../../../ui/coupons/CouponCard';
import { CvnText } from '../../../../ui/text/CvnText';
import { ShoppingBagStyleFactory } from '../../../components/ShoppingBagStyleFactory';
import type { WrapWithIndicator } from '../../logic/WrapWithIndicator';
import { BagActions } from '../../requests/BagActions';
import { CouponCodeEntry, CouponItem } from './CouponItem';
import { CouponStyleFactory } from './CouponStyleFactory';

interface CouponModalProps {
  /** The coupon that the bag has now. */
  applied?: Discount;
  dispatch: AppDispatch;
  wrapWithIndicator: WrapWithIndicator;
}

interface CouponModalState {
  coupons: CheckoutCoupon[];
  /** The code entry is the chosen one. */
  isSelectUserInput: boolean;
  /**
   * Kept while the code entry is chosen, but then neither marked in the list nor sent.
   */
  selectedCode?: string;
  userInputCode: string;
  userInputCodeErrorMsg?: ApiError;
  /** While the keyboard is up. */
  height?: number;
}

const getLabel = labelsOf('cartScreen-');

/** The coupons on offer and a field for any other code. An order takes one. */
export class CouponModal extends FitViewHeightWithKeyboardUp<CouponModalProps, CouponModalState>(
  ShoppingBagStyleFactory.getStyle().couponModal.styles.height,
  0,
) {
  /**
   * Stays like this until the first successful load; show then resets each field except the
   * height.
   */
  override state: CouponModalState = { coupons: [], isSelectUserInput: false, userInputCode: '' };

  private box = createRef<ModalBox>();
  private list = createRef<ScrollView>();
  /**
   * A plain field and not state, because it is only read when scrolling and a change needs no new
   * render.
   */
  private entryTop = 0;

  /**
   * The height comes ready for use with the frame; render prefers it to the one from the style
   * table.
   */
  override keyboardDidShow({ height }: ModalFrame) {
    this.setState({ height });
  }

  /**
   * Undefined makes render fall back to the normal height of the box.
   */
  override keyboardDidHide() {
    this.setState({ height: undefined });
  }

  /** Asks for the coupons first, and stays closed without them. */
  open = () => {
    const { dispatch, wrapWithIndicator } = this.props;
    void wrapWithIndicator(
      () => dispatch(CheckoutActions.ActionCreator.listDiscounts()),
      (coupons) => this.show(getEntries(coupons)),
    );
  };

  close = () => this.box.current?.close();

  /**
   * Starts each opening afresh from the bag, so choices dropped at the last closing don't come
   * back.
   */
  private show(coupons: CheckoutCoupon[]) {
    const selectedCode = this.props.applied?.Code;
    // An applied code that isn't among the offers must have come from the entry. With offers A10
    // and B20, an applied C30 selects the entry and fills it in, whereas an applied B20 marks its
    // row and leaves the entry empty. Without an applied coupon nothing is chosen.
    const wasTyped = Boolean(selectedCode) && !coupons.some(({ Code }) => Code === selectedCode);
    this.setState({
      coupons,
      selectedCode,
      isSelectUserInput: wasTyped,
      userInputCode: wasTyped ? getText(selectedCode) : '',
      userInputCodeErrorMsg: undefined,
    });
    this.box.current?.open();
  }

  private apply = () => {
    const { dispatch, wrapWithIndicator } = this.props;
    const { isSelectUserInput, userInputCode, selectedCode } = this.state;
    // Exactly one source counts, chosen by isSelectUserInput, even if the other still holds a
    // code. Nothing typed or nothing selected is sent as null, not as an empty string or
    // undefined.
    const code = (isSelectUserInput ? userInputCode : selectedCode) || null;
    Keyboard.dismiss();
    // The box closes only on success. After a refusal it stays open with the choice intact, so
    // another code can be tried.
    void wrapWithIndicator(
      () => dispatch(BagActions.applyCoupon(code)),
      this.close,
      this.showRefusal,
    );
  };

  /** The reason stands under the code entry, which may be out of sight in a long list. */
  private showRefusal = (error: ApiError) =>
    this.setState({ userInputCodeErrorMsg: getUntoldFailure(error) }, () =>
      this.list.current?.scrollTo({
        y: this.entryTop - CouponStyleFactory.getStyle().list.paddingVertical,
      }),
    );

  /**
   * The position is measured within the scrolled content, so it grows with the exclusive cards
   * above the entry. showRefusal subtracts the list padding of 20 to leave a gap on top: an entry
   * at 260 is scrolled to 240. It scrolls in the setState callback, when the message has been
   * rendered.
   */
  private keepEntryTop = ({ nativeEvent }: LayoutChangeEvent) => {
    this.entryTop = nativeEvent.layout.y;
  };

  /**
   * Serves the left button under both of its labels. The box closes in either case, and a request
   * is sent only if the bag has a coupon, which is also when the button reads as removal.
   */
  private removeOrCancel = () => {
    const { applied, dispatch, wrapWithIndicator } = this.props;
    this.close();
    if (applied) {
      void wrapWithIndicator(() => dispatch(BagActions.removeCoupon()));
    }
  };

  /**
   * Leaves selectedCode and any error alone; getChoice stops marking the listed coupon because of
   * the flag.
   */
  private chooseEntry = () => this.setState({ isSelectUserInput: true });

  /**
   * A refusal no longer fits a changed code, so the first edit clears it.
   */
  private type = (userInputCode: string) =>
    this.setState({ userInputCode, userInputCodeErrorMsg: undefined });

  /** Android would lift the tab bar onto the keyboard. */
  private makeRoom = () => Platform.OS === 'android' && this.props.showTab?.(false);

  /**
   * Builds the props that both kinds of listed coupon share. A coupon without a code is never
   * marked, since otherwise its undefined Code would equal an unset selectedCode. Only an explicit
   * false locks it; a missing Applicable leaves it open to choice.
   */
  private getChoice({ Code, Applicable }: CheckoutCoupon) {
    return {
      isSelected:
        !this.state.isSelectUserInput && Boolean(Code) && Code === this.state.selectedCode,
      isLocked: Applicable === false,
      onSelect: () =>
        this.setState({
          selectedCode: Code,
          isSelectUserInput: false,
          userInputCodeErrorMsg: undefined,
        }),
    };
  }

  /**
   * Exclusive coupons come first, then the code entry, then the rest; the two opposite filters put
   * each coupon in exactly one group. With keyboardShouldPersistTaps set to "handled", a tap on a
   * coupon counts at once while the keyboard is up, instead of only closing it.
   */
  private renderCoupons() {
    const { coupons, isSelectUserInput, userInputCode, userInputCodeErrorMsg } = this.state;
    const table = CouponStyleFactory.getStyle();
    const validTill = LabelStore.getLabelWithKey('homeScreen-ValidTill');
    return (
      <ScrollView
        ref={this.list}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={table.list}
      >
        {coupons
          .filter(({ Exclusive }) => Exclusive)
          .map((coupon, index) => (
            <CouponCard
              key={index}
              data={getText(coupon.Description)}
              description={`${validTill} ${formatDateCouponString(coupon.ExpiresOn)}`}
              style={table.card}
              {...this.getChoice(coupon)}
            />
          ))}
        <View onLayout={this.keepEntryTop}>
          <CouponCodeEntry
            value={userInputCode}
            isSelected={isSelectUserInput}
            error={userInputCodeErrorMsg}
            onSelect={this.chooseEntry}
            onFocus={this.makeRoom}
            onChangeText={this.type}
          />
        </View>
        {coupons
          .filter(({ Exclusive }) => !Exclusive)
          .map((coupon, index) => (
            <CouponItem
              key={index}
              data={getText(coupon.Code)}
              description={getText(coupon.Description)}
              {...this.getChoice(coupon)}
            />
          ))}
        <CvnText style={table.note}>{getLabel('couponModalNote')}</CvnText>
      </ScrollView>
    );
  }

  /**
   * The box is always rendered and is opened and closed through its ref. Neither the backdrop nor
   * a swipe closes it, which leaves the cross, the left button and a successful apply.
   */
  override render() {
    const frame = ShoppingBagStyleFactory.getStyle().couponModal;
    const { buttons } = CouponStyleFactory.getStyle();
    const title = getLabel('HaveACoupon').toUpperCase();
    return (
      <ModalBox
        ref={this.box}
        style={[frame.styles, { height: this.state.height ?? frame.styles.height }]}
        animationDuration={0}
        backdropPressToClose={false}
        swipeToClose={false}
        accessibilityLabel={title}
      >
        <View style={frame.title.styles}>
          <CvnText style={frame.title.text} role="heading">
            {title}
          </CvnText>
          <CloseButton style={frame.title.cancel} onPress={this.close} />
        </View>
        {this.renderCoupons()}
        <View style={buttons.styles}>
          <CvnCtaButton
            buttonText={getLabel(this.props.applied ? 'removeCoupon' : 'cancel')}
            buttonStyle={buttons.button}
            onPress={this.removeOrCancel}
          />
          <CvnCtaButton
            type={CvnCtaButton.type.black}
            buttonText={getLabel('apply')}
            buttonStyle={buttons.button}
            clickLockTime={0}
            onPress={this.apply}
          />
        </View>
      </ModalBox>
    );
  }
}
