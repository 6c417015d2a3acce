/*
 * Shows the code and value of one gift card and takes an email address and a message to send it
 * with. The two fields write into the state, and the button runs `share`, which hands the request
 * and its two outcomes to the inherited `submit`. Success opens a notice whose cross leaves the
 * screen; a failure fills the problem box and keeps the form with what was typed. The boxes and
 * the spinner are drawn beside the scrolling form, driven by the state alone.
 */
import { Keyboard, View } from 'react-native';
import { connect } from 'react-redux';
import { getText } from '../../core/common/getText';
import { labelsOf } from '../../localisation/LabelStore';
import { BackIconStyle, NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CvnTextField } from '../../ui/inputs/CvnTextField';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { CvnText } from '../../ui/text/CvnText';
import { FormScreen, type FormProps, type FormState } from '../components/FormScreen';
import { ProfileDetailStyleFactory } from '../components/ProfileDetailStyleFactory';
import { ProblemModal } from '../../ui/boxes/ProblemModal';
import { GiftCardRedeemModal } from './components/GiftCardRedeemModal';
import { explainRefusedCard, formatCardValue } from './logic/giftCardTexts';
import { GiftCardActions } from './requests/GiftCardActions';

/**
 * The texts of the two fields, and what decides which box lies over the form.
 * `isModalSpinnerVisible` comes with `FormState`.
 */
interface GiftCardShareState extends FormState {
  email: string;
  message: string;
  isSuccessShown: boolean;
  /**
   * Empty while there is nothing to report; closing the problem box empties it again.
   */
  errorMessage: string;
}

const getLabel = labelsOf('giftCardShareScreen-');

/** Has the server send an e-gift card to somebody, with a message. */
class GiftCardShare extends FormScreen<FormProps<'giftCardShare'>, GiftCardShareState>(
  'giftCardShare',
) {
  /**
   * Has to give `isModalSpinnerVisible` as well, since this object replaces the state of the base
   * class. Nothing else in this class sets that flag.
   */
  override state: GiftCardShareState = {
    email: '',
    message: '',
    isSuccessShown: false,
    errorMessage: '',
    isModalSpinnerVisible: false,
  };

  /**
   * An arrow property, so that it keeps its `this` when the button gets it as a bare `onPress`.
   */
  private share = () => {
    const { dispatch, giftCard, updateLostFocusParent } = this.props;
    // Read once at the press: typing that still comes in while the request runs doesn't change
    // what is sent.
    const { email, message } = this.state;
    Keyboard.dismiss();
    this.submit({
      request: async () => {
        // Awaited, so that a refused request throws here and skips the call to the parent below.
        await dispatch(GiftCardActions.ActionCreator.shareGiftCard(giftCard.Id, email, message));
        // At once: the back button, too, must not lead to a card that still looks pending.
        updateLostFocusParent();
      },
      onSuccess: () => this.setState({ isSuccessShown: true }),
      // Only the message is set, so the email and the text stay in their fields for another try.
      onFailure: (failure) => this.setState({ errorMessage: explainRefusedCard(failure) }),
    });
  };

  /**
   * Runs from the cross of the success notice. The notice is closed here because, with a close
   * handler given, the box leaves that to its owner.
   */
  private finish = () => {
    this.setState({ isSuccessShown: false });
    this.props.navigator.back();
  };

  override render() {
    // Success and failure have a box each. The success box gets no `redeemButtonOnClick`, and
    // therefore shows no confirm button.
    const { isSuccessShown, errorMessage, isModalSpinnerVisible } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('giftCardShare', {
          title: getLabel('title'),
          backIconStyle: BackIconStyle.CLOSE,
          onBackPress: this.goBack,
        })}
        bottomComponents={
          <>
            <GiftCardRedeemModal
              isOpen={isSuccessShown}
              title={getLabel('titleModal')}
              desc={getLabel('descModal')}
              closeButtonOnClick={this.finish}
            />
            <ProblemModal
              message={errorMessage}
              onClose={() => this.setState({ errorMessage: '' })}
            />
            <FullScreenSpinner visible={isModalSpinnerVisible} />
          </>
        }
      >
        <AwareKbScrollView isActiveScene={this.isActive} isKeyboardOverlapTarBar>
          {this.renderForm()}
        </AwareKbScrollView>
      </NavScene>
    );
  }

  private renderForm() {
    const { giftCard } = this.props;
    const style = ProfileDetailStyleFactory.getStyle();
    // One line of label and value. The label is nested in the outer text, so the two flow and wrap
    // together.
    const renderFact = (name: string, value: string) => (
      <CvnText style={[style.text, style.block]}>
        <CvnText style={style.strong}>{getLabel(name)}</CvnText>
        {'  ' + value}
      </CvnText>
    );
    return (
      <View style={style.form}>
        {renderFact('uniqueCode', getText(giftCard.Code))}
        {renderFact('value', formatCardValue(giftCard.RedemptionValue))}
        <CvnTextField
          title={getLabel('recipient')}
          keyboardType="email-address"
          showDeleteButton
          textInputProps={{
            value: this.state.email,
            onChangeText: (email) => this.setState({ email }),
          }}
        />
        <View style={style.titleRow}>
          <CvnText style={style.title}>{getLabel('personalMessage')}</CvnText>
          <CvnText style={style.optional}>{getLabel('optional')}</CvnText>
        </View>
        <CvnTextField
          accessibilityLabel={getLabel('personalMessage')}
          showDeleteButton
          inputTextStyle={style.messageField}
          textInputProps={{
            multiline: true,
            value: this.state.message,
            // `setState` merges, so typing in one field leaves the other as it is.
            onChangeText: (message) => this.setState({ message }),
          }}
        />
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          buttonStyle={style.button}
          buttonText={getLabel('shareButton')}
          onPress={this.share}
        />
        <CvnText style={style.note}>{getLabel('descLineOne')}</CvnText>
        <CvnText style={style.note}>{getLabel('descLineTwo')}</CvnText>
      </View>
    );
  }
}

/**
 * `connect` without arguments passes `dispatch` as a prop, which `share` needs, and doesn't
 * subscribe the screen to the store.
 */
export const GiftCardShareScreen = connect()(GiftCardShare);
