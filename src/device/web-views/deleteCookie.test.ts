import { deleteCookie } from './deleteCookie';

it('deletes the named cookie of a page on the same host, and no other', async () => {
  // biome-ignore lint/suspicious/noDocumentCookie: the test's browser has no Cookie Store API
  for (const cookie of ['chat=1; path=/', 'theme=dark; path=/']) document.cookie = cookie;
  await deleteCookie('chat', 'https://chat.example/frame');
  expect(document.cookie).toBe('chat=1; theme=dark');
  await deleteCookie('chat', `${window.location.origin}/chat`);
  expect(document.cookie).toBe('theme=dark');
});

it("deletes a cookie of the page's folder", async () => {
  window.history.replaceState(null, '', '/support/chat/');
  // biome-ignore lint/suspicious/noDocumentCookie: the test's browser has no Cookie Store API
  document.cookie = 'chat=2';
  expect(document.cookie).toContain('chat=2');
  await deleteCookie('chat', window.location.href);
  expect(document.cookie).not.toContain('chat');
});
