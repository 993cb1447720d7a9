import Sdk, { type PushNotificationEvent } from '@braze/react-native-sdk';
import { dismissAllNotificationsAsync } from 'expo-notifications';
import { Platform } from 'react-native';

import { noop } from '@/common/functions/functions';
import { notificationTaps } from '@/device/notificationTaps';

import type { Braze } from './braze';
import { reportInAppMessage } from './inAppMessages';
import { reportPushMessage } from './pushMessages';

/** The phone may report the tap that has opened the app in two ways, so the last one is remembered. */
let lastTap = '';

function reportPush(push: PushNotificationEvent): void {
  const { payload_type: type, timestamp, title, body, url, braze_properties: extras } = push;
  if (type === 'push_received') {
    reportPushMessage({ title, body, url, extras });
    return;
  }
  const id = `push-${timestamp}`;
  if (id === lastTap) return;
  lastTap = id;
  // The phone itself opens the push's own link, which reaches the app like any other. Here, it would open again.
  notificationTaps.report({ id, data: url ? { ...extras, uri: undefined } : extras });
}

/** Starts the company's package for phones, which shows the messages in the app by itself. */
export function openBraze(apiKey: string, endpoint: string): Braze {
  let subscriptions: readonly { remove: () => void }[] = [];

  function stopListening(): void {
    for (const subscription of subscriptions) subscription.remove();
  }

  function start(): void {
    stopListening();
    // An iPhone hands over the tap that has opened the app while the package starts. So the listeners come first.
    subscriptions = [
      Sdk.addListener('pushNotificationEvent', reportPush),
      Sdk.addListener('inAppMessageReceived', ({ inAppMessage: { extras } }) => reportInAppMessage({ extras })),
    ];
    // Android's side has its key from the build: it shows pushes while the app is closed, and this doesn't run.
    if (Platform.OS === 'ios') Sdk.initialize(apiKey, endpoint);
  }

  start();
  Sdk.getInitialPushPayload((push) => {
    if (push) reportPush(push);
  });

  return {
    async init() {},
    async destroy() {
      stopListening();
    },
    async changeUser({ trackingUuid, firstName, lastName, email, phoneNumber }) {
      if (!trackingUuid) return;
      Sdk.changeUser(trackingUuid);
      if (firstName) Sdk.setFirstName(firstName);
      if (lastName) Sdk.setLastName(lastName);
      if (email) Sdk.setEmail(email);
      if (phoneNumber) Sdk.setPhoneNumber(phoneNumber);
    },
    async forgetCustomer() {
      const customer = await new Promise((resolve) => Sdk.getUserId((_error, id) => resolve(id)));
      if (!customer) return;
      Sdk.hideCurrentInAppMessage();
      dismissAllNotificationsAsync().catch(noop);
      Sdk.wipeData();
      // The company sends the customer's pushes to this phone until it is registered as a guest's. Wiping may also end the
      // listeners.
      Sdk.enableSDK();
      start();
    },
    async logCustomEvent(name, properties) {
      Sdk.logCustomEvent(name, properties);
    },
    async logPurchase(productId, price, currency, quantity) {
      Sdk.logPurchase(productId, String(price), currency, quantity);
    },
  };
}
