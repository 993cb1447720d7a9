import { checkIfInLocalDevelopmentMode } from '@/common/settings/environment';

import { fetchSandboxUpdate } from './sandboxUpdates';
import type { UpdateService } from './UpdateService';

/** The build names its first script by its content. */
const firstScript = /\/entry-\w+\.js/;

/** In a browser the page brings the app: an old one is what an open tab has kept. */
export const otaService: UpdateService = {
  isFreshAtStart: !checkIfInLocalDevelopmentMode(),
  async fetchUpdate() {
    // Nothing is named by its content there.
    if (checkIfInLocalDevelopmentMode()) return fetchSandboxUpdate();
    const page = await fetch('/', { cache: 'no-store' });
    const [id] = (await page.text()).match(firstScript) ?? [];
    return id && !document.querySelector(`script[src$="${id}"]`) ? { id } : undefined;
  },
  async restart() {
    window.location.reload();
  },
};
