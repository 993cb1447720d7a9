/*
 * Runs the made script in the test's own document, and checks that the text arrives unchanged if
 * that page's origin is listed, and not at all otherwise.
 */
import { makeMessageScript } from './makeMessageScript';

it.each([
  [[window.origin], ['{"type":"OPEN","note":"it\'s `fine`"}']],
  [['https://sign-in.example'], []],
])('posts a text only to a page of %j', (trustedOrigins, expected) => {
  const heard: unknown[] = [];
  const listen = ({ data }: MessageEvent) => heard.push(data);
  window.addEventListener('message', listen);
  const script = document.createElement('script');
  script.text = makeMessageScript('{"type":"OPEN","note":"it\'s `fine`"}', trustedOrigins);
  // Appending runs the script synchronously, so the listener can go right after.
  document.body.append(script);
  window.removeEventListener('message', listen);
  expect(heard).toEqual(expected);
});
