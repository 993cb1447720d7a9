import { noop } from '@/common/functions/noop';

/** A browser has no icon on the home screen that could offer any. */
export const quickActions = {
  set: async () => {},
  follow: () => noop,
};
