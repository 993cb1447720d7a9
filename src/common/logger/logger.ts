import { redactSecrets } from './redactSecrets';

type Level = 'debug' | 'info' | 'warn' | 'error';

type ScopedLogger = Readonly<Record<Level, (...values: unknown[]) => void>>;

const storeBuildLevels: readonly Level[] = ['warn', 'error'];

/** Whether each scope writes, by its name. A scope that was never switched writes. */
const switches = new Map<string, boolean>();

function write(level: Level, scope: string | undefined, values: unknown[]): void {
  if (!__DEV__ && !storeBuildLevels.includes(level)) return;
  if (scope !== undefined && switches.get(scope) === false) return;
  const safeValues = values.map((value) => redactSecrets(value));
  console[level](...(scope === undefined ? safeValues : [`[${scope}]`, ...safeValues]));
}

function createLogger(scope?: string): ScopedLogger {
  return {
    debug: (...values) => write('debug', scope, values),
    info: (...values) => write('info', scope, values),
    warn: (...values) => write('warn', scope, values),
    error: (...values) => write('error', scope, values),
  };
}

export const logger = {
  ...createLogger(),
  /** Makes a logger whose lines carry the scope's name. It writes only while the scope is on. */
  extend: (scope: string): ScopedLogger => createLogger(scope),
  enable: (scope: string): void => {
    switches.set(scope, true);
  },
  disable: (scope: string): void => {
    switches.set(scope, false);
  },
};
