/*
 * Shows the choosing fields of the UI library side by side in their different states. The samples
 * scroll inside SampleFrame, while the picker sheets and the modal box are handed over separately
 * as overlays, so they stay in place over the scrolled content. Local state links the two halves:
 * a field opens a sheet through a module-level ref or a built picker, the sheet's callback stores
 * the choice, and the next render shows it in the fields that read that state.
 */
import { createRef, useState } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../App/localisation/LabelStore';
import { CvnCtaButton } from '../../App/ui/buttons/CvnCtaButton';
import { CvnDatePicker } from '../../App/ui/pickers/CvnDatePicker';
import { CvnPicker } from '../../App/ui/pickers/CvnPicker';
import { CvnTextField } from '../../App/ui/inputs/CvnTextField';
import { CvnTouchableField } from '../../App/ui/inputs/CvnTouchableField';
import { HighlightBox } from '../../App/ui/buttons/HighlightBox';
import { ModalBox } from '../../App/ui/boxes/ModalBox';
import { generatePhoneNumberView } from '../../App/ui/inputs/phoneCountry';
import { PickerField } from '../../App/ui/pickers/PickerField';
import { ShareButton } from '../../App/ui/sharing/ShareButton';
import { Sample } from './Sample';
import { SampleFrame } from './SampleFrame';
import { SampleText } from './SampleText';

/**
 * The tuples keep each country on one short row, and the map turns them into objects. ['Japan',
 * 'JP', '81'] becomes a record whose telephoneDisplay is "Japan (+81)". That text is both the row
 * shown in the picker and the key by which the choice is found again, so it must stay unique.
 */
const COUNTRIES = (
  [
    ['Australia', 'AU', '61'],
    ['Bahrain', 'BH', '973'],
    ['Hong Kong', 'HK', '852'],
    ['Indonesia', 'ID', '62'],
    ['Japan', 'JP', '81'],
    ['Malaysia', 'MY', '60'],
    ['Singapore', 'SG', '65'],
    ['Thailand', 'TH', '66'],
  ] as const
).map(([name, isoCode, telephoneCountryCode]) => ({
  name,
  isoCode,
  telephoneCountryCode,
  telephoneDisplay: `${name} (+${telephoneCountryCode})`,
}));

/**
 * The refs live at module level, so they serve one mounted ChoiceWidgets at a time. They are null
 * until the overlays mount, hence the optional calls in the press handlers.
 */
const times = createRef<CvnPicker>();
const box = createRef<ModalBox>();

