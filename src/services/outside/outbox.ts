import { getStoredText, removeStoredText, setStoredText, storage } from '@/device/storage/storage';

/** Reports that follow within this time are sent together. */
const GATHERING_MS = 1000;
const RETRY_MS = 60_000;
const LARGEST_BATCH = 50;
/** A guest who is offline for days loses the oldest. */
const MOST_KEPT = 500;

interface Report {
  id: string;
}

interface Outbox<Kind extends Report> {
  /** Stores the report before it returns, so that it outlives a crash. */
  add(report: Kind): void;
  /** Sends what an earlier run of the app has left. */
  start(): void;
}

/** No two reports have the same, so that they keep their order. */
let latestTime = 0;

/**
 * Keeps reports for an outside service on the device until they are delivered, one batch at a time. Each is stored by
 * itself: one more costs the same however many wait, and the windows of a browser don't undo each other's work.
 */
export function createOutbox<Kind extends Report>(
  storageKey: string,
  deliver: (batch: readonly Kind[]) => Promise<void>,
): Outbox<Kind> {
  let isAtWork = false;

  /** The oldest comes first: the keys begin with the time. */
  function getKeys(): string[] {
    return storage
      .getAllKeys()
      .filter((key) => key.startsWith(`${storageKey}/`))
      .sort();
  }

  /** None when another window has just delivered it. */
  function read(key: string): Kind[] {
    const text = getStoredText(key);
    return text ? [JSON.parse(text)] : [];
  }

  async function send(): Promise<void> {
    let pauseMs = GATHERING_MS;
    const keys = getKeys().slice(0, LARGEST_BATCH);
    try {
      const batch = keys.flatMap(read);
      if (batch.length > 0) await deliver(batch);
      keys.forEach(removeStoredText);
    } catch {
      pauseMs = RETRY_MS;
    }
    isAtWork = getKeys().length > 0;
    if (isAtWork) setTimeout(send, pauseMs);
  }

  function start(): void {
    if (isAtWork) return;
    isAtWork = true;
    setTimeout(send, GATHERING_MS);
  }

  return {
    add(report) {
      latestTime = Math.max(Date.now(), latestTime + 1);
      setStoredText(`${storageKey}/${latestTime}/${report.id}`, JSON.stringify(report));
      getKeys().slice(0, -MOST_KEPT).forEach(removeStoredText);
      start();
    },
    start,
  };
}
