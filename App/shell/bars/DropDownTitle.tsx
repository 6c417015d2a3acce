/*
 * Shows a title in capitals on a single line, with an arrow beside it if it opens a menu. Title
 * and hasArrow come as props, while the arrow's direction is the component's own state, which the
 * owner changes by calling setArrowUp through a ref.
 */
import { Component } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';
import { CvnText } from '../../ui/text/CvnText';

const ARROW_DOWN = require('../../res/images/icon-nav-dropdown-light.png');
const ARROW_UP = require('../../res/images/icon-nav-dropdown-light-up.png');

interface DropDownTitleProps {
  title?: string;
  /** Whether the title opens a menu. */
  hasArrow: boolean;
}

/** The title of the phones' listings, under which the main menu opens. */
export class DropDownTitle extends Component<DropDownTitleProps, { isArrowUp: boolean }> {
  override state = { isArrowUp: false };

  /** Up while the menu is open. */
  setArrowUp = (isArrowUp: boolean) => {
    // Repeated calls with the same value cause no further render.
    if (isArrowUp !== this.state.isArrowUp) {
      this.setState({ isArrowUp });
    }
  };

  override render() {
    const { title = '', hasArrow } = this.props;
    return (
      <View style={styles.row}>
        <CvnText style={styles.text} numberOfLines={1}>
          {title.toLocaleUpperCase()}
        </CvnText>
        {hasArrow && (
          <Image source={this.state.isArrowUp ? ARROW_UP : ARROW_DOWN} style={styles.arrow} />
        )}
      </View>
    );
  }
}

/**
 * Only render reads these, after the module has loaded, so they can stand below the class. The
 * text may shrink, which keeps the arrow in the row beside a long title.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { ...Colors.white, ...Texts.Lato_16_900, letterSpacing: 1, flexShrink: 1 },
  arrow: { marginLeft: 5, top: 1 },
});
