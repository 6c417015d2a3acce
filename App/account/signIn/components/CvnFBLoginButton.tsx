/*
 * Signs in to Facebook on a press and reports through optional callbacks. The token and the e-mail
 * address come from two separate calls, each with its own pair of callbacks for success and
 * failure, so a parent can have the token before the address is known.
 */
import { Component } from 'react';
import { oneAtATime } from '../../../core/common/oneAtATime';
import { type FacebookAccessToken, fetchEmail, logIn } from '../../../core/platform/facebookLogin';
import { LoginMethodButton } from './LoginMethodButton';

const ICON = require('../../../res/images/icon-login-facebook.png');

interface CvnFBLoginButtonProps {
  /**
   * Left out, the login asks for the e-mail permission alone.
   */
  readPermissions?: string[];
  barButton?: boolean;
  onSuccess?: (token: FacebookAccessToken) => void;
  /** Without an error when the user has cancelled the dialog. */
  onFail?: (error?: unknown) => void;
  onSuccessGetUserData?: (email?: string) => void;
  onFailGetUserData?: (error: unknown) => void;
}

/** Asks Facebook for a token, and then for the user's e-mail address. */
export class CvnFBLoginButton extends Component<CvnFBLoginButtonProps> {
  private _doFBLogin = oneAtATime(async () => {
    try {
      const token = await logIn(this.props.readPermissions ?? ['email']);
      if (token) {
        this.props.onSuccess?.(token);
      } else {
        this.props.onFail?.();
      }
    } catch (error) {
      this.props.onFail?.(error);
      // Ends the attempt, so a login that threw is not followed by a request for the address.
      return;
    }
    // Not awaited: the press counts as handled once this call is under way, and the second
    // callback takes care of a rejection.
    void fetchEmail().then(
      (email) => this.props.onSuccessGetUserData?.(email),
      (error: unknown) => this.props.onFailGetUserData?.(error),
    );
  });

  override render() {
    const { barButton } = this.props;
    return (
      <LoginMethodButton
        look={barButton ? 'bar' : 'content'}
        text={barButton ? 'LINK IT WITH FACEBOOK' : 'Facebook'}
        image={ICON}
        onPress={this._doFBLogin}
      />
    );
  }
}
