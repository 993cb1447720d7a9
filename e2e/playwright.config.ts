import { availableParallelism } from 'node:os';

import { defineConfig, type PlaywrightTestOptions } from 'playwright/test';

import { findChromium } from '../scripts/findChromium.ts';
import { firstPort, ownPort } from './sandbox.ts';

const port = Number(process.env.PORT ?? 8091);

/** Each worker drives a browser and has a sandbox of its own, which together keep more than one core busy. */
const workers = Math.max(1, Math.floor(availableParallelism() * 0.75));

/** Every journey runs on a phone, and on a desktop whose owner has asked for less motion. */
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
  // A busy machine may swallow a press, which is not the app's fault. A real fault fails twice.
  retries: 1,
  // These limits are generous, as a busy machine is not the app's fault. Tests that pass don't wait for them.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: [['line'], ['json', { outputFile: '../dist/reports/journeys.json' }]],
  use: {
    baseURL: `http://localhost:${port}`,
    launchOptions: {
      executablePath: findChromium(),
      args: [
        // The pages are open too briefly for the optimizing compilers to pay off.
        '--js-flags=--no-opt,--no-maglev',
        // The app always asks the first port. This leads each worker's browser to its own sandbox. Intercepting the
        // requests would do that too, but switches off the browser's cache.
        `--host-resolver-rules=MAP localhost:${firstPort} localhost:${ownPort}`,
      ],
    },
    screenshot: 'only-on-failure',
    // Recording every trace costs a fifth of the machine's work. A journey that fails is tried again, with a trace.
    trace: 'on-first-retry',
    timezoneId: 'America/New_York',
  },
  projects: Object.entries(devices).map(([name, use]) => ({ name, use })),
  globalSetup: './startSandboxes.ts',
  webServer: { command: `node scripts/serveApp.ts dist/web ${port}`, cwd: '..', url: `http://localhost:${port}` },
});
