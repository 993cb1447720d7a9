import type { Browser } from 'playwright';

export interface PageMeasure {
  /** Kilobytes of script, unpacked, that had arrived when the text showed. */
  scriptKb: number;
  milliseconds: number;
}

/** Opens an address as a newcomer does, with nothing cached, and waits until a text shows. */
export async function measurePage(browser: Browser, address: string, text: RegExp): Promise<PageMeasure> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const scripts: Promise<number>[] = [];
  page.on('response', (response) => {
    if (response.request().resourceType() !== 'script') return;
    scripts.push(response.body().then(({ length }) => length));
  });
  const begin = performance.now();
  await page.goto(address, { waitUntil: 'commit' });
  await page.getByText(text).first().waitFor();
  const milliseconds = performance.now() - begin;
  const bytes = (await Promise.all(scripts)).reduce((sum, length) => sum + length, 0);
  await context.close();
  return { scriptKb: bytes / 1024, milliseconds };
}

/** The middle one of several measures, since a single one says little on a busy machine. */
export async function median(times: number, measure: () => Promise<PageMeasure>): Promise<PageMeasure> {
  const results: PageMeasure[] = [];
  for (let index = 0; index < times; index += 1) results.push(await measure());
  results.sort((one, other) => one.milliseconds - other.milliseconds);
  const middle = results[Math.floor(times / 2)];
  if (!middle) throw new Error('Measure at least once.');
  return middle;
}
