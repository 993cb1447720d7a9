import { hostedFieldPostMessageSnippet } from './hostedFieldPostMessageSnippet';

type Page = { parent?: object; ReactNativeWebView?: object; postMessage: (payload: unknown, origin?: string) => void };

function runIn(page: Page): Page {
  new Function('window', hostedFieldPostMessageSnippet)(page);
  return page;
}

it('posts to the app from its web view', () => {
  const post = jest.fn();
  runIn({
    parent: { postMessage: jest.fn() },
    ReactNativeWebView: { postMessage: post },
    postMessage: jest.fn(),
  }).postMessage({ event: 'READY' });
  expect(JSON.parse(post.mock.calls[0][0])).toEqual({ event: 'READY', fromHostedFrame: false });
});

it('posts to the parent from a frame, and from a page of its own to itself', () => {
  const post = jest.fn();
  runIn({ parent: { postMessage: post }, postMessage: jest.fn() }).postMessage({ event: 'READY' });
  const page: Page = { postMessage: post };
  page.parent = page;
  runIn(page).postMessage({ event: 'READY' });
  expect(post.mock.calls.map(([message]) => JSON.parse(message))).toEqual([
    { event: 'READY', fromHostedFrame: true },
    { event: 'READY', fromHostedFrame: true },
  ]);
});
