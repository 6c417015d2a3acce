/*
 * Draws a full page with a notice, a list of changes and an optional button to an external link.
 * While it is mounted it keeps the tab bar hidden, and it brings the bar back when it goes away.
 * The texts and the link all come from props, and a missing one leaves out its part of the page.
 */
import { Component } from 'react';
import { Image, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { goToExternalLink } from '../../core/utils/links';
import type { ShowTab } from '../../shell/screen/SceneProps';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../ui/text/CvnText';
import { splitChanges } from '../logic/splitChanges';
import { ForceUpdateStyleFactory } from './ForceUpdateStyleFactory';

interface ForceUpdateViewProps {
  /** Lines, separated by ";". */
  changes?: string;
  ctaText?: string;
  ctaLink?: string;
  title?: string;
  subtitle?: string;
  showTab: ShowTab;
}

/**
 * Chosen once, when the module loads. Both paths are written out because the bundler needs a
 * literal in each require.
 */
const BACKGROUND = GridLayout.isTablet
  ? require('../../res/images/maintenance-bg-tablet.jpg')
  : require('../../res/images/maintenance-bg.jpg');

/** In place of the home page while the app must be updated or the shop is closed for a while. */
export class ForceUpdateView extends Component<ForceUpdateViewProps> {
  override componentDidMount() {
    this.hideTabBar();
  }

  /** The shell shows the bar whenever the home page gets the focus. */
  override componentDidUpdate() {
    this.hideTabBar();
  }

  /** The shop is open again. */
  override componentWillUnmount() {
    this.props.showTab(true, false);
  }

  /**
   * Called after mounting and after each update, so it also runs when the bar is hidden already.
   */
  private hideTabBar() {
    this.props.showTab(false, false);
  }

  override render() {
    // An empty title or subtitle gives null. With && the empty text itself would become a child of
    // the View, and React Native wants text inside a text component. The button needs both ctaText
    // and ctaLink, so a label without a target is never shown.
    const { changes, ctaText, ctaLink, title, subtitle } = this.props;
    const table = ForceUpdateStyleFactory.getStyle();
    return (
      <View style={table.styles}>
        <Image source={BACKGROUND} style={table.background.styles} resizeMode="cover" alt="" />
        {title ? (
          <CvnText style={table.title.styles} role="heading">
            {title}
          </CvnText>
        ) : null}
        {subtitle ? <CvnText style={table.subtitle.styles}>{subtitle}</CvnText> : null}
        {splitChanges(changes).map((line, index) => (
          <CvnText key={index} style={table.change.styles}>
            {line}
          </CvnText>
        ))}
        {ctaText && ctaLink ? (
          <CvnCtaButton
            type={CvnCtaButton.type.black}
            smallStyle
            buttonStyle={table.button.styles}
            buttonText={ctaText}
            onPress={() => void goToExternalLink(ctaLink)}
          />
        ) : null}
      </View>
    );
  }
}
