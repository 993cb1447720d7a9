import { availableParallelism } from 'node:os';

import { defineConfig, type PlaywrightTestOptions } from 'playwright/test';

import { findChromium } from '../scripts/findChromium.ts';
import { firstPort, ownPort } from './sandbox.ts';

const port = Number(process.env.PORT ?? 8091);

/** Each worker drives a browser and has a sandbox of its own, which together keep more than one core busy. */
const workers = Math.max(1, Math.floor(availableParallelism() * 0.75));

/** Every journey runs on a phone, and on a desktop of somebody who has asked for less motion. */
const devices: Record<string, Partial<PlaywrightTestOptions>> = {
  phone: { viewport: { width: 390, height: 844 }, hasTouch: true },
  desktop: { viewport: { width: 1280, height: 800 }, contextOptions: { reducedMotion: 'reduce' } },
};

export default defineConfig({
  testDir: '.',
  outputDir: '../test-results',
  forbidOnly: Boolean(process.env.CI),
  fullyParallel: true,
  workers,
  // A press that a crowded machine swallows is no fault of the app's; a real one fails twice.
  retries: 1,
  // Generous, as a busy machine is no fault of the app's; what passes doesn't wait for them.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: [['line'], ['json', { outputFile: '../dist/reports/journeys.json' }]],
  use: {
    baseURL: `http://localhost:${port}`,
    launchOptions: {
      executablePath: findChromium(),
      args: [
        // No page lives long enough to earn back what the optimizing compilers take.
        '--js-flags=--no-opt,--no-maglev',
        // Each worker, which reads this for itself, finds its own sandbox where the app looks for one. Requests that
        // were intercepted would do without the browser's cache.
        `--host-resolver-rules=MAP localhost:${firstPort} localhost:${ownPort}`,
      ],
    },
    screenshot: 'only-on-failure',
    // Keeping one costs a fifth of the machine's work; what fails is tried again, and tells then.
    trace: 'on-first-retry',
    timezoneId: 'America/New_York',
  },
  projects: Object.entries(devices).map(([name, use]) => ({ name, use })),
  globalSetup: './startSandboxes.ts',
  webServer: { command: `node scripts/serveApp.ts dist/web ${port}`, cwd: '..', url: `http://localhost:${port}` },
});
