import { Keyboard } from 'react-native';
import { oneAtATime } from '../../../core/common/oneAtATime';
import type { AppDispatch } from '../../../core/store/types';
import { generateVoucherCode } from '../../../core/utils/texts';
import { LabelStore } from '../../../localisation/LabelStore';
import { explainFailure, needsOwnBox } from '../../../ui/boxes/failureMessages';
import { GiftCardActions } from '../requests/GiftCardActions';
import { explainRefusedCard, formatCardValue, GIFT_CODE_LENGTH } from './giftCardTexts';

export interface RedeemState {
  giftCode: string;
  /** Stands under the field. */
  errorGiftCode: string;
  /** The value of the checked card, such as "SGD 100". */
  toBeRedeemed: string;
  step: 'typing' | 'confirming' | 'redeemed';
  /** Stands in a box of its own. */
  errorApi: string;
  isFetching: boolean;
}

interface RedeemFlowOptions {
  dispatch: AppDispatch;
  /** The member has read that the card is redeemed: time to load what that has changed. */
  onRedeemed?: () => void;
  /** Whether a refused code gets its message; guests are on their way to the sign-in by then. */
  isRefusalShown?: () => boolean;
}

const { checkValue, redeemGiftCard } = GiftCardActions.ActionCreator;

/**
 * Redeeming an e-gift card by its code: check, confirm, redeem, report. A screen keeps one flow,
 * draws `RedeemCodeForm` in its page and `RedeemModals` over it, and is not redrawn by either.
 */
export class RedeemFlow {
  private state: RedeemState = {
    giftCode: '',
    errorGiftCode: '',
    toBeRedeemed: '',
    step: 'typing',
    errorApi: '',
    isFetching: false,
  };
  private listeners = new Set<() => void>();
  /** The code whose value the member is asked to confirm. */
  private checkedCode = '';

  constructor(private options: RedeemFlowOptions) {}

  getState = () => this.state;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  changeCode = (text: string) =>
    this.update({ giftCode: generateVoucherCode(text), errorGiftCode: '' });

  check = oneAtATime(async () => {
    const { giftCode } = this.state;
    if (giftCode === '') {
      const required = LabelStore.getLabelWithKey('OrderDetailScreen-THIS_FIELD_IS_REQUIRED');
      this.update({ errorGiftCode: required });
      return;
    }
    Keyboard.dismiss();
    this.update({ errorGiftCode: '', isFetching: true });
    try {
      const { RedemptionValue: value } = (await this.options.dispatch(checkValue(giftCode))).data;
      if (Number(value?.Amount) > 0) {
        this.checkedCode = giftCode;
        this.update({
          isFetching: false,
          step: 'confirming',
          toBeRedeemed: formatCardValue(value),
        });
      } else {
        this.refuse(giftCode);
      }
    } catch (failure) {
      this.refuse(giftCode, failure);
    }
  });

  cancel = () => this.update({ step: 'typing' });

  confirm = oneAtATime(async () => {
    // The box can still be pressed while it slides away.
    if (this.state.step !== 'confirming') {
      return;
    }
    this.update({ isFetching: true });
    try {
      await this.options.dispatch(redeemGiftCard(this.checkedCode));
      this.update({ isFetching: false, step: 'redeemed' });
    } catch (failure) {
      const errorApi = needsOwnBox(failure) ? explainFailure(failure)[0] : '';
      this.update({ isFetching: false, step: 'typing', errorApi });
    }
  });

  finish = () => {
    if (this.state.step === 'redeemed') {
      this.update({ step: 'typing', giftCode: '' });
      this.options.onRedeemed?.();
    }
  };

  /** For a screen that takes the field away. */
  clearCode = () => this.update({ giftCode: '', errorGiftCode: '' });

  clearError = () => this.update({ errorApi: '' });

  private refuse(code: string, failure?: unknown) {
    // Whatever the server says about a short code, the likeliest cause is a missing character.
    const message =
      code.length < GIFT_CODE_LENGTH
        ? LabelStore.getLabelWithKey('giftCardToolTipModal-content')
        : explainRefusedCard(failure);
    const isShown = needsOwnBox(failure) && (this.options.isRefusalShown?.() ?? true);
    this.update({ isFetching: false, errorApi: isShown ? message : '' });
  }

  private update(changes: Partial<RedeemState>) {
    this.state = { ...this.state, ...changes };
    this.listeners.forEach((listener) => listener());
  }
}
