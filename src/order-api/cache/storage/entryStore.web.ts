import type { SerializedEntries } from '@urql/exchange-graphcache';

const STORE = 'entries';

function settle<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

let opened: Promise<IDBDatabase> | undefined;

function open(): Promise<IDBDatabase> {
  if (!opened) {
    const request = indexedDB.open('order-api-cache', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    opened = settle(request);
  }
  return opened;
}

/** Browsers may refuse the database for a moment, or close it by themselves. It is then opened once more. */
async function begin(mode: IDBTransactionMode): Promise<IDBTransaction> {
  try {
    return (await open()).transaction(STORE, mode);
  } catch {
    opened = undefined;
    return (await open()).transaction(STORE, mode);
  }
}

/** Runs a change, and waits until the browser has it on disk. */
async function change(apply: (store: IDBObjectStore) => void): Promise<void> {
  const transaction = await begin('readwrite');
  apply(transaction.objectStore(STORE));
  await new Promise((resolve, reject) => {
    transaction.oncomplete = resolve;
    transaction.onabort = () => reject(transaction.error);
  });
}

/** Stores the cache's entries in the browser's database, as its other storage is too small. */
export const entryStore = {
  async read(): Promise<SerializedEntries> {
    const store = (await begin('readonly')).objectStore(STORE);
    const [names, values] = await Promise.all([settle(store.getAllKeys()), settle(store.getAll())]);
    return Object.fromEntries(names.map((name, index) => [name, values[index]]));
  },
  /** An entry without a value is removed. */
  write: (changes: SerializedEntries): Promise<void> =>
    change((store) => {
      for (const [name, value] of Object.entries(changes)) {
        if (value === undefined) store.delete(name);
        else store.put(value, name);
      }
    }),
  clear: (): Promise<void> => change((store) => store.clear()),
};
