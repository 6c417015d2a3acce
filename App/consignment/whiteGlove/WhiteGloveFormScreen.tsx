/*
 * Collects a seller's contact details and, in countries that have it, a choice of collection, and
 * sends both as one form. The typed entries live in the state, while the collection lives in a
 * CollectionChoice object that asks for a render through its onChange. Pressing the button runs
 * check, which marks and scrolls to the first gap, and only then submit sends. A visitor is sent
 * to sign in first, and the profile that arrives afterwards fills the form and may replace the
 * collection.
 */
import { createRef, type ReactNode, type RefObject } from 'react';
import { Keyboard, View } from 'react-native';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { keepDigits } from '../../core/common/keepDigits';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { ApiError } from '../../core/common/types/ApiError';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { RootState } from '../../core/store/RootReducer';
import { change } from '../../core/store/change';
import { getCountry } from '../../core/store/StoreAccessors';
import { formatPhoneNumber } from '../../core/utils/validation';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import { CtaModal } from '../../ui/boxes/CtaModal';
import { getUntoldFailure } from '../../ui/boxes/failureMessages';
import { MessageBox } from '../../ui/boxes/MessageBox';
import {
  generatePhoneNumberView,
  type PhoneCountry,
  type PhoneCountryEntry,
} from '../../ui/inputs/phoneCountry';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { CvnText } from '../../ui/text/CvnText';
import { SubmitBar } from '../components/SubmitBar';
import { getFailedField } from '../logic/buildValidationError';
import { CollectionBox } from './components/form/CollectionBox';
import { FormField } from './components/form/FormField';
import { WhiteGloveFormScreenStyleFactory } from './components/form/WhiteGloveFormScreenStyleFactory';
import { CollectionChoice } from './logic/CollectionChoice';
import {
  buildCollectionDates,
  checkRequestForm,
  type ContactEntries,
  hasCollection,
  readNameAndEmail,
  readPhone,
} from './logic/requestForm';
import { type FormConfiguration, getWhiteGloveContent } from './logic/whiteGloveContent';
import { WhiteGloveFormService } from './requests/WhiteGloveFormService';

const SENT = require('../../res/images/msg-submitted.png');
/**
 * One shared array, since connect compares the selected props by identity: a new [] at each call
 * would render the form after every change in the store.
 */
const NO_COUNTRIES: PhoneCountryEntry[] = [];

/**
 * isOpen is false until the landing data has arrived, which keeps the button disabled until then.
 */
const select = ({ profile, configuration, sellsLanding, app }: RootState) => ({
  profile: profile.data,
  countries: configuration.viewData?.countries ?? NO_COUNTRIES,
  isOpen: Boolean(sellsLanding.data?.whitegloveLandingData.isCanSubmit),
  blockedDates: app.blockedPickUpReturnDate,
});

type WhiteGloveFormProps = ScreenProps<'whiteGloveForm', typeof select>;

interface WhiteGloveFormState extends ContactEntries {
  phoneCountry: PhoneCountry;
  /** Which field was missing or wrong at the last press of the button. */
  faultyField?: string;
  isSending: boolean;
}

/** A seller asks the white-glove team to get in touch and to take their items. */
class WhiteGloveForm extends Screen<WhiteGloveFormProps, WhiteGloveFormState>('whiteGloveForm') {
  /**
   * Filled from the profile as it is at creation. A visitor who signs in later gets the entries
   * through componentDidChangeProps.
   */
  override state: WhiteGloveFormState = {
    ...readNameAndEmail(this.props.profile),
    ...readPhone(this.props.profile, this.props.countries),
    description: '',
    promoCode: '',
    isSending: false,
  };

  private success = createRef<AlertModal>();
  private failure = createRef<CtaModal>();
  /**
   * The keys are the field names that errors carry. check looks the failed field up here without a
   * fallback, so a field that checkRequestForm can report needs an entry. The two optional fields
   * have none, and their ref is undefined.
   */
  private fields: Record<string, RefObject<View | null>> = {
    'form.fullName': createRef(),
    'form.contactNumber': createRef(),
    'form.email': createRef(),
    'form.collectionOptions': createRef(),
  };

  /**
   * Kept outside the state, so replacing it needs a forceUpdate to be seen.
   */
  private collection = this.buildCollection();

  componentDidFirstFocus() {
    if (!AuthStatus.isAuthenticated(this.props.profile)) {
      this.props.navigator.go({ name: 'login', popTarget: 'whiteGlove' });
    }
  }

  override componentDidChangeProps({ profile: before }: WhiteGloveFormProps) {
    const { profile, countries } = this.props;
    // The member who has just signed in may shop in another country, which has another form.
    if (profile?.CountryIsoCode !== before?.CountryIsoCode) {
      // The old choice is stopped before it is replaced, as its onChange would still render this
      // screen. What was selected in it is lost with it.
      this.collection.stop();
      this.collection = this.buildCollection();
      this.forceUpdate();
    }
    // A changed first name stands for another member, whose name and email replace what was there.
    // The phone number is filled in only if the field is empty, so a number typed before signing
    // in stays.
    if (profile?.FirstName !== before?.FirstName) {
      this.setState(readNameAndEmail(profile));
      if (!this.state.contactNumber) {
        this.setState(readPhone(profile, countries));
      }
    }
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    // Ends the choice's work with the screen, since its onChange must not update an unmounted
    // component.
    this.collection.stop();
  }

