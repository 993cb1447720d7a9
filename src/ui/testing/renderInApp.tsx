import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';

import { AppProviders } from './AppProviders';

/** Renders a part of a screen with all of the app's providers, and waits until it has settled. */
export async function renderInApp(piece: ReactNode): Promise<void> {
  render(piece, { wrapper: AppProviders });
  await act(async () => {});
}
