import type { localNotifications as phoneNotifications } from './localNotifications';

/** A page can't be called back once it is closed, and `expo-notifications` would crash it. */
export const localNotifications: typeof phoneNotifications = {
  schedule: async () => {},
  cancel: async () => {},
  cancelAll: async () => {},
};
