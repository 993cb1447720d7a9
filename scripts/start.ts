import { type ChildProcess, spawn, spawnSync } from 'node:child_process';
import { createServer } from 'node:net';

const port = Number(process.env.PORT ?? 8081);
const sandboxPort = Number(process.env.SANDBOX_PORT ?? 4001);
const address = `http://localhost:${port}`;

const children: ChildProcess[] = [];

function stop(code: number): never {
  for (const child of children) child.kill('SIGTERM');
  process.exit(code);
}

function fail(message: string): never {
  console.error(message);
  return stop(1);
}

function isFree(candidate: number): Promise<boolean> {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(candidate, () => probe.close(() => resolve(true)));
  });
}

function startChild(command: string, args: string[]): ChildProcess {
  const env = { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', SANDBOX_PORT: String(sandboxPort) };
  const child = spawn(command, args, {
    stdio: ['ignore', 'pipe', 'inherit'],
    env,
    shell: process.platform === 'win32',
  });
  child.on('exit', (code) => fail(`"${command} ${args.join(' ')}" ended by itself (${code}).`));
  children.push(child);
  return child;
}

/** The first request makes Metro build the app, so that the address opens at once when it is told. */
async function buildFirstPage(): Promise<void> {
  for (;;) {
    try {
      const page = await (await fetch(address)).text();
      const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, source]) => new URL(source ?? '', address));
      await Promise.all(scripts.map(async (script) => (await fetch(script)).arrayBuffer()));
      return;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 300));
    }
  }
}

process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

if (!(await isFree(port))) fail(`Port ${port} is taken. Choose another one for the app: PORT=8082 npm start`);
if (!(await isFree(sandboxPort))) {
  fail(`Port ${sandboxPort} is taken. Choose another one for the sandbox: SANDBOX_PORT=4002 npm start`);
}
const { status } = spawnSync('graphql-codegen --silent', { stdio: 'inherit', shell: true });
if (status !== 0) fail('The types of the order API could not be made; the reason stands above.');

console.log('Starting the sandbox and the app …');
startChild('node', ['--watch-path=sandbox', 'sandbox/server.ts']);
startChild('expo', ['start', '--port', String(port)]).stdout?.on('data', (text: Buffer) => {
  // Metro's own notes are of use when something is wrong; its QR code and key list are not, without its terminal.
  if (/error|unable|warn/i.test(text.toString()) && !text.includes('DevTools')) process.stdout.write(text);
});
await buildFirstPage();
console.log(`\nOpen ${address}\n\nThe order API's sandbox is on port ${sandboxPort}. Ctrl-C ends everything.`);
