// This runs first, on the machine's own Node, so it must not need any package.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter } from 'node:path';

const stamp = 'node_modules/.installed';
/** The scripts are TypeScript, which the machine's own Node may not understand. */
const ownNode = 'node_modules/.bin/node';
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');

function fail(message) {
  console.error(message);
  process.exit(1);
}

if (Number(process.versions.node.split('.')[0]) < 20) fail(`This needs Node 20 or newer; here is ${process.version}.`);

if (!existsSync(stamp) || !existsSync(ownNode) || readFileSync(stamp, 'utf8') !== wanted) {
  console.log('Installing packages, which takes a minute or two …');
  // npm puts the packages' own Node on the PATH, and installing deletes that one.
  const path = (process.env.PATH ?? '').split(delimiter).filter((folder) => !folder.includes('node_modules'));
  const { status } = spawnSync('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, PATH: path.join(delimiter) },
  });
  if (status !== 0) fail('The packages could not be installed. Check the network, delete node_modules and try again.');
  if (!existsSync(ownNode)) fail("npm's setting ignore-scripts keeps a package from installing Node: turn it off.");
  writeFileSync(stamp, wanted);
}
