/*
 * Gathers the lengths of the page's long tasks in an array on its window while the mouse wheel
 * turns, then reads the array back for the longest.
 */
import type { Browser } from 'playwright';

/** Scrolls through a whole page in a phone-sized window. Returns the longest task; browsers report from 50 ms. */
export async function measureScrolling(browser: Browser, address: string, text: RegExp): Promise<string> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
  await page.goto(address);
  await page.getByText(text).last().click();
  await page.waitForTimeout(3000);
  // Observing begins after the click and the wait, so that the work of loading doesn't count.
  await page.evaluate(() => {
    const durations: number[] = [];
    new PerformanceObserver((list) => durations.push(...list.getEntries().map(({ duration }) => duration))).observe({
      type: 'longtask',
    });
    Object.assign(window, { taskDurations: durations });
  });
  await page.mouse.move(200, 500);
  // 150 turns of 160 pixels ask for 24,000 pixels in all.
  for (let step = 0; step < 150; step += 1) {
    await page.mouse.wheel(0, 160);
    await page.waitForTimeout(16);
  }
  const durations = await page.evaluate(() => (window as unknown as { taskDurations: number[] }).taskDurations);
  await page.close();
  return durations.length > 0 ? `${Math.max(...durations).toFixed(0)} ms` : 'under 50 ms';
}
