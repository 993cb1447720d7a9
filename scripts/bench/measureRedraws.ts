import type { Browser } from 'playwright';

/** The part of React's report to its developer tools that this file needs. */
interface Fiber {
  tag: number;
  flags: number;
  stateNode: unknown;
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
}

/** Runs in the page. Records how often anything in each item is drawn again. */
function countRedraws(items: string): void {
  const HOST_ELEMENT = 5;
  const HAS_DRAWN = 1;
  const redraws = new Map<Element, number>();

  function getItem(fiber: Fiber): Element | null {
    let parent = fiber.return;
    while (parent && parent.tag !== HOST_ELEMENT) parent = parent.return;
    return parent?.stateNode instanceof Element ? parent.stateNode.closest(items) : null;
  }

  function visit(top: Fiber, drawn: Set<Element>): void {
    for (let fiber = top.child; fiber; fiber = fiber.sibling) {
      const item = fiber.tag !== HOST_ELEMENT && fiber.flags & HAS_DRAWN ? getItem(fiber) : null;
      if (item) drawn.add(item);
      // React keeps the same child when it has drawn nothing below it again.
      if (fiber.child !== fiber.alternate?.child) visit(fiber, drawn);
    }
  }

  const hook = {
    renderers: new Map(),
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberUnmount() {},
    onCommitFiberRoot(_: number, root: { current: Fiber }) {
      const drawn = new Set<Element>();
      visit(root.current, drawn);
      for (const item of drawn) redraws.set(item, (redraws.get(item) ?? 0) + 1);
    },
  };
  Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook, redraws });
}

interface Tap {
  button: RegExp;
  /** The category to open first, when the button isn't drawn at once. */
  category?: RegExp;
  /** A CSS selector for the list's items. */
  items?: string;
}

/** Taps a button on one item of a list. Tells how many items are drawn anew for it, and how often. */
export async function measureRedraws(
  browser: Browser,
  address: string,
  { button, category, items = '[role=listitem]' }: Tap,
): Promise<string> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.addInitScript(countRedraws, items);
  await page.goto(address);
  if (category) await page.getByText(category).last().click();
  const control = page.getByRole('button', { name: button });
  await control.waitFor();
  await page.waitForTimeout(3000);
  await page.evaluate('redraws.clear()');
  await control.click();
  await page.waitForTimeout(2000);
  const times = await page.evaluate<number[]>('[...redraws.values()]');
  await page.close();
  return `${times.length} (${Math.max(0, ...times)} times)`;
}
