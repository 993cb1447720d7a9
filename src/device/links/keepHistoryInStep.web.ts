/** A browser that is busy takes that long for a step back at most. */
const LONGEST_STEP_MS = 2_000;

/** The router stops waiting for a step a little later, and takes it for one of the guest's when it comes. */
const ROUTER_PATIENCE_MS = 90;

/**
 * On a slow device a browser may still be on its way back when the router writes the next screen's address: over the
 * wrong entry, and the old screen would return. Until it is there, all changes wait. This can go when the router waits
 * for the browser however long it takes.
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
    if (!step) return;
    if (performance.now() - step.askedAt > ROUTER_PATIENCE_MS) event.stopImmediatePropagation();
    settle();
  });
}
