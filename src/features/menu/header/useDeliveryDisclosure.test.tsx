import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

import { useDeliveryDisclosure } from './MenuContentHeader';

jest.mock('@/domain/content/contentEntries', () => ({
  ...jest.requireActual('@/domain/content/contentEntries'),
  useContentfulContentTypeEntry: jest.fn(),
}));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

const wrapper = ({ children }: PropsWithChildren) => (
  <IntlProvider locale="en-US" defaultLocale="en-US">
    {children}
  </IntlProvider>
);

const twice = 'Fee: [locationDeliveryFee]. Yes, [locationDeliveryFee].';

it.each([
  [299, twice, true, 'Fee: $2.99. Yes, $2.99.'],
  [1000, twice, true, 'Fee: $10. Yes, $10.'],
  [undefined, twice, true, 'Fee: $0. Yes, $0.'],
  [299, 'Free this week.', true, 'Free this week.'],
  [299, twice, false, undefined],
])('with a fee of %s cents and the text "%s" (enabled: %s) says "%s"', (fee, menuPageDisclosure, isEnabled, text) => {
  jest.mocked(useFeatureFlag).mockReturnValue(isEnabled);
  const answer = { data: { fields: { menuPageDisclosure } }, error: undefined, fetching: false };
  jest.mocked(useContentfulContentTypeEntry).mockReturnValue(answer);
  const { result } = renderHook(() => useDeliveryDisclosure({ restaurantDeliveryFee: fee }), { wrapper });
  expect(result.current.deliveryDisclosure).toBe(text);
});
