import { noop } from '@/common/functions/functions';

/** The app's other windows. A phone has none. */
export const otherWindows = {
  restart: noop,
  /** Notes whose session this window shows now. */
  noteSession: (_customerId?: string) => {},
  /** Lets them restart this one, until the returned function is called. */
  obey: () => noop,
};
