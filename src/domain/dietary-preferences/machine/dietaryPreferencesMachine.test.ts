import { createActor, type EventFrom, fromPromise } from 'xstate';

import { getStoredText } from '@/device/storage/storage';

import { dietaryPreferencesMachine } from './dietaryPreferencesMachine';
import { DIETARY_PREFERENCES_KEY, type FetchInput } from './dietaryPreferencesSetup';
import { getDietaryPreferencesList, type PreferenceMap } from './preferenceMaps';

type Event = EventFrom<typeof dietaryPreferencesMachine>;

const initialize: Event = { type: 'INITIALIZE', isAllergensEnabled: true };
const start: Event = { type: 'START' };
const confirm: Event = { type: 'CONFIRM' };
const reset: Event = { type: 'RESET' };
const toggle = (value: string): Event => ({ type: 'TOGGLE_PREFERENCE', value });

const settle = () => new Promise((resolve) => setTimeout(resolve));

it.each<[string, Event[], [state: string, mode: boolean, confirmed: string[], pending: string[]]]>([
  ['begins with nothing', [], ['waiting', false, [], []]],
  ['does nothing before it is initialized', [start, toggle('EGGS'), confirm], ['waiting', false, [], []]],
  ['keeps the first mode', [initialize, { type: 'INITIALIZE', isAllergensEnabled: false }], ['idle', true, [], []]],
  ['is reset before it is initialized', [reset, initialize], ['idle', false, [], []]],
  ['takes no toggle while nobody edits', [initialize, toggle('EGGS'), start], ['active', true, [], []]],
  ['commits only what is confirmed', [initialize, start, toggle('EGGS')], ['active', true, [], ['EGGS']]],
  ['confirms', [initialize, start, toggle('EGGS'), confirm], ['idle', true, ['EGGS'], ['EGGS']]],
  ['takes a toggle back', [initialize, start, toggle('EGGS'), toggle('EGGS')], ['active', true, [], []]],
  ['cancels', [initialize, start, toggle('EGGS'), { type: 'CANCEL' }], ['idle', true, [], []]],
  [
    'goes on editing when asked to',
    [initialize, { type: 'START', stayActiveAfterConfirm: true }, toggle('EGGS'), confirm, toggle('MILK'), confirm],
    ['active', true, ['EGGS', 'MILK'], ['EGGS', 'MILK']],
  ],
  ['forgets all but the mode', [initialize, start, toggle('EGGS'), confirm, reset], ['idle', true, [], []]],
])('%s', (_, events, expected) => {
  const actor = createActor(dietaryPreferencesMachine).start();
  for (const event of events) actor.send(event);
  const { value, context } = actor.getSnapshot();
  const selections = [context.preferences, context.pendingPreferences].map(getDietaryPreferencesList);
  expect([value, context.isAllergensEnabled, ...selections]).toEqual(expected);
});

it('leaves no copy behind when a reset follows right after a confirmation', async () => {
  const actor = createActor(dietaryPreferencesMachine.provide({ guards: { shouldRehydrate: () => true } })).start();
  actor.send(initialize);
  await settle();
  for (const event of [start, toggle('EGGS'), confirm]) actor.send(event);
  expect(getStoredText(DIETARY_PREFERENCES_KEY)).toContain('"EGGS":true');
  actor.send(reset);
  await settle();
  expect(getStoredText(DIETARY_PREFERENCES_KEY)).toBeNull();
});

it('ignores a saved selection that arrives after a reset', async () => {
  let finish = (_: PreferenceMap) => {};
  const onConfirm = jest.fn();
  const machine = dietaryPreferencesMachine.provide({
    guards: { canUpdateRemotePreferences: () => true, checkIfSignedIn: () => true },
    actions: { onConfirm },
    actors: {
      fetchCustomerDietaryPreferences: fromPromise<PreferenceMap, FetchInput>(async () => ({ MILK: true })),
      updateRemotePreferences: fromPromise(() => new Promise<PreferenceMap>((resolve) => (finish = resolve))),
    },
  });
  const actor = createActor(machine).start();

  actor.send(initialize);
  await settle();
  actor.send(start);
  await settle();
  actor.send(confirm);
  expect(actor.getSnapshot().value).toBe('updatingRemotePreferences');
  actor.send(reset);
  finish({ EGGS: true });
  await settle();

  expect(actor.getSnapshot().value).toBe('idle');
  expect(getDietaryPreferencesList(actor.getSnapshot().context.preferences)).toEqual([]);
  expect(onConfirm).not.toHaveBeenCalled();
});
