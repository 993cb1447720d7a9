import { logger } from '@/common/logger/logger';

type LoadBundle = (path: unknown) => Promise<void>;

/** Each pause between two attempts is a second longer than the last one, up to this length. */
const LONGEST_PAUSE_S = 60;

/** Each of these ends the pause of a script that is waited for. */
const pauses = new Set<() => void>();
const failureListeners = new Set<() => void>();

/** Ends all pauses, so that the next attempts begin at once. */
export function tryScriptsAgain(): void {
  for (const end of pauses) end();
}

/** Calls back each time that a script doesn't load, until the returned function is called. */
export function onScriptFailure(listener: () => void): () => void {
  failureListeners.add(listener);
  return () => void failureListeners.delete(listener);
}

const pause = (seconds: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      pauses.delete(end);
      resolve();
    };
    const timer = setTimeout(end, seconds * 1000);
    pauses.add(end);
  });

async function loadPatiently(load: LoadBundle, path: unknown): Promise<void> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await load(path);
    } catch (error) {
      if (attempt === 1) logger.warn('A script has not loaded, and is tried again', error);
      for (const tell of failureListeners) tell();
      await pause(Math.min(attempt, LONGEST_PAUSE_S));
    }
  }
}

/**
 * Repeats the loading of scripts until they come. React and the router remember a failure for good, so a single one
 * would end the whole app. The bundler's runtime finds the loading function under this name.
 */
export function loadScriptsPatiently(): void {
  const name = `${Reflect.get(globalThis, '__METRO_GLOBAL_PREFIX__') ?? ''}__loadBundleAsync`;
  const load: LoadBundle | undefined = Reflect.get(globalThis, name);
  if (!load) return;
  Reflect.set(
    globalThis,
    name,
    Object.assign((path: unknown) => loadPatiently(load, path), load),
  );
  window.addEventListener('online', tryScriptsAgain);
}
