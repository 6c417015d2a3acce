/*
 * Draws the top of the credit page: a banner picture, the total, a line for what expires soon, and
 * below them whatever the screen passes as children. The figures arrive as texts, so nothing is
 * calculated here. A PendingExpiry of 0 from the server has become an empty string by then and
 * drops its line, icon included, while 50 is drawn as "50" followed by the label.
 */
import type { ReactNode } from 'react';
import { Image, View, type ViewProps } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import type { CreditHistory } from '../requests/CreditService';
import { CreditStyleFactory } from './CreditStyleFactory';

/**
 * Both paths are written out in full because the bundler resolves require from literal strings.
 */
const BANNER = GridLayout.isTablet
  ? require('../../../res/images/credits-banner-tablet.jpg')
  : require('../../../res/images/credits-banner.jpg');

/**
 * onLayout goes to the outermost view, so the height it reports includes the children, such as the
 * redeem card.
 */
interface CreditHeaderProps extends Pick<ViewProps, 'onLayout'> {
  credits: CreditHistory;
  children?: ReactNode;
}

/** The balance, and what of it expires soon. */
export function CreditHeader({ credits, onLayout, children }: CreditHeaderProps) {
  const { header } = CreditStyleFactory.getStyle();
  return (
    <View style={header.styles} onLayout={onLayout}>
      <Image source={BANNER} style={header.picture} resizeMode="cover" />
      <View style={header.figures}>
        <CvnText style={header.label}>
          {LabelStore.getLabelWithKey('creditScreen-availableCredits')}
        </CvnText>
        <View style={header.line}>
          <Image
            source={require('../../../res/images/dollar-black-large.png')}
            style={header.totalIcon}
          />
          <CvnText style={header.total}>{credits.TotalCredits}</CvnText>
        </View>
        {credits.PendingExpiry !== '' && (
          <View style={header.line}>
            <Image source={require('../../../res/images/dollar-red.png')} />
            <CvnText style={header.expiring}>
              {`${credits.PendingExpiry} ${LabelStore.getLabelWithKey('creditScreen-isExpiringSoon')}`}
            </CvnText>
          </View>
        )}
      </View>
      {children}
    </View>
  );
}
