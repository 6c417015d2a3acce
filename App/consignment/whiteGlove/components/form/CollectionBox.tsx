/*
 * Shows the options of a `CollectionChoice` as cards of one radio group, drop-off places first and
 * pick-up last, and sends taps back to it. The choice is a mutable object that owns the selection,
 * the dates and the times; nothing here subscribes to it, so new values appear when the parent
 * renders again. Date and time taps open the picker delegates that the choice has put on each
 * option, and an option has no time delegate until slots have arrived for its day.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import type { ApiError } from '../../../../core/common/types/ApiError';
import { isAddressValid } from '../../../../core/store/StoreAccessors';
import { LabelStore } from '../../../../localisation/LabelStore';
import { DropOffOptionView } from '../../../../orders/collection/components/DropOffOptionView';
import { PickUpOptionView } from '../../../../orders/collection/components/PickUpOptionView';
import type { NavigationDelegate } from '../../../../shell/stack/NavigationDelegate';
import { ErrorMessage } from '../../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../../ui/text/CvnText';
import type { CollectionChoice, CollectionOption } from '../../logic/CollectionChoice';
import { WhiteGloveFormScreenStyleFactory } from './WhiteGloveFormScreenStyleFactory';

interface CollectionBoxProps {
  choice: CollectionChoice;
  comment?: string;
  /** Only members have addresses to be collected from. */
  isMember: boolean;
  /** That no option is chosen. */
  error?: ApiError;
  navigator: NavigationDelegate;
  /** The time was asked for too early: the checks tell what comes before it. */
  onCheck: () => void;
  /**
   * Points at the outer box, so its holder can measure it or scroll to it.
   */
  ref: Ref<View>;
}

export function CollectionBox({
  choice,
  comment,
  isMember,
  error,
  navigator,
  onCheck,
  ref,
}: CollectionBoxProps) {
  const table = WhiteGloveFormScreenStyleFactory.getStyle();
  const { pickUp, dropOffs, hasNoSchedule } = choice;

  // There are three outcomes. With slots the picker opens. Without a delegate because the day has
  // none, nothing happens, as the date error already says so. Otherwise no day is chosen yet, or
  // its slots are still loading, and `onCheck` is called.
  const pressTime = (option: CollectionOption) => {
    const picker = option.getTimePickerDelegate();
    if (picker) {
      picker.showPicker();
    } else if (!hasNoSchedule) {
      onCheck();
    }
  };

  // Holds what both kinds of card need, so that they behave alike. `hasNoSchedule` belongs to the
  // choice and not to an option: the message is handed to each card, while `isDateError` comes
  // from the option itself.
  const getCardProps = (option: CollectionOption) => ({
    selected: option === choice.selected,
    // The choice resets the option that is left, so a tap on another card drops the appointment
    // made on the former one.
    onSelect: () => choice.select(option),
    date: option.getSelectedDate(),
    time: option.getSelectedTime(),
    onDatePress: () => option.getDatePickerDelegate()?.showPicker(),
    onTimePress: () => pressTime(option),
    isDateError: option.getDatePickerWarning(),
    isTimeError: option.getTimePickerWarning(),
    dateErrorMessage: hasNoSchedule
      ? LabelStore.getLabelWithKey('SalesReturnScreen-noSchedule')
      : undefined,
    getDateTogglePickerRef: option.setDatePickerRef,
    getTimeTogglePickerRef: option.setTimePickerRef,
    enableSpecialInstruction: false,
  });

  // The current address goes along as the selected one. `setPickUpAddress` can be handed over
  // without a wrapper because it is an arrow property and keeps its `this`.
  const openAddresses = () =>
    navigator.go({
      name: 'selectAddress',
      selectedAddress: pickUp?.getAddress(),
      onAddressSelected: choice.setPickUpAddress,
    });

  // The card warns by itself only of what the checkout would refuse, and we ask for more.
  const needsWarning = choice.hasInvalidAddress() && isAddressValid(pickUp?.getAddress()).status;

  // The pick-up card needs both a pick-up entry in the configuration and a member; a guest sees
  // the drop-off cards alone. Its address is marked either by the warning stored on the option or
  // by `needsWarning`, and just the latter brings the "old address" message.
  return (
    <View ref={ref} style={table.box}>
      <View>
        <CvnText style={table.heading}>
          {LabelStore.getLabelWithKey('WhiteGloveFormScreen-arrangeCollectionTitle')}
        </CvnText>
        <CvnText style={table.note}>{comment}</CvnText>
        <ErrorMessage error={error} />
      </View>
      <View style={table.cards} role="radiogroup">
        {dropOffs.map((option, index) => (
          <DropOffOptionView
            key={index}
            {...getCardProps(option)}
            subTitle={` - ${option.data?.Address.Name}`}
            address={option.getAddress()}
          />
        ))}
        {pickUp && isMember && (
          <PickUpOptionView
            {...getCardProps(pickUp)}
            pickUpAddress={pickUp.getAddress()}
            onPressSelectAddress={openAddresses}
            isAddressError={pickUp.getPickUpAddressWarning() || needsWarning}
            addressErrorMessage={
              needsWarning
                ? LabelStore.getLabelWithKey('OrderDetailScreen-ThisIsAnOldAddress')
                : undefined
            }
            getAddressRef={pickUp.setPickUpAddressRef}
          />
        )}
      </View>
    </View>
  );
}
