/*
 * Turns a route name and a screen's options into a configured NavBarBuilder. `create` tests the
 * name against the special routes in a fixed order and falls back to the plain bar; the chosen
 * function fills a new builder with title, side buttons and scroll effects. The caller then calls
 * `build` on it to get the bar and the style of the content's container. Whether the device is a
 * tablet is read from the shared GridLayout at each `create`, so that flag must be set beforehand.
 */
import { type ComponentProps, createRef, type ReactNode } from 'react';
import { Image, type ImageSourcePropType, Platform, View } from 'react-native';
import { isIphoneX } from '../../core/common/deviceSize';
import { GridLayout } from '../../core/common/GridLayout';
import { Colors } from '../../core/common/styleTokens';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import { SpokenImage } from '../../ui/pictures/SpokenImage';
import { CvnText } from '../../ui/text/CvnText';
import { ShareButton } from '../../ui/sharing/ShareButton';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { BagButton } from './BagButton';
import { DropDownTitle } from './DropDownTitle';
import { HomeBarActions } from './HomeBarActions';
import { NavBarBuilder } from './NavBarBuilder';
import { NavBarStyleFactory } from './NavBarStyleFactory';
import type { BuiltNavBar } from '../screen/NavScene';
import { isRootRoute, isRouteMainSibling } from '../routes/routeTests';
import { SearchBox } from './SearchBox';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

export const BackIconStyle = { BACK: 'back', CLOSE: 'close' } as const;

/** What screens tell about their bar. Each kind of bar reads what it shows and ignores the rest. */
export interface NavBarOptions {
  title?: string;
  onBackPress?: () => void;
  /**
   * Any value but "back" gives the close icon in the plain bar; left out, it counts as "back".
   */
  backIconStyle?: string;
  onRightPress?: () => void;
  /**
   * Drawn by the plain bar only together with `onRightPress`.
   */
  rightComponent?: ReactNode;
  /** Gives the title of the listings its arrow. */
  onTitlePress?: () => void;
  /**
   * The back button of the listings' bar, where the other bars use `onBackPress`.
   */
  onLeftPress?: () => void;
  /** For bars that fade in over a picture: the scroll offset at which they are opaque. */
  autoHide?: number | boolean;
  /**
   * Its current routes tell whether the screen is the root, where the listings' bar and the black
   * bar leave out their back button.
   */
  navigator?: NavigationDelegate;
  /** The bar that the screen had before, whose position carries over. */
  prevBuilder?: NavBarBuilder | null;
  badgeCount?: number;
  onCartPress?: () => void;
  /**
   * Leaves the product bar without any buttons.
   */
  editMode?: boolean;
  shareOptions?: ComponentProps<typeof ShareButton>;
  /**
   * Also decides the kind of bar on "sellbackCatalogListing": with an empty or missing text that
   * route gets the plain bar.
   */
  searchText?: string;
  updateSearchText?: (text: string) => void;
  onKeyboardDonePressed?: (text: string) => void;
  placeholder?: string;
  isResetSearch?: boolean;
  finishReset?: () => void;
  onSearchPress?: () => void;
  leftNotifCount?: number;
  onCouponPress?: () => void;
  onNotifPress?: () => void;
  /** The text of the coupon pill. */
  rightButtonText?: string;
}

const ANIMATED_ROUTES = ['genericLink', 'wishProductListing', 'sellBackInfo'];
/**
 * These run under a fading bar on phones only; tablets give them the plain bar.
 */
const OVERLAY_ROUTES = ['boutiqueDetail', 'eventDetail', 'loyalty', 'imageSearchResult'];

/** Bars may follow the scrolling, but no offset is large enough to hide them. */
const NEVER_HIDES = { breakpoint: Number.MAX_SAFE_INTEGER };
const BLACK = 'black';
/**
 * Worked out once, when the module loads. It is true for any iOS device that `isIphoneX` turns
 * down, and makes the title of the search result bar 44 high instead of 40.
 */
const IS_SMALL_IPHONE = Platform.OS === 'ios' && !isIphoneX();

/** The bar of the phones' listings. */
class ListingNavBarBuilder extends NavBarBuilder {
  /**
   * One ref for each builder, so two listings on the stack do not share a title. It is null until
   * the title has mounted and again after it unmounts.
   */
  readonly titleRef = createRef<DropDownTitle>();

