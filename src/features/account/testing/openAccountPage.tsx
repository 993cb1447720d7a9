/*
 * Opens account pages in tests against a faked order API, and gives tests two helpers that act on
 * what is shown. The routes under test are put beside a layout that shows them once the session is
 * ready.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Stack } from 'expo-router';
import type { ComponentType } from 'react';

import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

function Layout() {
  const { sessionReady } = useSession();
  return (
    <>
      {sessionReady && <Stack screenOptions={{ headerShown: false }} />}
      <NoticeBannersOverlay />
    </>
  );
}

type Answers = Parameters<typeof fakeOrderApi>[0];

/** Opens a page of the account as a signed-in customer, with answers beside those that every page needs. */
export async function openAccountPage(routes: Record<string, ComponentType>, url: string, answers: Answers = {}) {
  const customer = { data: { currentCustomer: ann } };
  // The test's own answers are spread last, so they can replace the defaults.
  const api = fakeOrderApi({ getSession: sessionAnswer(true), customer, customerName: customer, ...answers });
  await renderRoutes({ _layout: Layout, ...routes }, url);
  // Takes out the events tracked while the page opened, so that a test reads just its own.
  readTrackedEvents();
  return api;
}

export async function press(role: string, name: string | RegExp): Promise<void> {
  // Waits for a match and fails if none appears. Of several matches, the first is clicked.
  const [control] = await screen.findAllByRole(role, { name });
  if (control) await act(async () => fireEvent.click(control));
}

export async function type(label: string, text: string): Promise<void> {
  const [field] = await screen.findAllByLabelText(label);
  if (field) await act(async () => fireEvent.change(field, { target: { value: text } }));
}
