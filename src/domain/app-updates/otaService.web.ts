import { checkIfInLocalDevelopmentMode } from '@/common/settings/environment';

import { fetchSandboxUpdate } from './sandboxUpdates';
import type { UpdateService } from './UpdateService';

/** The build puts a hash of the content into the first script's name. */
const firstScript = /\/entry-\w+\.js/;

/** In a browser, the page itself brings the app. Only a tab that was open for long can have an old one. */
export const otaService: UpdateService = {
  isFreshAtStart: !checkIfInLocalDevelopmentMode(),
  async fetchUpdate() {
    // In development, script names don't tell the version, so the sandbox does.
    if (checkIfInLocalDevelopmentMode()) return fetchSandboxUpdate();
    const page = await fetch('/', { cache: 'no-store' });
    const [id] = (await page.text()).match(firstScript) ?? [];
    return id && !document.querySelector(`script[src$="${id}"]`) ? { id } : undefined;
  },
  async restart() {
    window.location.reload();
  },
};
