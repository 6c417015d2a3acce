import type { SyncStatus } from '../platform/overTheAir';
import type { AppAction, AppThunk } from './types';

/** How an update over the air is installed: unseen, at once, or at once if the user agrees. */
export interface CodepushConfig {
  mode: 'hidden' | 'force' | 'cancelable';
  title?: string;
  description?: string;
}

/** A forced update, a closed-stores notice, or a plain notice of the latest version. */
export interface AppUpdateNotice {
  shouldForceUpdateApp: boolean;
  /** Lines, separated by ";" */
  latestAppChanges?: string;
  /** The button shows only with both link and caption. */
  ctaLink?: string;
  ctaText?: string;
  title?: string;
  subtitle?: string;
  /** Upper-case ISO codes. */
  closedStores: string[] | null;
}

export interface AppState extends AppUpdateNotice {
  isWAShare: boolean;
  showPDPSellCatalogInfo: boolean;
  /** JSON text of {dates: ["YYYY/MM/DD"]}: days without pick-up or return. */
  blockedPickUpReturnDate: string | null;
  codepushConfig: CodepushConfig;
  /** The update service's latest status code. */
  codepushSyncStatus: SyncStatus | null;
}

export interface ForceAppUpdateInput extends Partial<
  Omit<AppUpdateNotice, 'shouldForceUpdateApp' | 'closedStores'>
> {
  forceAppUpdate?: boolean;
  closedStores?: string[];
}

export interface AppConfigurationInput {
  isWAShare: boolean;
  showPDPSellCatalogInfo: boolean;
  blockedPickUpReturnDate: string | null;
  /** JSON text of a CodepushConfig. */
  codepushConfig: string;
}

const ActionType = {
  FORCE_APP_UPDATE: 'FORCE_APP_UPDATE',
  APP_CONFIG_SET: 'APP_CONFIG_SET',
  APP_STATUS_SET: 'APP_STATUS_SET',
} as const;

function parseCodepushConfig(text: string): CodepushConfig {
  const config: unknown = JSON.parse(text);
  if (typeof config !== 'object' || config === null) {
    throw new SyntaxError('The settings of over-the-air updates are no record: ' + text);
  }
  return config as CodepushConfig;
}

const ActionCreator = {
  forceAppUpdate:
    (notice: ForceAppUpdateInput): AppThunk<void> =>
    (dispatch) => {
      const { latestAppChanges, ctaLink, ctaText, title, subtitle } = notice;
      const { forceAppUpdate = false, closedStores = [] } = notice;
      dispatch({
        type: ActionType.FORCE_APP_UPDATE,
        latestAppChanges,
        ctaLink,
        ctaText,
        title,
        subtitle,
        forceAppUpdate,
        closedStores,
      });
    },

  /** Throws when the update settings don't parse; none of the four fields changes then. */
  setAppConfiguration:
    (configuration: AppConfigurationInput): AppThunk<void> =>
    (dispatch) => {
      const { isWAShare, showPDPSellCatalogInfo, blockedPickUpReturnDate } = configuration;
      const codepushConfig = parseCodepushConfig(configuration.codepushConfig);
      dispatch({
        type: ActionType.APP_CONFIG_SET,
        isWAShare,
        showPDPSellCatalogInfo,
        blockedPickUpReturnDate,
        codepushConfig,
      });
    },

  setAppStatus:
    ({ codepushSyncStatus }: { codepushSyncStatus: SyncStatus | null }): AppThunk<void> =>
    (dispatch) => {
      dispatch({ type: ActionType.APP_STATUS_SET, codepushSyncStatus });
    },
};

const initialState: AppState = {
  shouldForceUpdateApp: false,
  closedStores: null,
  isWAShare: false,
  showPDPSellCatalogInfo: false,
  blockedPickUpReturnDate: null,
  codepushConfig: { mode: 'hidden' },
  codepushSyncStatus: null,
};

function Reducer(state: AppState = initialState, action: AppAction): AppState {
  const { type, ...fields } = action;
  switch (type) {
    case ActionType.FORCE_APP_UPDATE: {
      const { forceAppUpdate, ...notice } = fields as unknown as Required<ForceAppUpdateInput>;
      return { ...state, ...notice, shouldForceUpdateApp: forceAppUpdate };
    }
    case ActionType.APP_CONFIG_SET:
    case ActionType.APP_STATUS_SET:
      return { ...state, ...(fields as Partial<AppState>) };
    default:
      return state;
  }
}

/** What the app learns about itself at start, and the state of its updates over the air. */
export const AppActions = { ActionType, ActionCreator, Reducer };
