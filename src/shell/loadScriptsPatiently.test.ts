/*
 * Checks that a script which fails to load is tried again until it comes, whichever event ends the
 * pause.
 */
import { loadScriptsPatiently, onScriptFailure, tryScriptsAgain } from './loadScriptsPatiently.web';

const lost = new Error('Loading module failed');
const load = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  load.mockReset().mockRejectedValue(lost);
  // This has to come before `loadScriptsPatiently`, which wraps the function it finds under this
  // name and does nothing without one.
  Reflect.set(globalThis, '__loadBundleAsync', load);
  loadScriptsPatiently();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

it.each([
  ['by itself', () => pass(60)],
  ['when the network is back', async () => void window.dispatchEvent(new Event('online'))],
  ['when the guest asks for it', async () => tryScriptsAgain()],
])('never gives up on a script, and tries it again %s', async (_, cause) => {
  const fail = jest.fn();
  const stop = onScriptFailure(fail);
  const script = Reflect.get(globalThis, '__loadBundleAsync')('/menu.js');
  // The pauses add up to 1 + 2 + … + 60 = 1830 s and then last 60 s each, so `pass(60)` surely
  // ends the current one.
  await pass(3_600);
  expect(fail).toHaveBeenCalledTimes(load.mock.calls.length);
  stop();

  load.mockResolvedValue(undefined);
  await cause();
  await expect(script).resolves.toBeUndefined();
});