  /**
   * Reads the ref at the moment of the call, so callers should ask again rather than keep the
   * answer.
   */
  getTitleRef = () => this.titleRef.current;
}

/** On tablets the listings share one bar, which their tab draws. */
class NoNavBarBuilder extends NavBarBuilder {
  /**
   * Replaces the whole result: no bar, and a container without the top padding that would
   * otherwise make room for one.
   */
  override build = (): BuiltNavBar => ({
    navBar: null,
    containerStyle: { flex: 1, backgroundColor: 'white' },
  });
}

/**
 * Describes a back button and leaves to the caller whether there should be one: a missing
 * `onPress` still yields a button. The light arrow suits the black bars; the product bar passes
 * another icon on phones, where its bar turns white.
 */
function buildBackButton(onPress?: () => void, icon?: ImageSourcePropType) {
  return {
    component: <Image source={icon ?? require('../../res/images/icon-nav-back-light.png')} />,
    accessibilityLabel: getAccessibilityLabel('back'),
    onPress,
  };
}

function buildPlainBar({
  title,
  onBackPress,
  backIconStyle = BackIconStyle.BACK,
  onRightPress,
  rightComponent,
}: NavBarOptions) {
  const builder = new NavBarBuilder().setBackgroundColor(BLACK).setTitleText(title);
  // Without a handler the left side stays empty, as for "checkout" with just a title. A
  // `backIconStyle` of "close" calls the same handler, but shows another icon and is read out as
  // "Close".
  if (onBackPress) {
    builder.setLeftButton(
      backIconStyle === BackIconStyle.BACK
        ? buildBackButton(onBackPress)
        : {
            component: <Image source={require('../../res/images/icon-nav-close.png')} />,
            accessibilityLabel: getAccessibilityLabel('close'),
            onPress: onBackPress,
          },
    );
  }
  if (onRightPress) {
    builder.setRightButton({ component: rightComponent, onPress: onRightPress });
  }
  return builder;
}

function buildDropDownBar(routeName: string, options: NavBarOptions) {
  const { title, onTitlePress, onLeftPress, onRightPress, autoHide, navigator } = options;
  // The builder has to exist before the title element, because the element is given the builder's
  // own ref. That link is what makes `getTitleRef` return the title on the screen.
  const builder = new ListingNavBarBuilder();
  builder.setBackgroundColor(BLACK).setTitle({
    component: <DropDownTitle ref={builder.titleRef} title={title} hasArrow={!!onTitlePress} />,
    onPress: onTitlePress,
  });
  // Needs both a handler and a place to go back to. On the route "designer", a stack of home and
  // designer gets the button; a stack of designer upon designer does not, since its bottom route
  // has the same name.
  if (onLeftPress && !isRootRoute(navigator?.getCurrentRoutes(), routeName)) {
    builder.setLeftButton(buildBackButton(onLeftPress));
  }
  if (onRightPress) {
    builder.setRightButton({
      component: <Image source={require('../../res/images/icon-nav-search.png')} />,
      accessibilityLabel: getAccessibilityLabel('search'),
      onPress: onRightPress,
    });
  }
  // Only a switch here: 300 and true do the same, while 0, false or nothing leaves the bar's
  // position without a scroll animation.
  if (autoHide) {
    builder.setPositionAnimatedSpec(NEVER_HIDES);
  }
  return builder;
}

function buildBlackBar(routeName: string, { title, onBackPress, navigator }: NavBarOptions) {
  const builder = new NavBarBuilder()
    .setBackgroundColor(BLACK)
    .setPositionAnimatedSpec(NEVER_HIDES)
    .setTitleText(title);
  // Depends on the stack alone, not on whether `onBackPress` was given: "genericLink" above "home"
  // gets the button, "wishProductListing" at the bottom does not.
  if (!isRootRoute(navigator?.getCurrentRoutes(), routeName)) {
    builder.setLeftButton(buildBackButton(onBackPress));
  }
  return builder;
}

