import { noop } from '@/common/functions/functions';

const channel = 'BroadcastChannel' in globalThis ? new BroadcastChannel('ostrel-order') : undefined;
const reload = () => window.location.reload();

/** The app's other windows. They share this window's session, and would keep showing the last customer's screens. */
export const otherWindows = {
  restart: () => channel?.postMessage('restart'),
  /** Lets them restart this one, until the returned function is called. */
  obey() {
    if (!channel) return noop;
    channel.addEventListener('message', reload);
    return () => channel.removeEventListener('message', reload);
  },
};
