type LoadBundle = (path: unknown) => Promise<void>;

/** Browsers notice a dead network late, if at all. */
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
 * Whoever opens a screen in a tunnel gets it behind the tunnel: a script that fails for good would end the whole app.
 * The bundler's runtime looks for the function that fetches them under this name.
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