/** Lies over the picture at the top of a page and fades in as the picture scrolls away. */
function buildOverlayBar({ title, onBackPress, autoHide, prevBuilder }: NavBarOptions) {
  // `Number` also copes with the boolean form: 300 stays 300, true becomes 1, so the bar is opaque
  // almost at once, and false or a missing value becomes 0.
  const breakpoint = Number(autoHide ?? 0);
  // Background and title fade over the same breakpoint, so the title does not stand on the picture
  // before its background is there. Both colours are black and differ only in alpha.
  return new NavBarBuilder()
    .setOverlayContent(true)
    .setBackgroundColorAnimatedSpec({
      from: 'rgba(0, 0, 0, 0)',
      to: 'rgba(0, 0, 0, 1)',
      breakpoint,
    })
    .setTitleTextOpacityAnimatedSpec({ from: 0, to: 1, breakpoint })
    .setPositionAnimatedSpec(NEVER_HIDES)
    .setInitialState(prevBuilder)
    .setTitleText(title)
    .setLeftButton(buildBackButton(onBackPress));
}

function buildProductBar(options: NavBarOptions) {
  const { title, onBackPress, autoHide, badgeCount, onCartPress, shareOptions, editMode } = options;
  const { isTablet } = GridLayout;
  const builder = new NavBarBuilder().setTitleText(title);
  // Tablets get a solid bar with the content below it. On phones the bar lies over the content and
  // fades in, so it needs the overlay flag, a dark title for the white background and the state of
  // the previous bar.
  if (isTablet) {
    builder.setBackgroundColor(BLACK);
  } else {
    // The background, the bottom border and the title share this one offset and so finish
    // together. The colours keep their red, green and blue values and change only in alpha, which
    // avoids a grey tint halfway through the fade.
    const breakpoint = Number(autoHide ?? 0);
    builder
      .setOverlayContent(true)
      .setInitialState(options.prevBuilder)
      .setTitleColor('black')
      .setBackgroundColorAnimatedSpec({
        from: 'rgba(255, 255, 255, 0)',
        to: 'rgba(255, 255, 255, 1.0)',
        breakpoint,
      })
      .setBottomBorderAnimatedSpec({
        from: 'rgba(221, 221, 221, 0)',
        to: 'rgba(221, 221, 221, 0.15)',
        breakpoint,
      })
      .setTitleTextOpacityAnimatedSpec({ from: 0, to: 1, breakpoint })
      .setPositionAnimatedSpec(NEVER_HIDES);
  }
  // Returns before the side buttons are set, but after the background, so a phone's bar still
  // fades in while editing.
  if (editMode) {
    return builder;
  }
  // The right side is a single slot that can hold two buttons, hence its fixed width and its row
  // aligned to the end. Each button appears only if its option was given: with share options, a
  // cart handler and a count of 12, the slot reads "Share" and "Bag, 12".
  return builder
    .setLeftButton(
      isTablet
        ? buildBackButton(onBackPress)
        : buildBackButton(onBackPress, require('../../res/images/icon-nav-back.png')),
    )
    .setRightButton({
      extraStyle: { width: 100, flexDirection: 'row', justifyContent: 'flex-end' },
      component: (
        <>
          {shareOptions && (
            <ShareButton {...shareOptions} style={{ marginRight: isTablet ? 14 : 9 }} />
          )}
          {onCartPress && (
            <BagButton
              badgeCount={badgeCount}
              enableAnimated={false}
              style={isTablet && { marginRight: 23 }}
              onPress={onCartPress}
            />
          )}
        </>
      ),
    });
}

/** Shows what was searched for; a tap leads back to the search page beneath. */
function buildSearchResultBar({ onBackPress, searchText }: NavBarOptions) {
  // `onBackPress` is wired twice, to the arrow and to the box, whose `justDisplay` form calls
  // `onFocus` on a tap. The width "auto" replaces the share of the window that SearchBox would
  // otherwise take.
  return new NavBarBuilder()
    .setBackgroundColor(BLACK)
    .setLeftButton(buildBackButton(onBackPress))
    .setRightButton({ none: true })
    .setTitle({
      component: (
        <View style={{ height: IS_SMALL_IPHONE ? 44 : 40, justifyContent: 'center' }}>
          <SearchBox
            justDisplay
            searchText={searchText}
            extraStyle={{ ...Colors._bgGrey, width: 'auto', marginRight: 18 }}
            onFocus={onBackPress}
          />
        </View>
      ),
    });
}

