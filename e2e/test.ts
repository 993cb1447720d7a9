import AxeBuilder from '@axe-core/playwright';
import { test as base, expect, type Page } from 'playwright/test';

async function expectAccessible(page: Page): Promise<void> {
  const { violations } = await new AxeBuilder({ page }).analyze();
  const found = violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join('\n')}`);
  expect(found, `accessibility of ${page.url()}`).toEqual([]);
}

/** A journey's page. When the journey has passed, every address that it came by is scanned for accessibility. */
export const test = base.extend({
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
      if (address === last) continue;
      await page.goto(address, { waitUntil: 'networkidle' });
      await expectAccessible(page);
    }
  },
});

export { expect };
