import { render, renderHook } from '@testing-library/react';
import { View } from 'react-native';

import { A11Y_SELECTORS, getA11ySelector, useA11ySelector } from './a11ySelectors';

it('marks a view with the selector, its group and its index', () => {
  const { ITEM } = A11Y_SELECTORS.LOYALTY.REWARDS_BAR;
  const { container } = render(
    <>
      <View {...getA11ySelector(ITEM, { group: 'sides', index: 0 }).props} />
      <View {...getA11ySelector(ITEM, { group: '' }).props} />
    </>,
  );
  const [item, other] = container.querySelectorAll<HTMLElement>('[data-a11y-selector="loyalty.rewards-bar.item"]');
  expect(item?.dataset).toMatchObject({ a11ySelectorGroup: 'sides', a11ySelectorIndex: '0' });
  expect(Object.keys(other?.dataset ?? {})).toEqual(['a11ySelector']);
});

it('keeps its record while the selector, group and index stay the same', () => {
  const { result, rerender } = renderHook(
    ({ index }) => useA11ySelector(A11Y_SELECTORS.MENU.CATEGORIES_GRID.CATEGORY.CONTAINER, { group: 'bowls', index }),
    { initialProps: { index: 1 } },
  );
  const first = result.current;
  rerender({ index: 1 });
  expect(result.current).toBe(first);
  rerender({ index: 2 });
  expect(result.current).not.toBe(first);
});
