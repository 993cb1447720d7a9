import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';

import type { FullConfig } from 'playwright/test';

import { firstPort } from './sandbox.ts';

async function startSandbox(port: number): Promise<() => void> {
  const child = spawn(process.execPath, [join(import.meta.dirname, '../sandbox/server.ts')], {
    env: { ...process.env, SANDBOX_PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // The sandbox prints a line when it is ready to answer.
  const isReady = await Promise.race([
    once(child.stdout, 'data').then(() => true),
    once(child, 'exit').then(() => false),
  ]);
  if (!isReady) throw new Error(`The sandbox on port ${port} has not started.`);
  return () => child.kill();
}

/** Starts one sandbox for each worker, all at once. Returns a function that ends them. */
export default async function startSandboxes({ workers }: FullConfig): Promise<() => void> {
  const stops = await Promise.all(Array.from({ length: workers }, (_, index) => startSandbox(firstPort + index)));
  return () => {
    for (const stop of stops) stop();
  };
}
