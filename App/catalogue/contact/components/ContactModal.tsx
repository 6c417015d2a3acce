/*
 * Shows a form in a modal box and sends what was typed, either as a message to a conversation or
 * as a request for a private viewing, depending on `sendAction`. The owner opens it through a ref,
 * which `connect` forwards to the form inside. `send` checks the number, covers the screen with a
 * spinner and awaits the request; then it either shows the error in the open box or clears the
 * fields, closes and calls `submitted`. The height comes from the window, or from the keyboard's
 * frame while that is up.
 */
import { createRef, type ReactNode } from 'react';
import { ScrollView, type StyleProp, TextInput, type TextStyle, View } from 'react-native';
import { connect } from 'react-redux';
import { getText } from '../../../core/common/getText';
import { oneAtATime } from '../../../core/common/oneAtATime';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { Identifier } from '../../../core/common/types/Identifier';
import { getWindowSize } from '../../../core/common/windowSize';
import { AuthStatus } from '../../../core/store/AuthStatus';
import { ProductActions } from '../../../core/store/ProductActions';
import type { AppDispatch, RootState } from '../../../core/store/types';
import { resizeImage } from '../../../core/utils/images';
import { formatPhoneNumber } from '../../../core/utils/validation';
import { labelsOf, LabelStore } from '../../../localisation/LabelStore';
import type { ModalFrame } from '../../../shell/screen/calculateModalHeightWhenKeyboardUp';
import { FitViewHeightWithKeyboardUp } from '../../../shell/screen/FitViewHeightWithKeyboardUp';
import type { SceneProps } from '../../../shell/screen/SceneProps';
import { getUntoldFailure } from '../../../ui/boxes/failureMessages';
import { ModalBox } from '../../../ui/boxes/ModalBox';
import { ActionBar } from '../../../ui/buttons/ActionBar';
import { CvnPhoneNumber } from '../../../ui/inputs/CvnPhoneNumber';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { Picture } from '../../../ui/pictures/Picture';
import { FullScreenSpinner } from '../../../ui/states/FullScreenSpinner';
import { CvnText } from '../../../ui/text/CvnText';
import { ConversationActions } from '../requests/ConversationActions';
import type { ConversationType } from '../requests/ConversationService';
import { ContactModalStyleFactory } from './ContactModalStyleFactory';

/**
 * Each key equals its value, so `keyof typeof` gives the strings that the prop accepts. The form
 * carries the object as a static, which `connect` copies to the exported component.
 */
const sendAction = {
  SEND_MESSAGE: 'SEND_MESSAGE',
  REQUEST_PRIVATE_VIEW: 'REQUEST_PRIVATE_VIEW',
} as const;

const PICTURE_SIZE = 300;

/**
 * Without a number in the profile this gives an empty string and not undefined, which `send`
 * counts as missing.
 */
const select = ({ profile }: RootState) => {
  const phone = profile.viewData.phoneNumber;
  return {
    isAuthenticated: AuthStatus.isAuthenticated(profile.data),
    profileNumber: phone ? getText(phone.Number) : '',
  };
};

/**
 * `navigator` has to come from the owner. `dispatch` is put in by `connect`, because no action
 * creators are given to it.
 */
interface ContactModalProps extends ReturnType<typeof select>, Pick<SceneProps, 'navigator'> {
  dispatch: AppDispatch;
  sendAction: keyof typeof sendAction;
  /** What a message is about. */
  type?: ConversationType;
  /**
   * Goes with `type` and is used for messages only; a private viewing sends `productId` instead.
   */
  refId?: Identifier;
  /** What a private viewing is about. */
  productId?: Identifier;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Under the title, while there is no keyboard. */
  subHeading?: ReactNode;
  subTitle?: string;
  placeholder?: string;
  imageURL?: string;
  submitButtonText?: string;
  submitted?: () => void;
  /**
   * Counts only while the keyboard is down; above the keyboard the fitted height is used, even if
   * it is smaller.
   */
  minHeight?: number;
  /**
   * Adds the phone field, and with it a scroll view around the form. It is separate from
   * `sendAction`, but the notice of a missing number is shown in that field alone.
   */
  isEnableContactNumber?: boolean;
  /**
   * Choosing a country is the owner's part: this asks for the picker, and the choice comes back
   * through `phoneCountry`.
   */
  onOpenPicker?: () => void;
  phoneCountry?: { isoCode: string; telpCountry: string | number };
}

