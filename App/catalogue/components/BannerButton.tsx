/*
 * Sets up a CvnCtaButton for banners, with fixed settings and the caller's title, handler and
 * styles.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { BannerButtonStyleFactory } from './BannerButtonStyleFactory';

interface BannerButtonProps {
  title: string;
  onPress: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
}

/** The looks come from the caller alone. */
const OWN_LOOKS = 0;
/**
 * In milliseconds, handed to the button as its click lock time.
 */
const LOCK_MS = 1000;

/** The small call-to-action of the home page's banners. */
export function BannerButton({ title, onPress, buttonStyle, buttonTextStyle }: BannerButtonProps) {
  // These are the base styles. The caller's come later in each array, so they win where both set
  // the same property.
  const style = BannerButtonStyleFactory.getStyle();
  return (
    <CvnCtaButton
      type={OWN_LOOKS}
      buttonText={title}
      buttonStyle={[style.styles, buttonStyle]}
      buttonTextStyle={[style.text, buttonTextStyle]}
      activeOpacity={1}
      clickLockTime={LOCK_MS}
      onPress={onPress}
    />
  );
}
