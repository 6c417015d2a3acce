/*
 * Renders a heading and the cards for drop-off, pick-up and sending in, leaving out a card whose
 * way is not in the quote. It holds no state of its own: selection, numbers, address, slots and
 * warnings are read from the controller during render, and taps and typing go back to the
 * controller's methods. The controller is one mutable object, so a change shows once its host
 * redraws and this component renders again. Picking an address or a dialling country is left to
 * the two callbacks from the parent.
 */
import { View } from 'react-native';
import { getCountry } from '../../../core/store/StoreAccessors';
import { LabelStore } from '../../../localisation/LabelStore';
import { DropOffOptionView } from '../../../orders/collection/components/DropOffOptionView';
import { PickUpOptionView } from '../../../orders/collection/components/PickUpOptionView';
import { SendInOption } from '../../../orders/collection/components/SendInOption';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { CollectionType } from '../../logic/sellCodes';
import type { RequestFormController } from './RequestFormController';
import { SellBackRequestStyleFactory } from './SellBackRequestStyleFactory';

const { getLabelWithKey } = LabelStore;
const { DropOff, PickUp, SendIn } = CollectionType;

interface CollectionBlockProps {
  controller: RequestFormController;
  onSelectAddress: () => void;
  /**
   * Shared by the drop-off and send-in cards, because both numbers stand under the one
   * form.countryTelephone.
   */
  openCountryPicker: () => void;
}

/** A card for each way in which the items can reach the marketplace. */
export function CollectionBlock({
  controller,
  onSelectAddress,
  openCountryPicker,
}: CollectionBlockProps) {
  const { collection } = SellBackRequestStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // hasWarning and chooseMethod are arrow properties, so they keep their controller when pulled
  // off it. getTarget and getSlotProps are ordinary methods that use this, and so must be called
  // on the controller itself.
  const { form, quote, hasWarning, chooseMethod } = controller;
  // An offer is undefined when the quote lacks that way, and its card is then not drawn.
  const { [DropOff]: dropOff, [PickUp]: pickUp, [SendIn]: sendIn } = quote.offers;
  const warning = getLabelWithKey('SellBackRequestScreen-noneSelectedCollection');
  // Passed on as the address hint when the country is TW; elsewhere the hint is null.
  const englishOnly = getLabelWithKey('ReturnGeneral-PleaseEnterInEnglishOnly');
  // Android may flatten a plain layout view out of the native tree. With collapsable={false} the
  // heading stays there, so the 'method' target has a view to scroll to. The drop-off address
  // comes from the offer, the pick-up address from the form, where the seller can change it.
  return (
    <View style={collection.styles}>
      <View style={collection.heading} ref={controller.getTarget('method')} collapsable={false}>
        <CvnText style={text.heading}>
          {getLabelWithKey('SellBackRequestScreen-arrangeCollection')}
        </CvnText>
        <CvnText style={text.normal}>
          {getLabelWithKey('SellBackRequestScreen-pleaseScheduleACollection')}
        </CvnText>
        {hasWarning('method') && <ErrorMessage error={warning} />}
      </View>
      <View style={collection.cards} role="radiogroup">
        {dropOff && (
          <DropOffOptionView
            selected={form.method === DropOff}
            onSelect={() => chooseMethod(DropOff)}
            address={dropOff.address}
            {...controller.getSlotProps(DropOff)}
            enableContactNumber
            contactNumber={form.dropOffNumber}
            onEditContactNumber={controller.editDropOffNumber}
            countryTelp={form.countryTelephone}
            openCountryPicker={openCountryPicker}
          />
        )}
        {pickUp && (
          <PickUpOptionView
            selected={form.method === PickUp}
            onSelect={() => chooseMethod(PickUp)}
            pickUpLabel={pickUp.label}
            pickUpAddress={form.pickUpAddress}
            addressHint={getCountry() === 'TW' ? englishOnly : null}
            onPressSelectAddress={onSelectAddress}
            isAddressError={hasWarning('address')}
            getAddressRef={controller.getTarget('address')}
            {...controller.getSlotProps(PickUp)}
            enableSpecialInstruction={false}
          />
        )}
        {sendIn && (
          <SendInOption
            isForSell
            selected={form.method === SendIn}
            onSelect={() => chooseMethod(SendIn)}
            contactNumber={form.sendInNumber}
            onEditContactNumber={controller.editSendInNumber}
            isContactNumberError={hasWarning('sendInNumber')}
            getContactNumberRef={controller.getTarget('sendInNumber')}
            countryTelp={form.countryTelephone}
            openCountryPicker={openCountryPicker}
          />
        )}
      </View>
    </View>
  );
}
