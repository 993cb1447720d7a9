type LoadBundle = (path: unknown) => Promise<void>;

/** Browsers notice a lost network late or never, so loading is also tried again while they say that they are online. */
const ATTEMPTS_ONLINE = 3;

const waitForNetwork = () =>
  new Promise((resolve) => {
    if (navigator.onLine) setTimeout(resolve, 1000);
    else window.addEventListener('online', resolve, { once: true });
  });

async function loadPatiently(load: LoadBundle, path: unknown): Promise<void> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await load(path);
    } catch (error) {
      if (navigator.onLine && attempt >= ATTEMPTS_ONLINE) throw error;
      await waitForNetwork();
    }
  }
}

/**
 * Repeats the loading of scripts, so that a screen that the guest opens in a tunnel appears after it. A script that
 * failed for good would end the whole app. The bundler's runtime finds the loading function under this name.
 */
export function loadScriptsPatiently(): void {
  const name = `${Reflect.get(globalThis, '__METRO_GLOBAL_PREFIX__') ?? ''}__loadBundleAsync`;
  const load: LoadBundle | undefined = Reflect.get(globalThis, name);
  if (load)
    Reflect.set(
      globalThis,
      name,
      Object.assign((path: unknown) => loadPatiently(load, path), load),
    );
}
