import {
  type ControlMessage,
  changeUser,
  destroy,
  getUser,
  HtmlMessage,
  type InAppMessage,
  initialize,
  logCustomEvent,
  logInAppMessageButtonClick,
  logInAppMessageClick,
  logInAppMessageImpression,
  logPurchase,
  type ModalMessage,
  openSession,
  requestImmediateDataFlush,
  subscribeToInAppMessage,
  wipeData,
} from '@braze/web-sdk';

import type { Braze } from './braze';
import { removeInAppMessages, showInAppMessage } from './InAppMessageQueue';

/** Shows a message's texts and its first link in the app's own dialog. */
function show(message: InAppMessage | ControlMessage): void {
  if (message.isControl) {
    // Some guests see nothing, for comparison.
    logInAppMessageImpression(message);
    return;
  }
  const { header, message: text, buttons = [], uri, extras }: Partial<ModalMessage> = message;
  const title = header || text;
  if (!title || message instanceof HtmlMessage) return;
  const button = buttons.find((other) => other.uri);
  showInAppMessage({
    title,
    body: header && text,
    button: button?.text,
    url: button?.uri ?? uri,
    extras,
    onShown: () => logInAppMessageImpression(message),
    onFollowed: () => (button ? logInAppMessageButtonClick(button, message) : logInAppMessageClick(message)),
  });
}

/** The signed-in customer's id at the company. */
let currentId: string | undefined;

const SWEEP_INTERVAL_MS = 1000;

/** Deletes each entry of the package's storage that matches. */
function deleteData(pattern: RegExp): void {
  for (const [key, text] of Object.entries(localStorage)) {
    if (key.startsWith('ab.') && pattern.test(text)) localStorage.removeItem(key);
  }
}

/**
 * When a request fails, the package stores again what it has tried to send, also after the customer has signed out. It
 * can't cancel its requests, so this deletes what they leave, unless the customer signs in again.
 */
function deleteLateData(customerId: string): void {
  const timer = setInterval(() => {
    if (currentId === customerId) clearInterval(timer);
    else deleteData(new RegExp(customerId));
  }, SWEEP_INTERVAL_MS);
}

/** Starts the company's package for browsers. They get messages in the app, but no pushes. */
export function openBraze(apiKey: string, baseUrl: string): Braze {
  function start(): void {
    initialize(apiKey, {
      baseUrl,
      noCookies: true,
      disablePushTokenMaintenance: true,
      manageServiceWorkerExternally: true,
    });
    currentId = getUser()?.getUserId() ?? undefined;
    // A page that was closed right after a sign-out leaves the customer's late data.
    if (!currentId) deleteData(/"(u|user_id)":"/);
    subscribeToInAppMessage(show);
    // From now on, the package keeps what the guest does until the company has sent its messages.
    openSession();
  }

  /** Leaves nothing about the guest in the browser. */
  function end(): void {
    wipeData();
    destroy();
    removeInAppMessages();
    if (currentId) deleteLateData(currentId);
    currentId = undefined;
  }

  start();
  return {
    async init() {},
    async destroy() {
      end();
    },
    async changeUser({ trackingUuid, firstName, lastName, email, phoneNumber }) {
      if (!trackingUuid) return;
      currentId = trackingUuid;
      changeUser(trackingUuid);
      const user = getUser();
      if (firstName) user?.setFirstName(firstName);
      if (lastName) user?.setLastName(lastName);
      if (email) user?.setEmail(email);
      if (phoneNumber) user?.setPhoneNumber(phoneNumber);
    },
    async forgetCustomer() {
      if (!currentId) return;
      requestImmediateDataFlush();
      end();
      start();
    },
    async logCustomEvent(name, properties) {
      logCustomEvent(name, properties);
    },
    async logPurchase(...purchase) {
      logPurchase(...purchase);
    },
  };
}
