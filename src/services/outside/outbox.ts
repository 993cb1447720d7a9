import { getStoredRecord, removeStoredText, setStoredText, storage } from '@/device/storage/storage';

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
  /** Sends all reports so far, and deletes those that can't be delivered now. Later ones are kept as usual. */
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
  /** Set while the next batch waits. */
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The key of the last report that must not outlive a failure. */
  let lastToDelete = '';

  /** The storage doesn't list those that it has no room for, nor any when the guest blocks it. */
  const ownKeys = new Set<string>();

  /** The oldest comes first: the keys begin with the time. */
  function getKeys(): string[] {
    const stored = storage.getAllKeys().filter((key) => key.startsWith(`${storageKey}/`));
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
    timer = undefined;
    let pauseMs = GATHERING_MS;
    const keys = getKeys().slice(0, LARGEST_BATCH);
    try {
      const batch = keys.flatMap(read);
      if (batch.length > 0) await deliver(batch);
      keys.forEach(remove);
    } catch {
      pauseMs = RETRY_MS;
      getKeys()
        .filter((key) => key <= lastToDelete)
        .forEach(remove);
    }
    isAtWork = getKeys().length > 0;
    if (isAtWork) timer = setTimeout(send, pauseMs);
  }

  function start(): void {
    if (isAtWork) return;
    isAtWork = true;
    timer = setTimeout(send, GATHERING_MS);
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
      lastToDelete = getKeys().at(-1) ?? '';
      // A batch that is under way decides about the others, too.
      if (isAtWork && !timer) return;
      clearTimeout(timer);
      isAtWork = true;
      send();
    },
  };
}
