import { type ActorRefFrom, assign, setup } from 'xstate';

/** A store: a restaurant, or a delivery address with the restaurant that delivers there. */
export interface Store {
  restaurantId?: string | null;
  restaurantName?: string | null;
  restaurantSlug?: string | null;
  /** Only for a delivery. */
  addressId?: string | null;
  /** Cents. */
  deliveryFee?: number | null;
  vendor?: string | null;
  vendorRestaurantId?: string | null;
}

const slotsByEvent = {
  SET_ACTIVE_CART_STORE: 'activeCart',
  RESET_ACTIVE_CART_STORE: 'activeCart',
  SET_LAST_INTERACTED_MENU_STORE: 'menu',
  RESET_LAST_INTERACTED_MENU_STORE: 'menu',
  SET_LAST_PLACED_ORDER_STORE: 'lastPlacedOrder',
  RESET_LAST_PLACED_ORDER_STORE: 'lastPlacedOrder',
} as const;

type EventType = keyof typeof slotsByEvent;
export type SetStoreEventType = Extract<EventType, `SET_${string}`>;

type StoreEvent = { type: SetStoreEventType; store?: Store } | { type: Exclude<EventType, SetStoreEventType> };

interface StoreContext {
  interactedStores: Partial<Record<(typeof slotsByEvent)[EventType], Store>>;
  /** The store to go back to: the cart's, else that of the menu last opened, else the last order's. */
  lastInteractedStore?: Store;
}

/** The store to go back to. A delivery is identified by its address, others by the restaurant's slug. */
function getInteractedStore({ restaurantSlug, ...store }: Store = {}): Store | undefined {
  if (store.addressId) return store;
  const { restaurantId, restaurantName } = store;
  return restaurantSlug ? { restaurantId, restaurantName, restaurantSlug } : undefined;
}

/** Remembers the store that the customer last used. It is empty after each start of the app. */
export const LastInteractedStoreMachine = setup({
  types: { context: {} as StoreContext, events: {} as StoreEvent },
}).createMachine({
  context: { interactedStores: {} },
  on: {
    '*': {
      actions: assign(({ context, event }) => {
        const store = 'store' in event ? getInteractedStore(event.store) : undefined;
        const interactedStores = { ...context.interactedStores, [slotsByEvent[event.type]]: store };
        const { activeCart, menu, lastPlacedOrder } = interactedStores;
        return { interactedStores, lastInteractedStore: activeCart ?? menu ?? lastPlacedOrder };
      }),
    },
  },
});

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    lastInteractedStoreMachineRef: ActorRefFrom<typeof LastInteractedStoreMachine>;
  }
}
