/*
 * Checks which messages the frame passes on and to which origin it posts. `setUp` renders the
 * frame, puts a mock in place of its page's `postMessage` and returns `post`, which fires a
 * message event at the window with a chosen origin and sender. What reaches `onMessage` and the
 * mock then tells the result.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';

import { HostedFrame } from './HostedFrame';
import type { HostedFrameHandle, HostedFrameProps } from './HostedFrameProps';

const source = { uri: 'https://sign-in.example/embedded?theme=light' };

function setUp(props?: Partial<HostedFrameProps>) {
  const onMessage = jest.fn();
  const handle = createRef<HostedFrameHandle>();
  render(
    <HostedFrame
      ref={handle}
      frameId="frame"
      title="Sign in"
      frameHeight={200}
      {...{ source, onMessage }}
      {...props}
    />,
  );
  const page = screen.getByTitle<HTMLIFrameElement>('Sign in').contentWindow;
  const postToPage = jest.fn();
  // The page's window exists only after rendering, so the mock has to be set here, before a test
  // posts anything.
  if (page) page.postMessage = postToPage;
  // The sender is the frame's own page unless a test names another, so most cases vary the origin
  // alone.
  const post = (origin: string, poster: MessageEventSource | null = page, data = '{"type":"LOG_IN"}') =>
    fireEvent(window, new MessageEvent('message', { data, origin, source: poster }));
  return { onMessage, handle, postToPage, post };
}

// Scheme, host and port all have to match: "http" fails for an allowed host, and so does port 8443
// for the page's own. "null" is the text that browsers give as the origin of a page without one.
it.each([
  ['the page itself', 'https://sign-in.example', true],
  ['an allowed host', 'https://identity.example', true],
  ['an allowed host over an open line', 'http://identity.example', false],
  ['another port', 'https://sign-in.example:8443', false],
  ['a host that only looks alike', 'https://identity.example.evil.example', false],
  ['a page without an origin', 'null', false],
])('accepts messages from %s only if its origin is trusted', (_, origin, isHeard) => {
  const { onMessage, post } = setUp({ allowedHosts: ['identity.example'] });
  post(origin);
  // The event has the shape of a native web view's, with the sender's origin as its `url`, so one
  // handler can serve both.
  expect(onMessage.mock.calls).toEqual(isHeard ? [[{ nativeEvent: { data: '{"type":"LOG_IN"}', url: origin } }]] : []);
});

// The origin would be accepted here, so it is the sender alone that makes the frame ignore the
// message.
it('does not hear other windows, whatever their origin', () => {
  const { onMessage, post } = setUp();
  post('https://sign-in.example', window);
  expect(onMessage).not.toHaveBeenCalled();
});

it('posts to its own page, or to the trusted one that spoke last', () => {
  const { handle, postToPage, post } = setUp({ allowedHosts: ['identity.example'] });
  handle.current?.postMessage('hello');
  expect(postToPage).toHaveBeenLastCalledWith('hello', 'https://sign-in.example');
  post('https://identity.example');
  // This message is ignored, so it must not change the target either: the next post still goes to
  // identity.example.
  post('https://evil.example');
  handle.current?.postMessage('hello');
  expect(postToPage).toHaveBeenLastCalledWith('hello', 'https://identity.example');
});

it('neither loads nor trusts a page without an address', () => {
  const { onMessage, handle, postToPage, post } = setUp({ source: { uri: '' } });
  expect(screen.getByTitle('Sign in').hasAttribute('src')).toBe(false);
  // A frame without an address takes on the origin of the page around it, so this is the origin
  // that could be mistaken for its own.
  post(window.origin);
  handle.current?.postMessage('hello');
  expect(onMessage).not.toHaveBeenCalled();
  expect(postToPage).not.toHaveBeenCalled();
});