function buildSearchBar(options: NavBarOptions) {
  const { onBackPress, searchText, placeholder, isResetSearch, finishReset } = options;
  // Both side slots are switched off, so that the box and the cancel button can share the whole
  // bar inside the title. The box grows with `flex: 1` and the button keeps the width of its text.
  // `isResetSearch` and `finishReset` must be passed as a pair, because the box relies on the
  // second to end the first.
  return new NavBarBuilder()
    .setBackgroundColor(BLACK)
    .setLeftButton({ none: true })
    .setRightButton({ none: true })
    .setTitle({
      component: (
        <View style={{ flex: 1, flexDirection: 'row', alignItems: 'center' }}>
          <SearchBox
            autoFocus
            searchText={searchText}
            placeholder={placeholder}
            isResetSearch={isResetSearch}
            finishReset={finishReset}
            updateSearchText={options.updateSearchText}
            onKeyboardDonePressed={options.onKeyboardDonePressed}
            extraStyle={{ ...Colors._bgGrey, flex: 1, marginLeft: 8 }}
            extraTextInputStyle={{ marginRight: 0 }}
          />
          <TouchSurface
            style={{ height: 44, justifyContent: 'center', paddingHorizontal: 15 }}
            role="button"
            onPress={onBackPress}
          >
            <CvnText style={NavBarStyleFactory.getStyle().search.cancel}>
              {LabelStore.getLabelWithKey('searchScreen-cancel')}
            </CvnText>
          </TouchSurface>
        </View>
      ),
    });
}

function buildHomeBar(options: NavBarOptions) {
  // The left slot has no component, only a width, and serves as the margin before the logo: 23 on
  // tablets, 15 on phones. The right slot is as wide as its content, since the number of actions
  // varies: without options there is no button, with coupon text and notifications there are two.
  return new NavBarBuilder()
    .setBackgroundColor(BLACK)
    .setLeftButton({ extraStyle: { width: GridLayout.isTablet ? 23 : 15 } })
    .setTitle({
      component: (
        <SpokenImage
          accessible
          source={require('../../res/images/corvane.png')}
          accessibilityLabel="Corvane"
        />
      ),
      extraStyle: { alignItems: 'flex-start', justifyContent: 'center' },
    })
    .setRightButton({
      extraStyle: { width: 'auto' },
      component: (
        <HomeBarActions
          couponText={options.rightButtonText}
          unreadCount={options.leftNotifCount}
          onCouponPress={options.onCouponPress}
          onSearchPress={options.onSearchPress}
          onNotificationsPress={options.onNotifPress}
        />
      ),
    });
}

/** The listings' bar also gives its title, whose arrow turns with the menu. */
export type ScreenNavBar = NavBarBuilder & { getTitleRef?: () => DropDownTitle | null };

/** Every screen gets its navigation bar here, chosen by the name of its route. */
export const NavBarFactory = {
  create(routeName?: string | null, options: NavBarOptions = {}): ScreenNavBar {
    // A missing name becomes an empty string, which matches no special route and ends at the plain
    // bar.
    const name = routeName ?? '';
    const { isTablet } = GridLayout;
    // Tested first, so a name that counts as a main listing never reaches the lists below.
    if (isRouteMainSibling(name)) {
      return isTablet ? new NoNavBarBuilder() : buildDropDownBar(name, options);
    }
    if (ANIMATED_ROUTES.includes(name)) {
      return buildBlackBar(name, options);
    }
    if (OVERLAY_ROUTES.includes(name)) {
      // Passes on just these two options, so on tablets such a page has a back arrow at most: its
      // `backIconStyle` and `onRightPress` have no effect.
      const { title, onBackPress } = options;
      return isTablet ? buildPlainBar({ title, onBackPress }) : buildOverlayBar(options);
    }
    if (name === 'productDetail') {
      return buildProductBar(options);
    }
    // The text is tested for truth: "tote" gives the search result bar, while "" falls through to
    // the plain bar.
    if (name === 'searchResult' || (name === 'sellbackCatalogListing' && options.searchText)) {
      return buildSearchResultBar(options);
    }
    if (name === 'search') {
      return buildSearchBar(options);
    }
    // A name that no test above knows, such as "login" or a misspelt one, gets the plain bar
    // without any warning.
    return name === 'home' ? buildHomeBar(options) : buildPlainBar(options);
  },
};
