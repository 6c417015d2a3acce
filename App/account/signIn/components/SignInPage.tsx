/*
 * Frames a sign-in form with the photograph behind it, a title above it and a footer below. The
 * corner button comes after the scroll view, so it stays in place over content that scrolls. The
 * caller's overlays are drawn over both, and the spinner comes last so that it covers everything
 * while the page is busy.
 */
import type { ReactNode } from 'react';
import { Image, Keyboard, View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { useWindowSize } from '../../../core/common/windowSize';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { AwareKbScrollView } from '../../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../../ui/states/FullScreenSpinner';
import { CvnText } from '../../../ui/text/CvnText';
import { LoginStyleFactory } from './LoginStyleFactory';

/**
 * Chosen once, when the module loads. The bundler needs literal paths in `require`, so both
 * pictures are written out in full.
 */
const PHOTOGRAPH = GridLayout.isTablet
  ? require('../../../res/images/loginscreen-8877-a-tablet.jpg')
  : require('../../../res/images/loginscreen-8877-a.jpg');

/**
 * The keys also name the accessibility labels, so a new corner needs an icon here and a label
 * under the same key.
 */
const CORNER_ICONS = {
  back: require('../../../res/images/icon-nav-white-back.png'),
  close: require('../../../res/images/icon-nav-white-cancel.png'),
};

interface SignInPageProps {
  title: string;
  subtitle: string;
  corner?: keyof typeof CORNER_ICONS;
  onCornerPress: () => void;
  isBusy: boolean;
  isActiveScene: () => boolean;
  footer?: ReactNode;
  /** Pickers and boxes. */
  overlays?: ReactNode;
  children: ReactNode;
}

/** A form in front of the photograph, without a navigation bar. */
export function SignInPage(props: SignInPageProps) {
  const { title, subtitle, corner = 'back', onCornerPress, footer } = props;
  // Asked for on every drawing, so that the styles go with the window's present width.
  const style = LoginStyleFactory.getStyle(useWindowSize().width);
  return (
    <View style={style.page}>
      <Image source={PHOTOGRAPH} style={style.photograph} resizeMode="cover" />
      <AwareKbScrollView
        isActiveScene={props.isActiveScene}
        contentContainerStyle={style.scrollContent}
        showsVerticalScrollIndicator={false}
      >
        <View style={style.centre}>
          <CvnText style={style.title} role="heading">
            {title}
          </CvnText>
          <CvnText style={style.subtitle}>{subtitle}</CvnText>
          {props.children}
        </View>
        <View style={style.footer}>{footer}</View>
      </AwareKbScrollView>
      <TouchSurface
        style={style.corner.styles}
        onPress={() => {
          // The keyboard goes first, so that it isn't left open over whatever the corner leads to.
          Keyboard.dismiss();
          onCornerPress();
        }}
        role="button"
        accessibilityLabel={getAccessibilityLabel(corner)}
      >
        <Image source={CORNER_ICONS[corner]} style={style.corner.icon} resizeMode="contain" />
      </TouchSurface>
      {props.overlays}
      <FullScreenSpinner visible={props.isBusy} />
    </View>
  );
}
