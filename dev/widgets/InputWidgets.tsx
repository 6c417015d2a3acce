/*
 * Shows the text inputs, the titled fields built for forms, the error message and the
 * keyboard-aware scroll view. Most filled samples are controlled by one shared email value, so
 * typing in one changes the others, while the empty ones are given no value and stay apart. The
 * last sample is driven from outside: its three buttons call scroll methods on the form through a
 * module-level ref.
 */
import { createRef, useState } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../App/localisation/LabelStore';
import { AwareKbScrollView } from '../../App/ui/scrolling/AwareKbScrollView';
import { CvnCtaButton } from '../../App/ui/buttons/CvnCtaButton';
import { CvnTextField } from '../../App/ui/inputs/CvnTextField';
import { CvnTextInput } from '../../App/ui/inputs/CvnTextInput';
import { ErrorMessage } from '../../App/ui/inputs/ErrorMessage';
import { Sample } from './Sample';

/**
 * The bare CvnTextInput samples get this border from outside; the one on a grey ground goes
 * without it to show the difference.
 */
const FRAME = { borderWidth: 1, borderColor: '#bbbbbb' };
/**
 * Used in two roles: as the picture in place of a placeholder, and as the extra image at the side
 * of a field.
 */
const CARD = require('../../App/res/images/credit-card.png');

/**
 * Created once at module level, so it keeps pointing at the same scroll view across renders. A
 * createRef call inside the function would make a new ref on each render. It can serve one mounted
 * InputWidgets at a time.
 */
const form = createRef<AwareKbScrollView>();
/**
 * Handed to the field numbered 4 alone; the other six get undefined. The press handler reads
 * current at the moment of the tap, when the field is already mounted.
 */
const fourthField = createRef<View>();

/** Fields to type into. The focused state is a tap away. */
export function InputWidgets() {
  const label = LabelStore.getLabelWithKey;
  // Starts filled, so that the states that need a value can be seen without typing first.
  const [email, setEmail] = useState('shopper@example.com');
  const placeholder = label('common-emailAddress');
  const error = label('common-anEGiftCardCodeIsFifteenCharacters');
  // Holds what makes an input controlled. CvnTextInput takes it spread as properties of its own,
  // whereas CvnTextField takes it inside textInputProps. In both cases later entries such as
  // isError, disabled or editable are added on top of it.
  const field = { value: email, onChangeText: setEmail, placeholder };
  // The ErrorMessage sample passes three entries, two for "email" and one for "name", with
  // fieldName "email" to pick out the pair. The scroll view at the end sits in a box 240 high,
  // because inside the gallery's own ScrollView it would otherwise grow to the height of its seven
  // fields and have nothing to scroll.
  return (
    <>
      <Sample name="CvnTextInput: empty">
        <CvnTextInput placeholder={placeholder} style={FRAME} />
      </Sample>
      <Sample name="CvnTextInput: filled; its clear button always shows">
        <CvnTextInput {...field} showDeleteButtonEvenBlur style={FRAME} />
      </Sample>
      <Sample name="CvnTextInput: in error">
        <CvnTextInput {...field} isError style={FRAME} />
      </Sample>
      <Sample name="CvnTextInput: password, with SHOW and HIDE while it is being edited">
        <CvnTextInput
          type="password"
          value={null}
          placeholder={label('loginScreen-password')}
          style={FRAME}
        />
      </Sample>
      <Sample
        name="CvnTextInput: picture for the placeholder, and without a frame"
        ground="#f2f2f2"
      >
        <CvnTextInput placeholder={placeholder} placeholderImage={CARD} />
      </Sample>
      <Sample name="ErrorMessage: two entries of one field">
        <ErrorMessage
          error={{
            Errors: [
              { Code: '1', Field: 'email', Message: error },
              { Code: '2', Field: 'name', Message: 'Not shown' },
              { Code: '3', Field: 'email', Message: label('common-error500') },
            ],
          }}
          fieldName="email"
        />
      </Sample>

      <Sample name="CvnTextField: empty, with a hint">
        <CvnTextField title={placeholder} textInputProps={{ placeholder }} showHintButton />
      </Sample>
      <Sample name="CvnTextField: message below, input in error, important hint">
        <CvnTextField
          title={placeholder}
          textInputProps={{ ...field, isError: true }}
          errorMsg={error}
          showHintButton
          isHintImportant
        />
      </Sample>
      <Sample name="CvnTextField: message without the input's error look">
        <CvnTextField title={placeholder} textInputProps={field} errorMsg={error} />
      </Sample>
      <Sample name="CvnTextField: with an accessory">
        <CvnTextField
          title={placeholder}
          showDeleteButtonEvenBlur
          textInputProps={{
            ...field,
            showExtraRightImage: true,
            extraImage: CARD,
            extraImageTitle: null,
          }}
        />
      </Sample>
      <Sample name="CvnTextField: disabled, then read-only">
        <CvnTextField title={placeholder} textInputProps={{ ...field, disabled: true }} />
        <CvnTextField
          title={placeholder}
          textInputProps={{
            ...field,
            editable: false,
            extraImage: CARD,
            extraImageTitle: label('common-edit'),
            // Does nothing on purpose: the sample shows the look of a read-only field with an edit
            // action, and there is no editor to open from here.
            onClickImage: () => undefined,
          }}
        />
      </Sample>
      <Sample name="CvnTextField: several lines">
        <CvnTextField
          title={label('common-message')}
          textInputProps={{ multiline: true, placeholder: label('common-message') }}
          inputTextStyle={{ height: 100 }}
        />
      </Sample>
      <Sample name="AwareKbScrollView: to a field, to the bottom, to the top">
        <View style={{ flexDirection: 'row', gap: 10 }}>
          <CvnCtaButton
            buttonText="Field 4"
            clickLockTime={0}
            onPress={() => form.current?._scrollToRef(fourthField.current)}
          />
          <CvnCtaButton
            buttonText="Bottom"
            clickLockTime={0}
            onPress={() => form.current?._scrollToBottom()}
          />
          <CvnCtaButton
            buttonText="Top"
            clickLockTime={0}
            onPress={() => form.current?._scrollToTop()}
          />
        </View>
        <View style={{ height: 240 }}>
          <AwareKbScrollView ref={form} isActiveScene={() => true}>
            {[1, 2, 3, 4, 5, 6, 7].map((number) => (
              <CvnTextField
                key={number}
                ref={number === 4 ? fourthField : undefined}
                title={`Field ${number}`}
                textInputProps={{}}
              />
            ))}
          </AwareKbScrollView>
        </View>
      </Sample>
    </>
  );
}
