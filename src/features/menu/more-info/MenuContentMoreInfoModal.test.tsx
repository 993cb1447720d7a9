import { act, fireEvent, screen, within } from '@testing-library/react';

import { copyText } from '@/device/copyText';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import type { RestaurantData } from '@/domain/menu/menuData';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderInApp } from '@/ui/testing/renderInApp';

import { MenuContentMoreInfoModal } from '../header/MenuContentHeader';
import { restaurant } from '../testing/restaurant';

jest.mock('@/device/copyText');
jest.mock('@/device/links/tryToOpenUrl');
jest.mock('@/plinth/fields/phone-number/loadPhoneNumberTools', () => ({
  loadPhoneNumberTools: async () => jest.requireActual('@/plinth/fields/phone-number/phoneNumberTools'),
}));

const renderModal = (changes: Partial<RestaurantData> = {}, isOutpost = false) =>
  renderInApp(
    <MenuContentMoreInfoModal
      isVisible
      onClose={jest.fn()}
      onContactUs={isOutpost ? jest.fn() : undefined}
      orderChannel={isOutpost ? 'outpost' : 'pickup'}
      restaurant={{ ...restaurant, ...changes }}
      locationName="Seaport"
    />,
  );

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

beforeEach(() => {
  fakeOrderApi({});
  setWindowSize(1024);
});

const regularHours = 'Mon - Fri 10:30am - 9:00pm';
const store = [{ day: 'Mon', start: '10:30', end: '17:00' }];

it.each<[place: string, isOutpost: boolean, changes: Partial<RestaurantData>, facts: string[]]>([
  ['a restaurant', false, {}, [regularHours, 'Call: 617-555-0158', 'Sanitary grade: A']],
  ['a restaurant without a phone', false, { phone: null, sanitaryGradeUrl: '' }, [regularHours]],
  ['an outpost', true, {}, [regularHours, 'Contact Us']],
])('tells how to reach %s', async (_, isOutpost, changes, facts) => {
  await renderModal(changes, isOutpost);
  const dialog = within(screen.getByRole('dialog', { name: 'Seaport' }));
  const address = dialog.getByText(/92 Seaport Boulevard/);
  expect(address.textContent).toBe('92 Seaport Boulevard\nBoston, MA 02210');
  expect(address.parentElement?.textContent).toBe([address.textContent, ...facts].join(''));
});

it('begins with temporary hours', async () => {
  await renderModal({ hours: { formatted: null, permanent: restaurant.hours?.permanent ?? [], store } });
  const notice = screen.getByText('This store currently has temporary hours');
  expect(notice.nextSibling?.textContent).toBe('Mon 10:30am - 5:00pm');
});

it('hands the address to a maps app', async () => {
  await renderModal();
  await press('Get directions');
  expect(tryToOpenUrl).toHaveBeenCalledWith(
    expect.stringMatching(/=92%20Seaport%20Boulevard%2C%20Boston%2C%20MA%2002210$/),
  );
});

it('says that the address is copied once it is', async () => {
  await renderModal();
  jest.mocked(copyText).mockResolvedValueOnce(false);
  await press('Copy address');
  expect(screen.queryByText('Address copied to your clipboard')).toBeNull();

  jest.mocked(copyText).mockResolvedValue(true);
  await press('Copy address');
  await press('Copy address');
  expect(copyText).toHaveBeenLastCalledWith('92 Seaport Boulevard, Boston, MA 02210');
  expect(screen.getAllByText('Address copied to your clipboard')).toHaveLength(1);
});
