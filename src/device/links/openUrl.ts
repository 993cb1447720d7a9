import { showAlert } from '../showAlert';
import { tryToOpenUrl } from './tryToOpenUrl';

/** Opens an address outside the app, or shows the alert when that isn't possible. */
export async function openUrl(url: string, alertText: string): Promise<void> {
  if (!(await tryToOpenUrl(url))) showAlert(alertText);
}
