import type { Browser, Page } from 'playwright';

export interface PageMeasure {
  /** Kilobytes of script, unpacked, that had arrived when the text showed. */
  scriptKb: number;
  milliseconds: number;
}

/** A cheap phone on a poor mobile network: 1.6 Mbit/s, 150 ms to the server and back, a quarter of this processor. */
async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: 1_600_000 / 8,
    uploadThroughput: 750_000 / 8,
  });
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** Opens an address as a new guest does, without a cache, and waits for a text. */
export async function measurePage(
  browser: Browser,
  address: string,
  text: RegExp,
  { isSlow = false } = {},
): Promise<PageMeasure> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  if (isSlow) await slowDown(page);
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
export async function median<Measure extends { milliseconds: number }>(
  times: number,
  measure: () => Promise<Measure>,
): Promise<Measure> {
  const results: Measure[] = [];
  for (let index = 0; index < times; index += 1) results.push(await measure());
  results.sort((one, other) => one.milliseconds - other.milliseconds);
  const middle = results[Math.floor(times / 2)];
  if (!middle) throw new Error('Measure at least once.');
  return middle;
}
