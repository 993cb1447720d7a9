import { availableParallelism } from 'node:os';

import { defineConfig } from 'playwright/test';

import { findChromium } from '../scripts/findChromium.ts';

const port = Number(process.env.PORT ?? 8091);
const sandboxPort = Number(process.env.SANDBOX_PORT ?? 4011);

/** Each worker drives a browser and has a sandbox of its own, which together keep more than one core busy. */
const workers = Math.max(1, Math.floor(availableParallelism() * 0.75));

/** Every journey runs in a phone-sized and in a desktop-sized window. */
const windows = { phone: { width: 390, height: 844 }, desktop: { width: 1280, height: 800 } };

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
    launchOptions: { executablePath: findChromium() },
    screenshot: 'only-on-failure',
    // Keeping one costs a fifth of the machine's work; what fails is tried again, and tells then.
    trace: 'on-first-retry',
    timezoneId: 'America/New_York',
  },
  projects: Object.entries(windows).map(([name, viewport]) => ({
    name,
    use: { viewport, hasTouch: name === 'phone' },
  })),
  webServer: [
    ...Array.from({ length: workers }, (_, index) => ({
      command: 'node sandbox/server.ts',
      env: { SANDBOX_PORT: String(sandboxPort + index) },
      cwd: '..',
      url: `http://localhost:${sandboxPort + index}/control`,
    })),
    { command: `node scripts/serveApp.ts dist/web ${port}`, cwd: '..', url: `http://localhost:${port}` },
  ],
});
