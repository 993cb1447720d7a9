import type { DatadogRum } from '@datadog/browser-rum';

import { noop } from '@/common/functions/functions';
import { hideSecrets } from '@/common/text/hideSecrets';

import type { Datadog } from './datadog';

/** The first screen's own scripts and pictures come first. */
const HEAD_START_MS = 3000;

/** Browsers have the company's own package. It is large: calls wait until it is there, and only an error hurries it. */
export function connectDatadog(): Omit<Datadog, 'enableSessionReplay'> {
  let isInView = false;
  let load: () => void = noop;
  const isWanted = new Promise<void>((resolve) => {
    load = resolve;
  });
  let opened = new Promise<DatadogRum>(noop);

  async function startView(name: string): Promise<void> {
    isInView = true;
    setTimeout(load, HEAD_START_MS);
    (await opened).startView({ name });
  }

  async function reportError(error: unknown, context?: object): Promise<void> {
    load();
    // The package sends nothing that happens outside of a view.
    if (!isInView) startView(hideSecrets(window.location.pathname)).catch(noop);
    (await opened).addError(error, context);
  }

  /** Until the package listens itself. */
  function reportUncaught(event: ErrorEvent | PromiseRejectionEvent): void {
    const error = 'reason' in event ? event.reason : event.error;
    // What failed here would come back as the next error.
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
      (await opened).addAction(name, context);
    },
    startView: (_key, name) => startView(name),
    // A view ends with the next one, and pauses with the page.
    async stopView() {},
  };
}
