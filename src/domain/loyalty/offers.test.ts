/*
 * Checks the rules for offers at three levels: how one challenge becomes a card, which challenges
 * are offered and in what order, and when the modal that shows them gets its turn. The first two
 * are pure functions, fed with challenges that `makeOffer` fills with defaults. The modal's state
 * machine runs as a real actor on real storage calls, so the order of events in its test matters.
 */
import { createActor } from 'xstate';

import { getStoredText, setStoredText, storage } from '@/device/storage/storage';

import type { Challenge } from './loyaltyProfile';
import { chooseOffers, describeOffer, getStepLabels, type OfferLayout } from './offers';
import { checkIfHomeAddress, loyaltyOffersModalMachine, OFFER_IDS_STORAGE_KEY } from './offersModal';

/**
 * `goal` counts the steps of this hurdle alone, not those from the start, and `outcome` is the
 * points it brings.
 */
const hurdle = (goal: number, achieved: number, outcome: number) => ({ goal, progress: 0, achieved, outcome });
const withHurdles = (...hurdleBehaviors: ReturnType<typeof hurdle>[]) => ({
  multipleBehaviorDetails: { hurdleBehaviors },
});
const makeOffer = (fields: Partial<Challenge>) =>
  ({
    id: '1',
    status: 'STARTED',
    themeV2: 'DEFAULT',
    progressType: 'Spend',
    achieved: 0,
    goal: 5,
    ...fields,
  }) as Challenge;

const unlimited = { themeV2: 'UNLIMITED', progressType: 'Step', achieved: 2 } as const;
/**
 * The second hurdle is the last with something achieved, so the badge shows its 100 points, not 50
 * or the sum of 150.
 */
const threeHurdles = withHurdles(hurdle(1, 1, 50), hurdle(1, 1, 100), hurdle(1, 0, 200));

// Each row names only the fields that matter to it, as `toMatchObject` ignores the others. A field
// listed as undefined is still checked.
it.each<[string, Partial<Challenge>, OfferLayout, object]>([
  ['new', { status: 'NOT_STARTED' }, 'standard', { tag: 'new', canStart: true, canOrder: false }],
  ['new, on a small card', { status: 'NOT_STARTED' }, 'compact', { tag: undefined, canStart: true }],
  ['started', {}, 'standard', { tag: 'started', bar: 'spend', canStart: false, canOrder: true }],
  ['in steps', { status: 'IN_PROGRESS', progressType: 'Step' }, 'compact', { bar: 'steps', canOrder: true }],
  [
    'endless',
    { ...unlimited, status: 'IN_PROGRESS' },
    'compact',
    { badge: { type: 'times', count: 2 }, bar: undefined, canOrder: false },
  ],
  [
    'endless, on a large card',
    { ...unlimited, status: 'IN_PROGRESS' },
    'standard',
    { tag: 'progress', canOrder: true },
  ],
  ['endless, never done', { ...unlimited, status: 'COMPLETED', achieved: 0 }, 'standard', { badge: undefined }],
  [
    'over hurdles',
    { themeV2: 'HURDLE', status: 'IN_PROGRESS', ...threeHurdles },
    'standard',
    { badge: { type: 'points', points: 100 }, bar: 'hurdles' },
  ],
  [
    'over all hurdles',
    { themeV2: 'HURDLE', progressType: 'Step', status: 'COMPLETED' },
    'compact',
    { badge: { type: 'completed' }, bar: 'steps', canStart: false, canOrder: false },
  ],
  ['done', { status: 'COMPLETED' }, 'standard', { badge: { type: 'completed' }, bar: undefined, tag: undefined }],
])('describes an offer that is %s', (_, fields, layout, look) => {
  expect(describeOffer(makeOffer(fields), layout)).toMatchObject(look);
});

it('writes the points of a hurdle to the step that takes it', () => {
  // With a goal of 5, the hurdles end at steps 2, 5 and 6. The first two label indexes 1 and 4;
  // the third lies beyond the goal and gets no label.
  const offer = makeOffer(withHurdles(hurdle(2, 1, 25), hurdle(3, 0, 75), hurdle(1, 0, 90)));
  expect(getStepLabels(offer)).toEqual([undefined, '25', undefined, undefined, '75']);
});

it('offers what is new before what is under way, and nothing twice', () => {
  // The index serves as id: 0 is in progress, 2 is completed, and 4 is started but already seen.
  // So 1 and 3 come first in their given order, and 0 follows only if offers in progress are
  // wanted.
  const offers = (['IN_PROGRESS', 'NOT_STARTED', 'COMPLETED', 'STARTED', 'STARTED'] as const).map((status, index) =>
    makeOffer({ id: String(index), status }),
  );
  const choose = (withInProgress: boolean) =>
    chooseOffers({ offers, seenIds: ['4'], withInProgress }).map(({ id }) => id);
  expect([choose(true), choose(false)]).toEqual([
    ['1', '3', '0'],
    ['1', '3'],
  ]);
});

describe('the offers on the home screen', () => {
  // The machine reads the storage when an actor is created, so ids left by one test would change
  // the next.
  beforeEach(() => storage.clearAll());

  const hide = (...seenOfferIds: string[]) => ({ type: 'hide', seenOfferIds }) as const;

  it('have one turn, which leaving the screen before does not use up, and are remembered', () => {
    setStoredText(OFFER_IDS_STORAGE_KEY, '["a"]');
    const actor = createActor(loyaltyOffersModalMachine).start();
    actor.send(hide());
    actor.send({ type: 'show' });
    expect(actor.getSnapshot().matches('showing')).toBe(true);
    // The guest leaves the screen before the modal reports which offers it has shown.
    actor.send(hide());
    // This late report arrives in `already-shown` and must still be stored, though the empty one
    // before it has ended the turn.
    actor.send(hide('b'));
    actor.send({ type: 'show' });
    expect(actor.getSnapshot().matches('already-shown')).toBe(true);
    expect(getStoredText(OFFER_IDS_STORAGE_KEY)).toBe('["a","b"]');

    // A reset moves "b" from the ids of this turn to those that the modal leaves out, and allows
    // another turn.
    actor.send({ type: 'reset' });
    expect(actor.getSnapshot().context.alreadySeenOfferIds).toEqual(['a', 'b']);
    actor.send({ type: 'show' });
    expect(actor.getSnapshot().matches('showing')).toBe(true);
  });

  // The first text makes the parser throw; the other two parse, but not to a list.
  it.each(['no JSON', '{}', 'null'])('take "%s" in the storage for nothing seen', (text) => {
    setStoredText(OFFER_IDS_STORAGE_KEY, text);
    expect(createActor(loyaltyOffersModalMachine).getSnapshot().context.alreadySeenOfferIds).toEqual([]);
  });

  // In a link with the app's own scheme, the word after two slashes is the host, so "menu" there
  // is a screen and not the home address. The bare "menu" is no valid URL and counts as another
  // place.
  it.each([
    [null, true],
    ['https://order.ostrel.example/?from=mail', true],
    ['ostrel-order:///', true],
    ['ostrel-order://menu', false],
    ['https://order.ostrel.example/menu', false],
    ['menu', false],
  ])('come after a start with %s: %s', (url, isHome) => {
    expect(checkIfHomeAddress(url)).toBe(isHome);
  });
});
