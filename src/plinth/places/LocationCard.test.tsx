/*
 * Renders LocationCard in a browser-like DOM and checks its texts, its photo, its two buttons and
 * its report of focus. The cases share one complete place and override only the props that they
 * are about.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { LocationCard, type LocationCardProps } from './LocationCard';

const greenwich = {
  id: '41',
  restaurantSlug: 'greenwich',
  name: 'Greenwich',
  address: '411 Greenwich Street',
  city: 'New York',
  state: 'NY',
  zipCode: '10013',
  storeHours: '10:30AM - 9:00PM',
  acceptingOrders: true,
};

// A distance of 0 counts as none, so the open place has no miles before its address. The closed
// one still has store hours from the shared place, but its expected text leaves them out.
it.each<[string, Partial<LocationCardProps>, string]>([
  ['open', { distance: 0 }, 'Greenwich411 Greenwich Street\nNew York, NY 1001310:30AM - 9:00PM'],
  ['far', { distance: 2.345, storeHours: '' }, 'Greenwich2.3 miles · 411 Greenwich Street\nNew York, NY 10013'],
  [
    'closed',
    { acceptingOrders: false, notAcceptingOrdersReason: 'Back on Monday', flexMessage: 'In the courtyard' },
    'Greenwich411 Greenwich Street\nNew York, NY 10013In the courtyardClosedBack on Monday',
  ],
])('tells of a place that is %s', (_case, props, text) => {
  const { container } = render(<LocationCard {...greenwich} {...props} />);
  expect(container.textContent).toBe(text);
});

it('shows a photo of a restaurant, but none of an outpost', () => {
  const { rerender } = render(<LocationCard {...greenwich} imageUrl="https://pictures.test/1" />);
  expect(screen.queryByTestId('location-card-image')).toBeTruthy();
  // The picture stays the same, so `isOutpost` alone makes it disappear.
  rerender(<LocationCard {...greenwich} imageUrl="https://pictures.test/1" isOutpost />);
  expect(screen.queryByTestId('location-card-image')).toBeNull();
});

it('can be pressed beside its info button, if it can be chosen at all', () => {
  const onCardPress = jest.fn();
  const onInfoPress = jest.fn();
  const { rerender } = render(<LocationCard {...greenwich} {...{ onCardPress, onInfoPress }} />);
  fireEvent.click(screen.getByRole('button', { name: 'About Greenwich' }));
  // The info button lies beside the card's button, not inside it, so its press must not reach
  // `onCardPress`.
  expect([onInfoPress.mock.calls, onCardPress.mock.calls]).toEqual([[['41']], []]);
  fireEvent.click(screen.getByRole('button', { name: 'Greenwich' }));
  rerender(<LocationCard {...greenwich} restaurantSlug="" onCardPress={onCardPress} />);
  fireEvent.click(screen.getByRole('button', { name: 'Greenwich' }));
  // One call is expected after two presses: without a slug the button is still there, but pressing
  // it does nothing.
  expect(onCardPress.mock.calls).toEqual([
    [{ restaurantId: '41', restaurantSlug: 'greenwich', restaurantName: 'Greenwich' }],
  ]);
});

it('reports a visit by keyboard, not the focus that a press brings', () => {
  const onCardFocus = jest.fn();
  render(<LocationCard {...greenwich} onCardPress={() => {}} onCardFocus={onCardFocus} />);
  const card = screen.getByRole('button');
  // jsdom's `matches` doesn't know how a focus was caused, so this plays the focus by a pointer.
  jest.spyOn(card, 'matches').mockReturnValueOnce(false);
  // This sends the event without moving the focus, and uses up the single mocked answer. The real
  // focus below is then judged by the element's own `matches`.
  fireEvent.focus(card);
  expect(onCardFocus).not.toHaveBeenCalled();
  act(() => card.focus());
  expect(onCardFocus.mock.calls).toEqual([['greenwich']]);
});
