import { noop } from '@/common/functions/functions';
import { getStoredKeys, getStoredRecord, removeStoredText, setStoredText } from '@/device/storage/storage';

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
  /** Takes all reports so far off the device, and sends them once. Later ones are kept as usual. */
  sendOrDelete(): void;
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
  /** The keys of the batch that is under way. */
  let sentKeys: readonly string[] = [];

  /** The storage doesn't list those that it has no room for, nor any when the guest blocks it. */
  const ownKeys = new Set<string>();

  /** The oldest comes first: the keys begin with the time. */
  function getKeys(): string[] {
    const stored = getStoredKeys().filter((key) => key.startsWith(`${storageKey}/`));
    return [...new Set([...stored, ...ownKeys])].sort();
  }

  function remove(key: string): void {
    ownKeys.delete(key);
    removeStoredText(key);
  }

  /** None when another window has just delivered it, or when the text is damaged. */
  function read(key: string): Kind[] {
    const report = getStoredRecord<Kind>(key);
    return report ? [report] : [];
  }

  async function send(): Promise<void> {
    let pauseMs = GATHERING_MS;
    sentKeys = getKeys().slice(0, LARGEST_BATCH);
    try {
      const batch = sentKeys.flatMap(read);
      if (batch.length > 0) await deliver(batch);
      sentKeys.forEach(remove);
    } catch {
      pauseMs = RETRY_MS;
    }
    sentKeys = [];
    isAtWork = getKeys().length > 0;
    if (isAtWork) setTimeout(send, pauseMs);
  }

  async function sendFromMemory(reports: readonly Kind[]): Promise<void> {
    for (let start = 0; start < reports.length; start += LARGEST_BATCH) {
      await deliver(reports.slice(start, start + LARGEST_BATCH));
    }
  }

  function start(): void {
    if (isAtWork) return;
    isAtWork = true;
    setTimeout(send, GATHERING_MS);
  }

  return {
    add(report) {
      latestTime = Math.max(Date.now(), latestTime + 1);
      const key = `${storageKey}/${latestTime}/${report.id}`;
      ownKeys.add(key);
      setStoredText(key, JSON.stringify(report));
      getKeys().slice(0, -MOST_KEPT).forEach(remove);
      start();
    },
    start,
    sendOrDelete() {
      const keys = getKeys();
      const unsent = keys.filter((key) => !sentKeys.includes(key)).flatMap(read);
      keys.forEach(remove);
      sendFromMemory(unsent).catch(noop);
    },
  };
}
