import type { Browser } from 'playwright';

export interface OpeningMeasure {
  /** Time until the screen shows what the menu already knows about the dish. */
  milliseconds: number;
  /** Time until the ingredients are shown. */
  toIngredients: number;
}

/** Opens the dish and measures in the page itself, so that the time between test and browser doesn't count. */
async function openDish(link: HTMLElement | SVGElement): Promise<OpeningMeasure> {
  const begin = performance.now();
  const see = async (part: string) => {
    while (!document.querySelector(`[data-a11y-selector="customization.${part}"]`)) {
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - begin;
  };
  link.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
  return { milliseconds: await see('container'), toIngredients: await see('modification-group.item') };
}

/** Taps a dish once the menu has finished loading. */
export async function measureOpening(browser: Browser, menu: string, dish: RegExp): Promise<OpeningMeasure> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.goto(menu);
  const link = page.getByRole('link', { name: dish }).first();
  await link.waitFor();
  await page.waitForTimeout(3000);
  const measure = await link.evaluate(openDish);
  await context.close();
  return measure;
}
