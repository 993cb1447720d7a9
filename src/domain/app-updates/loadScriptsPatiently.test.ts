/*
 * Tests the repeated loading of scripts with faked time and a mocked loader. Before each test, the
 * mock is put under the runtime's global name and then wrapped, so a request through that name
 * runs the tested code, while `load` shows what goes out to the network. The map of open requests
 * is shared, and emptied before each test.
 */
import { loadScriptsPatiently, tryScriptsAgain } from './loadScriptsPatiently.web';

const load = jest.fn();
const open = new Map<string, Promise<void>>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  load.mockReset();
  open.clear();
  // The mock must be in place first, as loadScriptsPatiently reads it once and wraps nothing if
  // the name is empty.
  Reflect.set(globalThis, '__loadBundleAsync', load);
  loadScriptsPatiently();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
const request = () => Reflect.get(globalThis, '__loadBundleAsync')(['/menu.js']);

const come = async () => {};
const fail = () => Promise.reject(new Error('Loading module failed'));
const stayAway = () => new Promise<never>(() => {});

/** Like a browser, this answers an address whose request is still open with that request. */
function answer(reply: () => Promise<void>): void {
  load.mockImplementation(([address]: [string]) => {
    const request = open.get(address) ?? reply().finally(() => open.delete(address));
    open.set(address, request);
    return request;
  });
}

/**
 * A silent request takes 4 s to count as slow and then pauses for 60 s, so 70 s reach the next
 * attempt in either case.
 */
const byItself = ['by itself', () => pass(70)] as const;
const whenOnline = ['when the network is back', async () => void window.dispatchEvent(new Event('online'))] as const;
const whenAsked = ['when the guest asks for it', async () => tryScriptsAgain({ isAsked: true })] as const;

it.each([
  ['fails', fail, ...byItself],
  ['fails', fail, ...whenOnline],
  ['fails', fail, ...whenAsked],
  ['never comes', stayAway, ...byItself],
  ['never comes', stayAway, ...whenAsked],
])('never gives up on a script that %s, and asks for it again %s', async (_, reply, __, cause) => {
  answer(reply);
  const script = request();
  await pass(3_605);

  answer(come);
  await cause();
  await expect(script).resolves.toBeDefined();
  load.mockClear();
  await request();
  expect(load).not.toHaveBeenCalled();
});

it('leaves a slow request alone, and takes its answer also when another one was sent beside it', async () => {
  let arrive = () => {};
  load.mockReturnValueOnce(new Promise<void>((resolve) => (arrive = resolve))).mockImplementation(stayAway);
  const script = request();
  // No pause is open yet, so this does nothing. After 6 s a 'slow' one is, and only a call with
  // isAsked ends it.
  tryScriptsAgain({ isAsked: true });
  await pass(6);
  tryScriptsAgain({ isAsked: false });
  await pass(0);
  expect(load).toHaveBeenCalledTimes(1);

  tryScriptsAgain({ isAsked: true });
  await pass(0);
  expect(load).toHaveBeenCalledTimes(2);
  arrive();
  await expect(script).resolves.toBeDefined();
});
