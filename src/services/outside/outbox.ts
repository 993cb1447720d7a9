import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

/** What follows soon goes along. */
const GATHERING_MS = 1000;
const RETRY_MS = 60_000;
const LARGEST_BATCH = 50;
/** Whoever is offline for days loses the oldest. */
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

/** Keeps reports for an outside service on the device until they are delivered, one batch at a time. */
export function createOutbox<Kind extends Report>(
  storageKey: string,
  deliver: (batch: readonly Kind[]) => Promise<void>,
): Outbox<Kind> {
  let isAtWork = false;

  // The windows of a browser share what is stored, so it is read anew each time.
  function read(): Kind[] {
    try {
      return JSON.parse(getStoredText(storageKey) ?? '[]');
    } catch {
      return [];
    }
  }

  function write(reports: readonly Kind[]): void {
    if (reports.length > 0) setStoredText(storageKey, JSON.stringify(reports.slice(-MOST_KEPT)));
    else removeStoredText(storageKey);
  }

  async function send(): Promise<void> {
    let pauseMs = GATHERING_MS;
    const batch = read().slice(0, LARGEST_BATCH);
    try {
      if (batch.length > 0) await deliver(batch);
      const delivered = new Set(batch.map(({ id }) => id));
      write(read().filter(({ id }) => !delivered.has(id)));
    } catch {
      pauseMs = RETRY_MS;
    }
    isAtWork = read().length > 0;
    if (isAtWork) setTimeout(send, pauseMs);
  }

  function start(): void {
    if (isAtWork) return;
    isAtWork = true;
    setTimeout(send, GATHERING_MS);
  }

  return {
    add(report) {
      write([...read(), report]);
      start();
    },
    start,
  };
}
