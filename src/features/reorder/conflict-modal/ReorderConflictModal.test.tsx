/*
 * Renders the conflict dialog against a fake order API and checks its text, its notices and its
 * button. The text tests go through `show`, which returns the dialog's whole text content, so the
 * expected strings run together where one text element ends and the next begins. The notice test
 * renders by itself, because it needs the overlay outside the dialog and a second render with the
 * dialog closed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { AppProviders } from '@/ui/testing/AppProviders';
import { renderInApp } from '@/ui/testing/renderInApp';

import { type PastDish, ReorderConflictModal } from './ReorderConflictModal';

const ingredients = ['Avocado', 'Feta', 'Radish'].map((name) => ({ id: name, name }));
const bread = { id: 'b', name: 'Bread' };
const dressing = { id: 'd', name: 'Miso ginger' };
/**
 * The ingredient listed here has the id of `dressing` above, which makes that one the dish's own
 * dressing.
 */
const northPier: PastDish = { product: { name: 'North Pier', ingredients: [{ id: 'd', kind: 'DRESSING' }] } };
const seaport = { restaurantName: 'Seaport' };

/**
 * `props` is spread last, so a test overrides just the defaults that it is about.
 */
async function show(props: Partial<Parameters<typeof ReorderConflictModal>[0]>) {
  fakeOrderApi({});
  const onPress = jest.fn();
  await renderInApp(
    <ReorderConflictModal
      visible
      lineItem={northPier}
      unavailableIngredients={[]}
      targetLocation={seaport}
      isReordering={false}
      addToBagAnyway={onPress}
      onRequestClose={() => {}}
      {...props}
    />,
  );
  return { onPress, text: screen.getByRole('dialog', { name: 'Review conflicts modal' }).textContent };
}

// With no ingredient the text begins with the dish's name, which proves that the sentence is left
// out. The third case gives no restaurant name and expects the fallback.
it.each([
  [0, seaport, 'North Pier'],
  [1, seaport, 'Unfortunately, avocado is currently unavailable at the Seaport store.'],
  [2, {}, 'Unfortunately, avocado and feta are currently unavailable at the Ostrel store.'],
  [
    3,
    { ...seaport, deliveryOrderDetails: { address: { id: '1' } } },
    'Unfortunately, avocado, feta and radish are currently unavailable for your delivery address.',
  ],
])('names %i missing ingredients', async (count, targetLocation, sentence) => {
  const { text } = await show({ unavailableIngredients: ingredients.slice(0, count), targetLocation });
  expect(text?.startsWith(sentence)).toBe(true);
});

// The first dish has its own dressing among the added ingredients, yet no `Added:` line is
// expected for it.
it.each<[Partial<PastDish>, string]>([
  [{ isCustom: true, addedIngredients: [bread, dressing] }, 'Custom North Pier+ Bread'],
  [{ isCustom: true, customName: 'Lunch', dressingMode: 'MIXED' }, 'LunchDressing mixed in'],
  [
    { addedIngredients: [...ingredients, bread], removedIngredients: [dressing], dressingMode: 'REMOVED' },
    'North PierAdded: Avocado, feta, radishRemoved: Miso gingerNo dressing + Bread',
  ],
])('describes the dish: %j', async (dish, description) => {
  const { text } = await show({ lineItem: { ...northPier, ...dish } });
  expect(text).toBe(`${description}Add to bag anyway`);
});

it('shows in the dialog why the dish could not be added, and on the screen once that is closed', async () => {
  fakeOrderApi({});
  // Keeps the callback from the press, so that the same one can be called before and after
  // closing.
  let tell = (_text: string) => {};
  const renderDialog = (visible: boolean) => (
    <AppProviders>
      <NoticeBannersOverlay />
      <ReorderConflictModal
        visible={visible}
        lineItem={northPier}
        unavailableIngredients={ingredients}
        targetLocation={seaport}
        isReordering={false}
        addToBagAnyway={(pushNotice) => {
          tell = (text) => pushNotice({ text });
        }}
        onRequestClose={() => {}}
      />
    </AppProviders>
  );
  const { rerender } = render(renderDialog(true));
  fireEvent.click(screen.getByRole('button', { name: 'Add to bag anyway' }));
  // The nearest dialog around the text tells which of the two stacks has shown it.
  const seeAt = async (text: string) => {
    await act(async () => tell(text));
    return screen.getByText(text).closest('[role="dialog"]') ? 'dialog' : 'screen';
  };
  expect(await seeAt('Sold out')).toBe('dialog');
  rerender(renderDialog(false));
  expect(await seeAt('No network')).toBe('screen');
});

it('adds the dish once', async () => {
  const { onPress } = await show({});
  fireEvent.click(screen.getByRole('button', { name: 'Add to bag anyway' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
