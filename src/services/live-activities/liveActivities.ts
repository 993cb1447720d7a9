import { createListener, silenceFailures } from '@/services/outside/listeningServices';

export interface LiveActivity {
  orderId: string;
  orderChannel: string;
  locationName: string;
  /** The time with the phone's offset. */
  wantedTime: string;
  brandIconUrl?: string;
}

/** The phone's own cards, on which a guest can follow an order without opening the app. */
interface LiveActivities {
  getStatus(): 'available' | 'disabled' | 'not-supported';
  start(activity: LiveActivity): Promise<void>;
  cancel(orderId: string): Promise<void>;
  cancelAll(): Promise<void>;
}

/** Only iPhones have live activities. The app extension for them isn't built yet. */
export const liveActivities: LiveActivities = {
  getStatus: () => 'not-supported',
  ...silenceFailures(createListener('Live activities', ['start', 'cancel', 'cancelAll'])),
};
