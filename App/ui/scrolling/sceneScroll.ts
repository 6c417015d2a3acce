import { createContext } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** What a page asks of the container that scrolls its content. */
export interface ScrollContainer {
  scrollTo: (position: { y: number; animated?: boolean }) => void;
  _scrollToBottom?: () => void;
  _scrollToRef?: (target: unknown, extra?: unknown) => void;
}

export interface SceneScroll {
  /** Called for every scroll event, before the container's own reaction. */
  onScroll: (event: ScrollEvent) => void;
  /** The container that attached last is the one that the page scrolls. */
  attach: (container: ScrollContainer) => void;
  detach: (container: ScrollContainer) => void;
}

/** The last part of the way to the top, which is scrolled visibly. */
export const GLIDE = 200;

/** How often a container reports its position to the page, in milliseconds. */
export const SCROLL_EVENT_INTERVAL = 160;

/** For what is drawn while it scrolls: its position in every frame. */
export const FRAME_MS = 16;

/** Mouse wheels and trackpads tell no end of scrolling: so long without an event counts as one. */
export const REST_MS = 150;

/** Joins the page's main scroll container to its frame, which moves the navigation bar with it. */
export const SceneScrollContext = createContext<SceneScroll | null>(null);
