import { renderHook } from '@testing-library/react';
import { AccessibilityInfo, Platform } from 'react-native';

import { useSpokenChanges } from './useSpokenChanges';

it.each([
  ['ios', [['Too short'], ['Too long']]],
  ['android', []],
] as const)('reads out what appears and changes on %s', (system, spoken) => {
  jest.replaceProperty(Platform, 'OS', system as never);
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockImplementation();
  const { rerender } = renderHook(({ text }) => useSpokenChanges(text), { initialProps: { text: '' } });
  for (const text of ['Too short', 'Too short', '', 'Too long']) rerender({ text });
  expect(announce.mock.calls).toEqual(spoken);
  jest.restoreAllMocks();
});
