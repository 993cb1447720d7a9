import { randomUUID } from 'expo-crypto';
import { Platform } from 'react-native';

import { hideSecrets } from '@/common/text/hideSecrets';
import { attempt } from '@/device/attempt';
import { createOutbox } from '@/services/outside/outbox';
import { post } from '@/services/outside/requests';

import type { Datadog, DatadogConfiguration } from './datadog';

type HandleError = (error: unknown, isFatal?: boolean) => void;

/** React Native's global object, which gets all uncaught errors. */
declare const ErrorUtils: { getGlobalHandler(): HandleError; setGlobalHandler(handler: HandleError): void };

interface Line {
  id: string;
  date: number;
  status: 'error' | 'info';
  message: string;
}

/** Gives the host that receives the apps' reports. Each region has its own. */
function getIntake(site = 'datadoghq.com'): string {
  const names = site.split('.');
  const ending = names.pop();
  return `https://browser-intake-${names.join('-')}.${ending}`;
}

/**
 * Phones send errors and actions as lines of the company's log. They do without its native library, so that a crash of
 * the native side isn't among them.
 */
export function connectDatadog(): Omit<Datadog, 'enableSessionReplay'> {
  let configuration: DatadogConfiguration = { serviceName: '' };
  let user: object = {};
  let view = '';

  const outbox = createOutbox<Line>('datadog-lines', async (batch) => {
    const { clientToken, site } = configuration;
    const address = `${getIntake(site)}/api/v2/logs?ddsource=${Platform.OS}&dd-api-key=${clientToken}`;
    await post(address, 'text/plain;charset=UTF-8', batch.map((line) => JSON.stringify(line)).join('\n'));
  });

  function write(status: Line['status'], message: string, details: { error?: object; context?: object }): void {
    const { serviceName: service, env, version } = configuration;
    const about = { service, version, ddtags: env && `env:${env}`, usr: user, view: { name: view } };
    outbox.add({ id: randomUUID(), date: Date.now(), status, message, ...about, ...details });
  }

  function reportUncaught(thrown: unknown, isFatal?: boolean): void {
    const { name, message, stack } = thrown instanceof Error ? thrown : new Error(String(thrown));
    write('error', hideSecrets(message), hideSecrets({ error: { kind: name, message, stack, isFatal } }));
  }

  return {
    async init(given) {
      configuration = given;
      const handleAsBefore = ErrorUtils.getGlobalHandler();
      ErrorUtils.setGlobalHandler((error, isFatal) => {
        // After a fatal error, the app closes before it could send a request. So the next start sends the report.
        attempt('Reporting an error', () => reportUncaught(error, isFatal));
        handleAsBefore(error, isFatal);
      });
      outbox.start();
    },
    async setUser(id, isEmployee) {
      user = { id, isEmployee };
    },
    async logError(message, context) {
      write('error', message, { error: context });
    },
    async addAction(name, context) {
      write('info', name, { context });
    },
    async startView(_key, name) {
      view = name;
    },
    async stopView() {},
  };
}
