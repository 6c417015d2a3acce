import { CvnCtaButton } from '../../../../ui/buttons/CvnCtaButton';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';

interface ActionButtonProps {
  text: string;
  onPress: () => void;
  isWhite?: boolean;
  isEnabled?: boolean;
  /** One of two in a row. */
  isHalf?: boolean;
}

export function ActionButton({
  text,
  onPress,
  isWhite,
  isEnabled = true,
  isHalf,
}: ActionButtonProps) {
  const { actionButton } = SalesDetailStyleFactory.getStyle();
  return (
    <CvnCtaButton
      type={isWhite ? CvnCtaButton.type.white : CvnCtaButton.type.black}
      buttonDisabled={!isEnabled}
      // It only opens something, and may well be pressed again as soon as that is closed.
      clickLockTime={400}
      buttonStyle={[
        actionButton.styles,
        isHalf && actionButton.half,
        !isEnabled && !isWhite && actionButton._disabled,
      ]}
      buttonText={text}
      buttonTextStyle={[
        actionButton.text,
        !isEnabled && isWhite && actionButton._whiteDisabledText,
      ]}
      onPress={onPress}
    />
  );
}
