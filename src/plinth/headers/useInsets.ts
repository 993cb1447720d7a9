/*
 * Reads the safe area insets, with zeros where no provider surrounds the component.
 */
import { use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

export function useInsets(): EdgeInsets {
  return use(SafeAreaInsetsContext) ?? none;
}