/** Fields that choose. Their picker sheets fill the frame, as in a screen. */
export function ChoiceWidgets() {
  const label = LabelStore.getLabelWithKey;
  // Shared by the touchable field, both PickerFields and the one inside the box, so one choice
  // changes them together. While it is empty, each falls back to its own hint through the ||
  // operator.
  const [time, setTime] = useState('');
  const [date, setDate] = useState('');
  // One number and one country feed the three phone samples, so an edit in one of them appears in
  // the others as well.
  const [phone, setPhone] = useState('81234567');
  const [country, setCountry] = useState({ isoCode: '', telpCode: '' });

  // Returns a text field and its picker as separate parts, because the field belongs among the
  // samples and the picker among the overlays. The extra properties are spread last within data,
  // so they win over the defaults above them.
  const buildPhone = (key: string, extra: object) =>
    generatePhoneNumberView(
      {
        data: {
          value: phone,
          // Keeps digits only, so a pasted "+65 8123-4567" is stored as "6581234567".
          onChangeText: (text) => setPhone(text.replace(/\D/g, '')),
          placeholder: label('SellBackRequestScreen-contactNumber'),
          title: label('ReturnGeneral-ContactNumber'),
          withBorder: true,
          containerTextExtraStyle: { marginLeft: 9 },
          fieldkey: key,
          ...extra,
        },
        ...country,
      },
      {
        countryData: COUNTRIES.map(({ telephoneDisplay }) => telephoneDisplay),
        key,
        // The picker hands back an array of display texts, of which the first is used. "Japan
        // (+81)" leads to isoCode "JP" and telpCode "81"; a text that matches no row leaves the
        // country as it was.
        onSelect: ([display]) => {
          const chosen = COUNTRIES.find(({ telephoneDisplay }) => telephoneDisplay === display);
          if (chosen) {
            setCountry({ isoCode: chosen.isoCode, telpCode: chosen.telephoneCountryCode });
          }
        },
      },
      COUNTRIES,
      'Singapore',
    );
  const phones = [
    buildPhone('normal', {}),
    buildPhone('error', { errorMsg: label('common-error500') }),
    buildPhone('disabled', { disabled: true }),
  ];
  const message = label('common-shareButtonMessage');
  // The order matters, since later siblings are drawn over earlier ones. The time picker comes
  // after the ModalBox because the PickerField inside the box opens it; placed before the box, it
  // would come up underneath.
  const overlays = (
    <>
      <ModalBox ref={box} style={{ width: 300, padding: 20 }} accessibilityLabel="Form">
        <CvnTextField title={label('common-message')} textInputProps={{}} />
        <PickerField hint={time || 'Time in the box'} onPress={() => times.current?.show()} />
      </ModalBox>
      {phones.map(({ picker }) => picker.getElement())}
      <CvnPicker
        ref={times}
        pickerData={['10:00 - 12:00', '12:00 - 14:00', '14:00 - 16:00', '16:00 - 18:00']}
        selectedValue="12:00 - 14:00"
        onPickerDone={([chosen]) => setTime(chosen)}
      />
    </>
  );

  // The date picker's earliest day is worked out anew on each render, so it follows the clock if
  // the gallery stays open past midnight.
  return (
    <SampleFrame overlays={overlays}>
      <Sample name="CvnPhoneNumber: normal, in error, disabled">
        {phones.map(({ textField }) => textField)}
      </Sample>
      <Sample name="CvnTouchableField: opens a picker; disabled">
        <CvnTouchableField
          text={time || label('common-pickUpTime')}
          accessibilityLabel={label('common-pickUpTime')}
          onPress={() => times.current?.show()}
        />
        <View style={{ height: 10 }} />
        <CvnTouchableField text={label('common-pickUpTime')} disabled />
      </Sample>
      <Sample name="PickerField: normal, in error">
        <PickerField
          hint={time || label('common-pickUpTime')}
          onPress={() => times.current?.show()}
        />
        <View style={{ height: 10 }} />
        <PickerField
          hint={time || label('common-pickUpTime')}
          onPress={() => times.current?.show()}
          isError
        />
      </Sample>
      <Sample name="CvnDatePicker: from today">
        <CvnDatePicker
          date={date}
          onDateChange={setDate}
          placeholder={label('common-pickUpDate')}
          minDate={new Date()}
        />
      </Sample>
      <Sample name="HighlightBox: not chosen, chosen, chosen and in error">
        {[{}, { highlight: true }, { highlight: true, highlightError: true }].map(
          (props, index) => (
            <HighlightBox key={index} {...props}>
              <SampleText style={{ padding: 15 }}>{label('common-arrangeCollection')}</SampleText>
            </HighlightBox>
          ),
        )}
      </Sample>
      <Sample name="ShareButton: icon, then icon and text">
        <View style={{ flexDirection: 'row' }}>
          <ShareButton url="https://shop.example/bag" message={message} source="referral" />
          <ShareButton
            url="https://shop.example/bag"
            message={message}
            source="referral"
            icon={require('../../App/res/images/whatsapp_icon.png')}
            iconStyle={{ width: 30, height: 30, marginRight: 8 }}
            text={label('productDetailScreen-shareButtonMsg')}
          />
        </View>
      </Sample>

      <Sample name="A form in a box, whose picker lies over it">
        <CvnCtaButton buttonText={label('common-edit')} onPress={() => box.current?.open()} />
      </Sample>
    </SampleFrame>
  );
}
