import { noop } from '@/common/functions/functions';

import { getStoredText, removeStoredText, setStoredText } from '../storage/storage';

/** Tells who is signed in in this browser, with another number for each session. */
const SESSION_KEY = 'session-of';

/** That text, as it was when this window showed its session. */
let ownSession: string | null = null;

function openChannel(): BroadcastChannel | undefined {
  try {
    return new BroadcastChannel('ostrel-order');
  } catch {
    // Old browsers have none. Firefox refuses it to guests who block cookies: their windows share no session.
    return undefined;
  }
}

const channel = openChannel();

/** Loads the page anew. Until then it shows nothing, and sends nothing that would reach the next customer's account. */
function restartThisOne(): void {
  document.documentElement.style.display = 'none';
  window.fetch = () => new Promise(noop);
  // The browser mustn't ask whether the last customer's entries may get lost.
  window.addEventListener('beforeunload', (event) => event.stopImmediatePropagation(), { capture: true });
  window.location.reload();
}

/** A page in the browser's memory isn't told to restart. So it compares the sessions when the guest goes back to it. */
function restartIfMissed({ persisted }: PageTransitionEvent): void {
  if (persisted && getStoredText(SESSION_KEY) !== ownSession) restartThisOne();
}

/** The app's other windows. They share this window's session, and would keep showing the last customer's screens. */
export const otherWindows = {
  restart(): void {
    removeStoredText(SESSION_KEY);
    ownSession = null;
    channel?.postMessage('restart');
  },
  /** Notes whose session this window shows now. */
  noteSession(customerId = 'guest'): void {
    if (!getStoredText(SESSION_KEY)?.startsWith(`${customerId} `)) {
      setStoredText(SESSION_KEY, `${customerId} ${Math.random()}`);
    }
    ownSession = getStoredText(SESSION_KEY);
  },
  /** Lets them restart this one, until the returned function is called. */
  obey() {
    channel?.addEventListener('message', restartThisOne);
    window.addEventListener('pageshow', restartIfMissed);
    return () => {
      channel?.removeEventListener('message', restartThisOne);
      window.removeEventListener('pageshow', restartIfMissed);
    };
  },
};
