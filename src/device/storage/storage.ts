import { createMMKV } from 'react-native-mmkv';

/** The device's key-value storage: it survives a restart, and reads and writes at once. */
export const storage = createMMKV({ id: 'ostrel-order' });
