import courier from './pictures/courier.png';
import custom from './pictures/custom.png';
import customer from './pictures/customer.png';
import home from './pictures/home.png';
import location from './pictures/location.png';
import minimizedClosed from './pictures/minimized-closed.png';
import minimizedOpen from './pictures/minimized-open.png';
import outpost from './pictures/outpost.png';
import outpostClosed from './pictures/outpost-closed.png';
import pickup from './pictures/pickup.png';
import pickupClosed from './pictures/pickup-closed.png';
import work from './pictures/work.png';

/** The pictures that `scripts/makeMapPins.ts` draws. */
export const PIN_IMAGES = {
  'pin-customer': customer,
  'pin-courier': courier,
  'pin-location': location,
  'pin-home': home,
  'pin-work': work,
  'pin-custom': custom,
  'pin-minimized-open': minimizedOpen,
  'pin-minimized-closed': minimizedClosed,
  'pin-outpost': outpost,
  'pin-outpost-closed': outpostClosed,
  'pin-pickup-closed': pickupClosed,
  'pin-pickup': pickup,
} as const;

/** Points. The pictures are larger, so that they stay sharp. */
export const PIN_SIZE = 38.4;

/** How far above the pin's place its callout begins. */
export const CALLOUT_HEIGHT = PIN_SIZE + 2;
