/*
 * Lays two pictures over each other in one frame: a placeholder, drawn while `isLoaded` is false,
 * and the real picture, whose opacity starts at 0. The load event starts a timer, and the timer
 * takes the placeholder away and begins the fade. Another address in the props puts both layers
 * back to their start, so one mounted instance can serve several pictures in turn.
 */
import { Image, type ImageProps, type ImageSource } from 'expo-image';
import { Component } from 'react';
import { Animated, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlaceholderImageStyleFactory } from './PlaceholderImageStyleFactory';

const PLACEHOLDER = require('../res/images/placeholder.png');
const SHOW_AFTER_MS = 500;
const FADE_IN_MS = 250;

interface PlaceholderImageProps extends ImageProps {
  placeHolderImageSource?: ImageProps['source'];
}

/** The picture's address, by which a list's reused cell tells that it got another one. */
function getAddress({ source }: ImageProps) {
  // An object counts by its `uri`, so a new object with the same address doesn't start the wait
  // again. A number from `require` counts by itself.
  return typeof source === 'object' && source ? (source as ImageSource).uri : source;
}

/** Shows a placeholder until half a second after the picture has loaded, then fades it in. */
export class PlaceholderImage extends Component<PlaceholderImageProps, { isLoaded: boolean }> {
  override state = { isLoaded: false };

  /**
   * Read once, when the instance is made: a later change of the prop has no effect.
   */
  private placeholder = this.props.placeHolderImageSource ?? PLACEHOLDER;
  private opacity = new Animated.Value(0);
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidUpdate(prevProps: PlaceholderImageProps) {
    if (getAddress(prevProps) !== getAddress(this.props)) {
      this.startAgain();
    }
  }

  override componentWillUnmount() {
    clearTimeout(this.timer);
    this.opacity.stopAnimation();
  }

  private startAgain() {
    // Otherwise the former picture's timer would reveal the new one before it has loaded.
    clearTimeout(this.timer);
    this.opacity.setValue(0);
    this.setState({ isLoaded: false });
  }

  private handleLoad: ImageProps['onLoad'] = (event) => {
    // A second load event starts the wait anew. Loads at 0 and 200 ms begin the fade at 700 ms,
    // and it ends at 950 ms.
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.setState({ isLoaded: true });
      Animated.timing(this.opacity, {
        toValue: 1,
        duration: FADE_IN_MS,
        useNativeDriver: Platform.OS !== 'web',
      }).start();
    }, SHOW_AFTER_MS);
    this.props.onLoad?.(event);
  };

  override render() {
    const { style } = this.props;
    const imageProps = { ...this.props, placeHolderImageSource: undefined };
    const table = PlaceholderImageStyleFactory.getStyle();
    const { width, height } = (StyleSheet.flatten(style) ?? {}) as ViewStyle;
    // Both must be given: a width alone still counts as unsized.
    const isSized = width !== undefined && height !== undefined;
    return (
      <View style={table.styles}>
        <View style={[style as ViewStyle, table.frame, isSized ? table._sized : table._unsized]}>
          {!this.state.isLoaded && (
            <Image
              {...imageProps}
              source={this.placeholder}
              style={table.fill}
              transition={0}
              accessible={false}
              alt=""
            />
          )}
          <Animated.View style={[table.fill, { opacity: this.opacity }]}>
            <Image
              {...imageProps}
              style={table.fill}
              transition={0}
              // Drops the former picture at once, loaded or not: reused cells would gather them.
              recyclingKey={String(getAddress(this.props))}
              onLoad={this.handleLoad}
            />
          </Animated.View>
        </View>
      </View>
    );
  }
}
