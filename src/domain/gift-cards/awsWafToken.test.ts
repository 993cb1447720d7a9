import { renderHook } from '@testing-library/react';

import { getEnvVars } from '@/common/settings/getEnvVars';

import { useIsFirewallOn } from './awsWafToken';

jest.mock('@/common/settings/getEnvVars', () => ({ getEnvVars: jest.fn(() => ({})) }));

it.each([
  ['http://localhost:4001/graphql', undefined, true],
  ['https://api.ostrel.example/graphql', undefined, false],
  ['https://api.ostrel.example/graphql', 'https://firewall.example/challenge.js', true],
])('for the order API %s and the script %s, a page for tokens is %s', (endpoint, script, isOn) => {
  jest.mocked(getEnvVars).mockReturnValue({ GRAPHQL_ENDPOINT: endpoint, AWS_WAF_CHALLENGE_URL: script });
  expect(renderHook(useIsFirewallOn).result.current).toBe(isOn);
});
