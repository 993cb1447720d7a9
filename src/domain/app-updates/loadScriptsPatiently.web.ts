import { logger } from '@/common/logger/logger';

type LoadBundle = (paths: string | string[]) => Promise<unknown>;

/** Each pause between two attempts is a second longer than the last one, up to this length. */
const LONGEST_PAUSE_S = 60;

/** Only after this time may a request be lost, so that another one makes sense beside it. */
const SLOW_S = 4;

/** Each of these functions ends a pause, either after a failure or beside a request that is only slow. */
const pauses = new Map<() => void, 'failed' | 'slow'>();

/** Begins the next attempts at once. Beside a request that is only slow, this sends another one if the guest asks. */
export function tryScriptsAgain({ isAsked }: { isAsked: boolean }): void {
  for (const [end, cause] of pauses) if (isAsked || cause === 'failed') end();
}

const pause = (cause: 'failed' | 'slow', seconds: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      pauses.delete(end);
      resolve();
    };
    const timer = setTimeout(end, seconds * 1000);
    pauses.set(end, cause);
  });

const missing = new Set<string>();

export const checkIfScriptIsMissing = (): boolean => missing.size > 0;

/** Asks for a script until one of the requests brings it. */
const loadPatiently = (load: LoadBundle, path: string) =>
  new Promise<void>((resolve) => {
    missing.add(path);
    const arrive = () => {
      missing.delete(path);
      resolve();
    };

    async function ask(attempt: number): Promise<void> {
      // A browser gives the same address the same answer, also if that never comes, or is a wrong one that it has kept.
      const address = attempt === 1 ? path : `${path}${path.includes('?') ? '&' : '?'}attempt=${attempt}`;
      const failure = load([address]).then(arrive, (error) => {
        if (attempt === 1) logger.warn('A script has not loaded, and is tried again', error);
        return pause('failed', Math.min(attempt, LONGEST_PAUSE_S));
      });
      const silence = async () => {
        await new Promise((end) => setTimeout(end, SLOW_S * 1000));
        if (missing.has(path)) await pause('slow', LONGEST_PAUSE_S);
      };
      await Promise.race([failure, silence()]);
      if (missing.has(path)) ask(attempt + 1);
    }
    ask(1);
  });

/**
 * Repeats the loading of scripts until they come. React and the router remember a failure for good, so a single one
 * would end the whole app. The bundler's runtime finds the loading function under this name.
 */
export function loadScriptsPatiently(): void {
  const name = `${Reflect.get(globalThis, '__METRO_GLOBAL_PREFIX__') ?? ''}__loadBundleAsync`;
  const load: LoadBundle | undefined = Reflect.get(globalThis, name);
  if (!load) return;

  const scripts = new Map<string, Promise<void>>();
  const loadOnce = (path: string) => {
    const script = scripts.get(path) ?? loadPatiently(load, path);
    scripts.set(path, script);
    return script;
  };
  const loadAll = (paths: string | string[]) => Promise.all([paths].flat().map(loadOnce));
  Reflect.set(globalThis, name, Object.assign(loadAll, load));
  window.addEventListener('online', () => tryScriptsAgain({ isAsked: true }));
}
