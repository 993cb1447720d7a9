import type { Browser } from 'playwright';

export interface OpeningMeasure {
  /** Until the screen shows what the menu knows of the dish. */
  milliseconds: number;
  /** Until the ingredients are there. */
  toIngredients: number;
}

/** Runs in the page, so that the way to the browser and back doesn't count. */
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

/** Taps a dish on a menu that has come to rest. */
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
