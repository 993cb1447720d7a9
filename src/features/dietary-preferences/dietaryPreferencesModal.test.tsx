/*
 * Drives the menu's dialog as a customer would, from the toggle to confirming or dismissing. Each
 * test begins with cleared storage, a fake order API and no content entry, and renders toggle,
 * dialog and notices together. A box's name turns from Select to Deselect when it is ticked, so
 * finding it by name also checks its state.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { storage } from '@/device/storage/storage';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { DietaryPreferencesProvider } from '@/domain/dietary-preferences/testing/DietaryPreferencesProvider';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { MenuDietaryPreferences } from './kit/MenuDietaryPreferences';
import {
  MenuContentDietaryPreferencesModal,
  useMenuContentDietaryPreferencesModal,
} from './MenuContentDietaryPreferencesModal';

jest.mock('@/domain/content/contentEntries', () => ({
  ...jest.requireActual('@/domain/content/contentEntries'),
  useContentfulContentTypeEntry: jest.fn(),
}));

/**
 * Without fields there is no entry at all, and the app's own texts appear. The value holds until
 * the next call, so the setup has to give it anew for each test.
 */
const giveContent = (fields?: object) =>
  jest
    .mocked(useContentfulContentTypeEntry)
    .mockReturnValue({ data: fields && { fields }, error: undefined, fetching: false });

function Menu() {
  const { isDietaryPreferencesModalVisible, showDietaryPreferencesModal, hideDietaryPreferencesModal } =
    useMenuContentDietaryPreferencesModal();
  return (
    <>
      <MenuDietaryPreferences.Toggle onPress={showDietaryPreferencesModal} />
      <MenuContentDietaryPreferencesModal
        isVisible={isDietaryPreferencesModalVisible}
        onClose={hideDietaryPreferencesModal}
      />
      <NoticeBannersOverlay />
    </>
  );
}

/**
 * The lookup throws unless exactly one element has this role and name, so a press also proves that
 * the element is there.
 */
const press = (role: string, name: string) => act(async () => fireEvent.click(screen.getByRole(role, { name })));
const open = () => press('button', 'Set your dietary preferences here or in your account.');
/**
 * The attribute is text, hence the comparison with 'true'. A button without it counts as enabled.
 */
const canConfirm = () => screen.getByRole('button', { name: 'Confirm preferences' }).ariaDisabled !== 'true';

beforeEach(async () => {
  storage.clearAll();
  fakeOrderApi({});
  giveContent();
  readTrackedEvents();
  await renderInApp(
    <DietaryPreferencesProvider>
      <Menu />
    </DietaryPreferencesProvider>,
  );
});

it('saves what is ticked and confirmed', async () => {
  await open();
  // The first value is taken before anything is ticked. Unticking Peanuts brings back the saved
  // state, so the third is false again: what counts is a difference from what is saved, not that a
  // box was touched.
  const steps = [canConfirm()];
  for (const name of ['Select Peanuts', 'Deselect Peanuts', 'Select Peanuts']) {
    await press('checkbox', name);
    steps.push(canConfirm());
  }
  expect(steps).toEqual([false, true, false, true]);

  await press('button', 'Confirm preferences');
  expect(screen.getAllByText('Your dietary restrictions are saved!')).not.toHaveLength(0);
  const selection = { route: 'Menu', restriction: 'PEANUTS' };
  // The list has to match exactly: one event for each press on a box, in order, and none besides.
  expect(readTrackedEvents()).toEqual(
    [true, false, true].map((selected) => ['dietary-restrictions.select', { ...selection, selected }]),
  );
});

it.each(['Close dietary preferences modal', 'Dismiss dialog'])('drops what is not confirmed: "%s"', async (name) => {
  await open();
  await press('checkbox', 'Select Crustacean Shellfish');
  await press('button', name);
  await open();
  // The pattern is anchored and case-sensitive, so Deselect doesn't match, and ten hits mean ten
  // unticked boxes.
  expect(screen.getAllByRole('checkbox', { name: /^Select/ })).toHaveLength(10);
  expect(canConfirm()).toBe(false);
});

it('shows the words and icons of the brand, and its own where there are none', async () => {
  // The menu is already rendered by now. Opening the dialog renders it again, and that is when it
  // picks up this entry.
  giveContent({
    title: 'What should we leave out?',
    iconMilk: { fields: { file: { url: '//pictures.example/milk' } } },
  });
  await open();
  expect(screen.getByRole('heading').textContent).toBe('What should we leave out?');
  expect(screen.getByText(/^Select the items you can't or don't want to eat/)).toBeTruthy();
  const getIcon = (name: string) => screen.getByRole('checkbox', { name }).querySelector('img')?.src;
  // The address given above has no scheme, while the one drawn has https and a query for the
  // picture's options. Eggs has no picture, so there is no img element and the result is
  // undefined.
  expect([getIcon('Select Milk'), getIcon('Select Eggs')]).toEqual([
    expect.stringContaining('https://pictures.example/milk?'),
    undefined,
  ]);
});
