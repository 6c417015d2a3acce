/*
 * Draws the main menu as a horizontal strip and scrolls it to the entry whose link equals
 * titleUrl. The menu comes from the store through connect, the link and the navigator from the
 * parent. The list and its entries report their layouts separately, so each report tries to
 * centre, and the attempt takes effect only once everything has been measured. A later change of
 * titleUrl centres again, this time animated. A press turns the entry into a route for the
 * navigator.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Component, createRef } from 'react';
import { Dimensions, Pressable, ScrollView, View } from 'react-native';
import { connect } from 'react-redux';
import type { MenuItem } from '../core/common/types/Product';
import type { RootState } from '../core/store/types';
import { CvnText } from '../ui/CvnText';
import { MainMenuBarStyleFactory } from './MainMenuBarStyleFactory';
import { buildMainMenuEntries, buildMainMenuRoute, type MainMenuEntry } from './mainMenuEntries';
import type { NavigationDelegate } from './stack/NavigationDelegate';

interface MainMenuBarProps {
  /** The link of the listing on screen. */
  titleUrl?: string;
  navigator: NavigationDelegate;
  /** Absent until the menu has been loaded. */
  menuList?: MenuItem[];
}

interface Place {
  /** Counted from the spacer before the first entry. */
  index: number;
  width: number;
}

/** Entries are taken to be as wide as the chosen one; these are put right by hand. */
const CORRECTIONS: Record<number, number> = { 3: 15, 4: 30, 6: 40, 7: 50 };
/**
 * Runs from transparent to opaque, as the right mask needs it; the left mask swaps the two.
 */
const BLACK = ['#22222200', '#000000ff'] as const;

/** The main menu as a strip in the tablets' bar, with the current listing lit and in the middle. */
class MainMenuStrip extends Component<MainMenuBarProps> {
  private list = createRef<ScrollView>();
  private isListLaidOut = false;
  /**
   * Keyed by mobileLink, so entries with the same link share one place, the one measured last.
   */
  private places = new Map<string, Place>();

  override componentDidUpdate(prevProps: MainMenuBarProps) {
    if (prevProps.titleUrl !== this.props.titleUrl) {
      this.centreSelected(true);
    }
  }

  private onListLayout = () => {
    this.isListLaidOut = true;
    this.centreSelected();
  };

  /**
   * Also runs when an entry's size changes later, which replaces its place and centres the strip
   * anew.
   */
  private onEntryLayout = ({ mobileLink }: MainMenuEntry, place: Place) => {
    this.places.set(mobileLink, place);
    this.centreSelected();
  };

  private centreSelected(isAnimated = false) {
    const links = buildMainMenuEntries(this.props.menuList).map(({ mobileLink }) => mobileLink);
    const place = this.places.get(this.props.titleUrl ?? '');
    // Positions are worked out from a measured width, so nothing scrolls while an entry is still
    // unmeasured. A titleUrl that belongs to no measured entry leaves the strip where it is.
    if (place && this.isListLaidOut && links.every((link) => this.places.has(link))) {
      const { index, width } = place;
      // This is the entry's centre counted from the end of the spacer, so the entry lands one
      // spacer's width from the strip's left edge. For index 3 and width 100 it is 300 - 50 - 15 =
      // 235.
      const x = index * width - width / 2 - (CORRECTIONS[index] ?? 0);
      this.list.current?.scrollTo({ x, animated: isAnimated });
    }
  }

  private openEntry = (entry: MainMenuEntry) => {
    // An entry for which no route can be built ignores the press.
    const route = buildMainMenuRoute(entry);
    if (route) {
      this.props.navigator.go(route);
    }
  };

  override render() {
    const { menuList, titleUrl } = this.props;
    // No list is mounted yet, so no layout is reported and nothing tries to scroll to an entry.
    if (!menuList) {
      return <View />;
    }
    const table = MainMenuBarStyleFactory.getStyle(Dimensions.get('window').width);
    return (
      <View style={table.styles}>
        <ScrollView
          ref={this.list}
          horizontal
          directionalLockEnabled
          showsHorizontalScrollIndicator={false}
          onLayout={this.onListLayout}
        >
          <View style={table.spacer.styles} />
          {buildMainMenuEntries(menuList).map((entry, index) => {
            const isSelected = entry.mobileLink === titleUrl;
            return (
              <Pressable
                key={index}
                style={table.entry.styles}
                role="link"
                aria-selected={isSelected}
                onLayout={({ nativeEvent }) =>
                  this.onEntryLayout(entry, { index: index + 1, width: nativeEvent.layout.width })
                }
                onPress={() => this.openEntry(entry)}
              >
                <CvnText style={isSelected ? table.entry.active : table.entry.text}>
                  {entry.displayName.toLocaleUpperCase()}
                </CvnText>
              </Pressable>
            );
          })}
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

/**
 * The strip reads no label itself, but having it among the props renders the strip again when that
 * part of the store changes.
 */
export const MainMenuBar = connect(({ mainMenuList, label }: RootState) => ({
  menuList: mainMenuList.menuList,
  label,
}))(MainMenuStrip);
