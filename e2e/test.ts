import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import AxeBuilder from '@axe-core/playwright';
import { test as base, expect, type Page, type TestInfo } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';

async function expectAccessible(page: Page): Promise<void> {
  // An empty page has no progress bar yet: wait until it shows a text.
  await expect(page.locator('#root')).toContainText(/\S/);
  await expect
    .poll(async () => {
      // Pages behind a dialog may stay in their loading state until it closes.
      const dialogs = page.getByRole('dialog');
      const front = (await dialogs.count()) > 0 ? dialogs.last() : page;
      return front.getByRole('progressbar', { name: 'Loading' }).count();
    })
    .toBe(0);
  // The scan's usual mode, which also looks into frames, takes twice as long. Only pages with frames need it.
  const scan = new AxeBuilder({ page }).setLegacyMode(page.frames().length === 1);
  // Without this, the scan also describes all that is in order, which takes as long as the scan itself.
  scan.options({ resultTypes: ['violations'] });
  const analyze = async () => {
    // An element that is still fading in has too little contrast.
    await page.evaluate(() => {
      for (const animation of document.getAnimations()) {
        if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
      }
    });
    return (await scan.analyze()).violations;
  };
  let violations = await analyze();
  // A dialog may have come up during the scan.
  if (violations.length > 0) violations = await analyze();
  const found = violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join('\n')}`);
  expect(found, `accessibility of ${page.url()}`).toEqual([]);
}

/**
 * Whether this journey scans the address in its window size. The first journey that visits an address does, also when
 * it is tried again. A reloaded address looks the same in every journey, so one scan is enough.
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
 * Each journey begins with a reset sandbox, on a Wednesday at noon. When it has passed, the page that it ends on and
 * every address that it visited are scanned for accessibility.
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
