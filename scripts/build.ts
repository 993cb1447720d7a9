import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { parseProjectEnv } from '@expo/env';

import { copyMapFiles } from './copyMapFiles.ts';
import { packScripts } from './packScripts.ts';

const [folder = 'dist/web'] = process.argv.slice(2);

// Builds the browser app. The README tells how its host has to answer.
copyMapFiles();
const { status } = spawnSync(`expo export -p web --output-dir ${folder}`, { shell: true, stdio: 'inherit' });
if (status !== 0) process.exit(status ?? 1);
packScripts(folder);

// Connecting to the order API takes a phone several trips through its network. With this link, it begins with the page.
const { GRAPHQL_ENDPOINT } = { ...parseProjectEnv('.', { mode: 'production' }).env, ...process.env };
if (GRAPHQL_ENDPOINT) {
  const page = join(folder, 'index.html');
  const link = `<link rel="preconnect" href="${new URL(GRAPHQL_ENDPOINT).origin}" crossorigin />`;
  writeFileSync(page, readFileSync(page, 'utf8').replace('</title>', `</title>\n    ${link}`));
}
