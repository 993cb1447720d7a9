/*
 * Keeps whether a password is shown, hidden at first, and flips it.
 */
import { useState } from 'react';

export function usePasswordHelpers() {
  const [shouldShowPassword, setShouldShowPassword] = useState(false);
  return { shouldShowPassword, toggleShouldShowPassword: () => setShouldShowPassword((isShown) => !isShown) };
}
