/*
 * Shows a banner with two lines of text and two buttons for a visitor who isn't signed in. Both
 * buttons open the same `login` scene; registering differs only in passing `loginView: false`.
 */
import { Image, View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { useWindowSize } from '../../../core/common/windowSize';
import type { SceneProps } from '../../../shell/screen/SceneProps';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { getProfileLabel } from '../logic/getProfileLabel';
import { ProfileStyleFactory } from './ProfileStyleFactory';

/**
 * The picture is chosen once, when the module loads. Each `require` has its own literal path
 * because the React Native bundler resolves images at build time and can't follow a computed one.
 */
const PICTURE = GridLayout.isTablet
  ? require('../../../res/images/tablet-pre-login.jpg')
  : require('../../../res/images/pre-login-banner.png');

/** Invites a guest to register or to sign in. */
export function GuestHeader({ navigator }: Pick<SceneProps, 'navigator'>) {
  // The button width is derived from the window's, so the size comes from a hook and the header is
  // laid out again when the window changes.
  const { guestHeader, picture, headerButton } = ProfileStyleFactory.getStyle(
    useWindowSize().width,
  );
  return (
    <View style={guestHeader.styles}>
      <Image source={PICTURE} style={picture} resizeMode="cover" />
      <CvnText style={guestHeader.title}>{getProfileLabel('guestTitleLine1')}</CvnText>
      <CvnText style={guestHeader.subtitle}>{getProfileLabel('guestTitleLine2')}</CvnText>
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        buttonStyle={headerButton}
        buttonText={getProfileLabel('register')}
        onPress={() => navigator.go({ name: 'login', loginView: false })}
      />
      <CvnCtaButton
        type={CvnCtaButton.type.white}
        buttonStyle={headerButton}
        buttonText={getProfileLabel('signin')}
        onPress={() => navigator.go({ name: 'login' })}
      />
    </View>
  );
}
