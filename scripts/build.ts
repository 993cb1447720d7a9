import { spawnSync } from 'node:child_process';

import { copyMapFiles } from './copyMapFiles.ts';
import { packScripts } from './packScripts.ts';

const [folder = 'dist/web'] = process.argv.slice(2);

// Builds the browser app. The README tells how its host has to answer.
copyMapFiles();
const { status } = spawnSync(`expo export -p web --output-dir ${folder}`, { shell: true, stdio: 'inherit' });
if (status !== 0) process.exit(status ?? 1);
packScripts(folder);
