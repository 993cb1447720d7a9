import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { chromium } from 'playwright';

/** The folder of the checks' own browser, for a machine without one. */
export const chromiumFolder = join(import.meta.dirname, '../.chromium');

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  join(chromiumFolder, 'chromium'),
  chromium.executablePath(),
];

/** Finds the browser for the journeys and the bench: the one that CHROMIUM names, else the first on this machine. */
export function findChromium(): string | undefined {
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  const candidates = process.env.CHROMIUM ? [process.env.CHROMIUM] : [...onPath, ...usualPlaces];
  return candidates.find((candidate) => existsSync(candidate));
}
