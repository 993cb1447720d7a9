import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type HostedFrameHandle = {
  /** Reaches the page as a message, if it is one that may talk with the app. */
  postMessage: (text: string) => void;
};

export type HostedFrameMessageEvent = {
  /** The address is that of the page that posted the text. */
  nativeEvent: { data: string; url: string };
};

export type HostedFrameProps = {
  ref?: Ref<HostedFrameHandle>;
  frameId: string;
  source: { uri: string };
  frameHeight: number | '100%';
  /** Hosts beside that of `source` whose pages may talk with the app, such as one that the page leads to. */
  allowedHosts?: readonly string[];
  /** Called for the texts that those pages post, and for nobody else's. */
  onMessage?: (event: HostedFrameMessageEvent) => void;
  /** What a screen reader calls the frame. */
  title?: string;
  /** Of the page's area. */
  style?: StyleProp<ViewStyle>;
  /** Of the view around it. */
  containerStyle?: StyleProp<ViewStyle>;
  scrolling?: 'yes' | 'no' | 'auto';
  scalesPageToFit?: boolean;
  setBuiltInZoomControls?: boolean;
  sharedCookiesEnabled?: boolean;
  thirdPartyCookiesEnabled?: boolean;
};
