import { execFile } from 'node:child_process';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { promisify } from 'node:util';

const run = promisify(execFile);

/** Android Studio doesn't put its tools on the PATH. These are its usual places on a Mac, on Linux and on Windows. */
const usualPlaces = ['Library/Android/sdk', 'Android/Sdk', 'AppData/Local/Android/Sdk'];

/**
 * On an Android phone, "localhost" is the phone itself. adb leads the given ports back to this computer. This repeats,
 * since a phone may be plugged in or an emulator started at any time. Without adb, it does nothing.
 */
export async function leadPhonesBack(ports: number[]): Promise<void> {
  const sdks = [process.env.ANDROID_HOME ?? '', ...usualPlaces.map((place) => join(homedir(), place))];
  process.env.PATH = [process.env.PATH, ...sdks.map((sdk) => join(sdk, 'platform-tools'))].join(delimiter);
  for (;;) {
    try {
      const { stdout } = await run('adb', ['devices']);
      for (const [, phone = ''] of stdout.matchAll(/^(\S+)\s+device\s*$/gm)) {
        for (const port of ports) await run('adb', ['-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`]);
      }
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return;
      // A phone was unplugged meanwhile, or is still starting.
    }
    await wait(3000);
  }
}
