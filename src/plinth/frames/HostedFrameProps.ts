import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type HostedFrameHandle = {
  /** Sends a message to the page, if its origin is trusted. */
  postMessage: (text: string) => void;
};

export type HostedFrameMessageEvent = {
  /** `url` is the address of the page that posted the text. */
  nativeEvent: { data: string; url: string };
};

export type HostedFrameProps = {
  ref?: Ref<HostedFrameHandle>;
  frameId: string;
  source: { uri: string };
  frameHeight: number | '100%';
  /** Additional hosts whose pages may exchange messages with the app, such as one to which the page leads. */
  allowedHosts?: readonly string[];
  /** Is called only for messages from these trusted pages. */
  onMessage?: (event: HostedFrameMessageEvent) => void;
  /** The frame's name for screen readers. */
  title?: string;
  /** The style of the page's area. */
  style?: StyleProp<ViewStyle>;
  /** The style of the view around it. */
  containerStyle?: StyleProp<ViewStyle>;
  scrolling?: 'yes' | 'no' | 'auto';
  scalesPageToFit?: boolean;
  setBuiltInZoomControls?: boolean;
  thirdPartyCookiesEnabled?: boolean;
};
