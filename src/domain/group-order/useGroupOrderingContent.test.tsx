import { act, renderHook } from '@testing-library/react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { featureFlagDefaults } from '@/domain/flags/featureFlagDefaults';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { removeContentfulCache } from '@/services/content/contentCache';
import { contentClients } from '@/services/content/contentClients';

import { useGroupOrderingContent } from './useGroupOrderingContent';

jest.mock('@/domain/flags/useFeatureFlag');

const own = {
  entryPointCtaLabel: 'Start group order',
  introModalNextButtonLabel: 'Next',
  introModalCancelButtonLabel: 'Cancel',
  introModalStartOrderButtonLabel: 'Start group order',
  introCards: [],
};

it.each([
  [true, { ...own, entryPointCtaLabel: '' }],
  [false, own],
])('has a default for each missing text, and loads the texts only when enabled: %s', async (isOn, content) => {
  fakeOrderApi({});
  removeContentfulCache();
  const flags: Record<string, unknown> = { ...featureFlagDefaults, 'DEZO-5355-order-group-ordering-enabled': isOn };
  jest.mocked(useFeatureFlag).mockImplementation((key) => flags[key] as never);
  const getEntries = jest.fn(async () => [{ fields: { entryPointCtaLabel: '' } }]);
  Object.assign(contentClients.delivery, { getEntries });
  const { result } = renderHook(() => useGroupOrderingContent(), { wrapper: CartProviders });
  await act(async () => {});
  expect(result.current).toEqual({ isFetching: false, mappedContent: content });
  expect(getEntries).toHaveBeenCalledTimes(isOn ? 1 : 0);
});
