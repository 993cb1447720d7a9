import { render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';

import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';

import { LateMap } from './LateMap';
import { LocationSearchMap } from './LocationSearchMap';

jest.mock('./LocationSearchMap', () => ({ LocationSearchMap: jest.fn() }));
jest.mock('@/ui/error/useLogError', () => ({ useLogError: () => jest.fn() }));

it('keeps the rest of the search working when the map fails', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(LocationSearchMap).mockImplementation(() => {
    throw new Error('No graphics');
  });
  const { search } = startLocationSearch({ context: {} });
  render(
    <>
      <Text>Soho</Text>
      <LateMap locationSearchActorRef={search} isWanted />
    </>,
  );
  await waitFor(() => expect(LocationSearchMap).toHaveBeenCalled());
  expect(screen.getByText('Soho')).toBeTruthy();
});
