import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Makes an iPhone say a text whenever it changes. Browsers and Android do that for live regions themselves. */
export function useSpokenChanges(text: string | undefined): void {
  useEffect(() => {
    if (Platform.OS === 'ios' && text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
