import { act, render } from '@testing-library/react';
import { ExpoRoot } from 'expo-router';
import type { ComponentType } from 'react';

import { keepHistoryInStep } from '@/device/links/keepHistoryInStep';

import { AppProviders } from './AppProviders';

// On a busy machine, the browser's history can lag behind, as on a slow device.
keepHistoryInStep();

// jsdom computes no layout.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

/** Opens an address in an app that has only these screens, named by their paths as in the folder of routes. */
export async function renderRoutes(routes: Record<string, ComponentType>, url: string): Promise<void> {
  const files = new Map(Object.entries(routes).map(([path, screen]) => [`./${path}.tsx`, { default: screen }]));
  const context = Object.assign((file: string) => files.get(file), {
    keys: () => [...files.keys()],
    resolve: (file: string) => file,
    id: 'routes',
  });
  window.history.replaceState(null, '', url);
  render(<ExpoRoot context={context} location={new URL(url, window.location.origin)} />, { wrapper: AppProviders });
  await act(async () => {});
}
