import { createListener, silenceFailures } from '@/services/outside/listeningServices';

export interface LiveActivity {
  orderId: string;
  orderChannel: string;
  locationName: string;
  /** With the phone's offset. */
  wantedTime: string;
  brandIconUrl?: string;
}

/** Cards of the phone's own, on which an order can be followed without the app. */
interface LiveActivities {
  getStatus(): 'available' | 'disabled' | 'not-supported';
  start(activity: LiveActivity): Promise<void>;
  cancel(orderId: string): Promise<void>;
  cancelAll(): Promise<void>;
}

/** Only iPhones have them, in an app extension that is still to be built. */
export const liveActivities: LiveActivities = {
  getStatus: () => 'not-supported',
  ...silenceFailures(createListener('Live activities', ['start', 'cancel', 'cancelAll'])),
};
