import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { ApiClient } from '../../core/api/ApiClient';
import { inBackground } from '../../core/common/inBackground';
import type { PendingCharge } from '../../core/common/types/Checkout';
import type { HomeContent } from '../../core/common/types/HomeContent';
import type { Profile } from '../../core/common/types/Profile';
import { AppVersion } from '../../core/platform/AppVersion';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { SdkConfig } from '../../core/platform/SdkConfig';
import { dispatchLoadProfileAction } from '../../core/store/dispatchLoadProfileAction';
import { MainMenuActions } from '../../core/store/MainMenuActions';
import { PendingCharges } from '../../core/store/PendingCharges';
import { ProfileActions } from '../../core/store/ProfileActions';
import { SellBackActions } from '../../core/store/SellBackActions';
import type { AppThunk } from '../../core/store/types';
import { HomeActions } from '../../core/store/HomeActions';

interface StartSteps {
  /** Told before anything is asked of the server. */
  onPreviewRead: (isCMSPreview: boolean) => void;
  onContent: (content: HomeContent) => void;
  /** The app was ended while a card was charged, and nobody knows yet what came of it. */
  resumePayment: (charge: PendingCharge) => void;
  /** Opens the link that the app was started with. */
  openLaunchLink: () => void;
}

/**
 * What the whole app loads at start, each step after the one before. Without a profile there is no
 * shop, and without content nothing that a launch link could lie upon, so a failure ends the chain.
 */
export function startHome(steps: StartSteps): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await useTestServer();

    // Read first: a profile without the permission switches the preview off for the next run.
    const isCMSPreview = await DeviceStore.isShowCMSPreview();
    ApiClient.setCMSPreview(isCMSPreview);
    steps.onPreviewRead(isCMSPreview);

    const profile = await dispatch(
      ProfileActions.ActionCreator.loadProfile(dispatchLoadProfileAction),
    );
    void DeviceStore.saveCart({ currency: profile.CurrencyIsoCode?.toUpperCase() ?? '' });
    void reportStart(profile);
    const charge = await dispatch(PendingCharges.findCutOff());
    if (charge) {
      steps.resumePayment(charge);
    }

    await dispatch(resumeStart(steps));
  };
}

/** The steps that follow the profile: a start that failed among them goes on from here. */
export function resumeStart({ onContent, openLaunchLink }: StartSteps): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!getState().mainMenuList.data) {
      inBackground(dispatch(MainMenuActions.ActionCreator.loadMainMenu()));
    }
    const { data } = await dispatch(
      HomeActions.ActionCreator.fetchHomeScreen(getState().profile.data?.CountryIsoCode),
    );
    onContent(data);

    openLaunchLink();
    void reportAppUpdate();
    inBackground(dispatch(SellBackActions.ActionCreator.getSellBackPromotion()));
  };
}

/** Test builds may be pointed at another server, which must answer from the first request on. */
async function useTestServer() {
  if (['dev', 'stg'].includes(SdkConfig.environment)) {
    const url = await DeviceStore.loadConsApiUrl();
    if (url) {
      ApiClient.setAPIUrl(url);
    }
  }
}

async function reportStart(profile: Profile) {
  AnalyticsManager.send(ANALYTICS_EVENTS.HOME);
  const SignInMethod = await DeviceStore.getLoginLoginMethod();
  AnalyticsManager.send(ANALYTICS_EVENTS.START_UP, { profile: { ...profile, SignInMethod } });
}

/** A new update over the air counts as an update too, though the version stays. */
export async function reportAppUpdate() {
  const version = `${AppVersion.getAppVersion() ?? ''} ${AppVersion.getLabel() ?? ''}`;
  const storedVersion = await DeviceStore.getStoredVersion();
  if (storedVersion === version) {
    return;
  }
  void DeviceStore.setStoredVersion(version);
  if (storedVersion) {
    AnalyticsManager.send(ANALYTICS_EVENTS.APP_UPDATED, { extraProps: { version } });
  }
}
