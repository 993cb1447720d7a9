import { render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';

import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';

import { LateMap } from './LateMap';
import { LocationSearchMap } from './LocationSearchMap';

jest.mock('./LocationSearchMap', () => ({ LocationSearchMap: jest.fn() }));
jest.mock('@/ui/error/useLogError', () => ({ useLogError: () => jest.fn() }));

it('leaves the rest of the search in use when the map breaks', async () => {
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
