import { attempt } from '../attempt';
import { pushNotificationPermission } from './pushNotificationPermission';

/** A page can't open the browser's settings, so this shows the browser's own prompt instead. */
export async function openAppSettings(): Promise<void> {
  await attempt('Asking for notifications', () => pushNotificationPermission.request());
}
