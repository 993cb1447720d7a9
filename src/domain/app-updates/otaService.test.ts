/*
 * Tests the look for updates that compares script tags. The document gets the tags of the running
 * version, and a faked fetch answers '/' with the new page and other addresses with a script's
 * status and type.
 */
import { otaService } from './otaService';

const runtime = '/_expo/static/js/web/__expo-metro-runtime-1a.js';
const next = '/_expo/static/js/web/index-2b.js';
const script = { type: 'text/javascript' };

it.each([
  ['a newer version', [runtime, next], script, { id: next }],
  ['the version that runs', [runtime, '/_expo/static/js/web/index-1a.js'], script, undefined],
  ['the page of a network that asks to sign in first', ['/portal.js'], script, undefined],
  ['a newer version that this server lacks', [runtime, next], { status: 404, type: 'text/plain' }, 'failure'],
  ['a newer version for whose script the page comes', [runtime, next], { type: 'text/html' }, 'failure'],
])(
  'looks for updates, and finds %s',
  async (_, scripts, { status = 200, type }: { status?: number; type: string }, found) => {
    const write = (sources: string[]) => sources.map((source) => `<script src="${source}" defer></script>`).join('');
    document.head.innerHTML = write([runtime, '/_expo/static/js/web/index-1a.js']);
    const page = `<!doctype html><head>${write(scripts)}`;
    // The runtime script keeps its ok answer even when the status is 404. That case thus shows
    // that one script out of reach is enough to fail the whole look.
    globalThis.fetch = async (address) =>
      (address === '/'
        ? { text: async () => page }
        : {
            ok: address === runtime || status === 200,
            headers: new Headers({ 'content-type': type }),
            text: async () => '',
          }) as Response;
    expect(await otaService.fetchUpdate().catch(() => 'failure')).toEqual(found);
  },
);
