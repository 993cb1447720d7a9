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
  /** Another one with the same id takes its place. */
  id: string;
  title: string;
  body: string;
  data: Readonly<Record<string, unknown>>;
  /** When it is to be shown. */
  date: Date;
  channel: NotificationChannel;
  color: string;
}

/** Where Android's settings list notifications of one kind. */
interface NotificationChannel {
  id: string;
  name: string;
}

/** The phone may tell of one tap in both its ways. */
let lastTap = '';

function reportTap({ notification: { date, request } }: NotificationResponse): void {
  const tap = `${request.identifier} ${date}`;
  if (tap === lastTap) return;
  lastTap = tap;
  // Otherwise the phone would tell of it again when the app starts anew.
  clearLastNotificationResponse();
  notificationTaps.report({ id: request.identifier, data: request.content.data ?? {} });
}

addNotificationResponseReceivedListener(reportTap);
const firstTap = getLastNotificationResponse();
if (firstTap) reportTap(firstTap);

/** Notifications that the phone shows by itself, also when the app is closed. */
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
  /** Of those that wait, by the beginning of their ids. */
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
