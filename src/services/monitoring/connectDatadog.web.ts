import type { DatadogRum } from '@datadog/browser-rum';

import { noop } from '@/common/functions/functions';
import { hideSecrets } from '@/common/text/hideSecrets';
import { askConsent } from '@/services/consent/consent';
import { waitForFirstScreen } from '@/services/outside/requests';

import type { Datadog } from './datadog';

/** Browsers use the company's own package. It is large, so it loads late, or at once after an error. Calls wait. */
export function connectDatadog(): Omit<Datadog, 'enableSessionReplay'> {
  let isInView = false;
  let load: () => void = noop;
  const isWanted = new Promise<void>((resolve) => {
    load = resolve;
  });
  let opened = new Promise<DatadogRum>(noop);

  async function startView(name: string): Promise<void> {
    isInView = true;
    waitForFirstScreen().then(load);
    (await opened).startView({ name });
  }

  async function reportError(error: unknown, context?: object): Promise<void> {
    if (!(await askConsent('measurement'))) return;
    load();
    // The package sends nothing without a view, so this starts one.
    if (!isInView) startView(hideSecrets(window.location.pathname)).catch(noop);
    (await opened).addError(error, context);
  }

  /** Reports uncaught errors until the package itself does. */
  function reportUncaught(event: ErrorEvent | PromiseRejectionEvent): void {
    const error = 'reason' in event ? event.reason : event.error;
    // If this failed with an uncaught error, it would be called again for that one.
    if (error) reportError(error).catch(noop);
  }

  return {
    async init(configuration, options) {
      opened = isWanted.then(async () => {
        const { openRum } = await import('./openRum');
        window.removeEventListener('error', reportUncaught);
        window.removeEventListener('unhandledrejection', reportUncaught);
        return openRum(configuration, options);
      });
      window.addEventListener('error', reportUncaught);
      window.addEventListener('unhandledrejection', reportUncaught);
    },
    async setUser(id, isEmployee) {
      (await opened).setUser({ ...(id && { id }), isEmployee });
    },
    logError(message, context = {}) {
      const error = new Error(message);
      if ('stack' in context) error.stack = String(context.stack);
      return reportError(error, context);
    },
    async addAction(name, context) {
      if (await askConsent('measurement')) (await opened).addAction(name, context);
    },
    async startView(_key, name) {
      if (await askConsent('measurement')) await startView(name);
    },
    // The package itself ends a view when the next one starts, and pauses it with the page.
    async stopView() {},
  };
}
