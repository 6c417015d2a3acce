import type { ReactNode, Ref } from 'react';
import { Image, type ImageSourcePropType, useWindowDimensions, View } from 'react-native';
import { AlertModal } from '../../ui/boxes/AlertModal';
import { AlertModalStyleFactory } from '../../ui/boxes/AlertModalStyleFactory';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { HighlightButtonStyleFactory } from '../../ui/buttons/HighlightButtonStyleFactory';
import { CvnText } from '../../ui/text/CvnText';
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
  const { ref, height, icon = TICK, title, buttonText, onButtonPress, onClosed, children } = props;
  const { width } = AlertModalStyleFactory.getStyle(useWindowDimensions().width).generalModal
    .styles;
  const { dialog } = AccountStyleFactory.getStyle();
  const { tabBar, tabBarCell } = HighlightButtonStyleFactory.getStyle();
  return (
    <AlertModal
      ref={ref}
      modalStyle={{ width, height: 'auto', minHeight: height }}
      containerContentStyle={dialog.content}
      touchToClose={false}
      showCloseButton
      onClosed={onClosed}
      accessibilityLabel={title}
    >
      <View style={dialog.body}>
        <Image source={icon} style={dialog.icon} resizeMode="contain" />
        <CvnText style={dialog.title} role="heading">
          {title}
        </CvnText>
        {children}
      </View>
      {/* Another text is another button, which the last press hasn't locked. */}
      <CvnCtaButton
        key={buttonText}
        type={CvnCtaButton.type.black}
        buttonStyle={[tabBarCell.active.styles, { height: tabBar.styles.height }]}
        buttonText={buttonText}
        onPress={onButtonPress}
      />
    </AlertModal>
  );
}
