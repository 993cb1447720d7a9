import { createListeners } from '@/common/functions/createListeners';

/** A message that the messaging service shows over the app. */
export interface InAppMessage {
  title?: string;
  body?: string;
  /** The label of the button that follows the link. */
  button?: string;
  url?: string;
  /** Data that the brand has added to the message, such as its name. */
  extras?: Readonly<Record<string, string>>;
  onShown?: () => void;
  /** Is called when the guest follows the link. */
  onFollowed?: () => void;
}

const messages = createListeners<[InAppMessage]>();

/** Calls the listener for each message that is about to open, until the returned function is called. */
export const onInAppMessageShow = messages.follow;

/** Reports that a message is about to open. The service's SDK calls this, or a test in its place. */
export const reportInAppMessage = messages.tell;
