import { renderHook, waitFor } from '@testing-library/react';
import { useClient } from 'urql';

import { ApiClientProvider } from '../apiClient';
import { fakeOrderApi } from '../testing/fakeOrderApi';
import { useRegisterApiErrorTracker } from './useRegisterApiErrorTracker';

it.each([
  [{ 'x-trace-id': '1', 'x-datadog-trace-id': '2' }, '1'],
  [{ 'x-datadog-trace-id': '2' }, '2'],
  [{}, undefined],
])('reports a failed operation with the trace of %j', async (headers, traceId) => {
  fakeOrderApi({ Tastes: { data: null, errors: [{ message: 'Broken' }] } }, headers);
  const track = jest.fn();
  const { result } = renderHook(
    () => {
      useRegisterApiErrorTracker(track);
      return useClient();
    },
    { wrapper: ApiClientProvider },
  );
  result.current.query('query Tastes { getPreferences { id } }', {}).subscribe(() => {});
  await waitFor(() => expect(track).toHaveBeenCalledTimes(1));
  expect(track).toHaveBeenCalledWith({
    name: 'app.graphql_error',
    payload: { traceId, systemError: '[GraphQL] Broken', operationName: 'Tastes' },
  });
});
