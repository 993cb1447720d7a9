import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { setPriority } from 'node:os';

import { choosePorts } from './choosePorts.ts';
import { copyMapFiles } from './copyMapFiles.ts';

/** The journeys have a sandbox and an app of their own, so that `npm start` may go on running beside them. */
const { PORT, SANDBOX_PORT } = await choosePorts({ PORT: 8091, SANDBOX_PORT: 4011 }, 'npm test');
const reports = 'dist/reports';
const env = {
  ...process.env,
  PORT: String(PORT),
  SANDBOX_PORT: String(SANDBOX_PORT),
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  // The tests use the sandbox, not the services that `.env.production` names.
  EXPO_NO_DOTENV: '1',
  FORCE_COLOR: '0',
};

interface Step {
  name: string;
  command: string;
  after?: string[];
  /** The name of a step that needs the machine alone. This one starts after it, also when it has failed. */
  behind?: string;
  /** The step gets only the processor time that the others leave. Tests that wait too long for a turn would fail. */
  givesWay?: boolean;
  /** The step's output is printed even when it passes. */
  isTold?: boolean;
  /** Reads the test runner's report, for a step that runs tests. */
  counts?: () => Counts;
}

interface Counts {
  passed: number;
  failed: number;
  /** Names of tests that passed only at the second try. */
  unsteady?: string[];
}

function jestCounts() {
  const report = JSON.parse(readFileSync(`${reports}/unit.json`, 'utf8'));
  return { passed: report.numPassedTests, failed: report.numFailedTests + report.numRuntimeErrorTestSuites };
}

interface JourneySuite {
  suites?: JourneySuite[];
  specs: { title: string; file: string; tests: { projectName: string; status: string }[] }[];
}

const findUnsteady = ({ suites = [], specs }: JourneySuite): string[] => [
  ...suites.flatMap(findUnsteady),
  ...specs.flatMap(({ title, file, tests }) =>
    tests.filter(({ status }) => status === 'flaky').map((test) => `${file}: ${title} (${test.projectName})`),
  ),
];

function playwrightCounts() {
  const { stats, suites } = JSON.parse(readFileSync(`${reports}/journeys.json`, 'utf8'));
  const unsteady = findUnsteady({ suites, specs: [] });
  return { passed: stats.expected + stats.flaky, failed: stats.unexpected, unsteady };
}

function bundleCounts() {
  const report = readFileSync(`${reports}/phones.tap`, 'utf8');
  const count = (name: string) => Number(new RegExp(`^# ${name} (\\d+)`, 'm').exec(report)?.[1]);
  return { passed: count('pass'), failed: count('fail') };
}

const steps: Step[] = [
  { name: 'types of the order API', command: 'graphql-codegen --silent' },
  { name: 'types of the routes', command: 'expo customize tsconfig.json' },
  { name: 'a browser', command: 'node scripts/fetchChromium.ts' },
  { name: 'format and lint', command: 'biome ci --error-on-warnings' },
  { name: 'layers', command: 'node scripts/checkLayers.ts --folders' },
  {
    // Gradle and Xcode read it with the machine's own Node, which may not know TypeScript.
    name: 'configuration for phones',
    command: 'node --no-experimental-strip-types node_modules/expo-constants/scripts/getAppConfig.js . dist',
  },
  { name: 'types', command: 'tsc --noEmit', after: ['types of the order API', 'types of the routes'] },
  {
    name: 'unit tests',
    command: `jest --json --outputFile=${reports}/unit.json`,
    after: ['types of the order API'],
    counts: jestCounts,
  },
  {
    name: 'app for the browser',
    command: 'node scripts/build.ts',
    after: ['types of the order API', 'types of the routes'],
    givesWay: true,
  },
  {
    name: 'size of the first script',
    command: 'node scripts/checkScriptSize.ts',
    after: ['app for the browser'],
    isTold: true,
  },
  {
    name: 'journeys in the browser',
    command: 'playwright test --config e2e/playwright.config.ts',
    after: ['a browser', 'app for the browser'],
    behind: 'unit tests',
    counts: playwrightCounts,
  },
  {
    name: 'app for Android',
    command: 'expo export -p android --output-dir dist/android',
    after: ['app for the browser'],
    givesWay: true,
  },
  {
    // Phones get Hermes' bytecode, which Node can't run. This builds the script that the bytecode is made from.
    name: 'app for phones in Node',
    command: 'expo export -p android -p ios --no-bytecode --no-minify --output-dir dist/phones',
    after: ['app for Android'],
    givesWay: true,
  },
  {
    name: 'journeys on phones',
    command: `node --test --test-force-exit --test-reporter=spec --test-reporter-destination=stdout --test-reporter=tap --test-reporter-destination=${reports}/phones.tap 'native-tests/bundles/*.test.ts'`,
    after: ['app for phones in Node'],
    counts: bundleCounts,
  },
];

const total = { passed: 0, failed: 0 };
const results = new Map<string, Promise<boolean>>();

function run({ name, command, givesWay, isTold, counts }: Step): Promise<boolean> {
  const begin = Date.now();
  const child = spawn(command, { shell: true, env });
  if (givesWay && child.pid) setPriority(child.pid, 10);
  let output = '';
  child.stdout.on('data', (text) => (output += text));
  child.stderr.on('data', (text) => (output += text));
  return new Promise((resolve) => {
    child.on('close', (code) => {
      const passed = code === 0;
      console.log(`${passed ? '✓' : '✗'} ${name} (${((Date.now() - begin) / 1000).toFixed(1)} s)`);
      if (!passed || isTold) console.log(output.trimEnd());
      let own: Counts = { passed: Number(passed), failed: Number(!passed) };
      try {
        if (counts) own = counts();
      } catch {
        // The runner broke before it could report: the step itself counts as one failure.
      }
      for (const test of own.unsteady ?? []) console.log(`  at the second try: ${test}`);
      total.passed += own.passed;
      total.failed += passed ? own.failed : Math.max(own.failed, 1);
      resolve(passed);
    });
  });
}

async function runAfterOthers(step: Step): Promise<boolean> {
  await results.get(step.behind ?? '');
  const before = await Promise.all((step.after ?? []).map((name) => results.get(name)));
  if (before.every(Boolean)) return run(step);
  console.log(`– ${step.name}: left out`);
  return false;
}

// Old reports are deleted, so that a runner that breaks early isn't judged by its last report.
rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });
copyMapFiles();
for (const step of steps) results.set(step.name, runAfterOthers(step));
const passed = (await Promise.all(results.values())).every(Boolean);
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(passed ? 0 : 1);
