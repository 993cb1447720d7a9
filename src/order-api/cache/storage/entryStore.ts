import type { SerializedEntries } from '@urql/exchange-graphcache';
import { createMMKV } from 'react-native-mmkv';

const store = createMMKV({ id: 'order-api-cache' });

/** Stores the cache's entries on the device. */
export const entryStore = {
  async read(): Promise<SerializedEntries> {
    return Object.fromEntries(store.getAllKeys().map((name) => [name, store.getString(name)]));
  },
  /** An entry without a value is removed. */
  async write(changes: SerializedEntries): Promise<void> {
    for (const [name, value] of Object.entries(changes)) {
      if (value === undefined) store.remove(name);
      else store.set(name, value);
    }
  },
  async clear(): Promise<void> {
    store.clearAll();
  },
};
