import { addSeconds } from 'date-fns/addSeconds';

import { noop } from '@/common/functions/functions';
import { localNotifications } from '@/device/localNotifications';
import { notificationTaps } from '@/device/notificationTaps';
import { checkIfBesideSandbox, getSandboxUrl } from '@/services/outside/requests';

import { showInAppMessage } from './InAppMessageQueue';
import type { InAppMessage } from './inAppMessages';
import { type PushMessage, reportPushMessage } from './pushMessages';

const INTERVAL_MS = 2000;

let timer: ReturnType<typeof setTimeout> | undefined;
let count = 0;

/** Fetches the messages that a developer or a test sends through the sandbox: pushes, and those in the app. */
export const sandboxPushes = {
  customerId: '',
  start(): void {
    if (checkIfBesideSandbox()) timer ??= setTimeout(lookAndWait);
  },
  stop(): void {
    clearTimeout(timer);
    timer = undefined;
  },
};

async function lookAndWait(): Promise<void> {
  const ownTimer = timer;
  await look().catch(noop);
  if (timer === ownTimer) timer = setTimeout(lookAndWait, INTERVAL_MS);
}

type SentPush = PushMessage & { tapped?: boolean; isInApp?: false };
type SentInAppMessage = InAppMessage & { isInApp: true };

async function look(): Promise<void> {
  const url = getSandboxUrl('/messaging/pushes');
  url.searchParams.set('customerId', sandboxPushes.customerId);
  const response = await fetch(url.href, { method: 'POST', signal: AbortSignal.timeout(INTERVAL_MS) });
  const { messages }: { messages: (SentPush | SentInAppMessage)[] } = await response.json();
  for (const message of messages) {
    if (message.isInApp) showInAppMessage(message);
    else await bring(message);
  }
}

async function bring({ tapped: isTapped, ...message }: SentPush): Promise<void> {
  const { title, body = '', url, canvasId, extras } = message;
  count += 1;
  const id = `push-${Date.now()}-${count}`;
  // The data in the messaging service's own format.
  const data = {
    ...extras,
    ...(url && { uri: url }),
    ...(canvasId && { campaignMetadata: { brazeCanvasId: canvasId } }),
  };
  if (isTapped) return notificationTaps.report({ id, data });
  reportPushMessage(message);
  const look = { channel: { id: 'messages', name: 'Messages' }, color: '#00473C' };
  await localNotifications.schedule({ ...look, id, title, body, data, date: addSeconds(new Date(), 1) });
}
