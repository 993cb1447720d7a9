import { attempt } from '../attempt';
import { pushNotificationPermission } from './pushNotificationPermission';

/** No page can open a browser's settings. The browser's own question is as near as one gets. */
export async function openAppSettings(): Promise<void> {
  await attempt('Asking for notifications', () => pushNotificationPermission.request());
}
