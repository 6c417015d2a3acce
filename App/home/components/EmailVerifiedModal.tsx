import { Image, useWindowDimensions, View } from 'react-native';
import { labelsOf } from '../../localisation/LabelStore';
import { AlertModal } from '../../ui/boxes/AlertModal';
import { AlertModalStyleFactory } from '../../ui/boxes/AlertModalStyleFactory';
import { CvnText } from '../../ui/text/CvnText';
import { EmailVerifiedModalStyleFactory } from './EmailVerifiedModalStyleFactory';

interface EmailVerifiedModalProps {
  isOpen: boolean;
  /** What the server says when the link didn't verify the address. */
  error: string;
  onClosed: () => void;
}

/** Tells how the link of a verification e-mail ended. */
export function EmailVerifiedModal({ isOpen, error, onClosed }: EmailVerifiedModalProps) {
  const { width } = useWindowDimensions();
  const style = EmailVerifiedModalStyleFactory.getStyle();
  const getLabel = labelsOf('homeScreen-');
  const title = getLabel(error ? 'emailVerificationFailed' : 'emailVerifiedTitle');
  return (
    <AlertModal
      isOpen={isOpen}
      modalStyle={AlertModalStyleFactory.getStyle(width).generalModal.styles}
      touchToClose={false}
      showCloseButton
      onClosed={onClosed}
      accessibilityLabel={title}
    >
      <View style={style.styles}>
        <Image
          source={
            error
              ? require('../../res/images/icon-sad-shopping-bag.png')
              : require('../../res/images/offer-submitted.png')
          }
          style={style.icon}
          resizeMode="contain"
          alt=""
        />
        <CvnText style={style.title} role="heading">
          {title}
        </CvnText>
        <CvnText style={style.description}>{error || getLabel('emailVerifiedDescription')}</CvnText>
      </View>
    </AlertModal>
  );
}
