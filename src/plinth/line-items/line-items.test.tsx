/*
 * Tests the order card, the bag card and the editable name by rendering them to a DOM and pressing
 * their buttons. Buttons are found by role and accessible name, so the spoken labels are tested
 * along with the behaviour. Callbacks write to a mock or an array, which lets a test compare the
 * order of the calls as well as their arguments. Each `show` helper sets up a complete card, and a
 * test passes only the props that matter to it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { noop } from '@/common/functions/functions';

import { ProductLineItemCard, type ProductLineItemCardProps } from './ProductLineItemCard';
import { ProductLineItemCardV2, type ProductLineItemCardV2Props } from './ProductLineItemCardV2';
import { LineItemEditableHeader } from './parts/LineItemEditableHeader';

// Lets the components render without a navigator: the screen counts as focused, and `addListener`
// returns an unsubscribe function that does nothing.
jest.mock('expo-router', () => ({
  useNavigation: () => ({ isFocused: () => true, addListener: () => () => {} }),
}));

/**
 * Names of the buttons in document order, with the text as a fallback for a button without a
 * label. The query returns an empty list instead of throwing when there are none.
 */
const getButtons = () =>
  screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label') ?? button.textContent);

describe('the card of an order', () => {
  // Shared by the tests of this block and not cleared between them. The first test compares the
  // complete list of calls, so a test that clicks before it would have to clear the mock.
  const report = jest.fn();
  // `props` are spread last, so a test can replace any default. The provider is needed because the
  // bag button formats its label with `useIntl`.
  const show = (props: Partial<ProductLineItemCardProps>) =>
    render(
      <IntlProvider locale="en" onError={noop}>
        <ProductLineItemCard
          productName="Berry Patch"
          onFavorite={() => report('favorite')}
          onShare={(...share) => report('share', ...share)}
          onAddToBag={(id) => report('add', id)}
          onRemove={(id) => report('remove', id)}
          {...props}
        />
      </IntlProvider>,
    );
  const actions = ['Add to favorites', 'Share', 'Adds line item to bag'];

  it('hands the dish to its actions', () => {
    show({ productId: '7', shareUrl: 'https://ostrel.example/7' });
    for (const name of [...actions, 'Remove']) fireEvent.click(screen.getByRole('button', { name }));
    expect(report.mock.calls).toEqual([
      ['favorite'],
      ['share', 'https://ostrel.example/7', 'Berry Patch'],
      ['add', '7'],
      ['remove', '7'],
    ]);
  });

  // All four callbacks are given, but the footer needs a `productId` for the first three.
  it('offers only to remove a dish that it has no id of', () => {
    show({});
    expect(getButtons()).toEqual(['Remove']);
  });

  // A quantity of 2 is the smallest that is shown. The name is a button here because of `onPress`,
  // but it's disabled like the remove button, which leaves the three actions.
  it('can still be liked, shared and ordered again while it is disabled', () => {
    show({ productId: '7', quantity: 2, isDisabled: true, accessibilityLabel: 'Open', onPress: noop });
    expect(screen.queryByText('2×')).not.toBeNull();
    const enabled = screen.getAllByRole('button').filter((button) => button.getAttribute('aria-disabled') !== 'true');
    expect(enabled.map((button) => button.getAttribute('aria-label'))).toEqual(actions);
  });
});

describe('the card of the bag', () => {
  const onPress = jest.fn();
  const show = (props: Partial<ProductLineItemCardV2Props>) => {
    render(
      <ProductLineItemCardV2
        productName="Berry Patch"
        price="$14.45"
        quantity={1}
        addedIngredients={[{ name: 'Mint' }]}
        accessibilityLabel="Open customization"
        onPress={onPress}
        {...props}
      />,
    );
    // The spoken label joins all the dish's texts, so the button is found by the words at its end.
    return screen.getByRole('button', { name: /Open customization/ });
  };

  it('tells the whole dish to a screen reader', () => {
    expect(show({ isModifiable: true }).getAttribute('aria-label')).toBe(
      'Berry Patch, Add mint, $14.45, Open customization',
    );
  });

  it.each([
    { isModifiable: true, isDisabled: false, presses: 1 },
    { isModifiable: true, isDisabled: true, presses: 0 },
    { isModifiable: false, isDisabled: false, presses: 0 },
  ])('takes $presses presses if $isModifiable, $isDisabled', ({ presses, ...props }) => {
    // The three cases share one mock, so calls from the case before would be counted too.
    onPress.mockClear();
    fireEvent.click(show(props));
    // The press on the stepper must not count as a press on the dish, so the expected number stays
    // the same.
    fireEvent.click(screen.getByRole('button', { name: 'Increase product quantity' }));
    expect(onPress).toHaveBeenCalledTimes(presses);
  });

  // Both cases start from a quantity of 1. Increasing gives 2, and the press on the dish then logs
  // 2 before "open". Decreasing gives 0, for which the card skips `onPress`, so the log holds only
  // 0.
  it.each([
    ['hands a new count over before the dish opens', 'Increase product quantity', [2, 'open']],
    ['opens no dish that is being taken out', 'Decrease product quantity', [0]],
  ])('%s', (_, button, expected) => {
    const log: unknown[] = [];
    const dish = show({
      isModifiable: true,
      onQuantityChange: (count) => void log.push(count),
      onPress: () => log.push('open'),
    });
    fireEvent.click(screen.getByRole('button', { name: button }));
    fireEvent.click(dish);
    expect(log).toEqual(expected);
  });

  // `showLabels` empties just the word for added ingredients. Without "Remove", Feta would read as
  // part of the dish. `isCustom` is what capitalizes "Mint", which is spoken as "Add mint" in the
  // test above.
  it('leaves out the word before what was added to a custom dish, not the one before what is gone', () => {
    show({ showLabels: false, isCustom: true, removedIngredients: [{ name: 'Feta' }] });
    expect(screen.queryByText('Mint')).not.toBeNull();
    expect(screen.queryByText('Remove Feta')).not.toBeNull();
  });
});

describe('the guest’s own name for a dish', () => {
  // The submitted name is awaited by moving the clock, so the timers have to be fake before the
  // field renders.
  beforeEach(() => {
    jest.useFakeTimers();
  });
  afterEach(() => {
    jest.useRealTimers();
  });

  it('is handed over, or left as it was by clearing', async () => {
    const log: string[] = [];
    const header = (productName: string, isEditing: boolean) => (
      <LineItemEditableHeader
        productName={productName}
        isEditing={isEditing}
        unsetEditing={() => log.push('done')}
        onNameChange={(name) => log.push(name)}
      />
    );
    const { rerender } = render(header('Tuesday bowl', true));
    const getField = () => screen.getByRole('textbox', { name: 'Name' });
    fireEvent.change(getField(), { target: { value: 'Friday bowl' } });
    fireEvent.keyDown(getField(), { key: 'Enter' });
    // Moves the clock 100 ms inside `act`, so that pending timers and the state updates they cause
    // are done before the log is read.
    await act(() => jest.advanceTimersByTimeAsync(100));
    // `splice(0)` returns the entries and empties the log, so the second half of the test starts
    // from nothing.
    expect(log.splice(0)).toEqual(['Friday bowl', 'done']);

    // Closing unmounts the field. Opening it again mounts a new one, whose state starts from the
    // current `productName`.
    rerender(header('Friday bowl', false));
    rerender(header('Friday bowl', true));
    expect(getField()).toHaveProperty('value', 'Friday bowl');
    fireEvent.click(screen.getByRole('button', { name: /clear/i }));
    // Clearing ends the editing without handing over a name.
    expect(log).toEqual(['done']);
  });
});