  private buildCollection() {
    const country = getCountry();
    // The configuration and the dates are fixed here, with today's date and the blocked dates of
    // this moment. The profile is given as a function, so the choice sees the member who signs in
    // later.
    return new CollectionChoice({
      configuration: getWhiteGloveContent().form[country],
      dates: buildCollectionDates(country, new Date(), this.props.blockedDates),
      getProfile: () => this.props.profile,
      onChange: () => this.forceUpdate(),
    });
  }

  /**
   * The second argument says that a collection option is still missing. It can be true only where
   * the country has collection at all.
   */
  private findError = () =>
    checkRequestForm(this.state, hasCollection(getCountry()) && !this.collection.selected);

  /** The red line under a field, until its fault is mended. */
  private getShownError(): ApiError | undefined {
    // The form is checked afresh at each render, but the error shows only while it concerns the
    // field marked at the last press. If form.fullName was marked and is then filled in, the next
    // error may be about form.email; the names differ, so no line shows until the button is
    // pressed again.
    const error = this.findError();
    return getFailedField(error) === this.state.faultyField ? error : undefined;
  }

  /** Shows the first thing that is missing, and scrolls to it. */
  private check = (): boolean => {
    const { selected, pickUp } = this.collection;
    const error = this.findError();
    const faultyField = getFailedField(error);
    // The form's own fields come first. The selected option's validation runs only when none of
    // them has a fault, and gives the place of its gap.
    const gap = faultyField ? this.fields[faultyField].current : selected?.validation();
    const isAddressRefused = this.collection.hasInvalidAddress();
    this.setState({ faultyField });
    // What the selected option found is not in this screen's state, so a render is asked for even
    // if faultyField is the same as before.
    this.forceUpdate();
    if (gap || isAddressRefused) {
      // A gap goes before the refused address, which is the target only when nothing else is
      // missing.
      this.navScene?._scrollToRef(gap ?? pickUp?.getPickUpAddressRef());
    }
    // The error is tested apart from the gap, because the ref of a faulty field is null while that
    // field isn't mounted.
    return !error && !gap && !isAddressRefused;
  };

  private submit = oneAtATime(async () => {
    // Nothing is sent until check passes; it has already marked the fault by the time it gives
    // false.
    if (!this.check()) {
      return;
    }
    const { fullName, contactNumber, email, description, promoCode, phoneCountry } = this.state;
    const form = {
      country: getCountry(),
      fullName,
      contactNumber: formatPhoneNumber(phoneCountry.telpCountry, contactNumber),
      email,
      // The hosted forms require a call-back time, which we no longer ask for.
      preferredCallBackTime: ' ',
      description,
      promoCode,
      ...this.collection.describe(),
    };
    this.setState({ isSending: true });
    try {
      // dispatch comes from connect, which adds it to the props as no action creators are given to
      // it.
      await this.props.dispatch(change(() => WhiteGloveFormService.submitWhiteGloveForm(form)));
      Keyboard.dismiss();
      // The screen stays open behind the message, and closing the message is what leads back.
      this.success.current?.open();
      AnalyticsManager.send(ANALYTICS_EVENTS.SELL_WHITEGLOVE_FORM_COMPLETE);
    } catch (error) {
      // The entries are left as they are, so the seller can send again without typing anew.
      this.failure.current?.open({ error: getUntoldFailure(error) });
    } finally {
      // Takes the spinner away after success and failure alike.
      this.setState({ isSending: false });
    }
  });

  private choosePhoneCountry = ([display]: string[]) => {
    // The picker gives back the text that was shown, so the country is found by its display. A
    // text that matches none leaves the earlier choice in place.
    const country = this.props.countries.find(
      ({ telephoneDisplay }) => telephoneDisplay === display,
    );
    if (country) {
      // The dial code becomes a number, so '65' is kept as 65.
      this.setState({
        phoneCountry: {
          isoCode: country.isoCode,
          telpCountry: Number(country.telephoneCountryCode),
        },
      });
    }
  };

  private goBack = () => {
    Keyboard.dismiss();
    this.props.navigator.back();
  };

