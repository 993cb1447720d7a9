import { renderHook } from '@testing-library/react';

import { featureFlagDefaults } from '@/domain/flags/featureFlagDefaults';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

import { useMomoSurveyUrl } from './orderSurvey';

jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

const june = { firstName: 'June', lastName: null, email: 'june@example.com', phoneNumber: '2125550142' };
const order = { orderId: '7', orderTime: '2024-05-07T12:35:10-04:00', orderType: 'in-store', restaurantEntityId: 101 };
const survey = { 'dezo-4626-momo-rate-order-survey-enabled': 'https://survey.example/?orderId=0&lang=en' };
const outlets = { 'dezo-4651-momo-poc-restaurant-entity-id-mapping': { 101: 'outlet-9' } };
const allOrders = { 'dezo-5364-momo-survey-all-digital-orders-enabled': true };

function getUrl(flags: object, changes: object = {}): string | null {
  const values: Partial<Record<string, unknown>> = { ...featureFlagDefaults, ...flags };
  jest.mocked(useFeatureFlag).mockImplementation((key) => values[key] as never);
  return renderHook(() => useMomoSurveyUrl(june, { ...order, ...changes })).result.current;
}

it('leads to the survey with all that it needs to know', () => {
  const { searchParams } = new URL(getUrl({ ...survey, ...outlets }) ?? '');
  expect(Object.fromEntries(searchParams)).toEqual({
    orderId: '7',
    lang: 'en',
    serviceType: 'dinein',
    outletId: 'outlet-9',
    name: 'June',
    email: 'june@example.com',
    phoneNumber: '2125550142',
    orderTime: '2024-05-07T16:35:10Z',
  });
});

it.each<[why: string, flags: object, changes: object, isThere: boolean]>([
  ['while it is switched off', outlets, {}, false],
  ['for a restaurant that takes no part', survey, {}, false],
  ['for an order without a readable time', { ...survey, ...outlets }, { orderTime: 'soon' }, false],
  [
    'for a pickup, as long as only restaurants are asked about',
    { ...survey, ...outlets },
    { orderType: 'pickup' },
    false,
  ],
  ['for a pickup', { ...survey, ...outlets, ...allOrders }, { orderType: 'pickup' }, true],
  ['for an outpost', { ...survey, ...outlets, ...allOrders }, { orderType: 'outpost' }, false],
])('tells whether there is a survey %s', (_, flags, changes, isThere) => {
  expect(getUrl(flags, changes) !== null).toBe(isThere);
});
