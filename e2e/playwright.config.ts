import { defineConfig } from 'playwright/test';

import { findChromium } from '../scripts/findChromium.ts';

const port = Number(process.env.PORT ?? 8091);
const sandboxPort = Number(process.env.SANDBOX_PORT ?? 4011);

/** Every journey runs in a phone-sized and in a desktop-sized window. */
const windows = { phone: { width: 390, height: 844 }, desktop: { width: 1280, height: 800 } };

export default defineConfig({
  testDir: '.',
  outputDir: '../test-results',
  forbidOnly: Boolean(process.env.CI),
  // One sandbox serves them all, and its clock and its rules are shared.
  workers: 1,
  timeout: 30_000,
  expect: { timeout: 7_000 },
  reporter: [['line'], ['json', { outputFile: '../dist/reports/journeys.json' }]],
  use: {
    baseURL: `http://localhost:${port}`,
    launchOptions: { executablePath: findChromium() },
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
  projects: Object.entries(windows).map(([name, viewport]) => ({
    name,
    use: { viewport, hasTouch: name === 'phone' },
  })),
  webServer: [
    {
      command: `SANDBOX_PORT=${sandboxPort} node sandbox/server.ts`,
      cwd: '..',
      url: `http://localhost:${sandboxPort}/control`,
    },
    { command: `node scripts/serveApp.ts dist/web ${port}`, cwd: '..', url: `http://localhost:${port}` },
  ],
});
