/** The longest time that a busy browser needs for a step back. */
const LONGEST_STEP_MS = 2_000;

/** The router waits only a little longer than this. A later step back looks to it like the guest's own. */
const ROUTER_PATIENCE_MS = 90;

let firstListener: ((event: PopStateEvent) => void) | undefined;

/** Calls the listener when the guest goes back or forward, before the router hears of it. Gives a function to stop. */
export function hearStepsFirst(listener: (event: PopStateEvent) => void): () => void {
  firstListener = listener;
  return () => {
    if (firstListener === listener) firstListener = undefined;
  };
}

/**
 * On a slow device, the browser may still be going back when the router writes the next screen's address. The address
 * would land on the wrong entry, and the old screen would return. So all changes wait until the browser has arrived.
 * This can go when the router waits as long as the browser needs.
 */
export function keepHistoryInStep(): void {
  const { history } = window;
  const go = history.go.bind(history);
  const waiting: (() => void)[] = [];
  let step: { askedAt: number; limit: ReturnType<typeof setTimeout> } | undefined;

  const inTurn = (change: () => void) => {
    if (step) waiting.push(change);
    else change();
  };
  const settle = () => {
    clearTimeout(step?.limit);
    step = undefined;
    while (!step && waiting.length > 0) waiting.shift()?.();
  };

  history.go = (delta) => {
    const askedAt = performance.now();
    inTurn(() => {
      step = { askedAt, limit: setTimeout(settle, LONGEST_STEP_MS) };
      go(delta);
    });
  };
  for (const name of ['pushState', 'replaceState'] as const) {
    const change = history[name].bind(history);
    history[name] = (...entry) => inTurn(() => change(...entry));
  }
  window.addEventListener('popstate', (event) => {
    if (!step) {
      firstListener?.(event);
      return;
    }
    if (performance.now() - step.askedAt > ROUTER_PATIENCE_MS) event.stopImmediatePropagation();
    settle();
  });
}
