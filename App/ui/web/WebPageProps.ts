import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPageMessage {
  text: string;
  /** Of the page that posted it, never only of the page that was opened. */
  pageAddress: string;
}

export interface WebPageProps {
  /** The page to show; without it `html` is shown. */
  uri?: string;
  html?: string;
  style?: StyleProp<ViewStyle>;
  /** Names the page for screen readers. */
  title?: string;
  onLoadStart?: (address: string) => void;
  onLoadEnd?: (address: string) => void;
  /** Asked before a page is loaded: false keeps the current one. Browsers can't ask. */
  onLoadRequest?: (address: string) => boolean;
  onMessage?: (message: WebPageMessage) => void;
}

/** What a page can be told to do. Back and forward do nothing where there is no such page. */
export interface WebPageControls {
  goBack: () => void;
  goForward: () => void;
  reload: () => void;
}
