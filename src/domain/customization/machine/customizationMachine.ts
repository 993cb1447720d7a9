/*
 * Loads the data of a dish, then lets two parallel regions work on the same context: `mode`
 * follows the guest from composing to the details, and `dressing-mode` decides whether dressings
 * are mixed in. For an event with several candidates, the guards are tried from top to bottom and
 * the first that passes decides, so refusals stand before the change itself. A change is followed
 * by `updateModificationAfterChange`, and the message to the outside comes last. Entering
 * `customization` stores the choices to which a cancel returns, and entering `details` discards
 * them.
 */
import { type ActorRefFrom, and, not, raise } from 'xstate';

import { createContext } from './customizationContext';
import { customizationSetup } from './customizationSetup';

/**
 * Names the operation for the guards and for `toggleSplitPortion` alike, so the limits are checked
 * for the same change that is then made. Removing both here and there must use one value, or a
 * change could be approved that differs from the one carried out. A toggle isn't checked for being
 * required: the guest may take out the last base, and `customization.complete` then refuses the
 * dish with `onMinUnmet` until a base is chosen. `as const` keeps the literal type, which the
 * typed `params` need.
 */
const toggle = { action: 'toggle' } as const;
/**
 * The other operation on a split ingredient, used by
 * `customization.remove-split-portion-completely`. Unlike a toggle, it first passes
 * `checkIfRequiredModification`, so an ingredient that the dish needs opens the dialog and stays
 * in the dish. The two limits are checked after that, with this same value, because taking out one
 * share can affect what remains of the group. As the guest asked for a removal,
 * `onModificationRemoved` follows, while a toggle sends no such message.
 */
const completeRemoval = { action: 'complete-removal' } as const;

