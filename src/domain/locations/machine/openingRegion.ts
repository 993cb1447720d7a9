/*
 * Takes a chosen location through a warning check to the navigation. The event stores the
 * location, `deciding` reads its `isOutpost` to pick the check, and the check's boolean leads
 * either to the warning or straight on.
 */
import { locationSearchSetup } from './locationSearchSetup';

/**
 * An unknown slug changes nothing. A choice made during a check or a warning starts over at
 * `deciding`, which stops the running check.
 */
const open = { guard: 'checkIfLocationIsKnown', target: '.deciding', actions: 'setActiveLocation' } as const;

/**
 * The first match wins: `true` shows the warning, anything falsy navigates at once.
 */
const onChecked = [
  { guard: ({ event }: { event: { output: boolean } }) => event.output, target: 'showingWarning' },
  { target: 'idle', actions: ['onNavigateToLocationEvent', 'navigateToLocation'] },
] as const;
/**
 * A failed check opens nothing, so the customer must choose again.
 */
const onUnchecked = { target: 'idle', actions: 'onCheckForLocationWarningError' } as const;

/** The way from a chosen restaurant or outpost to its menu, past its warning. What the search shows stays. */
export const openingRegion = locationSearchSetup.createStateConfig({
  initial: 'idle',
  on: {
    NAVIGATE_TO_LOCATION: open,
    NAVIGATE_TO_RECENT_PICKUP_LOCATION: open,
    NAVIGATE_TO_RECENT_OUTPOST_LOCATION: open,
  },
  states: {
    idle: {},
    deciding: {
      always: [
        { guard: ({ context }) => Boolean(context.activeLocation?.isOutpost), target: 'checkingOutpost' },
        { target: 'checkingRestaurant' },
      ],
    },
    checkingRestaurant: {
      invoke: {
        src: 'checkIfShouldShowPickupLocationWarningActor',
        input: ({ context }) => context,
        onDone: onChecked,
        onError: onUnchecked,
      },
    },
    checkingOutpost: {
      invoke: {
        src: 'checkIfShouldShowOutpostLocationWarningActor',
        input: ({ context }) => context,
        onDone: onChecked,
        onError: onUnchecked,
      },
    },
    showingWarning: {
      on: {
        LOCATION_WARNING_CONFIRM: { target: 'idle', actions: ['onLocationWarningConfirmEvent', 'navigateToLocation'] },
        LOCATION_WARNING_CANCEL: 'idle',
      },
    },
  },
});
