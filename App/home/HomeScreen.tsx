import {
  Dimensions,
  AppState,
  type AppStateStatus,
  type NativeEventSubscription,
} from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { UserService } from '../core/api/UserService';
import { VisibilityManager } from '../catalogue/logic/VisibilityManager';
import { GridLayout } from '../core/common/GridLayout';
import { inBackground } from '../core/common/inBackground';
import type { ApiError } from '../core/common/types/ApiError';
import type { HomeContent } from '../core/common/types/HomeContent';
import { AppStateType } from '../core/platform/AppStateType';
import { DeviceStore } from '../core/platform/DeviceStore';
import { AuthStatus } from '../core/store/AuthStatus';
import { ProfileActions } from '../core/store/ProfileActions';
import type { AppDispatch, RootState } from '../core/store/types';
import { NavBarFactory } from '../shell/NavBarFactory';
import { NavScene } from '../shell/NavScene';
import type { Shell } from '../shell/SceneProps';
import { Screen } from '../shell/Screen';
import { FullScreenSpinner } from '../ui/FullScreenSpinner';
import { LoadingIndicator } from '../ui/LoadingIndicator';
import { SceneScrollView } from '../ui/SceneScrollView';
import { HeroCarousel } from './components/HeroCarousel';
import { HomeSearchBar } from './components/HomeSearchBar';
import { readVerificationToken } from './logic/readVerificationToken';
import { HomeActions } from './requests/HomeActions';
import { startHome } from './requests/startHome';

interface RouteParameters {
  /** The path that the app was launched with; only the first home page carries it. */
  initUrl?: string | null;
  routing?: Shell | null;
  /** Set together on a home page that an e-mail's verification link has opened. */
  url?: string;
  isFromDeeplink?: boolean;
}

const selectHome = ({ label, profile, app, mainMenuList }: RootState) => ({
  /** Redraws the texts with the language. */
  label,
  profile: profile.data,
  countryIsoCode: profile.currentCountry?.IsoCode ?? '',
  notifications: profile.fetchNotificationsUnread.notifications,
  exclusiveCoupons: profile.fetchCoupon.exclusiveCoupon,
  app,
  menu: mainMenuList.data,
});

type HomeProps = RouteParameters & ReturnType<typeof selectHome> & { dispatch: AppDispatch };

interface HomeState {
  /** Off while another page or tab covers this one. */
  sliderAnimation: boolean;
  homeScreenData: HomeContent | null;
  isFetchingHomeScreenData: boolean;
  /** The new products follow the hero banners, which then need no line below them. */
  zoneOneDataExist: boolean;
  isVerifyingEmail: boolean;
  isEmailVerified: boolean;
  emailVerifyError: string;
  showDraggableButton: boolean;
  showActionIndicator: boolean;
}

/** The first page, which also loads what the whole app needs: see startHome. */
class Home extends Screen<HomeProps, HomeState>('home') {
  override state: HomeState = {
    sliderAnimation: true,
    homeScreenData: null,
    isFetchingHomeScreenData: true,
    zoneOneDataExist: false,
    isVerifyingEmail: false,
    isEmailVerified: false,
    emailVerifyError: '',
    showDraggableButton: true,
    showActionIndicator: false,
  };

  private isFocused = false;
  private isCMSPreview = false;
  private appStateSubscription?: NativeEventSubscription;

  override componentDidMount() {
    super.componentDidMount();
    this.appStateSubscription = AppState.addEventListener('change', this.handleAppStateChange);
    void this.start();
    const { cols } = GridLayout.calculate(Dimensions.get('window').width - 24);
    VisibilityManager.setItemsPerRow(cols);

    const { isFromDeeplink, url } = this.props;
    if (isFromDeeplink && url) {
      void this.verifyEmail(url);
    }
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.appStateSubscription?.remove();
  }

  componentDidFocus() {
    const { profile, dispatch } = this.props;
    if (this.isFocused) {
      this.setState({ sliderAnimation: true });
      if (AuthStatus.isAuthenticated(profile)) {
        inBackground(dispatch(ProfileActions.ActionCreator.loadProfileNotificationsUnread()));
      }
    }
    this.isFocused = true;
    if (profile) {
      AnalyticsManager.send(ANALYTICS_EVENTS.HOME_DID_FOCUS);
    }
  }

  onLeave() {
    this.setState({ sliderAnimation: false });
  }

  private async start() {
    const { dispatch, routing, initUrl } = this.props;
    try {
      await dispatch(
        startHome({
          onPreviewRead: (isCMSPreview) => {
            this.isCMSPreview = isCMSPreview;
          },
          onContent: this.showContent,
          openLaunchLink: () => {
            if (initUrl) {
              routing?.handleDeepLink(initUrl);
            }
          },
        }),
      );
    } catch {
      // The shell has said what went wrong; the content is asked for again on return to the app.
      this.setState({ isFetchingHomeScreenData: false });
    }
  }

  private handleAppStateChange = async (appState: AppStateStatus) => {
    if (appState !== AppStateType.active) {
      return;
    }
    const { dispatch, profile } = this.props;
    this.setState({ isFetchingHomeScreenData: true });
    try {
      const country = profile?.CountryIsoCode;
      const { data } = await dispatch(HomeActions.ActionCreator.fetchHomeScreen(country));
      this.showContent(data);
    } catch {
      this.setState({ isFetchingHomeScreenData: false });
    }
  };

  private showContent = (homeScreenData: HomeContent) => {
    this.setState({ homeScreenData, isFetchingHomeScreenData: false }, () => {
      // The sell pages show the sold items before their own answer comes.
      const { WhiteGloves, NewProducts } = homeScreenData;
      if (WhiteGloves?.Items?.length) {
        void DeviceStore.saveRecentlySold(WhiteGloves.Items);
      }
      if (NewProducts?.length) {
        void DeviceStore.saveWhatsNew(NewProducts);
      }
    });
  };

  private async verifyEmail(url: string) {
    const token = readVerificationToken(url);
    if (token === null) {
      return;
    }
    this.setState({ isVerifyingEmail: true });
    try {
      const { Resource } = await UserService.doEmailVerification(token);
      this.setState({
        isEmailVerified: Resource?.IsEmailVerified === true,
        isVerifyingEmail: false,
      });
    } catch (error) {
      const emailVerifyError = (error as ApiError).Errors?.[0]?.Message ?? '';
      this.setState({ emailVerifyError, isVerifyingEmail: false });
    }
  }

  private openSearch = () => this.props.navigator.go({ name: 'search' });

  override render() {
    const { homeScreenData } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('home')}
        bottomComponents={<FullScreenSpinner visible={this.state.showActionIndicator} />}
      >
        {homeScreenData ? this.renderPage(homeScreenData) : <LoadingIndicator visible />}
      </NavScene>
    );
  }

  private renderPage({ HeroBanners }: HomeContent) {
    const { navigator, routing } = this.props;
    const { sliderAnimation, zoneOneDataExist } = this.state;
    return (
      <SceneScrollView>
        <HomeSearchBar onPress={this.openSearch} />
        <LoadingIndicator visible={this.state.isFetchingHomeScreenData} />
        <LoadingIndicator visible={this.state.isVerifyingEmail} />
        <HeroCarousel
          banners={HeroBanners}
          autoplay={sliderAnimation}
          isCMSPreview={this.isCMSPreview}
          hideBottomDivider={zoneOneDataExist}
          navigator={navigator}
          routing={routing}
        />
      </SceneScrollView>
    );
  }
}

export const HomeScreen = connect(selectHome)(Home);
