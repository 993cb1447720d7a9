import { useIsFocused } from 'expo-router';
import { StatusBar, type StatusBarStyle } from 'expo-status-bar';
import { useEffect } from 'react';

/** Keeps the clock and the battery legible while a screen with a ground of its own reaches up behind them. */
export function useStatusBarStyle(style: StatusBarStyle): void {
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    StatusBar.setStyle(style);
    return () => StatusBar.setStyle('dark');
  }, [isFocused, style]);
}
