import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { test } from 'node:test';

import { createStorage, Phone } from './phone/Phone.ts';

/** Holds what `expo export -p android -p ios --no-bytecode --no-minify` writes. */
const folder = process.env.PHONE_BUNDLES ?? 'dist/phones';

// Each test file has a sandbox of its own. The modules that talk to it read its port when they are loaded.
const server = spawn(process.execPath, ['sandbox/server.ts'], {
  env: { ...process.env, SANDBOX_PORT: '0' },
  stdio: ['ignore', 'pipe', 'inherit'],
});
process.on('exit', () => server.kill());
const [greeting] = await once(server.stdout, 'data');
server.stdout.resume();
process.env.SANDBOX_PORT = /port (\d+)/.exec(greeting)?.[1];
export const { readSandbox, sandbox, tellSandbox } = await import('../../e2e/sandbox.ts');

const noon = '2026-03-04T12:00:00-05:00';

interface Start {
  /** The link that starts the app; without one, a tap on its icon does. */
  link?: string;
  /** Settings of the build, added to those that lead to the sandbox. */
  settings?: Record<string, string>;
  /** The push whose tap starts the app. */
  push?: object;
}

/** Ends the app and starts it again with the same storage. */
export type Restart = (start?: Start) => Phone;

/** Plays a journey on an Android phone and on an iPhone. It also fails when the app reports an error. */
export function onPhones(
  name: string,
  journey: (restart: Restart, platform: Phone['platform']) => Promise<void>,
): void {
  for (const platform of ['android', 'ios'] as const) {
    test(`${name} (${platform})`, async () => {
      await tellSandbox({ reset: true, clock: noon });
      const timeShift = Date.parse(noon) - Date.now();
      const kept = createStorage();
      const phones: Phone[] = [];
      const restart: Restart = (start) => {
        phones.at(-1)?.stop();
        const phone = new Phone({ folder, platform, kept, timeShift, askVendor: post, ...start });
        phones.push(phone);
        return phone;
      };
      const troubles: unknown[] = [];
      await journey(restart, platform).catch((error) => troubles.push(error));
      phones.at(-1)?.stop();
      troubles.push(...phones.flatMap((phone) => phone.troubles));
      if (troubles.length > 0) throw new Error(troubles.join('\n'));
    });
  }
}

export async function post(path: string, fields: object) {
  const init = { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(fields) };
  return (await fetch(`${sandbox}${path}`, init)).json();
}

/** Signs in as June on the identity provider's page, once the app shows it. */
export async function signIn(phone: Phone): Promise<void> {
  const email = 'regular@example.com';
  await phone.tellPage({ type: 'EMAIL_ADDRESS_LOADED' });
  await post('/identity/send-code', { email });
  await phone.tellPage({ type: 'LOG_IN' });
  await phone.tellPage({ type: 'VERIFICATION_CODE_LOADED', email });
  await phone.see('Resend');
  await phone.tellPage({ type: 'VERIFY_CODE' });
  const { signInCodes } = await readSandbox();
  const tokens = await post('/identity/check-code', { email, code: signInCodes[email] });
  const { access_token: apiAccessToken, refresh_token: apiRefreshToken } = tokens;
  await phone.tellPage({ type: 'TOKEN_RECEIVED', apiAccessToken, apiRefreshToken, email });
}

/** Starts the app as June's, who has signed in on an earlier start. */
export async function startAsJune(restart: Restart, start?: Start): Promise<Phone> {
  const first = restart();
  await first.see('Log in or join');
  first.open('ostrel-order://join-or-sign-in');
  await signIn(first);
  await first.see('Three in a month');
  const phone = restart(start);
  await phone.press('Close modal');
  return phone;
}
