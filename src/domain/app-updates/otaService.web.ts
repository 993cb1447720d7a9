import { checkIfInLocalDevelopmentMode } from '@/common/settings/environment';

import { fetchSandboxUpdate } from './sandboxUpdates';
import type { UpdateService } from './UpdateService';

/** In a browser, the page itself brings the app. Only a tab that was open for long can have an old one. */
export const otaService: UpdateService = {
  isFreshAtStart: !checkIfInLocalDevelopmentMode(),
  async fetchUpdate() {
    // In development, script names don't tell the version, so the sandbox does.
    if (checkIfInLocalDevelopmentMode()) return fetchSandboxUpdate();
    const response = await fetch('/', { cache: 'no-store' });
    const page = new DOMParser().parseFromString(await response.text(), 'text/html');
    // The scripts' names follow from their content. Other scripts are those of a page in between, such as a hotel's.
    const id = [...page.querySelectorAll('script[src^="/_expo/"]')]
      .map((script) => script.getAttribute('src') ?? '')
      .find((address) => !document.querySelector(`script[src="${address}"]`));
    return id ? { id } : undefined;
  },
  async restart() {
    window.location.reload();
  },
};