interface ContactModalState {
  message: string;
  /** Null until the shopper types: the profile's number then, also one that arrives later. */
  contactNumber: string | null;
  /**
   * Set by `send` for a private viewing without a number, and cleared as soon as the shopper types
   * in the phone field.
   */
  isNumberMissing: boolean;
  isSending: boolean;
  error?: ApiError;
  /** The height that fits above the keyboard, while that is up. */
  fittedHeight: number | null;
}

const getLabel = labelsOf('contactModal-');

/**
 * Measures the window at each call, so that a render picks up its present size. The height passed
 * to the base class below is taken only once, as the module loads.
 */
function getStyle() {
  const { width, height } = getWindowSize();
  return ContactModalStyleFactory.getStyle(width, height);
}

class ContactForm extends FitViewHeightWithKeyboardUp<ContactModalProps, ContactModalState>(
  getStyle().baseHeight,
  0,
) {
  static readonly sendAction = sendAction;

  override state: ContactModalState = {
    message: '',
    contactNumber: null,
    isNumberMissing: false,
    isSending: false,
    fittedHeight: null,
  };

  private box = createRef<ModalBox>();

  /**
   * Only the height of the frame is kept. While it isn't null, `render` uses it in place of the
   * usual height and leaves out the subheading to save room.
   */
  override keyboardDidShow({ height }: ModalFrame) {
    this.setState({ fittedHeight: height });
  }

  override keyboardDidHide() {
    this.setState({ fittedHeight: null });
  }

  /**
   * Guests are led to the sign-in and the box stays shut; nothing here opens it afterwards, so
   * they have to ask for it again.
   */
  open = () => {
    if (this.props.isAuthenticated) {
      this.box.current?.open();
    } else {
      this.props.navigator.go({ name: 'login' });
    }
  };

  /** What was typed stays for the next opening. */
  close = () => {
    // Only the error is dropped, so that an old failure doesn't greet the shopper at the next
    // opening.
    this.setState({ error: undefined });
    this.box.current?.close();
  };

  send = oneAtATime(async () => {
    const isViewing = this.props.sendAction === sendAction.REQUEST_PRIVATE_VIEW;
    // Messages need no number. For a viewing, the number typed counts first and then the
    // profile's.
    const isNumberMissing = isViewing && !this.getContactNumber();
    // The old error goes, and the notice and the spinner are set in one step: a missing number
    // never starts the spinner, since `isSending` is its opposite.
    this.setState({ error: undefined, isNumberMissing, isSending: !isNumberMissing });
    if (isNumberMissing) {
      return;
    }
    try {
      // Both branches give a promise, and awaiting it inside the `try` is what brings a rejection
      // to the `catch` below.
      await (isViewing ? this.requestPrivateView() : this.sendMessage());
    } catch (failure) {
      // The message and the number are left alone, so the shopper can send them again from the
      // open box.
      this.setState({ isSending: false, error: getUntoldFailure(failure) });
      return;
    }
    // The callback runs once the spinner is off and the fields are empty. The box is told to close
    // before `submitted` is called, so an owner that opens a confirmation there does so after this
    // one. With `contactNumber` back at null, the profile's number shows again.
    this.setState({ isSending: false, message: '', contactNumber: null }, () => {
      this.close();
      this.props.submitted?.();
    });
  });

  /**
   * `??` and not `||`, because an emptied field is an answer too. With "123" in the profile, null
   * gives "123", but an empty string typed over it stays empty and `send` reports it as missing;
   * `||` would bring "123" back under the shopper's fingers.
   */
  private getContactNumber = () => this.state.contactNumber ?? this.props.profileNumber;

  private sendMessage() {
    const { dispatch, type, refId } = this.props;
    return dispatch(ConversationActions.ActionCreator.sendMessage(type, refId, this.state.message));
  }

  private requestPrivateView() {
    // The country's code comes from the owner's choice and is joined to the number by
    // `formatPhoneNumber`; without a choice an empty string is passed.
    const { dispatch, productId = '', phoneCountry } = this.props;
    return dispatch(
      ProductActions.ActionCreator.requestPrivateView(productId, {
        Message: this.state.message,
        PhoneNumber: formatPhoneNumber(phoneCountry?.telpCountry ?? '', this.getContactNumber()),
      }),
    );
  }

  private renderMessageBox() {
    // Serves both forms. Beside a phone field the box gets a frame and a fixed height, since it
    // stands in a scroll view; alone, it stretches over the room between the title and the
    // buttons.
    const { placeholder = getLabel('placeholder'), imageURL, isEnableContactNumber } = this.props;
    const { messageBox } = getStyle();
    return (
      <View
        style={[messageBox.styles, isEnableContactNumber ? messageBox._framed : messageBox._free]}
      >
        <TextInput
          style={messageBox.input}
          multiline
          allowFontScaling={false}
          value={this.state.message}
          onChangeText={(message) => this.setState({ message })}
          placeholder={placeholder}
          placeholderTextColor={messageBox.placeholder.color}
          accessibilityLabel={getLabel('message2')}
        />
        {imageURL ? (
          <View style={messageBox.pictureColumn}>
            <Picture
              source={{ uri: resizeImage(imageURL, PICTURE_SIZE, PICTURE_SIZE).url }}
              style={messageBox.picture}
              contentFit="contain"
            />
          </View>
        ) : null}
      </View>
    );
  }

  /**
   * Taps are let through while the keyboard is up, so that the country button answers at the first
   * tap and not only after the keyboard has gone.
   */
  private renderFormWithNumber() {
    const { phoneCountry, onOpenPicker } = this.props;
    const table = getStyle();
    const title = LabelStore.getLabelWithKey('WhiteGloveFormScreen-contactNumber');
    return (
      <ScrollView
        style={table.body}
        contentContainerStyle={table.form}
        keyboardShouldPersistTaps="handled"
      >
        <CvnPhoneNumber
          title={title}
          withBorder
          dataTextInput={{
            value: this.getContactNumber(),
            // Turns the number from null into a string; from here on a change of the profile's
            // number no longer shows, until a successful send resets it.
            onChangeText: (contactNumber) =>
              this.setState({ contactNumber, isNumberMissing: false }),
            placeholder: title,
          }}
          countryOnClick={onOpenPicker}
          countryPhoneText={phoneCountry?.telpCountry ? `+${phoneCountry.telpCountry}` : ''}
          countryIsoCode={phoneCountry?.isoCode ?? ''}
          errorMsg={this.state.isNumberMissing ? getLabel('pleaseInputContactNumber') : undefined}
        />
        <CvnText style={table.caption}>{getLabel('message2')}</CvnText>
        {this.renderMessageBox()}
      </ScrollView>
    );
  }

  override render() {
    const { title = getLabel('message'), titleStyle, subHeading, subTitle } = this.props;
    const { submitButtonText = getLabel('send'), minHeight = 0 } = this.props;
    const { fittedHeight, error, isSending } = this.state;
    const table = getStyle();
    // On a phone with a window 800 high the base is 480. A `minHeight` of 500 raises that to 500,
    // but with the keyboard up and a fitted height of 300 the box is 300 high.
    const height = fittedHeight ?? Math.max(table.baseHeight, minHeight);
    return (
      <>
        <ModalBox
          ref={this.box}
          style={{ width: table.width, height }}
          animationDuration={0}
          backdropPressToClose={false}
          swipeToClose={false}
          onEscape={this.close}
          accessibilityLabel={title}
        >
          <View style={table.titleBar}>
            <CvnText style={[table.title, titleStyle]} role="heading">
              {title}
            </CvnText>
            {fittedHeight === null && subHeading}
          </View>
          {subTitle ? <CvnText style={table.subTitle}>{subTitle}</CvnText> : null}
          <ErrorMessage error={error} containerStyle={table.error} />
          {this.props.isEnableContactNumber ? this.renderFormWithNumber() : this.renderMessageBox()}
          <ActionBar
            clickLockTime={0}
            other={{ text: getLabel('cancel'), onPress: this.close }}
            main={{ text: submitButtonText, onPress: () => void this.send() }}
          />
        </ModalBox>
        <FullScreenSpinner visible={isSending} />
      </>
    );
  }
}

/** What a ref to the form gives: `open`, which leads guests to the sign-in, `close` and `send`. */
export type ContactModal = ContactForm;

/** Members write to a boutique about a product, an order or itself, or ask for a private viewing. */
export const ContactModal = connect(select, null, null, { forwardRef: true })(ContactForm);
