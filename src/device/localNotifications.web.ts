import type { LocalNotification, localNotifications as phoneNotifications } from './localNotifications';
import { notificationTaps } from './notificationTaps';

const timers = new Map<string, ReturnType<typeof setTimeout>>();

function cancel(id: string): void {
  clearTimeout(timers.get(id));
  timers.delete(id);
}

function show({ id, title, body, data }: LocalNotification): void {
  timers.delete(id);
  if (!('Notification' in globalThis) || Notification.permission !== 'granted') return;
  const notification = new Notification(title, { body, tag: id });
  notification.onclick = () => {
    window.focus();
    notification.close();
    notificationTaps.report({ id, data });
  };
}

/** A browser shows notifications only while the page is open. `expo-notifications` would crash it. */
export const localNotifications: typeof phoneNotifications = {
  async addChannel() {},
  async schedule(notification) {
    cancel(notification.id);
    timers.set(notification.id, setTimeout(show, notification.date.getTime() - Date.now(), notification));
  },
  cancel: async (id) => cancel(id),
  async cancelAll(idStart) {
    for (const id of [...timers.keys()]) if (id.startsWith(idStart)) cancel(id);
  },
  showWhileOpen() {},
};
