import { loadScriptsPatiently } from './loadScriptsPatiently';

const lost = new Error('Loading module failed');
const load = jest.fn();

function fetchScript(): Promise<void> {
  Reflect.set(globalThis, '__loadBundleAsync', load);
  loadScriptsPatiently();
  return Reflect.get(globalThis, '__loadBundleAsync')('/menu.js');
}

beforeEach(() => {
  jest.useFakeTimers();
  load.mockReset();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('waits for the network, however long that takes', async () => {
  const isOnline = jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  load.mockRejectedValueOnce(lost).mockResolvedValue(undefined);
  const script = fetchScript();
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(load).toHaveBeenCalledTimes(1);

  isOnline.mockReturnValue(true);
  window.dispatchEvent(new Event('online'));
  await script;
  expect(load).toHaveBeenCalledTimes(2);
});

it('gives up on a script that is gone', async () => {
  load.mockRejectedValue(lost);
  const failure = expect(fetchScript()).rejects.toBe(lost);
  await jest.advanceTimersByTimeAsync(2000);
  await failure;
});
