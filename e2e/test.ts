import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import AxeBuilder from '@axe-core/playwright';
import { test as base, expect, type Page, type TestInfo } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';

async function expectAccessible(page: Page): Promise<void> {
  // An empty page has no progress bar yet.
  await expect(page.locator('#root')).toContainText(/\S/);
  await expect
    .poll(async () => {
      // Behind a dialog, pages may wait for their turn.
      const dialogs = page.getByRole('dialog');
      const front = (await dialogs.count()) > 0 ? dialogs.last() : page;
      return front.getByRole('progressbar', { name: 'Loading' }).count();
    })
    .toBe(0);
  // What is still fading in has too little contrast.
  await page.evaluate(() => {
    for (const animation of document.getAnimations()) {
      if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
    }
  });
  // What the usual mode does for pages within pages doubles the time for all others.
  const scan = new AxeBuilder({ page }).setLegacyMode(page.frames().length === 1);
  // To describe all that is in order takes as long as the scan.
  scan.options({ resultTypes: ['violations'] });
  const { violations } = await scan.analyze();
  const found = violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join('\n')}`);
  expect(found, `accessibility of ${page.url()}`).toEqual([]);
}

/**
 * Whoever opens an address anew finds it as in the journeys before, so that one scan for each window will do. The first
 * journey that came by takes it on, and keeps it when it is tried again.
 */
function takesOn({ project, testId }: TestInfo, address: string): boolean {
  const view = createHash('sha256').update(`${project.name} ${address}`).digest('hex');
  const note = join(project.outputDir, 'scanned', view);
  mkdirSync(dirname(note), { recursive: true });
  try {
    writeFileSync(note, testId, { flag: 'wx' });
    return true;
  } catch {
    return readFileSync(note, 'utf8') === testId;
  }
}

/**
 * A journey begins in a new world, on a Wednesday at noon. When it has passed, the page that it ends on is scanned for
 * accessibility, and so is every address that it came by.
 */
export const test = base.extend({
  context: async ({ context }, use) => {
    await tellSandbox({ reset: true, clock: '2026-03-04T12:00:00-05:00' });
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
      if (address === last || !takesOn(testInfo, address)) continue;
      await page.goto(address, { waitUntil: 'networkidle' });
      await expectAccessible(page);
    }
  },
});

export { expect };
