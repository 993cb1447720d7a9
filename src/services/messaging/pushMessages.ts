import { Platform } from 'react-native';

import { createListeners } from '@/common/functions/createListeners';
import { checkIfBesideSandbox } from '@/services/outside/requests';

import { getBrazeNativeCredentials } from './getBrazeNativeCredentials';

/** A message that the messaging service sends to the phone, whether the app is open or not. */
export interface PushMessage {
  title: string;
  body?: string;
  /** The link that a tap on the message opens. */
  url?: string;
  /** Data that the brand has added to the message, such as its order. */
  extras?: Readonly<Record<string, string>>;
  /** The id of the campaign that sent the message. */
  canvasId?: string;
}

const messages = createListeners<[PushMessage]>();

/** Calls the listener for each message that arrives while the app is open, until the returned function is called. */
export const onPushMessage = messages.follow;

/** Reports that a message has arrived. The service's SDK calls this, or a test in its place. */
export const reportPushMessage = messages.tell;

/** Whether anybody sends such messages to this device. Browsers get only the sandbox's. */
export function checkIfPushesCome(): boolean {
  const { apiKey, endpoint } = getBrazeNativeCredentials();
  return checkIfBesideSandbox() || (Platform.OS !== 'web' && Boolean(apiKey && endpoint));
}
