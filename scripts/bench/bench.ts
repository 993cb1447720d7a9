/*
 * Measures how fast the built app starts and reacts, and prints the results beside a bare page and
 * the aims. It first builds both for the web and for phones, then starts the sandbox and two file
 * servers, and then takes the measures one after another so that they don't compete for the
 * processor. Several aims are multiples of the bare page's result, which makes them fit the
 * machine that runs the bench. Missing an aim only shows in the table; it doesn't fail the run.
 */
import { spawn, spawnSync } from 'node:child_process';
import { globSync, statSync } from 'node:fs';

import { chromium } from 'playwright';

import { findChromium } from '../findChromium.ts';
import { measureOpening } from './measureOpening.ts';
import { measurePage, median } from './measurePage.ts';
import { measurePhoneStart, type PhoneStart } from './measurePhoneStart.ts';
import { measureRedraws } from './measureRedraws.ts';
import { measureScrolling } from './measureScrolling.ts';

/**
 * The sandbox port differs from the server's default of 4001, so the bench can run beside a
 * sandbox that is already open there.
 */
const ports = { bare: 8092, app: 8093, sandbox: 4012 };
/**
 * The inherited variables come first, so the values below win over the same names in the shell.
 * Builds and servers both get this environment.
 */
const env = {
  ...process.env,
  SANDBOX_PORT: String(ports.sandbox),
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DOTENV: '1',
};

/**
 * Each command ends where the output folder follows, as build appends it. The tools are called by
 * bare name, which works under npm run because it adds node_modules/.bin to the PATH.
 */
const commands = {
  web: 'node scripts/build.ts',
  android: 'expo export -p android --output-dir',
  // Phones get bytecode, which Node can't read. This build leaves it out.
  phoneInNode: 'expo export -p android --no-bytecode --no-minify --output-dir',
};

/**
 * Blocks until the build is done, so the builds run in turn and the servers start only when the
 * folders are complete. The root chooses between the app and the bare page.
 */
function build(target: keyof typeof commands, folder: string, root = 'app'): void {
  console.log(`Building ${folder} …`);
  const command = `${commands[target]} ${folder}`;
  const { status, stderr } = spawnSync(command, {
    shell: true,
    env: { ...env, APP_ROOT: root },
    encoding: 'utf8',
  });
  // The output is captured and not shown, so the error has to carry it. A build that was killed
  // has the status null and ends up here too.
  if (status !== 0) throw new Error(stderr);
}

/**
 * Adds up the files that match, counting 1024 × 1024 bytes as a megabyte: 5,242,880 bytes give
 * "5.0 MB". A pattern without matches gives "0.0 MB".
 */
function megabytes(pattern: string): string {
  const bytes = globSync(pattern).reduce((sum, file) => sum + statSync(file).size, 0);
  return `${(bytes / 1024 / 1024).toFixed(1)} MB`;
}

const executablePath = findChromium();
if (!executablePath) {
  console.error('The bench needs Chromium. Install it, or set CHROMIUM to the path of yours.');
  process.exit(1);
}

spawnSync('graphql-codegen --silent', { shell: true, stdio: 'inherit' });
build('web', 'dist/bench/bare', 'scripts/bench/bare-app');
build('web', 'dist/bench/web');
build('android', 'dist/bench/android');
build('phoneInNode', 'dist/bench/bare-phone', 'scripts/bench/bare-app');
build('phoneInNode', 'dist/bench/phone');

