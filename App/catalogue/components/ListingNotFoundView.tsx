/*
 * Draws a page that leads on from a product listing which has nothing to show. With isEvent set it
 * has the event banner and the featured events of the home content, otherwise the browse banner
 * and a fixed set of shop links. Mounting requests the home content whichever page is drawn, since
 * its WhiteGloves items are also saved to DeviceStore. The window's width is kept in state, so
 * that a resize draws the page again with a fitting text width. The store connection at the end
 * supplies the country code and the request.
 */
import { Component, type ReactNode } from 'react';
import { Image, type ImageSourcePropType, type ImageStyle, ScrollView, View } from 'react-native';
import { connect } from 'react-redux';
import { GridLayout } from '../../core/common/GridLayout';
import type { HomeContent } from '../../core/common/types/HomeContent';
import { getWindowSize, onWindowResize } from '../../core/common/windowSize';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { getCountry } from '../../core/store/StoreAccessors';
import type { AppDispatch, RootState } from '../../core/store/types';
import { FeaturedEvents } from './FeaturedEvents';
import { HomeActions } from '../../core/store/HomeActions';
import { labelsOf } from '../../localisation/LabelStore';
import { mapUrlToScreenProps } from '../../shell/routes/mapUrlToScreenProps';
import { isRouteMainSibling } from '../../shell/routes/routeTests';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../ui/text/CvnText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { ListingNotFoundViewStyleFactory } from './ListingNotFoundViewStyleFactory';

const { isTablet } = GridLayout;

/**
 * Metro bundles a picture only if require gets a literal path, so the tablet and phone files are
 * both written out. The choice is made once, when the module loads, and doesn't follow a resize.
 */
const BROWSE_BANNER = isTablet
  ? require('../../res/images/product-listing-404-banner-tablet.jpg')
  : require('../../res/images/product-listing-404-banner.png');
const EVENT_BANNER = isTablet
  ? require('../../res/images/product-listing-event-404-banner-tablet.jpg')
  : require('../../res/images/product-listing-event-404-banner.png');

/**
 * The label is the part of the key after 'browse-', and isWhite picks a white title over a black
 * one. The path is both the target and the React key, so two links must not share one.
 */
interface ShopLink {
  image: ImageSourcePropType;
  label: string;
  isWhite: boolean;
  path: string;
}

const SHOP_LINKS: ShopLink[] = [
  {
    image: isTablet
      ? require('../../res/images/shop-event-tablet.jpg')
      : require('../../res/images/shop-event.jpg'),
    label: 'shopEvents',
    isWhite: false,
    path: '/events',
  },
  {
    image: isTablet
      ? require('../../res/images/shop-outlet-tablet.jpg')
      : require('../../res/images/shop-outlet.jpg'),
    label: 'shopOutlet',
    isWhite: true,
    path: '/boutique/corvane-outlet',
  },
  {
    image: isTablet
      ? require('../../res/images/shop-sale-tablet.jpg')
      : require('../../res/images/shop-sale.jpg'),
    label: 'shopSale',
    isWhite: true,
    path: '/sale',
  },
];

const getLabel = labelsOf('productListScreen-error-');

interface ListingNotFoundViewProps {
  navigator: NavigationDelegate;
  onGoHome: () => void;
  /** The listing was a sale event's: others are offered in its place. */
  isEvent?: boolean;
  /**
   * This and the request come from the store connection below, not from the screen that shows the
   * page.
   */
  countryCode?: string;
  fetchHomeScreen: (countryCode?: string) => Promise<{ data: HomeContent }>;
}

interface ListingNotFoundViewState {
  /**
   * Null until the request is answered, and still null after it failed; the event page treats both
   * as no events.
   */
  homeContent: HomeContent | null;
  windowWidth: number;
}

/** Takes the place of a listing that can't be shown, and leads on from there. */
class ListingNotFoundPage extends Component<ListingNotFoundViewProps, ListingNotFoundViewState> {
  override state: ListingNotFoundViewState = {
    homeContent: null,
    windowWidth: getWindowSize().width,
  };

  /**
   * Set on unmounting, because the request can't be called back and may be answered after the page
   * has gone.
   */
  private isGone = false;
  /**
   * Listens from construction on, and keeps the function that ends it for componentWillUnmount;
   * without that call the page would go on being updated after it has left.
   */
  private endResizing = onWindowResize(() => this.setState({ windowWidth: getWindowSize().width }));

  override componentDidMount() {
    // Not awaited: the method catches its own failures, so no rejection is left unhandled.
    void this.loadHomeContent();
  }

  override componentWillUnmount() {
    this.isGone = true;
    this.endResizing();
  }

  /**
   * Runs once per mount, with the country code known at that time; a later change of the profile
   * doesn't repeat it. State is set before the items are saved, so a save that fails lands in the
   * same catch but leaves the events on the page.
   */
  private async loadHomeContent() {
    try {
      const { data } = await this.props.fetchHomeScreen(this.props.countryCode);
      if (!this.isGone) {
        this.setState({ homeContent: data });
      }
      const items = data.WhiteGloves?.Items;
      // The items are saved even if the page has gone meanwhile, as only the state depends on it.
      // A missing or empty list saves nothing, so it doesn't replace what an earlier answer left.
      if (items?.length) {
        await DeviceStore.saveRecentlySold(items);
      }
    } catch {
      // The page then offers no events.
    }
  }

