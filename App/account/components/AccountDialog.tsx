import type { ReactNode, Ref } from 'react';
import { type ImageSourcePropType } from 'react-native';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import { MessageBox } from '../../ui/boxes/MessageBox';
import { ActionBar } from '../../ui/buttons/ActionBar';
import { AccountStyleFactory } from './AccountStyleFactory';

const TICK = require('../../res/images/offer-submitted.png');

interface AccountDialogProps {
  ref: Ref<AlertModal>;
  /** The box grows beyond it where a language needs more lines. */
  height: number;
  icon?: ImageSourcePropType;
  title: string;
  buttonText: string;
  onButtonPress: () => void;
  onClosed: () => void;
  children: ReactNode;
}

/** An icon, a title and what follows them, above one black button. */
export function AccountDialog(props: AccountDialogProps) {
  const { icon = TICK, buttonText, onButtonPress, children, ...box } = props;
  const { content, body, icon: picture, title } = AccountStyleFactory.getStyle().dialog;
  return (
    <MessageBox
      {...box}
      picture={icon}
      look={{ container: content, content: body, picture, title }}
      body={children}
      footer={<ActionBar main={{ text: buttonText, onPress: onButtonPress }} />}
    />
  );
}
