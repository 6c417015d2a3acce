/*
 * Offers the sign-in methods other than the one on screen. The country has a say in mobile and
 * Facebook, the platform in Facebook and Apple, and the active method settles whether the e-mail
 * or the mobile button may appear. Presses are handed to the parent, except that the Facebook
 * button first fetches a token and hands over that. With e-mail active the whole row can drop out.
 */
import { Image, Platform, View } from 'react-native';
import type { Country } from '../../../core/common/types/Configuration';
import { AppleAuthentication } from '../../../core/platform/AppleAuthentication';
import { type FacebookAccessToken, hasFacebookLogin } from '../../../core/platform/facebookLogin';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { SignInMethod, type SignInMethodCode } from '../../logic/SignInMethod';
import { isShowFbLogin, isShowMobileNumberLogin } from '../logic/signInRules';
import { CvnFBLoginButton } from './CvnFBLoginButton';
import { CvnFBLoginButtonStyleFactory } from './CvnFBLoginButtonStyleFactory';
import { getLoginLabel } from './formParts';
import { LoginMethodButton } from './LoginMethodButton';
import { LoginStyleFactory } from './LoginStyleFactory';

const MOBILE_ICON = require('../../../res/images/icon-login-mobile.png');
const EMAIL_ICON = require('../../../res/images/icon-login-email.png');
const APPLE_ICON = require('../../../res/images/icon-login-apple.png');

/** None of the call-to-action looks, only its lock against a second press. */
const PLAIN_BUTTON = 0;

interface LoginMethodRowProps {
  /**
   * Changes only the wording on the divider, not the choice of buttons.
   */
  loginView: boolean;
  activeMethod: SignInMethodCode;
  country: Country | null;
  /**
   * Receives the method to switch to, not the one that is active.
   */
  onMethodPress: (method: SignInMethodCode) => void;
  onFacebookToken: (token: FacebookAccessToken) => void;
  onFacebookFail: (error?: unknown) => void;
  onApplePress: () => void;
}

/**
 * Borrows the content look so that it matches the LoginMethodButtons beside it, though it is built
 * on CvnCtaButton for the lock.
 */
function AppleButton({ onPress }: { onPress: () => void }) {
  const { content } = CvnFBLoginButtonStyleFactory.getStyle();
  return (
    <CvnCtaButton type={PLAIN_BUTTON} buttonStyle={content.styles} onPress={onPress}>
      <Image source={APPLE_ICON} style={content.image} />
      <CvnText style={content.text}>Apple</CvnText>
    </CvnCtaButton>
  );
}

/** The other ways in that the country and the device offer. */
export function LoginMethodRow(props: LoginMethodRowProps) {
  const { loginView, activeMethod, country, onMethodPress } = props;
  const countryCode = country?.IsoCode ?? '';
  // Anything but e-mail is treated as the mobile view, which gets the e-mail button in place of
  // the mobile one.
  const isEmail = activeMethod === SignInMethod.email;
  // China signs in by mobile number even where it can't register that way.
  const hasMobile = isShowMobileNumberLogin(country) || countryCode === 'CN';
  // Both have to agree: the login must be available to the app and shown for the country.
  const hasFacebook = hasFacebookLogin && isShowFbLogin(countryCode);
  const hasApple = AppleAuthentication.isFeatureActive();
  const hasOtherWays = isShowFbLogin(countryCode) && (hasFacebook || hasApple);
  // Returning here takes the divider away together with the buttons. The mobile view never stops
  // at this line, as its e-mail button is there to show.
  if (isEmail && !isShowMobileNumberLogin(country) && !hasOtherWays) {
    return null;
  }
  // Made once and placed in one of two slots. On iOS the order is Facebook, mobile or e-mail,
  // Apple; elsewhere mobile or e-mail comes first and Facebook second. Without Facebook this is
  // false, which React leaves out.
  const facebook = hasFacebook && (
    <CvnFBLoginButton onSuccess={props.onFacebookToken} onFail={props.onFacebookFail} />
  );
  const { methods } = LoginStyleFactory.getStyle();
  const isIos = Platform.OS === 'ios';
  return (
    <>
      <View style={methods.divider}>
        <View style={methods.line} />
        <CvnText style={methods.text}>{getLoginLabel(loginView ? 'or' : 'orRegister')}</CvnText>
        <View style={methods.line} />
      </View>
      <View style={methods.row}>
        {isIos && facebook}
        {isEmail && hasMobile && (
          <LoginMethodButton
            text={getLoginLabel('mobileNumber')}
            image={MOBILE_ICON}
            onPress={() => onMethodPress(SignInMethod.mobile)}
          />
        )}
        {!isEmail && (
          <LoginMethodButton
            text={getLoginLabel('emailAddress')}
            image={EMAIL_ICON}
            onPress={() => onMethodPress(SignInMethod.email)}
          />
        )}
        {!isIos && facebook}
        {hasApple && <AppleButton onPress={props.onApplePress} />}
      </View>
    </>
  );
}
