/*
 * Runs a dialog in two steps, both steered by the parent. First it collects a password and hands
 * it over through `onSubmit`; the parent then either passes `errors`, which appear under the
 * field, or sets `isConfirmed`, which swaps the form for a confirmation. The typed password is the
 * only state kept here.
 */
import { type RefObject, useState } from 'react';
import { Keyboard } from 'react-native';
import { Colors } from '../../../core/common/styleTokens';
import type { ApiErrorEntry } from '../../../core/common/types/ApiError';
import type { AlertModal } from '../../../ui/boxes/AlertModal';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../ui/text/CvnText';
import { AccountDialog } from '../../components/AccountDialog';
import { AccountStyleFactory } from '../../components/AccountStyleFactory';
import { TextLink } from '../../components/TextLink';
import { TrimmedInput } from '../../components/TrimmedInput';
import { getProfileLabel } from '../logic/getProfileLabel';
import { ProfileStyleFactory } from './ProfileStyleFactory';

const FINGERPRINT = require('../../../res/images/icon-fingerprint-red.png');

interface QuickSignInModalProps {
  /**
   * Owned by the parent, which gets hold of the dialog through it.
   */
  ref: RefObject<AlertModal | null>;
  /** The e-mail address or the mobile number that the member signs in with. */
  username: string;
  /**
   * False shows the password form, true the confirmation; `errors` are shown only in the form.
   */
  isConfirmed: boolean;
  /**
   * An empty list means no error. Any entry marks the field, shows the message and raises the
   * dialog from 300 to 330 to make room for it.
   */
  errors: ApiErrorEntry[];
  /**
   * Gets the text held in the state at the time of the press, which may still be empty.
   */
  onSubmit: (password: string) => void;
  onForgotPassword: () => void;
  onFinish: () => void;
  onClosed: () => void;
}

/** Asks for the password that a finger is to stand in for, then says that it does. */
export function QuickSignInModal(props: QuickSignInModalProps) {
  const { ref, errors } = props;
  const [password, setPassword] = useState('');
  const { dialog } = AccountStyleFactory.getStyle();
  const hasErrors = errors.length > 0;
  // The component can stay mounted while its dialog is closed, so the password is cleared here;
  // otherwise it would still be in the field at the next opening. The parent is told afterwards.
  const onClosed = () => {
    setPassword('');
    props.onClosed();
  };

  // Both branches return an AccountDialog at the same place in the tree, so React updates the one
  // dialog instead of mounting another, and `ref` stays attached when the step changes.
  if (props.isConfirmed) {
    return (
      <AccountDialog
        ref={ref}
        height={254}
        icon={FINGERPRINT}
        title={getProfileLabel('fingerprintLogin').toUpperCase()}
        buttonText={getProfileLabel('ok')}
        onButtonPress={props.onFinish}
        onClosed={onClosed}
      >
        <CvnText style={dialog.text}>{getProfileLabel('descFingerprintAuthenticated')}</CvnText>
      </AccountDialog>
    );
  }
  return (
    <AccountDialog
      ref={ref}
      height={hasErrors ? 330 : 300}
      title={getProfileLabel('authentication')}
      buttonText={getProfileLabel('submit')}
      onButtonPress={() => props.onSubmit(password)}
      onClosed={onClosed}
    >
      <CvnText style={dialog.quiet}>{getProfileLabel('description')}</CvnText>
      <CvnText style={dialog.strong}>{props.username}</CvnText>
      <TrimmedInput
        type="password"
        style={ProfileStyleFactory.getStyle().passwordField}
        defaultStyle={{ placeholderTextColor: Colors.lightGrey.color }}
        placeholder={getProfileLabel('password')}
        value={password}
        isError={hasErrors}
        onChangeText={setPassword}
      />
      {hasErrors && <ErrorMessage error={{ Errors: errors }} />}
      <TextLink
        text={getProfileLabel('forgotPassword')}
        onPress={() => {
          // The keyboard is put away before the parent takes over, so it doesn't stay up over
          // whatever comes next.
          Keyboard.dismiss();
          props.onForgotPassword();
        }}
      />
    </AccountDialog>
  );
}
