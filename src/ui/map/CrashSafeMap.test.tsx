import { render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';

import { CrashSafeMap } from './CrashSafeMap';

const mockMapCanvas = jest.fn(() => {
  throw new Error('No graphics');
});
jest.mock('@/services/maps/importMapCanvas', () => ({ importMapCanvas: async () => ({ MapCanvas: mockMapCanvas }) }));
jest.mock('../error/useLogError', () => ({ useLogError: () => jest.fn() }));

it('keeps the rest of the screen when the map crashes', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  render(
    <>
      <Text>Soho</Text>
      <CrashSafeMap pins={[]} region={{ lat: 40.72, lng: -74, zoom: 12 }} />
    </>,
  );
  await waitFor(() => expect(mockMapCanvas).toHaveBeenCalled());
  expect(screen.getByText('Soho')).toBeTruthy();
});
