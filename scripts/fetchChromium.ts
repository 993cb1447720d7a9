import { execSync } from 'node:child_process';
import { chmodSync, mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import { chromiumFolder, findChromium } from './findChromium.ts';

/** This launcher works from any folder, on machines that have neither the browser's libraries nor fonts. */
const launcher = `#!/bin/sh
here=$(cd "$(dirname "$0")" && pwd)
export LD_LIBRARY_PATH="$here/unpacked/al2023/lib" FONTCONFIG_PATH="$here/unpacked/fonts"
exec "$here/unpacked/chromium" "$@"
`;

const fonts = `<?xml version="1.0"?>
<!DOCTYPE fontconfig SYSTEM "fonts.dtd">
<fontconfig>
  <dir prefix="relative">fonts</dir>
  <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>
`;

/** The package unpacks its libraries only on a host of small functions. This makes it believe that it is on one. */
async function unpack(): Promise<void> {
  const unpacked = resolve(chromiumFolder, 'unpacked');
  mkdirSync(unpacked, { recursive: true });
  Object.assign(process.env, { TMPDIR: unpacked, AWS_LAMBDA_JS_RUNTIME: 'nodejs22.x' });
  const entry = resolve(chromiumFolder, 'node_modules/@sparticuz/chromium/build/esm/index.js');
  await (await import(pathToFileURL(entry).href)).default.executablePath();
  writeFileSync(`${unpacked}/fonts/fonts.conf`, fonts);
}

if (!findChromium()) {
  if (process.env.CHROMIUM) throw new Error(`CHROMIUM names no browser: ${process.env.CHROMIUM}`);
  console.log('Fetching Chromium …');
  if (process.platform === 'linux' && process.arch === 'x64') {
    // Each download begins with an empty folder, so that an interrupted one leaves no half copy behind.
    rmSync(chromiumFolder, { recursive: true, force: true });
    mkdirSync(chromiumFolder);
    execSync(
      `npm install --prefix ${chromiumFolder} --no-audit --no-fund --loglevel=error @sparticuz/chromium@147.0.0`,
    );
    await unpack();
    writeFileSync(`${chromiumFolder}/launcher`, launcher);
    chmodSync(`${chromiumFolder}/launcher`, 0o755);
    renameSync(`${chromiumFolder}/launcher`, `${chromiumFolder}/chromium`);
  } else {
    execSync('playwright install --no-shell chromium', { stdio: 'inherit' });
  }
}
