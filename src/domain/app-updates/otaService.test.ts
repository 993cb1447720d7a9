import { otaService } from './otaService';

it.each([
  ['/_expo/static/js/web/entry-2b.js', { id: '/entry-2b.js' }],
  ['/_expo/static/js/web/entry-1a.js', undefined],
  // In development, file names don't depend on their content.
  ['/node_modules/expo-router/entry.bundle?platform=web', undefined],
])('takes a page with %s for %j', async (script, update) => {
  document.head.innerHTML = '<script src="/_expo/static/js/web/entry-1a.js" defer></script>';
  globalThis.fetch = async () => ({ text: async () => `<script src="${script}"></script>` }) as Response;
  expect(await otaService.fetchUpdate()).toEqual(update);
});
