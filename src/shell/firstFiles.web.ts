// The function that loads scripts. All of `expo` would take a slow phone a second longer.
import 'expo/build/async-require/index';
import { ctx } from 'expo-router/_ctx';

import { loadOrderAppFonts } from '@/plinth/theme/useOrderAppFonts.web';

import { findScreenFile } from './effects/findScreenFile';

/** Loads the script of the screen at an address. A redirection may lead elsewhere: then it was in vain. */
async function loadFirstScreen(pathname: string): Promise<void> {
  const file = findScreenFile(ctx.keys(), pathname);
  if (file) await ctx(file);
}

// The network would have nothing to do while a slow phone works through the first script. Whoever needs the files
// later deals with a failure.
loadOrderAppFonts().catch(() => {});
loadFirstScreen(window.location.pathname).catch(() => {});
