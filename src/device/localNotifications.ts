import {
  AndroidImportance,
  AndroidNotificationVisibility,
  addNotificationResponseReceivedListener,
  cancelScheduledNotificationAsync,
  clearLastNotificationResponse,
  getAllScheduledNotificationsAsync,
  getLastNotificationResponse,
  type NotificationResponse,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';

import { notificationTaps } from './notificationTaps';

export interface LocalNotification {
  /** A new notification replaces an older one with the same id. */
  id: string;
  title: string;
  body: string;
  data: Readonly<Record<string, unknown>>;
  /** When it is to be shown. */
  date: Date;
  channel: NotificationChannel;
  color: string;
}

/** A kind of notification, as Android's settings list it. */
interface NotificationChannel {
  id: string;
  name: string;
}

/** The phone may report the same tap in two ways, so the last one is remembered. */
let lastTap = '';

function reportTap({ notification: { date, request } }: NotificationResponse): void {
  const tap = `${request.identifier} ${date}`;
  if (tap === lastTap) return;
  lastTap = tap;
  // Otherwise the phone would report the tap again at the next start.
  clearLastNotificationResponse();
  // The service that has sent a push tells of the tap itself, and with the push's data.
  if (request.trigger && 'type' in request.trigger && request.trigger.type === 'push') return;
  notificationTaps.report({ id: request.identifier, data: request.content.data ?? {} });
}

addNotificationResponseReceivedListener(reportTap);
const firstTap = getLastNotificationResponse();
if (firstTap) reportTap(firstTap);

/** Notifications that the phone shows at a set time, also when the app is closed. */
export const localNotifications = {
  async addChannel({ id, name }: NotificationChannel): Promise<void> {
    await setNotificationChannelAsync(id, {
      name,
      importance: AndroidImportance.MAX,
      lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
    });
  },
  async schedule({ id, date, channel, ...content }: LocalNotification): Promise<void> {
    await localNotifications.addChannel(channel);
    const trigger = { type: SchedulableTriggerInputTypes.DATE, date, channelId: channel.id } as const;
    await scheduleNotificationAsync({ identifier: id, content, trigger });
  },
  cancel: cancelScheduledNotificationAsync,
  /** Cancels the waiting notifications whose ids begin with this text. */
  async cancelAll(idStart: string): Promise<void> {
    const waiting = await getAllScheduledNotificationsAsync();
    const ids = waiting.map(({ identifier }) => identifier).filter((id) => id.startsWith(idStart));
    await Promise.all(ids.map(cancelScheduledNotificationAsync));
  },
  /** Without this, the phone keeps quiet about what arrives while the app is open. */
  showWhileOpen(): void {
    setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: true,
        shouldSetBadge: false,
      }),
    });
  },
};
