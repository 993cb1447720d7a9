/*
 * Checks that the phone's back button follows the header's own back action. The mocked module
 * keeps the handler that the header registers, so the test presses back by calling it, first with
 * a callback for a changed dish and then without one.
 */
import { render } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { CustomizationHeader } from './CustomizationHeader';

const mockLeave = jest.fn();
let mockPressBack = () => false;
jest.mock('expo-router', () => ({
  useRouter: () => ({ canGoBack: () => true, back: mockLeave }),
  useNavigationContainerRef: () => ({
    getRootState: () => ({ routes: [{ state: { routes: [{ state: { routes: [{ name: 'menu' }] } }, {}] } }] }),
  }),
  useLocalSearchParams: () => ({}),
  useFocusEffect: jest.requireActual('react').useEffect,
}));
jest.mock('@/device/handleHardwareBackButtonPress', () => ({
  handleHardwareBackButtonPress(handler: () => boolean) {
    mockPressBack = handler;
    return () => undefined;
  },
}));

it('asks before the back button of the phone drops a changed dish', () => {
  const askFirst = jest.fn();
  const renderHeader = (onBackButtonPress?: () => void) => (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <CustomizationHeader text="Copper Kettle" restaurantSlug="pier" onBackButtonPress={onBackButtonPress} />
    </IntlProvider>
  );
  const { rerender } = render(renderHeader(askFirst));
  // True means that the press is handled, so the system doesn't also go back.
  expect(mockPressBack()).toBe(true);
  expect([askFirst, mockLeave].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);

  // The registered handler must see the callback disappear: the counts go from [1, 0] to [1, 1],
  // as this press leaves instead of asking.
  rerender(renderHeader());
  mockPressBack();
  expect([askFirst, mockLeave].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
