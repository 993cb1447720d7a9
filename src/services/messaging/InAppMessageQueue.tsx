import { lazy, Suspense, useSyncExternalStore } from 'react';

import { createListeners } from '@/common/functions/createListeners';

import type { InAppMessage } from './inAppMessages';
import { loadInAppMessageDialog } from './loadInAppMessageDialog';

interface WaitingMessage {
  /** Identifies the message, since the same one may come twice. */
  number: number;
  message: InAppMessage;
}

let waiting: readonly WaitingMessage[] = [];
let count = 0;
const changes = createListeners();

function setWaiting(messages: readonly WaitingMessage[]): void {
  waiting = messages;
  changes.tell();
}

/** Shows a message as soon as the earlier ones are closed. */
export function showInAppMessage(message: InAppMessage): void {
  count += 1;
  setWaiting([...waiting, { number: count, message }]);
}

/** Takes the open message away, and those that wait. */
export const removeInAppMessages = () => setWaiting([]);

const InAppMessageDialog = lazy(async () => ({ default: (await loadInAppMessageDialog()).InAppMessageDialog }));

/** Shows messages over the app, in browsers and for the sandbox. On phones, the messaging service's package does that. */
export function InAppMessageQueue() {
  const first = useSyncExternalStore(changes.follow, () => waiting[0]);
  const remove = () => setWaiting(waiting.filter((other) => other !== first));
  return (
    <Suspense>{first && <InAppMessageDialog key={first.number} message={first.message} onClosed={remove} />}</Suspense>
  );
}
