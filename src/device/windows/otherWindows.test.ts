import { storage } from '../storage/storage';

type OtherWindows = typeof import('./otherWindows').otherWindows;

/** Each page of the browser runs a copy of its own. They share the storage. */
function openPage(): OtherWindows {
  let page: OtherWindows | undefined;
  jest.isolateModules(() => {
    page = jest.requireActual<typeof import('./otherWindows')>('./otherWindows').otherWindows;
  });
  return page as OtherWindows;
}

const { style } = document.documentElement;

beforeEach(() => {
  storage.clearAll();
  style.display = '';
  // jsdom can't load a page anew, and says so.
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it.each<[string, (page: OtherWindows) => void, boolean]>([
  ['nothing has happened', () => {}, true],
  ['the same customer has opened another page', (page) => page.noteSession('7'), true],
  [
    'the customer has signed out',
    (page) => {
      page.restart();
      page.noteSession();
    },
    false,
  ],
  ['the sign-in of another one is under way', (page) => page.restart(), false],
  ['the session has ended by itself', (page) => page.noteSession(), false],
  [
    'the customer has signed out and in again',
    (page) => {
      page.restart();
      page.noteSession('7');
    },
    false,
  ],
])('when a page comes back from the memory of the browser, and %s', (_, happen, isKept) => {
  const ask = jest.fn();
  window.fetch = ask;
  const page = openPage();
  const stopObeying = page.obey();
  page.noteSession('7');
  happen(openPage());
  window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  stopObeying();
  expect(style.display).toBe(isKept ? '' : 'none');
  // What it still sends would reach the next customer's account.
  fetch('/graphql');
  expect(ask).toHaveBeenCalledTimes(isKept ? 1 : 0);
});
