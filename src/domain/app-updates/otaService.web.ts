import { checkIfInLocalDevelopmentMode } from '@/common/settings/environment';

import { fetchSandboxUpdate } from './sandboxUpdates';
import type { UpdateService } from './UpdateService';

/** After this time, the new version counts as out of reach. */
const LOADING_LIMIT_MS = 60_000;

/** Without its first scripts, the new page would stay blank. So the browser has them before this one goes. */
async function loadIntoCache(address: string, signal: AbortSignal): Promise<void> {
  const response = await fetch(address, { signal });
  const type = response.headers.get('content-type') ?? '';
  if (!response.ok || !type.includes('javascript')) throw new Error(`${address} can't be loaded`);
  await response.text();
}

/** In a browser, the page itself brings the app. Only a tab that was open for long can have an old one. */
export const otaService: UpdateService = {
  isFreshAtStart: !checkIfInLocalDevelopmentMode(),
  async fetchUpdate() {
    // In development, script names don't tell the version, so the sandbox does.
    if (checkIfInLocalDevelopmentMode()) return fetchSandboxUpdate();
    const signal = AbortSignal.timeout(LOADING_LIMIT_MS);
    const response = await fetch('/', { cache: 'no-store', signal });
    const page = new DOMParser().parseFromString(await response.text(), 'text/html');
    // The scripts' names follow from their content. Other scripts are those of a page in between, such as a hotel's.
    const scripts = [...page.querySelectorAll('script[src^="/_expo/"]')].map(
      (script) => script.getAttribute('src') ?? '',
    );
    const id = scripts.find((address) => !document.querySelector(`script[src="${address}"]`));
    if (!id) return;
    await Promise.all(scripts.map((address) => loadIntoCache(address, signal)));
    return { id };
  },
  async restart() {
    window.location.reload();
  },
};
