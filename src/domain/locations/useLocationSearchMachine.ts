/*
 * Runs the location search for a screen, from the state machine's setup to the notices and the
 * navigation at its end. The machine gets its input once, from flags, route and session, and calls
 * back through actions that track, notify or open a location. Opening a location compares it with
 * the cart and leads either to the menu or to a review of conflicts. Notices have fixed ids, so
 * every part that uses them can remove what another has shown. Screens use the hook at the end,
 * which adds flags, helpers and a new try on return.
 */
import { useMachine } from '@xstate/react';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { useReturn } from '@/device/useReturn';
import { messages } from '@/domain/addresses/saving/useAddressHandlers';
import { getDeliveryInput } from '@/domain/cart/cartRules';
import { useCart } from '@/domain/cart/useCart';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useNavigateToMenu } from '@/domain/navigation/useNavigateToMenu';
import { useConflictReview } from '@/domain/reorder/steps/useConflictReview';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { useIsLoggedIn } from '@/domain/session/authState';
import type { OrderChannel } from '@/domain/store/channelMessages';
import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { getLocationOrderChannel, type LocationResult } from './LocationResult';
import type { LocationSearchContext } from './machine/LocationSearchContext';
import { locationSearchMachine } from './machine/locationSearchMachine';
import type { RadiusConfig } from './rules/distance';
import { useLocationSearchFlags } from './useLocationSearchFlags';
import { useLocationSearchHelpers } from './useLocationSearchHelpers';
import { useLocationSearchTelemetry } from './useLocationSearchTelemetry';

/**
 * Both functions get the machine's whole context, of which the defaults need only the chosen
 * location.
 */
export interface LocationSearchOptions {
  /** Replaces the default, which opens the menu of the chosen restaurant or outpost. */
  navigateToLocation?: (context: LocationSearchContext) => void;
  /** Replaces the default, which opens the menu for the chosen delivery address. */
  navigateToDeliveryLocation?: (context: LocationSearchContext) => void;
  /** Whether the search may ask for the location permission as it opens. */
  shouldRequestLocationPermission?: boolean;
}

const channels: readonly (OrderChannel | undefined)[] = ['pickup', 'delivery', 'outpost'];

