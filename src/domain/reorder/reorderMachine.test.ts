import { createActor, type EventFrom } from 'xstate';

import { noReorder } from './reorderContext';
import { reorderMachine } from './reorderMachine';

type ReorderEvent = EventFrom<typeof reorderMachine>;

const soho = { orderId: '7', orderType: 'delivery', deliveryAddressName: 'home', restaurantId: '1' };
const home = { ...soho, deliveryOrderDetail: { addressId: 'a1' } };
const answer = {
  reorderOrder: { __typename: 'ReorderConflict' as const, isNothingAvailable: true, conflicts: [] },
};

function run(...events: ReorderEvent[]) {
  const machine = createActor(reorderMachine).start();
  for (const event of events) machine.send(event);
  const { value, context } = machine.getSnapshot();
  return { step: value, ...context };
}

it('takes the guest from a past order to the conflicts with the new menu', () => {
  const events: [ReorderEvent, object][] = [
    [
      { type: 'ACTIVE_BAG_WARNING', ...home },
      { step: 'activeBagWarning', ...home },
    ],
    [
      { type: 'CONFIRM_LOCATION', orderId: '8' },
      { step: 'locationConfirmation', orderId: '7', previousStep: 'activeBagWarning' },
    ],
    [{ type: 'CHANGE_LOCATION' }, { step: 'locationSearch', previousStep: 'locationConfirmation' }],
    [
      { type: 'SET_REORDERING', restaurantId: '2' },
      { step: 'locationSearch', restaurantId: '2', reordering: true },
    ],
    [
      { type: 'CONFLICT_REVIEW', restaurantId: '2', response: answer },
      { step: 'conflictReview', previousStep: 'locationSearch', reordering: false, response: answer },
    ],
    [{ type: 'FINISH_REORDER' }, { step: 'idle', ...noReorder }],
  ];
  events.forEach(([, expected], index) => {
    expect(run(...events.slice(0, index + 1).map(([event]) => event))).toMatchObject(expected);
  });
});

it.each([
  [{ lineItemId: '9' }, { orderId: '', lineItemId: '9' }],
  [{ orderId: '8' }, { orderId: '8', lineItemId: '' }],
  [
    { orderId: '8', lineItemId: '9' },
    { orderId: '', lineItemId: '' },
  ],
  [{ restaurantId: '2' }, { orderId: '7', lineItemId: '' }],
])('copies an order or a line item, never both: %j', (details, expected) => {
  expect(run({ type: 'CONFIRM_LOCATION', orderId: '7' }, { type: 'SET_REORDERING', ...details })).toMatchObject(
    expected,
  );
});

it.each(['SET_REORDERING', 'CONFLICT_REVIEW'] as const)(
  'drops the address when the guest chooses a restaurant for pickup: %s',
  (type) => {
    const details = { orderType: 'pickup', restaurantId: '2' };
    expect(run({ type: 'CHANGE_LOCATION', ...home }, { type, ...details })).toMatchObject({
      ...details,
      orderId: '7',
      deliveryAddressName: '',
      deliveryOrderDetail: undefined,
    });
  },
);

it('goes back from the conflicts to the location, and copies anew from there', () => {
  const reviewed: ReorderEvent[] = [
    { type: 'CONFIRM_LOCATION', ...home },
    { type: 'SET_REORDERING' },
    { type: 'CONFLICT_REVIEW', response: answer },
  ];
  const back = run(...reviewed, { type: 'CONFIRM_LOCATION', orderId: '8' });
  expect(back).toMatchObject({ step: 'locationConfirmation', orderId: '7', previousStep: undefined });

  const news = { reorderOrder: { ...answer.reorderOrder, isNothingAvailable: false } };
  const again = [...reviewed, { type: 'CONFIRM_LOCATION' }, { type: 'SET_REORDERING' }] as const;
  expect(run(...again)).toMatchObject({ step: 'locationConfirmation', reordering: true, response: undefined });
  expect(run(...again, { type: 'CHANGE_LOCATION' })).toMatchObject({ step: 'locationSearch', reordering: false });
  expect(run(...again, { type: 'CONFLICT_REVIEW' })).toMatchObject({ step: 'conflictReview', response: undefined });
  expect(run(...again, { type: 'CONFLICT_REVIEW', response: news })).toMatchObject({
    step: 'conflictReview',
    reordering: false,
    response: news,
  });
});

it('copies nothing of the last order once the guest has returned to the bag', () => {
  expect(run({ type: 'ACTIVE_BAG_WARNING', ...home }, { type: 'FINISH_REORDER' })).toEqual({
    step: 'idle',
    ...noReorder,
  });
});

it.each([
  [undefined, 'idle'],
  ['locationSearch', 'idle'],
  ['conflictReview', 'locationSearch'],
] as const)('is cancelled by the screen of its own step only: %s', (step, expected) => {
  expect(run({ type: 'CHANGE_LOCATION', ...home }, { type: 'CANCEL_REORDER', step }).step).toBe(expected);
});
