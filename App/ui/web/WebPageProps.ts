import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPageMessage {
  text: string;
  /** Of the page that posted it, never only of the page that was opened. */
  pageAddress: string;
  /** Posted with `postToApp` by the page given as `html`, not by one that it led to. */
  isFromHtml?: boolean;
}

export interface WebPageState {
  address: string;
  title: string;
  isLoading: boolean;
}

export interface WebPageFailure {
  address?: string;
  code?: number;
  description?: string;
  /** The page goes on loading in spite of it. */
  isLoading?: boolean;
}

export interface WebPageProps {
  /** The page to show; without it `html` is shown. */
  uri?: string;
  html?: string;
  /** The site that `html` counts as part of. In browsers it is part of none. */
  baseUrl?: string;
  style?: StyleProp<ViewStyle>;
  /** Names the page for screen readers. */
  title?: string;
  scrollEnabled?: boolean;
  /** What a page posts to its own window comes to `onMessage` instead. Browsers can't listen. */
  forwardsWindowMessages?: boolean;
  /** May open any app that its links lead to, such as a bank's. */
  opensApps?: boolean;
  /**
   * Tells every address that the page is led to, also one that only passes on to the next or fails
   * to load. In browsers a page of another site is only known if it posts its address to its parent.
   */
  onLoadStart?: (address: string) => void;
  /** Follows each load start, before the next one. A load that takes very long counts as ended. */
  onLoadEnd?: (address: string) => void;
  /** Comes after each load start and each load end. */
  onNavigationChange?: (state: WebPageState) => void;
  /** Browsers don't tell. The page itself says so, and offers to load again. */
  onLoadFailure?: (failure: WebPageFailure) => void;
  /** The system has ended the page, which now loads again. Browsers don't tell. */
  onProcessEnd?: () => void;
  /**
   * Asked before another page takes this one's place, or would open in a window of its own: false
   * keeps the current one. Browsers can't ask.
   */
  onLoadRequest?: (address: string) => boolean;
  /** With it, the scripts of `html` find the function `postToApp(text)`. */
  onMessage?: (message: WebPageMessage) => void;
}

/** What a page can be told to do. Back and forward do nothing where there is no such page. */
export interface WebPageControls {
  goBack: () => void;
  goForward: () => void;
  reload: () => void;
  /** Runs in the page given as `html` with `onMessage`. A page that it led to never sees it. */
  runScript: (script: string) => void;
}
