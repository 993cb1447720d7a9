import AxeBuilder from '@axe-core/playwright';
import { test as base, expect, type Page } from 'playwright/test';

import { leadToOwnSandbox, tellSandbox } from './sandbox.ts';

async function expectAccessible(page: Page): Promise<void> {
  // What is still fading in has too little contrast.
  await page.evaluate(async () => {
    const passing = document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations !== Infinity);
    await Promise.allSettled(passing.map(({ finished }) => finished));
  });
  // What the usual mode does for pages within pages doubles the time for all others.
  const scan = new AxeBuilder({ page }).setLegacyMode(page.frames().length === 1);
  const { violations } = await scan.analyze();
  const found = violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join('\n')}`);
  expect(found, `accessibility of ${page.url()}`).toEqual([]);
}

/** Whoever opens an address anew finds it as in the journeys before, so that one scan for each window will do. */
const scanned = new Set<string>();

/**
 * A journey begins in a new world, on a Wednesday at noon. When it has passed, the page that it ends on is scanned for
 * accessibility, and so is every address that it came by.
 */
export const test = base.extend({
  context: async ({ context }, use) => {
    await tellSandbox({ reset: true, clock: '2026-03-04T12:00:00-05:00' });
    await leadToOwnSandbox(context);
    await use(context);
  },
  page: async ({ page }, use, testInfo) => {
    const visited = new Set<string>();
    page.on('framenavigated', (frame) => {
      if (frame === page.mainFrame() && frame.url().startsWith('http')) visited.add(frame.url());
    });
    await use(page);
    if (testInfo.status !== testInfo.expectedStatus) return;
    await expectAccessible(page);
    const last = page.url();
    for (const address of visited) {
      const view = `${testInfo.project.name} ${address}`;
      if (address === last || scanned.has(view)) continue;
      scanned.add(view);
      await page.goto(address, { waitUntil: 'networkidle' });
      // An empty page has no progress bar yet.
      await expect(page.locator('#root')).toContainText(/\S/);
      await expect(page.getByRole('progressbar', { name: 'Loading' })).toHaveCount(0);
      await expectAccessible(page);
    }
  },
});

export { expect };
