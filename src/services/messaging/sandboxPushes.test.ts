import { getEnvVars } from '@/common/settings/getEnvVars';

import { sandboxPushes } from './sandboxPushes';

jest.mock('@/common/settings/getEnvVars', () => ({ getEnvVars: jest.fn() }));

it.each([
  ['http://localhost:4001/graphql', 3],
  ['https://api.ostrel.example/graphql', 0],
])('looks for push messages beside %s, until it is stopped', async (GRAPHQL_ENDPOINT, looks) => {
  jest.useFakeTimers();
  jest.mocked(getEnvVars).mockReturnValue({ GRAPHQL_ENDPOINT });
  const ask = jest.fn().mockRejectedValue(new Error('Lost'));
  globalThis.fetch = ask;
  sandboxPushes.start();
  await jest.advanceTimersByTimeAsync(5000);
  sandboxPushes.stop();
  await jest.advanceTimersByTimeAsync(5000);
  expect(ask).toHaveBeenCalledTimes(looks);
  jest.useRealTimers();
});