/** Runs a search while its screen is mounted. It starts with the route's order channel. */
export function useInitLocationSearchMachine(options: LocationSearchOptions = {}) {
  const client = useClient();
  const isLoggedIn = useIsLoggedIn();
  // The route can hold any text, whatever the type says, so the value is checked against the
  // channels before it becomes input.
  const { orderChannel } = useLocalSearchParams<{ orderChannel?: OrderChannel }>();
  // The store or its address may be missing. Null becomes undefined, as the input's optional field
  // expects.
  const lastInteractedStoreAddressId = useLastInteractedStore()?.addressId ?? undefined;
  const shouldUseRadarForPickup = useFeatureFlag('dezo-4731-radar-pickup-autocomplete');
  const shouldUseRadarForDelivery = useFeatureFlag('dezo-4823-enable-radar-delivery-address-predictions');
  const radiusConfig = useFeatureFlag('DEZO-4859-base-location-radius-config');

  const navigation = useLocationSearchNavigation();
  const telemetry = useLocationSearchTelemetry();
  const { showNotice, removeNotice, removeNotices } = useLocationSearchNotices();

  // The closures belong to one render, but the running actor gets the newest ones after each
  // render. Its guard therefore sees a sign-out during the search.
  const machine = locationSearchMachine.provide({
    guards: { checkIfSignedIn: () => isLoggedIn },
    actions: {
      // The screen's function is looked up at the moment of navigation, so one that changes
      // between renders still works.
      navigateToLocation: ({ context }) => (options.navigateToLocation ?? navigation.navigateToLocation)(context),
      navigateToDeliveryLocation: ({ context }) =>
        (options.navigateToDeliveryLocation ?? navigation.navigateToDeliveryLocation)(context),

      onUserLocationChanged({ context: { currentPosition } }) {
        if (currentPosition) telemetry.trackUserGeolocation({ coords: currentPosition });
      },
      // Reads the position from the action's parameters and not from the context, as the action
      // above does.
      onCurrentPositionChanged(_, { currentPositionCoordinates }) {
        if (currentPositionCoordinates) telemetry.trackUserGeolocation({ coords: currentPositionCoordinates });
      },
      // Changes the route too, so the address and the search name the same channel. The running
      // search doesn't read the route again.
      onLocationTypeChangeEvent({ context }) {
        telemetry.trackLocationSearchType(context);
        navigation.setOrderChannelParams(context.locationSearchType);
      },
      onNavigateToLocationEvent: ({ context }) => telemetry.trackNavigateToLocationMenu(context, context.entryPoint),
      onNavigateToDeliveryLocationEvent: ({ context }) =>
        telemetry.trackNavigateToDeliveryLocationMenu(context, context.entryPoint),
      onLocationWarningConfirmEvent: ({ context }) =>
        telemetry.trackNavigateToLocationMenu(context, 'location-warning'),
      onSearchByAreaEvent: ({ context }) => telemetry.trackLocationSearchByArea(context),
      onSearchByDeliveryPlaceIdEvent: ({ context }) => telemetry.trackLocationSearchByDeliveryPlaceID(context),
      onFocusedPinIdChangeEvent: ({ context }) => telemetry.trackFocusedLocationPinId(context),
      onSearchForPredictions() {
        telemetry.trackSearchForPredictionsAndRestaurants();
        // The notice was about the earlier text.
        removeNotice('predictions-and-restaurants-error');
      },

      // Tracked and shown. The failures without their own telemetry call below only show a notice.
      onSearchPredictionsAndRestaurantsError() {
        telemetry.trackSearchPredictionsAndRestaurantsError();
        showNotice('predictions-and-restaurants-error');
      },
      onSearchByDeliveryPlaceIdError() {
        telemetry.trackSearchByDeliveryPlaceIdError();
        showNotice('search-by-delivery-place-id-error');
      },
      onSearchByCurrentPositionError: () => showNotice('search-by-current-position-error'),
      onSearchByAreaError: () => showNotice('search-by-area-error'),
      onCheckForLocationWarningError: () => showNotice('check-for-location-warning-error'),
      onSearchDeliveryAddressesError: () => showNotice('search-delivery-addresses-error'),
      // The reason picks the notice, because the customer must do different things: 'refused' says
      // that adding failed, 'unanswered' that the outcome is unknown, and 'signed-out' that the
      // session is gone.
      onAddDeliveryAddressIdError: (_, { reason }) => showNotice(addressNotices[reason]),
    },
  });

  // Only the first render's input counts, since the actor is created once. A flag that arrives
  // later doesn't change a running search.
  const search = useMachine(machine, {
    input: {
      client,
      lastInteractedStoreAddressId,
      shouldRequestLocationPermission: options.shouldRequestLocationPermission,
      shouldUseRadarForPickup,
      shouldUseRadarForDelivery,
      locationSearchType: channels.includes(orderChannel) ? orderChannel : undefined,
      baseLocationRadiusConfig: getBaseLocationRadiusConfig(radiusConfig),
    },
  });

  // When a new try starts, the notices about earlier failures go.
  const isTrying = (['loadingLocations', 'loadingDeliveryPredictions', 'addingAddress'] as const).some((tag) =>
    search[0].hasTag(tag),
  );
  // As an effect event, it needn't be a dependency, so a new removeNotices doesn't run the effect
  // and clear notices at the wrong time.
  const clearNotices = useEffectEvent(removeNotices);
  // A search that has just opened leaves the notice that its customer was signed out.
  const isOpening = useRef(true);
  // Runs on mount and when isTrying flips. If the search opens with a try, true on mount clears
  // nothing; once it has gone to false, the next true clears. A direct change from one of the
  // three tags to another keeps isTrying true, so it doesn't clear again.
  useEffect(() => {
    if (isTrying && !isOpening.current) clearNotices();
    isOpening.current = false;
  }, [isTrying]);

  // Otherwise, the form would save the customer's address for a guest.
  const closeAddressForm = useEffectEvent(() => {
    // The effect event sees the state of the latest render, though the effect depends on
    // isLoggedIn alone.
    const [state, send] = search;
    // The machine accepts the event only where there is something to cancel. Without this check,
    // every guest who opens the search would get the notice below.
    if (!state.can({ type: 'CANCEL_DELIVERY_ADDRESS_FORM' })) return;
    send({ type: 'CANCEL_DELIVERY_ADDRESS_FORM' });
    showNotice(addressNotices['signed-out']);
  });
  // Runs on mount as well as on a sign-out.
  useEffect(() => {
    if (!isLoggedIn) closeAddressForm();
  }, [isLoggedIn]);

  return search;
}

