import { checkIfInLocalDevelopmentMode } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';

import { getGraphQLEndpoint } from './getGraphQLEndpoint';

jest.mock('@/common/settings/getEnvVars', () => ({ getEnvVars: jest.fn() }));
jest.mock('@/common/settings/environment', () => ({
  ...jest.requireActual('@/common/settings/environment'),
  checkIfInLocalDevelopmentMode: jest.fn(),
  getLocalDevelopmentHost: () => '192.168.1.20',
}));

it.each([
  [undefined, false, 'http://localhost:4001/graphql'],
  ['http://localhost:4011/graphql', false, 'http://localhost:4011/graphql'],
  ['http://localhost:4011/graphql', true, 'http://192.168.1.20:4011/graphql'],
  ['https://api.ostrel.example/graphql', true, 'https://api.ostrel.example/graphql'],
])('finds the API of the setting %s (local development: %s)', (GRAPHQL_ENDPOINT, isLocal, endpoint) => {
  jest.mocked(getEnvVars).mockReturnValue(GRAPHQL_ENDPOINT ? { GRAPHQL_ENDPOINT } : {});
  jest.mocked(checkIfInLocalDevelopmentMode).mockReturnValue(isLocal);
  expect(getGraphQLEndpoint()).toBe(endpoint);
});