  private buildPhoneView() {
    const { countries, profile } = this.props;
    const { contactNumber, phoneCountry } = this.state;
    const title = LabelStore.getLabelWithKey('WhiteGloveFormScreen-contactNumber');
    // Gives two parts that are rendered apart: the text field goes into the contact box, and the
    // picker among the components at the bottom of the scene.
    return generatePhoneNumberView(
      {
        data: {
          ref: this.fields['form.contactNumber'],
          title,
          placeholder: title,
          value: contactNumber,
          onChangeText: (text) => this.setState({ contactNumber: keepDigits(text) }),
          fieldName: 'form.contactNumber',
          error: this.getShownError(),
          withBorder: true,
          inputBlockStyle: WhiteGloveFormScreenStyleFactory.getStyle().field,
        },
        isoCode: phoneCountry.isoCode,
        telpCode: phoneCountry.telpCountry,
      },
      {
        countryData: countries.map(({ telephoneDisplay = '' }) => telephoneDisplay),
        onSelect: this.choosePhoneCountry,
        key: phoneCountry.isoCode,
      },
      countries,
      profile?.CountryName,
    );
  }

  /**
   * One name serves three lookups: 'email' gives the error name 'form.email', the label
   * 'WhiteGloveFormScreen-email' and the entry state.email. A new field therefore needs all three
   * to match.
   */
  private getFieldProps(name: keyof ContactEntries) {
    const fieldName = 'form.' + name;
    return {
      titleKey: 'WhiteGloveFormScreen-' + name,
      ref: this.fields[fieldName],
      fieldName,
      error: this.getShownError(),
      value: this.state[name],
      // The whole state is spread because TypeScript doesn't accept an object with only a computed
      // key of a union type as a partial state.
      onChange: (text: string) => this.setState((state) => ({ ...state, [name]: text })),
    };
  }

  private renderContactBox(phoneField: ReactNode) {
    const table = WhiteGloveFormScreenStyleFactory.getStyle();
    // The description leads where there is collection, and the promo code elsewhere. reverse turns
    // the array round in place, so it has to be built anew at each render, or the order would flip
    // every time. The keys are needed as React gets an array.
    const optionalFields = [
      <FormField
        key="description"
        {...this.getFieldProps('description')}
        isOptional
        multiline
        inputTextStyle={table.description}
      />,
      <FormField key="promoCode" {...this.getFieldProps('promoCode')} isOptional />,
    ];
    return (
      <View style={table.box}>
        <CvnText style={table.note}>
          {LabelStore.getLabelWithKey('WhiteGloveFormScreen-note')}
        </CvnText>
        <FormField {...this.getFieldProps('fullName')} autoCapitalize="words" />
        {phoneField}
        <FormField {...this.getFieldProps('email')} keyboardType="email-address" />
        {hasCollection(getCountry()) ? optionalFields : optionalFields.reverse()}
      </View>
    );
  }

  private renderBoxes(phonePicker: ReactNode, configuration?: FormConfiguration) {
    // One spinner covers both waits, for the sending and for the collection's time slots. The date
    // and time pickers belong to the selected option, so there are none before a choice.
    const { selected, isLoadingSlots } = this.collection;
    return (
      <>
        {selected?.renderTimePicker()}
        {selected?.renderDatePicker()}
        {phonePicker}
        <MessageBox
          ref={this.success}
          picture={SENT}
          title={LabelStore.getLabelWithKey('WhiteGloveFormScreen-submitSuccessTitle')}
          onClosed={this.goBack}
        >
          {configuration?.submitSuccessDescription}
        </MessageBox>
        <CtaModal
          ref={this.failure}
          buttonText={LabelStore.getLabelWithKey('WhiteGloveFormScreen-ctaFailButton')}
        />
        <FullScreenSpinner visible={this.state.isSending || isLoadingSlots} />
      </>
    );
  }

  override render() {
    const { navigator, profile, isOpen } = this.props;
    // The collection box gets the error only if its own field is at fault, while the contact
    // fields get it along with their name.
    const error = this.getShownError();
    const table = WhiteGloveFormScreenStyleFactory.getStyle();
    // A country without a configuration still shows the contact fields, but no collection box, and
    // its button stays disabled.
    const configuration = getWhiteGloveContent().form[getCountry()];
    const phone = this.buildPhoneView();
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('whiteGloveForm', {
          title: LabelStore.getLabelWithKey('WhiteGloveFormScreen-title'),
          onBackPress: this.goBack,
        })}
        extraStyle={table.page}
        bottomComponents={this.renderBoxes(phone.picker.getElement(), configuration)}
      >
        <AwareKbScrollView
          isActiveScene={() => this._isActiveScene()}
          contentContainerStyle={table.content}
        >
          {this.renderContactBox(phone.textField)}
          {configuration && hasCollection(getCountry()) && (
            <CollectionBox
              ref={this.fields['form.collectionOptions']}
              choice={this.collection}
              comment={configuration.preferredPickUpDateComment}
              isMember={AuthStatus.isAuthenticated(profile)}
              error={getFailedField(error) === 'form.collectionOptions' ? error : undefined}
              navigator={navigator}
              onCheck={this.check}
            />
          )}
        </AwareKbScrollView>
        <SubmitBar
          text={LabelStore.getLabelWithKey('WhiteGloveFormScreen-contactMe')}
          isDisabled={!isOpen || !configuration}
          onPress={this.submit}
        />
      </NavScene>
    );
  }
}

export const WhiteGloveFormScreen = connect(select)(WhiteGloveForm);
