import { otaService } from './otaService';

const runtime = '/_expo/static/js/web/__expo-metro-runtime-1a.js';

it.each([
  ['a newer version', [runtime, '/_expo/static/js/web/index-2b.js'], { id: '/_expo/static/js/web/index-2b.js' }],
  ['the version that runs', [runtime, '/_expo/static/js/web/index-1a.js'], undefined],
  ['the page of a network that asks to sign in first', ['/portal.js'], undefined],
])('looks for updates, and finds %s', async (_, scripts, update) => {
  const write = (sources: string[]) => sources.map((source) => `<script src="${source}" defer></script>`).join('');
  document.head.innerHTML = write([runtime, '/_expo/static/js/web/index-1a.js']);
  globalThis.fetch = async () => ({ text: async () => `<!doctype html><head>${write(scripts)}` }) as Response;
  expect(await otaService.fetchUpdate()).toEqual(update);
});
