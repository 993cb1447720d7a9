/*
 * Checks that the scroll view hands its title to the navigator's header and fades it in on
 * scrolling. A small navigator stands in for the real one: it keeps the options that the screen
 * sets and draws their title above it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type ReactNode, useState } from 'react';
import { type ScrollViewInstance, Text } from 'react-native';

import { ScrollViewWithHeaderTitle } from './ScrollViewWithHeaderTitle';

type HeaderOptions = { headerTitle: (props: { children: string }) => ReactNode };

/**
 * One object is shared by all calls of the mocked hook, so replacing its method below reaches the
 * screen too.
 */
const mockNavigation = { setOptions: (_options: HeaderOptions) => {} };
jest.mock('expo-router', () => ({ useNavigation: () => mockNavigation }));

const onScroll = jest.fn();
const scrollView: { current: ScrollViewInstance | null } = { current: null };

const screenContent = (
  <ScrollViewWithHeaderTitle ref={scrollView} testID="content" onScroll={onScroll}>
    <Text>$12.00</Text>
  </ScrollViewWithHeaderTitle>
);

/** Draws the header above the screen, as a navigator does. */
function Navigator() {
  const [options, setHeader] = useState<HeaderOptions>();
  // This must happen before the screen sets its options, or they would go to the empty function
  // and no title would be drawn.
  mockNavigation.setOptions = setHeader;
  return (
    <>
      <header>{options?.headerTitle({ children: 'Available credit' })}</header>
      {screenContent}
    </>
  );
}

it('shows the title in the header once the content has gone under it', async () => {
  render(<Navigator />);
  const title = screen.getByRole('banner').firstElementChild;
  const readOpacity = () => title && getComputedStyle(title).opacity;
  expect([title?.textContent, readOpacity()]).toEqual(['Available credit', '0']);

  const content = screen.getByTestId('content');
  // The event doesn't move anything by itself, so the position is set first.
  content.scrollTop = 100;
  fireEvent.scroll(content);
  // The animated style arrives after the event, hence the short wait in real time.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(readOpacity()).toBe('1');
  expect(onScroll).toHaveBeenCalled();
  // The caller's ref and scroll handler must keep working beside the header's own use of
  // scrolling.
  expect(scrollView.current?.scrollTo).toBeInstanceOf(Function);
});