  /** Leaves nothing of the failed listing to come back to, unless the tab would lose its menu. */
  private openInstead(path: string) {
    // A path that maps to no route gives nothing to open, and the press then has no effect.
    const route = mapUrlToScreenProps(path, { countryIsoCode: getCountry() });
    const { navigator } = this.props;
    // The listing stays underneath in one case only: it is the tab's root screen and the target is
    // not a main sibling. With '/sale' opened from a listing further up the stack, the first test
    // fails and the listing is replaced.
    if (route && navigator.isRootScreen() && !isRouteMainSibling(route.name)) {
      navigator.go(route);
    } else if (route) {
      navigator.replace(route);
    }
  }

  override render() {
    const { styles } = ListingNotFoundViewStyleFactory.getStyle(this.state.windowWidth);
    return (
      <ScrollView style={styles}>
        {this.props.isEvent ? this.renderEventPage() : this.renderBrowsePage()}
      </ScrollView>
    );
  }

  private renderBrowsePage() {
    return (
      <>
        {this.renderBanner(
          BROWSE_BANNER,
          ['browse-mismatch', 'browse-notSupposedToBeHere', 'browse-weKnow'],
          false,
        )}
        {SHOP_LINKS.map(this.renderShopLink)}
      </>
    );
  }

  private renderEventPage() {
    const { events } = ListingNotFoundViewStyleFactory.getStyle(this.state.windowWidth);
    // Missing content and missing events both become an empty list, which also drops the title
    // above them.
    const current = this.state.homeContent?.FeaturedEvents ?? [];
    return (
      <>
        {this.renderBanner(EVENT_BANNER, ['event-tooLate', 'event-ended', 'event-weKnow'], true)}
        {current.length > 0 && <CvnText style={events.title}>{getLabel('event-title')}</CvnText>}
        <FeaturedEvents events={current} navigator={this.props.navigator} />
      </>
    );
  }

  /**
   * Takes its three label keys in the order title, subtitle, message. The flag isWhite sets the
   * texts and the button together, so that they stay readable on the same picture.
   */
  private renderBanner(
    image: ImageSourcePropType,
    [title, subtitle, message]: string[],
    isWhite: boolean,
  ) {
    const { banner, messageWidth } = ListingNotFoundViewStyleFactory.getStyle(
      this.state.windowWidth,
    );
    const colour = isWhite ? banner.event : banner.browse;
    return this.renderPicture(
      image,
      banner.ratio,
      <View style={banner.text}>
        <CvnText style={[banner.title, colour]}>{getLabel(title).toLocaleUpperCase()}</CvnText>
        <CvnText style={[banner.subtitle, colour]}>{getLabel(subtitle)}</CvnText>
        <CvnText style={[banner.message, colour, { width: messageWidth }]}>
          {getLabel(message)}
        </CvnText>
        <CvnCtaButton
          type={isWhite ? CvnCtaButton.type.white : CvnCtaButton.type.black}
          smallStyle
          buttonStyle={banner.button}
          buttonText={getLabel('takeMeHome')}
          onPress={this.props.onGoHome}
        />
      </View>,
    );
  }

  /**
   * An arrow field, because render hands it to map without its object; as a plain method it would
   * lose this.
   */
  private renderShopLink = ({ image, label, isWhite, path }: ShopLink) => {
    const { banner, link } = ListingNotFoundViewStyleFactory.getStyle(this.state.windowWidth);
    return (
      <TouchSurface
        key={path}
        style={link.styles}
        onPress={() => this.openInstead(path)}
        role="link"
      >
        {this.renderPicture(
          image,
          link.ratio,
          <CvnText style={[link.title, isWhite ? banner.event : banner.browse]}>
            {getLabel('browse-' + label)}
          </CvnText>,
        )}
      </TouchSurface>
    );
  };

  /**
   * The ratio goes last in the style list, and gives the full-width picture its height. The
   * children are laid over it by their own absolute positions.
   */
  private renderPicture(image: ImageSourcePropType, ratio: ImageStyle, children: ReactNode) {
    const { picture } = ListingNotFoundViewStyleFactory.getStyle(this.state.windowWidth);
    return (
      <View style={picture.frame}>
        <Image source={image} style={[picture.image, ratio]} alt="" />
        {children}
      </View>
    );
  }
}

export const ListingNotFoundView = connect(
  ({ profile }: RootState) => ({ countryCode: profile.data?.CountryIsoCode }),
  (dispatch: AppDispatch) => ({
    // Dispatching returns the action's promise, which loadHomeContent awaits for the data.
    fetchHomeScreen: (countryCode?: string) =>
      dispatch(HomeActions.ActionCreator.fetchHomeScreen(countryCode)),
  }),
)(ListingNotFoundPage);
