// This loads only the function that loads scripts. The whole of `expo` would take a second more on a slow phone.
import 'expo/build/async-require/index';
import { ctx } from 'expo-router/_ctx';

import { loadOrderAppFonts } from '@/plinth/theme/useOrderAppFonts.web';

import { findScreenFile } from './effects/findScreenFile';

/** Loads the script of the screen at an address. If that redirects to another screen, the script isn't needed. */
async function loadFirstScreen(pathname: string): Promise<void> {
  const file = findScreenFile(ctx.keys(), pathname);
  if (file) await ctx(file);
}

// These downloads start now, as the network would be idle while a slow phone runs the first script. The code that needs
// the files handles a failure.
loadOrderAppFonts().catch(() => {});
loadFirstScreen(window.location.pathname).catch(() => {});
