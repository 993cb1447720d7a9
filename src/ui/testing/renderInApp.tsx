import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';

import { AppProviders } from './AppProviders';

/** Draws a piece of a screen with all that surrounds it in the app, and waits until that has settled. */
export async function renderInApp(piece: ReactNode): Promise<void> {
  render(piece, { wrapper: AppProviders });
  await act(async () => {});
}
