/*
 * Shows an order item with a tick box and, once ticked, a form for the reason and remarks. The row
 * owns these entries in its state; the parent reads and sets them through the public methods on a
 * ref or on the row passed to showPicker. The reason is chosen outside: the row asks for the
 * picker and gets the answer through setReturnReason. Ticking calls onItemSelected after the state
 * has changed, so the parent can query the row straight away.
 */
import { Component, createRef } from 'react';
import { View } from 'react-native';
import { OrderItem } from '../../../checkout/components/OrderItem';
import type { OrderLineItem, ReturnedItem } from '../../../core/common/types/Order';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnTextField } from '../../../ui/inputs/CvnTextField';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { TickMark } from '../../../ui/inputs/TickBox';
import { PickerField } from '../../../ui/pickers/PickerField';
import { CvnText } from '../../../ui/text/CvnText';
import type { ReasonTable } from '../logic/ReasonTable';
import { ReturnStyleFactory } from './ReturnStyleFactory';

const MAX_REMARKS_LENGTH = 75;
/**
 * Called bare below, so it must work without the store as its receiver.
 */
const { getLabelWithKey } = LabelStore;

interface ReturnItemRowProps {
  item: OrderLineItem;
  /**
   * Supplies the placeholder and translates a reason's text into its id.
   */
  reasonIdHelper: ReasonTable;
  errorMessage: string;
  /**
   * Gets the row itself, so one picker in the parent can serve all rows and write back to the one
   * that asked.
   */
  showPicker: (row: ReturnItemRow) => void;
  /** Called once the row holds its new tick. */
  onItemSelected: () => void;
}

interface ReturnItemRowState {
  isSelected: boolean;
  /**
   * The reason's display text, not its id. It starts as the placeholder, which doubles as the hint
   * in the field, so an unchosen reason is recognised by comparing with the placeholder.
   */
  reasonToReturn: string;
  otherRemarks: string;
  /**
   * Set from outside through _setPickerError; the row doesn't check its reason itself.
   */
  isReasonMissing: boolean;
}

/** An item that can go back. It keeps its reason and remarks, also while it isn't ticked. */
export class ReturnItemRow extends Component<ReturnItemRowProps, ReturnItemRowState> {
  override state: ReturnItemRowState = {
    isSelected: false,
    reasonToReturn: this.props.reasonIdHelper.placeholder,
    otherRemarks: '',
    isReasonMissing: false,
  };

  /**
   * Filled only while the form is shown, so _getPickerRef gives null for an unticked row.
   */
  private reasonField = createRef<View>();

  isSelected = () => this.state.isSelected;

  /**
   * Doesn't look at the tick, so the caller has to ask isSelected first. A reason not yet chosen
   * sends the placeholder through getId.
   */
  getReturnDetail = (): ReturnedItem => ({
    ItemId: this.props.item.Id,
    ReasonId: this.props.reasonIdHelper.getId(this.state.reasonToReturn),
    Message: this.state.otherRemarks,
  });

  getReturnReason = () => this.state.reasonToReturn;

  /**
   * Clears the error in the same update, so the message vanishes together with the old reason.
   */
  setReturnReason = (reasonToReturn: string) =>
    this.setState({ reasonToReturn, isReasonMissing: false });

  _setPickerError = (isReasonMissing: boolean) => this.setState({ isReasonMissing });

  _getPickerRef = () => this.reasonField.current;

  /**
   * The updater form starts from the latest state, so two quick presses cancel out properly. The
   * callback is the second argument of setState because isSelected would still return the old
   * value if it were called right after.
   */
  private toggle = () =>
    this.setState(({ isSelected }) => ({ isSelected: !isSelected }), this.props.onItemSelected);

  private editRemarks = (otherRemarks: string) => this.setState({ otherRemarks });

  override render() {
    const { isSelected } = this.state;
    const table = ReturnStyleFactory.getStyle();
    return (
      <View style={table.panel}>
        <TouchSurface
          style={table.item.styles}
          onPress={this.toggle}
          role="checkbox"
          aria-checked={isSelected}
        >
          <TickMark isTicked={isSelected} />
          <OrderItem item={this.props.item} isFromCart={false} showStrikePrice={false} />
        </TouchSurface>
        {isSelected && this.renderForm()}
      </View>
    );
  }

  /**
   * Mounted only while the row is ticked. The entries survive unticking because they are kept in
   * the row's state and fed back into the fields.
   */
  private renderForm() {
    const { reasonToReturn, otherRemarks, isReasonMissing } = this.state;
    const table = ReturnStyleFactory.getStyle();
    const question = getLabelWithKey('ReturnItemScreen-ReasonToReturn');
    const remarksTitle = getLabelWithKey('ReturnItemScreen-OtherRemarks');
    return (
      <View style={table.item.form}>
        <CvnText style={table.bold}>{question}</CvnText>
        <PickerField
          ref={this.reasonField}
          hint={reasonToReturn}
          isError={isReasonMissing}
          onPress={() => this.props.showPicker(this)}
          accessibilityLabel={question}
        />
        {isReasonMissing && <ErrorMessage error={this.props.errorMessage} />}
        <View style={table.item.remarksTitle}>
          <CvnText style={table.bold}>{remarksTitle}</CvnText>
          <CvnText style={table.item.optional}>
            {getLabelWithKey('ReturnItemScreen-Optional')}
          </CvnText>
        </View>
        <CvnTextField
          accessibilityLabel={remarksTitle}
          maxLength={MAX_REMARKS_LENGTH}
          showDeleteButtonEvenBlur
          inputBlockStyle={table.item.remarksBlock}
          inputTextStyle={table.item.remarks}
          textInputProps={{ value: otherRemarks, onChangeText: this.editRemarks, multiline: true }}
        />
      </View>
    );
  }
}
