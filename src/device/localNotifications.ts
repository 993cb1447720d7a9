import {
  AndroidImportance,
  AndroidNotificationVisibility,
  cancelScheduledNotificationAsync,
  getAllScheduledNotificationsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';

export interface LocalNotification {
  /** Another one with the same id takes its place. */
  id: string;
  title: string;
  body: string;
  data: Readonly<Record<string, string>>;
  /** When it is to be shown. */
  date: Date;
  /** Where Android's settings list it. */
  channel: { id: string; name: string };
  color: string;
}

/** Notifications that the phone shows by itself, also when the app is closed. */
export const localNotifications = {
  async schedule({ id, date, channel, ...content }: LocalNotification): Promise<void> {
    await setNotificationChannelAsync(channel.id, {
      name: channel.name,
      importance: AndroidImportance.MAX,
      lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
    });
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
};
