import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { Modal } from '@/plinth/modals';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';

import { AppProviders } from '../testing/AppProviders';
import { NoticeBannersOverlay } from './NoticeBannersOverlay';
import { useScreenBar } from './screenBars';

function Bar({ height }: { height: number }) {
  useScreenBar('top', height);
  useScreenBar('bottom', height / 2);
  return null;
}

function Banner() {
  const { push } = useNoticeBannersStackContext();
  useEffect(() => push({ text: 'Saved', palette: 'success', autoHideTimeout: 'never' }, true), [push]);
  return <NoticeBannersOverlay />;
}

beforeEach(() => {
  fakeOrderApi({});
});

it.each([
  ['at the bottom of a phone, above its own bar', { width: 390, bars: [] }, ['24px', '58px', '']],
  ['above what floats at the bottom of a phone', { width: 390, bars: [64] }, ['24px', '24px', 'translateY(-32px)']],
  ['below the navigation bar', { width: 720, bars: [64] }, ['32px', '24px', 'translateY(64px)']],
  ['below all bars', { width: 720, bars: [64, 40] }, ['32px', '24px', 'translateY(104px)']],
  ['at the top where no bar is', { width: 720, bars: [] }, ['32px', '24px', '']],
  ['at the top when a dialog covers the bars', { width: 720, bars: [64], hasDialog: true }, ['32px', '24px', '']],
])('shows banners %s', async (_, { width, bars, hasDialog = false }: Example, place) => {
  setWindowSize(width);
  render(
    <AppProviders insets={{ top: 24, bottom: 34 }}>
      {bars.map((height) => (
        <Bar key={height} height={height} />
      ))}
      <Banner />
      <Modal visible={hasDialog} />
    </AppProviders>,
  );
  await act(async () => {});

  const banner = screen.getByTestId('ot-notice-banner');
  const { paddingTop, paddingBottom } = getComputedStyle(banner);
  const overlay = banner.parentElement?.parentElement as HTMLElement;
  expect([paddingTop, paddingBottom, overlay.style.transform]).toEqual(place);
});

type Example = { width: number; bars: number[]; hasDialog?: boolean };
