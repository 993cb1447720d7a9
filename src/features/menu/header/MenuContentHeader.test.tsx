import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { usePathname } from 'expo-router';
import { Text } from 'react-native';
import { makeMutable } from 'react-native-reanimated';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { openWebPage } from '@/plinth/links/openWebPage';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { restaurant } from '../testing/restaurant';
import { MenuContentHeader, type MenuContentHeaderProps } from './MenuContentHeader';

jest.mock('@/domain/flags/useFeatureFlag', () => {
  const { useFeatureFlag } = jest.requireActual('@/domain/flags/useFeatureFlag');
  return { useFeatureFlag: jest.fn(useFeatureFlag) };
});
jest.mock('@/plinth/links/openWebPage', () => ({ openWebPage: jest.fn() }));

const deliveryDetailsData = { completeAddress: '1 Main St, Boston, MA 02110', deliveryEstimate: '25-35' };
const Path = () => <Text>{usePathname()}</Text>;

let props: Partial<MenuContentHeaderProps>;
const Menu = () => (
  <MenuContentHeader restaurantData={restaurant} locationName="Seaport" orderChannel="pickup" {...props}>
    <Text>Bowls</Text>
  </MenuContentHeader>
);

function open(newProps: typeof props) {
  props = newProps;
  return renderRoutes({ index: Menu, locations: Path, chat: Path }, '/');
}

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

beforeEach(() => {
  fakeOrderApi({});
  // A Tuesday at noon on the store's clock.
  jest.useFakeTimers({ now: new Date('2024-03-05T17:00:00Z'), advanceTimers: true });
});
afterEach(() => jest.useRealTimers());

const fee =
  'Thanks for choosing delivery. $3 goes directly to our delivery partner. No service fee. Tips are separate + optional.';

it.each<[screen: string, width: number, props: Partial<MenuContentHeaderProps>, texts: string[]]>([
  [
    'a pickup',
    720,
    {},
    [
      'Pickup from Seaport · Open until 9:00pm',
      'Change location',
      'More info',
      'The street is being repaved.',
      'Bowls',
    ],
  ],
  [
    'a delivery',
    720,
    { orderChannel: 'delivery', locationName: 'Home', deliveryDetailsData },
    ['Delivery to Home · 1 Main St, Boston, MA 02110 · Delivers in 25-35 minutes', 'Change location', fee, 'Bowls'],
  ],
  [
    'a delivery without an estimate or a fee to explain',
    720,
    { orderChannel: 'delivery', restaurantData: { ...restaurant, showDeliveryFeeDisclosure: false } },
    ['Delivery to Seaport', 'Change location', 'Bowls'],
  ],
  ['a pickup on a phone', 390, {}, ['Bowls']],
  ['a delivery on a phone', 390, { orderChannel: 'delivery', deliveryDetailsData }, [fee, 'Bowls']],
])('tells about %s', async (_, width, ownProps, texts) => {
  setWindowSize(width);
  await open(ownProps);
  expect(screen.getByRole('banner').textContent).toBe(texts.join(''));
});

it.each([
  ['the support chat', true, []],
  ['the contact page where there is no chat', false, [['https://ostrel.example/contact']]],
])('leads from an outpost to %s', async (_, hasChat, pages) => {
  jest.mocked(useFeatureFlag).mockImplementation((key) => key === 'permanent-sierra-enabled' && hasChat);
  jest.mocked(openWebPage).mockClear().mockResolvedValue(true);
  setWindowSize(1024);
  const onContactUs = jest.fn();
  await open({ orderChannel: 'outpost', onContactUs });
  await press('More info');
  await act(async () => fireEvent.click(screen.getByText('Contact Us')));
  expect(onContactUs).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await waitFor(() => expect(screen.queryAllByText('/chat')).toHaveLength(hasChat ? 1 : 0));
  await waitFor(() => expect(jest.mocked(openWebPage).mock.calls).toEqual(pages));
});

it('leads to other locations, unless the screen has a way of its own', async () => {
  setWindowSize(1024);
  const changeLocation = jest.fn();
  await open({ changeLocation });
  await press('Change location');
  expect(changeLocation).toHaveBeenCalled();

  cleanup();
  await open({});
  await press('Change location');
  expect(screen.getByText('/locations')).toBeTruthy();
});

it.each([
  [390, 0, 'rgba(14, 21, 14, 0)'],
  [390, 500, 'rgb(14, 21, 14)'],
  [720, 0, 'rgb(14, 21, 14)'],
])('in a window %i wide, scrolled by %i, has a border in %s', async (width, offset, color) => {
  setWindowSize(width);
  await open({ menuGridScrollOffsetSV: makeMutable(offset) });
  const [frame] = screen.getByRole('banner').children;
  expect(frame && getComputedStyle(frame).borderBottomColor).toBe(color);
});
