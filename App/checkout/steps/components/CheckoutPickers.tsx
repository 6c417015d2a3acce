/*
 * Keeps the picker sheets mounted so that the owner can open them by method, and reports what was
 * picked. Bank and tenure come from the choice prop and go back through onChoice, so the owner
 * holds them. Delivery slots are written straight into the instructions object, and onTimePicked
 * then tells the owner. The tenure sheet exists only once a bank is chosen, since the bank
 * supplies its rows.
 */
import { Component, createRef } from 'react';
import { getText } from '../../../core/common/getText';
import type { Checkout, CheckoutBoutique } from '../../../core/common/types/Checkout';
import { CvnPicker } from '../../../ui/pickers/CvnPicker';
import type { DeliveryInstructions } from '../logic/DeliveryInstructions';
import { getCheckoutLabel } from '../logic/getCheckoutLabel';
import { getMethodName, getTenureName, isIpp, type PaymentChoice } from '../logic/paymentChoice';

interface CheckoutPickersProps {
  checkout: Checkout;
  choice: PaymentChoice;
  /** Given where delivery slots are chosen. */
  instructions?: DeliveryInstructions;
  onChoice: (changes: PaymentChoice) => void;
  onTimePicked: () => void;
}

/** The sheets for an instalment's bank and length, and for each boutique's delivery slot. */
export class CheckoutPickers extends Component<CheckoutPickersProps> {
  private bankPicker = createRef<CvnPicker>();
  private tenurePicker = createRef<CvnPicker>();
  /**
   * Stored and looked up by getText of the id, so both sides must convert it alike. React calls
   * the ref with null on unmounting, which leaves a null entry that showTimes skips.
   */
  private timePickers = new Map<string, CvnPicker | null>();

  showBanks = () => this.bankPicker.current?.show();

  /**
   * Does nothing until a bank is chosen, as the sheet isn't mounted before that.
   */
  showTenures = () => this.tenurePicker.current?.show();

  showTimes = ({ BoutiqueId }: CheckoutBoutique) =>
    this.timePickers.get(getText(BoutiqueId))?.show();

  /** A picker reads its row only when it is made, so each gets the present choice as its key. */
  private renderInstalmentPickers() {
    const { checkout, choice, onChoice } = this.props;
    const banks = checkout.PaymentGroups?.find(isIpp)?.PaymentMethods;
    // Without an instalment group that lists banks, neither sheet is made, and the show methods
    // for them do nothing.
    if (!banks) {
      return null;
    }
    const { selectedIppBank: bank, selectedIppTenure: tenure } = choice;
    const bankTitle = getCheckoutLabel('selectBank');
    const tenureTitle = getCheckoutLabel('selectTenureLength');
    // The title doubles as the first row and stands for no choice: picking it matches no bank
    // name, so find gives undefined and the bank is cleared. Rows are matched by name, so of two
    // banks with one name the first is taken. A pick also clears the tenure and method, which
    // belonged to the former bank.
    const bankRow = bank ? getMethodName(bank) : bankTitle;
    const tenureRow = tenure ? getTenureName(tenure) : tenureTitle;
    const tenures = bank?.Tenures ?? [];
    return (
      <>
        <CvnPicker
          key={bankRow}
          ref={this.bankPicker}
          accessibilityLabel={bankTitle}
          pickerData={[bankTitle, ...banks.map(getMethodName)]}
          selectedValue={bankRow}
          onPickerDone={([row]) =>
            onChoice({
              selectedIppBank: banks.find((each) => getMethodName(each) === row),
              selectedIppTenure: undefined,
              selectedMethod: undefined,
            })
          }
        />
        {bank && (
          <CvnPicker
            key={bankRow + tenureRow}
            ref={this.tenurePicker}
            accessibilityLabel={tenureTitle}
            pickerData={[tenureTitle, ...tenures.map((each) => getTenureName(each))]}
            selectedValue={tenureRow}
            onPickerDone={([row]) =>
              onChoice({ selectedIppTenure: tenures.find((each) => getTenureName(each) === row) })
            }
          />
        )}
      </>
    );
  }

  private renderTimePickers(instructions: DeliveryInstructions) {
    return this.props.checkout.Boutiques?.map(({ BoutiqueId: id }) => (
      <CvnPicker
        key={getText(id)}
        ref={(picker) => void this.timePickers.set(getText(id), picker)}
        accessibilityLabel={getCheckoutLabel('PreferredDeliveryTime')}
        pickerData={instructions.getTimeLabels()}
        selectedValue={instructions.getTime(id)}
        onPickerDone={([time]) => {
          // The slot must be stored before the owner is told, so that a redraw reads the new one.
          // The props stay the same object, so React wouldn't notice the change by itself.
          instructions.setTime(id, time);
          this.props.onTimePicked();
        }}
      />
    ));
  }

  override render() {
    const { instructions } = this.props;
    return (
      <>
        {this.renderInstalmentPickers()}
        {instructions && this.renderTimePickers(instructions)}
      </>
    );
  }
}