/**
 * The distances that count wherever the configuration gives no number.
 */
const usual: RadiusConfig = { SMALLEST: 3, SMALL: 7, MEDIUM: 15, LARGE: 40, XLARGE: 200 };

/** Reads the configured distances. A missing one, or one that isn't a number, gets its default. */
export function getBaseLocationRadiusConfig(configured: object): RadiusConfig {
  // With { SMALL: 10, LARGE: '50' } only SMALL passes. The result is 3, 10, 15, 40 and 200, from
  // SMALLEST to XLARGE.
  const numbers = Object.entries(configured).filter(([, value]) => typeof value === 'number');
  return { ...usual, ...Object.fromEntries(numbers) };
}

/** Gives a reorder's details about its destination. */
function getReorderDetails(location: LocationResult) {
  // Pickup and outpost need only the restaurant. A delivery adds the address's name and the
  // courier's details, which getDeliveryInput brings into the form that a cart uses.
  const { restaurantId, restaurantSlug, restaurantName, isDelivery } = location;
  const details = { orderType: getLocationOrderChannel(location), restaurantId, restaurantSlug, restaurantName };
  if (!isDelivery) return details;
  const deliveryOrderDetail = getDeliveryInput({
    addressId: location.addressId,
    deliveryFee: location.restaurantDeliveryFee,
    vendor: location.deliveryVendorName,
    vendorRestaurantId: location.deliveryVendorRestaurantId,
  });
  return { ...details, deliveryAddressName: location.name, deliveryOrderDetail };
}

/** Gives the functions that open a chosen location. A screen can replace them. */
export function useLocationSearchNavigation() {
  const router = useRouter();
  const { category } = useLocalSearchParams<{ category?: string }>();
  const navigateToMenu = useNavigateToMenu();
  const reviewConflicts = useConflictReview();
  // Any step other than idle means that a reorder is under way and has its own order to place.
  const isReordering = useReorderState().currentStep !== 'idle';
  const { cart, isCartEmpty } = useCart();

  /** Opens the menu. A cart from elsewhere is moved there first. */
  function open(location: LocationResult): void {
    const details = getReorderDetails(location);
    // Undefined without a cart and for a cart without a delivery address, so it also tells a
    // delivery cart from the others.
    const bagAddressId = cart?.deliveryOrderDetail?.address?.id;
    // For a delivery, the same address is enough: a cart for address 2001 fits location 2001. For
    // a restaurant, the slug must match and the cart must have no delivery address, so a delivery
    // cart from that very restaurant still goes to the review.
    const isCartHere = location.isDelivery
      ? bagAddressId === location.addressId
      : !bagAddressId && cart?.restaurant.slug === location.restaurantSlug;

    // Must come first. During a reorder even an empty or matching cart leads to the review, and no
    // orderId is passed, since the cart isn't the order being placed.
    if (isReordering) reviewConflicts(details);
    else if (isCartEmpty || isCartHere) navigateToMenu({ ...details, category });
    else reviewConflicts({ ...details, orderId: cart?.id });
  }

  return {
    // Does nothing until a location is chosen. Asking for one field of the context lets a caller
    // without the whole machine use it.
    navigateToLocation({ activeLocation }: Pick<LocationSearchContext, 'activeLocation'>): void {
      if (activeLocation) open(activeLocation);
    },
    navigateToDeliveryLocation({ deliveryLocation }: Pick<LocationSearchContext, 'deliveryLocation'>): void {
      if (deliveryLocation) open(deliveryLocation);
    },
    /** With the channel in the address, it is the same when the customer comes back or opens the link elsewhere. */
    setOrderChannelParams(orderChannel?: OrderChannel): void {
      router.setParams({ orderChannel });
    },
  };
}

/**
 * Shared by the failures for which there is no more precise advice.
 */
