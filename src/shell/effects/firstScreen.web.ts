// The function that loads scripts. All of `expo` would take a slow phone a second longer.
import 'expo/build/async-require/index';
import { ctx } from 'expo-router/_ctx';

import { findScreenFile } from './findScreenFile';

/** Loads the script of the screen at an address. A redirection may lead elsewhere: then it was in vain. */
export async function loadFirstScreen(pathname: string): Promise<void> {
  const file = findScreenFile(ctx.keys(), pathname);
  if (file) await ctx(file);
}
