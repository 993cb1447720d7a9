import { getStoredText, setStoredText } from '@/device/storage/storage';
import { checkIfBesideSandbox, getSandboxUrl } from '@/services/outside/requests';

import type { AvailableUpdate } from './UpdateService';

const KEY = 'sandbox-update';

/** An update that was loaded before this start runs now. */
const runningVersion = getStoredText(KEY);

/** Plays the update service while developing: the sandbox names the newest version. */
export async function fetchSandboxUpdate(): Promise<AvailableUpdate | undefined> {
  if (!checkIfBesideSandbox()) return;
  const response = await fetch(getSandboxUrl('/updates/latest').href);
  const { version }: { version?: string } = await response.json();
  if (!version || version === runningVersion) return;
  setStoredText(KEY, version);
  return { id: version, targetVersion: version };
}