/** The state machine in which a guest composes one dish, from its recipe or earlier choices to the finished dish. */
export const customizationMachine = customizationSetup.createMachine({
  // Runs once, when the actor is created. Until the data arrives the context has no product, a
  // quantity of 1 and empty lists, and the entry actions of `ready` fill it in a fixed order:
  // first the choices are generated, then everything that depends on them is updated, and then
  // missing ingredients are reported. `customization.retry-fetch` is handled at the root and so
  // works in any state. It loads again and passes through `ready` once more, but it doesn't create
  // a new context.
  context: ({ input }) => createContext(input),
  initial: 'fetching',
  on: { 'customization.retry-fetch': '.fetching' },
  states: {
    fetching: {
      invoke: {
        src: 'fetchCustomizationData',
        // The context contains all fields of the machine's input, so the request finds the slugs
        // and the ids of earlier dishes there. The function is evaluated on each entry to
        // `fetching`, which means that a retry sends the values of that moment. On success the
        // answer is stored during the transition, before the guards of `undetermined` and the
        // entry actions of `ready` need the product. After a failure nothing is repeated
        // automatically: `failed-to-fetch` waits for `customization.retry-fetch`.
        input: ({ context }) => context,
        onDone: {
          target: 'undetermined',
          actions: { type: 'storeCustomizationData', params: ({ event }) => event.output },
        },
        onError: 'failed-to-fetch',
      },
    },
    'failed-to-fetch': {},
    undetermined: {
      always: [
        { guard: 'checkIfShouldStartCustomization', target: 'ready' },
        { guard: 'checkIfCustomProduct', target: 'ready' },
        { target: 'ready' },
      ],
    },
    ready: {
      type: 'parallel',
      entry: [
        'generateModifications',
        'updateModificationAfterChange',
        'tellOfMissingIngredients',
        // Is handled after the first changes that the dish makes by itself, such as the weights of its dressings.
        raise({ type: 'customization.opened' }),
      ],
      on: {
        'customization.opened': { actions: 'rememberOpenedChoices' },
        'customization.set-custom-name': { actions: 'setCustomName' },
      },
      states: {
        mode: {
          initial: 'customization',
          states: {
            customization: {
              initial: 'active',
              entry: 'storeLastKnownModifications',
              exit: 'calculateCalories',
              on: {
                'customization.complete': [
                  { guard: 'checkIfExceedsMaxModifications', actions: 'onMaxModificationsExceeded' },
                  { guard: 'checkIfHasUnmetMinLimitGroup', actions: 'onMinUnmet' },
                  { target: '.encourage-more-changes', actions: 'generateEncouragedChangesList' },
                ],
                'customization.cancel': {
                  target: 'details',
                  actions: ['resetModifications', 'updateModificationAfterChange', 'onCustomizationCancel'],
                },
                'customization.add-modification': [
                  { guard: 'checkIfExceedsMaxModificationsAfterAddition', actions: 'onMaxModificationsExceeded' },
                  { guard: 'checkIfExceedsAllowedMultipleQuantities', actions: 'onMaxKindQtyExceeded' },
                  { guard: 'checkIfExceedsMaxAggregateQuantity', actions: 'onMaxKindExceeded' },
                  {
                    guard: 'checkIfInStockIngredient',
                    actions: ['addModification', 'updateModificationAfterChange', 'onModificationAdded'],
                  },
                  { actions: 'onFailedToAddModification' },
                ],
                'customization.remove-modification': [
                  {
                    guard: 'checkIfRequiredModification',
                    target: '.required-modification',
                    actions: 'storeRequiredIngredientName',
                  },
                  { guard: 'checkIfExceedsMaxModificationsAfterRemoval', actions: 'onMaxModificationsExceeded' },
                  { actions: ['removeModification', 'updateModificationAfterChange', 'onModificationRemoved'] },
                ],
                'customization.remove-modification-completely': [
                  {
                    guard: 'checkIfRequiredModification',
                    target: '.required-modification',
                    actions: 'storeRequiredIngredientName',
                  },
                  {
                    actions: ['removeModificationCompletely', 'updateModificationAfterChange', 'onModificationRemoved'],
                  },
                ],
                'customization.remove-split-portion-completely': [
                  {
                    guard: 'checkIfRequiredModification',
                    target: '.required-modification',
                    actions: 'storeRequiredIngredientName',
                  },
                  {
                    guard: { type: 'checkIfSplitWouldExceedMaxModifications', params: completeRemoval },
                    actions: 'onMaxModificationsExceeded',
                  },
                  {
                    guard: { type: 'checkIfSplitWouldExceedMaxAggregateQuantity', params: completeRemoval },
                    actions: 'onMaxKindExceeded',
                  },
                  {
                    actions: [
                      { type: 'toggleSplitPortion', params: completeRemoval },
                      'updateModificationAfterChange',
                      'onModificationRemoved',
                    ],
                  },
                ],
                'customization.toggle-split-portion': [
                  {
                    guard: { type: 'checkIfSplitWouldExceedMaxModifications', params: toggle },
                    actions: 'onMaxModificationsExceeded',
                  },
                  {
                    guard: { type: 'checkIfSplitWouldExceedMaxAggregateQuantity', params: toggle },
                    actions: 'onMaxKindExceeded',
                  },
                  { actions: [{ type: 'toggleSplitPortion', params: toggle }, 'updateModificationAfterChange'] },
                ],
              },
              states: {
                active: {},
                'encourage-more-changes': {
                  always: [
                    {
                      guard: and([not('checkIfShouldEncourageMoreChanges'), not('checkIfDressingDetailsEnabled')]),
                      target: 'active',
                      actions: 'onCustomizationComplete',
                    },
                    {
                      guard: not('checkIfShouldEncourageMoreChanges'),
                      target: '#customization-details',
                      actions: 'onCustomizationEnd',
                    },
                  ],
                  on: {
                    'customization.continue': 'active',
                    'customization.complete': { actions: 'removeFirstEncouragedChange' },
                  },
                },
                'required-modification': { on: { 'customization.continue': 'exiting-required-modification' } },
                // The dialog still shows the name during its closing animation.
                'exiting-required-modification': { after: { 500: 'active' }, exit: 'clearRequiredIngredientName' },
              },
            },
            details: {
              id: 'customization-details',
              entry: 'resetLastKnowModifications',
              on: {
                'customization.start': 'customization',
                'customization.complete': { actions: 'onCustomizationComplete' },
              },
            },
          },
        },
        'dressing-mode': {
          initial: 'undetermined',
          on: {
            'customization.dressing.change-portions': { actions: 'changeDressingPortions' },
            'customization.dressing.change-weight': { actions: 'changeDressingWeight' },
            'customization.dressing.increase-portions': [
              { guard: 'checkIfExceedsMaxModificationsAfterAddition', actions: 'onMaxModificationsExceeded' },
              { guard: 'checkIfExceedsMaxAggregateQuantity', actions: 'onMaxKindExceeded' },
              {
                guard: 'checkIfInStockIngredient',
                actions: ['addModification', 'updateModificationAfterChange', 'onModificationAdded'],
              },
              { actions: 'onFailedToAddModification' },
            ],
            'customization.dressing.decrease-portions': [
              { guard: 'checkIfExceedsMaxModificationsAfterRemoval', actions: 'onMaxModificationsExceeded' },
              { actions: ['removeModification', 'updateModificationAfterChange', 'onModificationRemoved'] },
            ],
            'customization.dressing.increase-weight': { actions: ['increaseMixedDressingWeight', 'calculateCalories'] },
            'customization.dressing.decrease-weight': { actions: ['decreaseMixedDressingWeight', 'calculateCalories'] },
          },
          states: {
            undetermined: {
              always: [
                {
                  guard: and([
                    'checkIfDressingDetailsEnabled',
                    'checkIfDressingsCanBeMixed',
                    'checkIfShouldDefaultToMixedDressing',
                  ]),
                  target: 'mixed-in',
                },
                {
                  guard: and([
                    'checkIfDressingDetailsEnabled',
                    'checkIfDressingsCanBeMixed',
                    'checkIfHasMixedDressingDetails',
                  ]),
                  target: 'mixed-in',
                },
                { target: 'on-the-side' },
              ],
            },
            'on-the-side': {
              entry: ['resetMixedDressingDetails', 'updateModificationAfterChange'],
              on: {
                'customization.dressing-mode.mixed-in': { guard: 'checkIfDressingsCanBeMixed', target: 'mixed-in' },
                'customization.dressing-mode.toggle': { guard: 'checkIfDressingsCanBeMixed', target: 'mixed-in' },
              },
            },
            'mixed-in': {
              entry: ['resetDressingPortions', 'updateModificationAfterChange'],
              on: {
                'customization.dressing-mode.change-to-on-the-side-if-needed': {
                  guard: not('checkIfDressingsCanBeMixed'),
                  target: 'on-the-side',
                },
                'customization.dressing-mode.on-the-side': 'on-the-side',
                'customization.dressing-mode.toggle': 'on-the-side',
                'customization.dressing-mode.generate-mixed-dressings-details': {
                  actions: ['generateMixedDressingDetails', 'calculateCalories'],
                },
              },
            },
          },
        },
      },
    },
  },
});

/**
 * The reference to a running machine, for code that sends events to it or reads its snapshots. It
 * is derived from the machine, so its events and context follow changes made above.
 */
export type CustomizationActor = ActorRefFrom<typeof customizationMachine>;
