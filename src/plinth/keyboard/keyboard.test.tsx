/*
 * Tests the keyboard hooks and the scroll view through the browser's way of finding a keyboard,
 * with a fake `visualViewport` that all tests share. `openKeyboard` shrinks it and sends `resize`,
 * the hooks read the new height, and the tests check the scroll calls or the padding. Fields get a
 * made-up position, because jsdom has no layout.
 */
import { act, render, screen } from '@testing-library/react';
import { type HostInstance, ScrollView, type ScrollViewInstance, View } from 'react-native';

import { KeyboardAvoiderScrollView } from './KeyboardAvoiderScrollView';
import { KeyboardAvoiderProvider, useKeyboardAvoiderPadding, useKeyboardAvoiderScroll } from './keyboardAvoider';

const PAGE_HEIGHT = 800;

const visualViewport = Object.assign(new EventTarget(), { scale: 1, offsetTop: 0, height: PAGE_HEIGHT });

// jsdom reports a `clientHeight` of 0, which would make the hidden height negative and so hide
// every keyboard.
beforeAll(() => {
  Object.defineProperty(document.documentElement, 'clientHeight', { value: PAGE_HEIGHT });
  Object.assign(globalThis, { visualViewport });
});

// The fake viewport outlives a test, so each one starts with the keyboard closed.
beforeEach(() => openKeyboard(0));

function openKeyboard(height: number) {
  // The height has to change before the event, as the listeners read it while the event is sent.
  visualViewport.height = PAGE_HEIGHT - height;
  act(() => visualViewport.dispatchEvent(new Event('resize')));
}

/** A field whose bottom edge is this far down the screen. */
function Field({ bottom, isFocused = true }: { bottom: number; isFocused?: boolean }) {
  const { avoiderRef } = useKeyboardAvoiderScroll(isFocused);
  const getBoundingClientRect = () => new DOMRect(0, bottom - 50, 300, 50);
  return (
    <View
      ref={(view: HostInstance | null) => {
        avoiderRef.current = view && Object.assign(view, { getBoundingClientRect });
      }}
    />
  );
}

function Sheet() {
  const { keyboardPadding } = useKeyboardAvoiderPadding();
  return (
    <View testID="sheet" style={keyboardPadding}>
      <Field bottom={700} />
    </View>
  );
}

const getBottomPadding = (element: Element) => getComputedStyle(element).paddingBottom;

function renderPage(field: React.ReactNode) {
  const scrollTo = jest.fn();
  render(
    <KeyboardAvoiderProvider>
      <KeyboardAvoiderScrollView
        ref={(view: ScrollViewInstance | null) => {
          // The component's ref hands out its inner scroll view, the same object that the provider
          // registers, so the hook calls this mock.
          if (view) Object.assign(view, { scrollTo });
        }}
        ExistingScrollView={ScrollView}
        testID="page"
        contentContainerStyle={{ padding: 24 }}
      >
        {field}
      </KeyboardAvoiderScrollView>
    </KeyboardAvoiderProvider>,
  );
  const page = screen.getByTestId('page');
  page.scrollTop = 200;
  // Setting `scrollTop` sends no event in jsdom. Without this one the stored offset would stay 0.
  act(() => page.dispatchEvent(new Event('scroll')));
  return { scrollTo, content: page.firstElementChild ?? page };
}

it('scrolls the page just as far as the keyboard covers the focused field', () => {
  const { scrollTo } = renderPage(<Field bottom={530} />);
  openKeyboard(300);
  // The keyboard begins at 800 − 300 = 500 and covers 530 − 500 = 30 px. Added to the offset of
  // 200, this gives 230.
  expect(scrollTo.mock.calls).toEqual([[{ y: 230, animated: true }]]);
});

// The first field ends exactly at 500, where the covered height is 0: touching the keyboard
// doesn't count as covered.
it.each([
  ['lies above the keyboard', <Field key="field" bottom={500} />],
  ['is not focused', <Field key="field" bottom={700} isFocused={false} />],
])('leaves the page where it is when the field %s', (_case, field) => {
  const { scrollTo } = renderPage(field);
  openKeyboard(300);
  expect(scrollTo).not.toHaveBeenCalled();
});

it('makes room for the keyboard below the content, besides the space that the page has there', () => {
  const { content } = renderPage(null);
  openKeyboard(300);
  // 300 for the keyboard plus the 24 that `padding` gives the bottom.
  expect(getBottomPadding(content)).toBe('324px');
  openKeyboard(0);
  expect(getBottomPadding(content)).toBe('24px');
});

// The context's default has no scroll view, so a covered field scrolls nothing, but the padding
// still works.
it('works on a page without a provider', () => {
  render(<Sheet />);
  openKeyboard(300);
  expect(getBottomPadding(screen.getByTestId('sheet'))).toBe('300px');
});
