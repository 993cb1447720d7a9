import type { Page } from 'playwright/test';

import { expect, test } from './test.ts';
import { signIn } from './visitor.ts';

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Puts an element in the place of each text, also of later ones, as a browser does that translates the page. */
const translate = (page: Page) =>
  page.addInitScript(() => {
    const replace = (text: Node) => {
      const parent = text.parentElement;
      if (!text.textContent?.trim() || !parent || parent.closest('font, script, style, svg, title')) return;
      const font = document.createElement('font');
      font.append(document.createElement('font'));
      font.firstElementChild?.append(text.textContent);
      parent.replaceChild(font, text);
    };
    new MutationObserver((changes) => {
      for (const { target, addedNodes } of changes) {
        for (const node of [target, ...addedNodes]) {
          const texts = document.createTreeWalker(node, NodeFilter.SHOW_TEXT);
          const found = [node];
          while (texts.nextNode()) found.push(texts.currentNode);
          for (const text of found) if (text.nodeType === Node.TEXT_NODE) replace(text);
        }
      }
    }).observe(document, { subtree: true, childList: true, characterData: true });
  });

test('a guest finds lunch, orders and cancels in a page that the browser translates', async ({ page }) => {
  await page.clock.install({ time: new Date('2026-03-04T12:00:00-05:00') });
  await translate(page);
  await signIn(page);
  await page.goto('/locations?orderChannel=pickup');
  const search = page.getByRole('textbox', { name: 'Search store, city, state, or zip' });
  await search.fill('Boston');
  const city = getButton(page, /Boston, MA, USA/);
  await expect(city).toHaveText('Boston, MA, USA');
  await search.press('Backspace');
  await expect(city).toHaveText('Boston, MA, USA');

  await page.goto('/hudson-square/copper-kettle-101');
  await getButton(page, 'Add Avocado').click();
  await expect(page.getByText('3/4').first()).toBeVisible();
  await getButton(page, 'Increase quantity of Avocado (current quantity: 1)').last().click();
  await expect(page.getByText('4/4').first()).toBeVisible();
  await getButton(page, /^Continue.*\$/).click();
  await getButton(page, /^Add to bag.*\$/).click();
  await getButton(page, 'Continue to bag').click();
  await getButton(page, 'Continue to checkout').click();
  await getButton(page, 'Place order').click();
  await expect(page).toHaveURL('/');

  await page.goto('/account/orders');
  await getButton(page, 'Cancel order').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel order' }).click();
  await expect(page.getByText('Your order has been successfully canceled')).toBeVisible();
  await expect(getButton(page, 'Cancel order')).toHaveCount(0);
  await expect(page.getByText('Canceled ·').first()).toBeVisible();
});

test.describe('on a wide screen', () => {
  test.skip(({ viewport }) => (viewport?.width ?? 0) < 700, 'Narrow menus name no hours.');

  test('a translated menu tells when the restaurant has closed', async ({ page }) => {
    await page.clock.install({ time: new Date('2026-03-04T12:00:00-05:00') });
    await translate(page);
    await page.goto('/gramercy/menu');
    const header = page.getByRole('heading', { name: 'Pickup from Gramercy' });
    await expect(header).toContainText('Open until');
    await page.clock.fastForward('12:00:00');
    await expect(header).toContainText('Opens');
  });
});
