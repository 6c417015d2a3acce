import { LinearGradient } from 'expo-linear-gradient';
import { Component, createRef } from 'react';
import { type LayoutChangeEvent, type LayoutRectangle, ScrollView, View } from 'react-native';
import { connect } from 'react-redux';
import type { MenuItem } from '../../core/common/types/Product';
import { useWindowSize } from '../../core/common/windowSize';
import type { RootState } from '../../core/store/types';
import { EntryGap, MainMenuBarStyleFactory } from './MainMenuBarStyleFactory';
import { buildMainMenuEntries, buildMainMenuRoute, type MainMenuEntry } from './mainMenuEntries';
import { MainMenuLink } from './MainMenuLink';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

interface MainMenuBarProps {
  /** The link of the listing on screen. */
  titleUrl?: string;
  navigator: NavigationDelegate;
  /** Absent until the menu has been loaded. */
  menuList?: MenuItem[];
}

const BLACK = ['#22222200', '#000000ff'] as const;

/** The main menu as a strip in the tablets' bar, with the current listing lit and in the middle. */
class MainMenuStrip extends Component<MainMenuBarProps & { windowWidth: number }> {
  private list = createRef<ScrollView>();
  private stripWidth = 0;
  /** Where each entry's text has its middle, by link. */
  private middles = new Map<string, number>();

  override componentDidUpdate(prevProps: MainMenuBarProps) {
    if (prevProps.titleUrl !== this.props.titleUrl) {
      this.centreSelected(true);
    }
  }

  private onListLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    this.stripWidth = nativeEvent.layout.width;
    this.centreSelected();
  };

  private onEntryLayout = ({ mobileLink }: MainMenuEntry, { x, width }: LayoutRectangle) => {
    this.middles.set(mobileLink, x + (width - EntryGap) / 2);
    this.centreSelected();
  };

  /** Waits until all entries are measured: those that are still to come move the others. */
  private centreSelected(isAnimated = false) {
    const links = buildMainMenuEntries(this.props.menuList).map(({ mobileLink }) => mobileLink);
    const middle = this.middles.get(this.props.titleUrl ?? '');
    if (middle && this.stripWidth && links.every((link) => this.middles.has(link))) {
      this.list.current?.scrollTo({ x: middle - this.stripWidth / 2, animated: isAnimated });
    }
  }

  private openEntry = (entry: MainMenuEntry) => {
    const route = buildMainMenuRoute(entry);
    if (route) {
      this.props.navigator.go(route);
    }
  };

  override render() {
    const { menuList, titleUrl } = this.props;
    if (!menuList) {
      return <View />;
    }
    const table = MainMenuBarStyleFactory.getStyle(this.props.windowWidth);
    return (
      <View style={table.styles}>
        <ScrollView
          ref={this.list}
          style={table.list.styles}
          horizontal
          directionalLockEnabled
          showsHorizontalScrollIndicator={false}
          onLayout={this.onListLayout}
        >
          <View style={table.spacer.styles} />
          {buildMainMenuEntries(menuList).map((entry, index) => (
            <MainMenuLink
              key={index}
              entry={entry}
              isCurrent={entry.mobileLink === titleUrl}
              table={table.entry}
              onLayout={({ nativeEvent }) => this.onEntryLayout(entry, nativeEvent.layout)}
              onPress={this.openEntry}
            />
          ))}
          <View style={table.spacer.styles} />
        </ScrollView>
        <LinearGradient
          style={table.leftMask.styles}
          colors={[BLACK[1], BLACK[0]]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          pointerEvents="none"
        />
        <LinearGradient
          style={table.rightMask.styles}
          colors={BLACK}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          pointerEvents="none"
        />
      </View>
    );
  }
}

/** In another window all entries stand elsewhere: a new strip measures them anew. */
function FittedStrip(props: MainMenuBarProps) {
  const { width } = useWindowSize();
  return <MainMenuStrip key={width} {...props} windowWidth={width} />;
}

export const MainMenuBar = connect(({ mainMenuList, label }: RootState) => ({
  menuList: mainMenuList.menuList,
  label,
}))(FittedStrip);