const tryAgain = { id: 'H+maWh', defaultMessage: 'Something went wrong. Please try again in a few moments.' };

/**
 * The keys are the names by which the rest of the code shows and removes notices. The const
 * assertion keeps the palettes and keys literal, so a misspelt name doesn't compile.
 */
const notices = {
  'predictions-and-restaurants-error': {
    palette: 'caution',
    message: {
      id: 'mhnudt',
      defaultMessage: 'Something went wrong while searching for locations, try again in a few moments...',
    },
  },
  'search-by-delivery-place-id-error': {
    palette: 'caution',
    message: {
      id: '0AF7Nu',
      defaultMessage:
        'Something went wrong while searching for the delivery location. Please try again in a few moments or use a different address.',
    },
  },
  'search-by-current-position-error': {
    palette: 'neutral',
    message: {
      id: 'kuBOUO',
      defaultMessage:
        'Something went wrong while getting your current position. Please check your location permissions and availability, and try again.',
    },
  },
  'search-by-area-error': { palette: 'caution', message: tryAgain },
  'check-for-location-warning-error': { palette: 'caution', message: tryAgain },
  'search-delivery-addresses-error': {
    palette: 'caution',
    message: {
      id: 'TLWDIE',
      defaultMessage: 'Failed to load delivery address suggestions. Please try again in a few moments.',
    },
  },
  'add-delivery-address-error': {
    palette: 'caution',
    message: {
      id: 'E2Xua3',
      defaultMessage: 'Failed to add your delivery address. Please try again in a few moments.',
    },
  },
  'delivery-address-unanswered': { palette: 'caution', message: messages.outcomeUnknown },
  'delivery-address-signed-out': { palette: 'caution', message: messages.signedOut },
} as const;

type NoticeName = keyof typeof notices;

/**
 * Links the reasons for which saving an address fails to their notices. closeAddressForm uses
 * 'signed-out' as well, so the customer reads the same text whether the save or the session's end
 * reveals it.
 */
const addressNotices = {
  refused: 'add-delivery-address-error',
  unanswered: 'delivery-address-unanswered',
  'signed-out': 'delivery-address-signed-out',
} as const;

const noticeNames = Object.keys(notices) as NoticeName[];

/**
 * The same name gives the same id, as in 'location-search.notice_banner.search-by-area-error'.
 * Showing and removing depend on that, also across separate uses of the hook below.
 */
const getId = (name: NoticeName) => `location-search.notice_banner.${name}`;

/**
 * Keeps no list of what is shown. The banner stack holds that, and the ids connect the two.
 */
function useLocationSearchNotices() {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  return {
    /** Tells the customer what has failed. Repeated failures are shown once. */
    showNotice(name: NoticeName): void {
      const { palette, message } = notices[name];
      push({ id: getId(name), palette, text: formatMessage(message) }, true);
    },
    removeNotice: (name: NoticeName) => remove(getId(name)),
    removeNotices(): void {
      // Goes through all the names, shown or not, because it doesn't know which are on the stack.
      // Banners with other ids stay.
      for (const name of noticeNames) remove(getId(name));
    },
  };
}

/** Runs a search, and gives its screen the values and functions to show and control it. */
export function useLocationSearchMachine(options?: LocationSearchOptions) {
  // The send function is skipped, since the helpers send their events through the actor.
  const [state, , service] = useInitLocationSearchMachine(options);
  const flags = useLocationSearchFlags({ locationSearchActorRef: service });
  const helpers = useLocationSearchHelpers({ locationSearchActorRef: service });
  const { removeNotice } = useLocationSearchNotices();
  // Gives a failed search another chance when the customer comes back.
  useReturn(() => {
    // Asks the actor for its present state, because the rendered one may be older. Where the
    // machine has nothing to repeat, the notices stay too.
    if (!service.getSnapshot().can({ type: 'TRY_AGAIN' })) return;
    // They spoke of the try before.
    removeNotice('search-delivery-addresses-error');
    // Both notices go before the event is sent, so one that the new try raises isn't removed.
    removeNotice('search-by-area-error');
    service.send({ type: 'TRY_AGAIN' });
  });
  return { state, service, flags, helpers };
}
