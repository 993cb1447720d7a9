import { fireEvent, render, renderHook, screen } from '@testing-library/react';
import { type ComponentRef, useRef } from 'react';
import { Text } from 'react-native';

import { usePressableState } from './pressables';
import { useStyle } from './useStyle';
import { useUniqueNativeID } from './useUniqueNativeID';

it('keeps a style until one of the values behind it changes', () => {
  const { result, rerender } = renderHook(({ width }) => useStyle(() => ({ width }), [width]), {
    initialProps: { width: 1 },
  });
  const first = result.current;
  rerender({ width: 1 });
  expect(result.current).toBe(first);
  rerender({ width: 2 });
  expect(result.current).toEqual({ width: 2 });
});

it('gives each component an identifier of its own, which a list of identifiers can hold', () => {
  const { result, rerender } = renderHook(() => [useUniqueNativeID('label'), useUniqueNativeID('label')]);
  const [first, second] = result.current;
  rerender();
  expect(result.current).toEqual([first, second]);
  expect(first).not.toBe(second);
  expect(first).toMatch(/^label\S+$/);
});

function Link() {
  const ref = useRef<ComponentRef<typeof Text>>(null);
  const state = usePressableState(ref);
  const names = Object.entries(state).flatMap(([name, isTrue]) => (isTrue ? [name] : []));
  return (
    <Text ref={ref} role="link">
      {names.join(' ') || 'rest'}
    </Text>
  );
}

it('follows pointer and focus on an element', () => {
  render(<Link />);
  const link = screen.getByRole('link');
  const readAfter = (event: (element: Element) => void) => {
    event(link);
    return link.textContent;
  };
  expect(link.textContent).toBe('rest');
  // React makes its own enter and leave events, but this hook listens to the browser's, so the test sends those.
  expect(readAfter(() => fireEvent(link, new Event('pointerenter')))).toBe('isHovered isInteracting');
  expect(readAfter(fireEvent.pointerDown)).toBe('isHovered isActive isInteracting');
  expect(readAfter(() => fireEvent(link, new Event('pointerleave')))).toBe('rest');
  expect(readAfter(fireEvent.focus)).toBe('isFocused');
});
