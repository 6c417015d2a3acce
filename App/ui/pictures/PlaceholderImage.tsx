/*
 * Draws the placeholder and the real picture on top of each other, the picture at opacity 0 so
 * that it can load unseen. Its load event starts a timer, which removes the placeholder and fades
 * the picture in. A changed address first stops the old download, then resets timer, opacity and
 * state for the next round.
 */
import { Component, createRef } from 'react';
import { Animated, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from './Picture';
import type { PictureProps } from './PictureProps';
import { PlaceholderImageStyleFactory } from './PlaceholderImageStyleFactory';
import { stopLoading } from './stopLoading';

const PLACEHOLDER = require('../../res/images/placeholder.png');
const SHOW_AFTER_MS = 500;
const FADE_IN_MS = 250;

interface PlaceholderImageProps extends PictureProps {
  placeHolderImageSource?: PictureProps['source'];
}

/** The picture's address, by which a list's reused cell tells that it got another one. */
function getAddress({ source }: PictureProps) {
  // Comparing addresses and not objects keeps a parent that passes a new `{ uri }` on each render
  // from restarting the cycle.
  return typeof source === 'object' ? source?.uri : source;
}

/** Shows a placeholder until half a second after the picture has loaded, then fades it in. */
export class PlaceholderImage extends Component<PlaceholderImageProps, { isLoaded: boolean }> {
  override state = { isLoaded: false };

  private placeholder = this.props.placeHolderImageSource ?? PLACEHOLDER;
  private opacity = new Animated.Value(0);
  private picture = createRef<View>();
  private timer?: ReturnType<typeof setTimeout>;

  override getSnapshotBeforeUpdate(prevProps: PlaceholderImageProps) {
    // This runs before the update reaches the page. In `componentDidUpdate` the elements could
    // already hold the new address, and the new download would be stopped.
    if (getAddress(prevProps) !== getAddress(this.props)) {
      stopLoading(this.picture.current);
    }
    return null;
  }

  override componentDidUpdate(prevProps: PlaceholderImageProps) {
    // `startAgain` sets state and so causes another update; there the addresses are equal, which
    // ends the loop.
    if (getAddress(prevProps) !== getAddress(this.props)) {
      this.startAgain();
    }
  }

  override componentWillUnmount() {
    clearTimeout(this.timer);
    this.opacity.stopAnimation();
    stopLoading(this.picture.current);
  }

  private startAgain() {
    // A timer left from the previous picture would remove the placeholder before the new one has
    // come.
    clearTimeout(this.timer);
    this.opacity.setValue(0);
    this.setState({ isLoaded: false });
  }

  private handleLoad = () => {
    // A second load event restarts the wait: with loads at 0 and 300 ms the picture appears at 800
    // ms.
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.setState({ isLoaded: true });
      Animated.timing(this.opacity, {
        toValue: 1,
        duration: FADE_IN_MS,
        useNativeDriver: Platform.OS !== 'web',
      }).start();
    }, SHOW_AFTER_MS);
    this.props.onLoad?.();
  };

  override render() {
    const { style } = this.props;
    // A copy, since props must not be changed by the `delete` below.
    const picture = { ...this.props };
    delete picture.placeHolderImageSource;
    const table = PlaceholderImageStyleFactory.getStyle();
    const { width, height } = (StyleSheet.flatten(style) ?? {}) as ViewStyle;
    const isSized = width !== undefined && height !== undefined;
    return (
      <View style={table.styles}>
        <View style={[style as ViewStyle, table.frame, isSized ? table._sized : table._unsized]}>
          {!this.state.isLoaded && (
            <Picture
              {...picture}
              source={this.placeholder}
              // Our mark is shown whole, also where a wide banner is cropped.
              contentFit={this.placeholder === PLACEHOLDER ? 'contain' : picture.contentFit}
              style={table.fill}
              alt=""
            />
          )}
          <Animated.View ref={this.picture} style={[table.fill, { opacity: this.opacity }]}>
            <Picture {...picture} style={table.fill} onLoad={this.handleLoad} />
          </Animated.View>
        </View>
      </View>
    );
  }
}