const servers = [
  ['sandbox/server.ts'],
  ['scripts/serveApp.ts', 'dist/bench/bare', String(ports.bare)],
  ['scripts/serveApp.ts', 'dist/bench/web', String(ports.app)],
].map((args) => spawn('node', args, { env, stdio: 'ignore' }));
const browser = await chromium.launch({ executablePath });
try {
  // spawn returns before the servers listen, so the first page would otherwise be refused.
  await new Promise((resolve) => setTimeout(resolve, 1500));
  // Of seven runs sorted by time, the one at index 3 is kept whole. Its script size thus belongs
  // to the same run as its time.
  const bare = await median(7, () => measurePage(browser, `http://localhost:${ports.bare}`, /Hello/));
  const app = `http://localhost:${ports.app}`;
  const first = await median(7, () => measurePage(browser, app, /Order now/));
  const menu = await median(7, () => measurePage(browser, `${app}/hudson-square/menu`, /Warm Bowls/));
  const slow = { isSlow: true };
  const slowBare = await median(5, () => measurePage(browser, `http://localhost:${ports.bare}`, /Hello/, slow));
  const slowHome = await median(5, () => measurePage(browser, app, /Order now/, slow));
  const slowMenu = await median(5, () => measurePage(browser, `${app}/hudson-square/menu`, /Warm Bowls/, slow));
  // Both times in the result come from the run with the median time to the dish's screen; the
  // ingredients aren't sorted on their own.
  const dish = await median(5, () => measureOpening(browser, `${app}/hudson-square/menu`, /Copper Kettle/));
  const bareStart = await measurePhoneStart('dist/bench/bare-phone', 'Hello', ports.sandbox);
  const start = await measurePhoneStart('dist/bench/phone', 'Order now', ports.sandbox);
  // The factor turns a measure into an aim: 200 modules and 2.0 MB with 1.5 give "300 modules, 3.0
  // MB". In here, megabytes is the measured number and hides the function of that name.
  const tellStart = ({ modules, megabytes }: PhoneStart, factor = 1) =>
    `${(modules * factor).toFixed(0)} modules, ${(megabytes * factor).toFixed(1)} MB`;
  // The awaits inside the table still drive the browser and load pages, so the table has to be
  // built before the cleanup below.
  console.table({
    'script before the first screen': {
      'bare page': `${bare.scriptKb.toFixed(0)} KB`,
      app: `${first.scriptKb.toFixed(0)} KB`,
      aim: `${(bare.scriptKb * 1.5).toFixed(0)} KB`,
    },
    'time to the first text': {
      'bare page': `${bare.milliseconds.toFixed(0)} ms`,
      app: `${first.milliseconds.toFixed(0)} ms`,
      aim: `${(bare.milliseconds * 1.5).toFixed(0)} ms`,
    },
    'time to the first menu': {
      app: `${menu.milliseconds.toFixed(0)} ms`,
      aim: `${(first.milliseconds * 1.5).toFixed(0)} ms`,
    },
    'home on a slow phone': {
      'bare page': `${slowBare.milliseconds.toFixed(0)} ms`,
      app: `${slowHome.milliseconds.toFixed(0)} ms`,
      aim: `${(slowBare.milliseconds * 1.6).toFixed(0)} ms`,
    },
    'a menu on a slow phone': {
      'bare page': `${slowBare.milliseconds.toFixed(0)} ms`,
      app: `${slowMenu.milliseconds.toFixed(0)} ms`,
      aim: `${(slowBare.milliseconds * 2).toFixed(0)} ms`,
    },
    'from a tap on a dish to its screen': { app: `${dish.milliseconds.toFixed(0)} ms`, aim: '100 ms' },
    'from a tap on a dish to its ingredients': { app: `${dish.toIngredients.toFixed(0)} ms`, aim: '450 ms' },
    'longest task while scrolling a menu': {
      app: await measureScrolling(browser, `${app}/hudson-square/menu`, /Warm Bowls/),
      aim: 'under 50 ms',
    },
    'dishes redrawn per tapped dish': {
      app: await measureRedraws(browser, `${app}/hudson-square/menu`, {
        category: /Sides/,
        button: /Add 1 Blistered Broccoli/,
      }),
      aim: '1',
    },
    'ingredients redrawn per tapped ingredient': {
      app: await measureRedraws(browser, `${app}/hudson-square/copper-kettle-101`, {
        button: /^Add Avocado$/,
        items: '[data-a11y-selector="customization.modification-group.item"]',
      }),
      aim: '1',
    },
    'evaluated before home, on phones': {
      'bare page': tellStart(bareStart),
      app: tellStart(start),
      aim: tellStart(bareStart, 1.5),
    },
    'size of the Android bundle': { app: megabytes('dist/bench/android/_expo/static/js/android/*') },
  });
} finally {
  // Runs after a failed measure too. Otherwise the browser and the servers would stay open and
  // hold their ports against the next run.
  await browser.close();
  for (const server of servers) server.kill();
}
