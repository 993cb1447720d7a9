/** The longest time that a busy browser needs for a step back. */
const LONGEST_STEP_MS = 2_000;

/** The router waits only a little longer than this. A later step back looks to it like the guest's own. */
const ROUTER_PATIENCE_MS = 90;

/** What each entry of the browser's history holds beside the router's id. Reloads keep it. */
type EntryPlace = {
  /** Counts from the page that the browser has loaded. */
  position?: number;
  pathBelow?: string;
};

const readPlace = (): EntryPlace => window.history.state ?? {};
const getPosition = () => readPlace().position ?? 0;

/** The position of the lowest entry that the router knows. After a reload, it has forgotten those below. */
let lowestKnown = 0;

/** Before the first page that the browser has loaded, Back would leave the app. So this path gets an entry there. */
export function addEntryBelow(path: string): void {
  const { history, location } = window;
  if (readPlace().pathBelow) return;
  const { state } = history;
  const { href } = location;
  history.replaceState({ id: `below ${state?.id}` }, '', path);
  history.pushState(state, '', href);
  lowestKnown = getPosition();
}

/** Hears by how many entries the guest went: back below zero, forward above. Tells whether the router needn't hear it. */
type StepListener = (steps: number) => boolean;

let firstListener: StepListener | undefined;
let commonListener: StepListener | undefined;

/** Calls the listener when the guest goes back or forward, before the router hears of it. Gives a function to stop. */
export function hearStepsFirst(listener: StepListener): () => void {
  firstListener = listener;
  return () => {
    if (firstListener === listener) firstListener = undefined;
  };
}

/** Calls the listener like the one of `hearStepsFirst`, on all screens that have none of their own. */
export function hearOtherSteps(listener: StepListener): void {
  commonListener = listener;
}

/** The step that the app takes through the browser's history at this moment. */
let step: { askedAt: number; limit: ReturnType<typeof setTimeout> } | undefined;
let stepsEnded = 0;

/** For a screen that replaces earlier pages: until the browser has gone back to them, a Back counts from a wrong one. */
export async function waitForReplacedPages(): Promise<void> {
  const stepsBefore = stepsEnded;
  const end = performance.now() + LONGEST_STEP_MS;
  while ((step || stepsEnded === stepsBefore) && performance.now() < end) {
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

/**
 * On a slow device, the browser may still be going back when the router writes the next screen's address. The address
 * would land on the wrong entry, and the old screen would return. So all changes wait until the browser has arrived.
 * This can go when the router waits as long as the browser needs.
 */
export function keepHistoryInStep(): void {
  const { history, location } = window;
  const go = history.go.bind(history);
  const push = history.pushState.bind(history);
  const replace = history.replaceState.bind(history);
  const waiting: (() => void)[] = [];
  let position = getPosition();
  lowestKnown = position;

  const inTurn = (change: () => void) => {
    if (step) waiting.push(change);
    else change();
  };
  const settle = () => {
    clearTimeout(step?.limit);
    step = undefined;
    stepsEnded += 1;
    while (!step && waiting.length > 0) waiting.shift()?.();
  };
  const begin = (delta: number, askedAt: number) => {
    step = { askedAt, limit: setTimeout(settle, LONGEST_STEP_MS) };
    go(delta);
  };

  history.go = (delta = 0) => {
    const askedAt = performance.now();
    inTurn(() => begin(delta, askedAt));
  };
  history.pushState = (state, title, url) =>
    inTurn(() => {
      position = getPosition() + 1;
      push({ ...state, position, pathBelow: location.pathname }, title, url);
    });
  history.replaceState = (state, title, url) =>
    inTurn(() => {
      const write = () => replace({ ...state, position, pathBelow: readPlace().pathBelow }, title, url);
      const path = new URL(url ?? '', location.href).pathname;
      const isBelow = path === readPlace().pathBelow && path !== location.pathname;
      if (!isBelow || position > lowestKnown) {
        write();
        return;
      }
      // The router leads to the screen below, but has forgotten its entry. A second one would make Back do nothing.
      waiting.unshift(write);
      begin(-1, Number.NEGATIVE_INFINITY);
      lowestKnown -= 1;
    });

  window.addEventListener('popstate', (event) => {
    const steps = getPosition() - position;
    position += steps;
    const listener = firstListener ?? commonListener;
    const isTaken = step ? performance.now() - step.askedAt > ROUTER_PATIENCE_MS : listener?.(steps);
    if (isTaken) event.stopImmediatePropagation();
    else lowestKnown = Math.min(lowestKnown, position);
    if (step) settle();
  });
}
