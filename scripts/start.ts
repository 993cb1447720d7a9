import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';

import { choosePorts } from './choosePorts.ts';
import { copyMapFiles } from './copyMapFiles.ts';
import { leadPhonesBack } from './leadPhonesBack.ts';

const { PORT: port, SANDBOX_PORT: sandboxPort } = await choosePorts({ PORT: 8081, SANDBOX_PORT: 4001 }, 'npm start');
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

function startChild(command: string, args: string[]): ChildProcess {
  const env = { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', SANDBOX_PORT: String(sandboxPort) };
  const child = spawn(command, args, {
    stdio: ['ignore', 'pipe', 'inherit'],
    env,
    shell: process.platform === 'win32',
  });
  child.on('error', () => fail(`"${command}" is missing. Delete node_modules and start again.`));
  child.on('exit', (code) => fail(`"${command} ${args.join(' ')}" ended by itself (${code}).`));
  children.push(child);
  return child;
}

/** Metro builds the app at the first request. This sends one, so that the address opens at once when it is printed. */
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

copyMapFiles();
const codegen = spawn('graphql-codegen --silent', { stdio: 'inherit', shell: true });
children.push(codegen);
const [status] = await once(codegen, 'exit');
if (status !== 0) {
  fail('The types of the order API could not be made. Is a package missing? Delete node_modules and start again.');
}

console.log('Starting the sandbox and the app …');
// The sandbox also prints the sign-in codes that it would mail.
startChild('node', ['--watch-path=sandbox', 'sandbox/server.ts']).stdout?.pipe(process.stdout);
startChild('expo', ['start', '--port', String(port)]).stdout?.on('data', (output: Buffer) => {
  // The app's own notes, such as "Web  INFO  Opened", would bury the sign-in codes.
  const text = output.toString().replace(/^\w+ +(INFO|DEBUG) .*\n?/gm, '');
  // Metro's own output helps only when something is wrong. Its QR code and key list don't work without its terminal.
  if (/error|unable|warn/i.test(text) && !text.includes('DevTools')) process.stdout.write(text);
});
leadPhonesBack([port, sandboxPort]);
await buildFirstPage();
console.log(`\nOpen ${address}\n\nCtrl-C ends everything.`);
