const defaults = {
  // Shows only that the app is too old, and where to get the new one.
  'permanent-forced-app-update-enabled': false,
  // Shows only that the app is closed for maintenance.
  'OPS-enable-maintenance-mode': false,
  // Five taps on the version in the account's menu open the tools for developers.
  'permanent-debug-menu-enabled': false,
  // Those tools can switch the flags of this table.
  'permanent-feature-flag-overrides-enabled': false,
  // The account's menu has buttons that crash the app, to try the monitoring.
  'permanent-order-crash-option-enabled': false,
  // A dialog offers a downloaded update.
  'OTA-update-in-app-checker-enabled': false,
  // That dialog can't be closed without the update.
  'OTA-update-is-force-update-enabled': false,
  // The minutes between two looks for an update.
  'DEZO-4466-order-in-app-ota-polling-interval': 60,

  // Starts the attribution service, which tells which advertisement brought a guest.
  'permanent-appsflyer-enabled': false,
  // "Contact us" opens the support chat. Without it, it opens the website's page.
  'permanent-sierra-enabled': false,
  // Loads the brand's texts and pictures. Without them, the app shows its own.
  'OPS-contentful-enabled': true,
  // Shows content that isn't published yet, for editors.
  'permanent-contentful-preview-enabled': false,
  // Sends the firewall's token when a gift card is redeemed.
  'DEZO-5071-aws-waf-enabled': true,
  // Reports which messages about a nearby restaurant a customer has opened.
  'DEZO-5018-radar-braze-integration-enabled': true,
  // Reports the guest's position to the geofencing service while the app is open.
  'DEZO-4898-radar-geofence-enabled': false,
  // Phones show an order's progress on their lock screen.
  'DEZO-3466-braze-live-activities-enabled': false,
  // An order's dishes can be written into the phone's health records.
  'XP-3232-permanent-order-to-healthkit-enabled': true,
  // An order's progress has the brand's own icon.
  'DEZO-5381-order-is-brand-icon-enabled': false,

  // The provider's sign-in page opens in the browser instead of inside the app.
  'dezo-2041-auth-hybrid-flow': false,
  // The browser's sign-in ignores the accounts that the browser remembers.
  'DEZO-2107-auth-use-prefer-ephemeral-session': true,
  // The forms for a new account and for the profile ask for the zip code.
  'DEZO-3186-enable-zip-code-field': true,
  // Customers choose which notifications they get.
  'DEZO-3674-enable-notification-preference-center': false,
  // They can also turn off the e-mails about an order's progress.
  'DEZO-3514-allow-order-status-email-preferences': false,
  // A notification asks to rate an order.
  'DEZO-4251-order-feedback-notifications-enabled': true,
  // The minutes until it does.
  'DEZO-4251-order-feedback-notification-delay': 30,
  // An experiment: where the app explains why it asks for the position and for notifications.
  'DEZO-5256-geofencing-primer-variant': 'disabled',

  // The search for a restaurant gets its suggestions from the geofencing service.
  'dezo-4731-radar-pickup-autocomplete': false,
  // So does the search for an address.
  'dezo-4823-enable-radar-delivery-address-predictions': false,
  // How far the search reaches around a place, in miles: less around a house than around a state.
  'DEZO-4859-base-location-radius-config': { SMALLEST: 3, SMALL: 7, MEDIUM: 15, LARGE: 40, XLARGE: 200 },
  // Farther restaurants ask whether they are meant. -1 turns that off.
  'DEZO-4212-too-far-location-threshold-in-miles': -1,
  // Restaurants show their distance.
  'DEZO-4064-surface-prediction-distance-on-location-cards-enabled': false,

  // On phones, a menu opens with the list of its categories.
  'DEZO-3094-menu-top-down-categories-enabled': true,
  // A menu has a row with the customer's past dishes.
  'DEZO-5095-order-reorder-rail-on-menu-enabled': false,
  // Allergens and diets are saved in the account, not only on the device.
  'DEZO-3623-remote-dietary-restrictions-enabled': true,
  // Guests choose allergens beside their diets, and dishes warn of them.
  'DEZO-5135-allergen-compliance-enabled': true,
  // Dishes have a page with pictures and films.
  'DEZO-4497-order-product-details-page-enabled': false,
  // Where that page has the dish's plain picture: BASE_IMAGE_FIRST, BASE_IMAGE_LAST or HIDE_BASE_IMAGE.
  'DEZO-4498-product-details-carousel-variation': 'BASE_IMAGE_FIRST',
  // Menus show nutrients, and a dish has a calculator for them. Without it, the dish's button shows the calories.
  'DEZO-4323-order-macronutrients-enabled': true,
  // Groups of ingredients have the order API's line of help, not one that the app writes.
  'DEZO-4762-modification-group-helper-text-enabled': true,
  // The app's own line tells how many ingredients are included.
  'DEZO-4030-free-cyo-toppings-message-enabled': true,
  // An experiment: the premium ingredients come first.
  'MNU-9207-pdp-premium-top-display': false,
  // A swipe can't leave a changed dish, as it would skip the question.
  'DEZO-4275-order-cancel-confirmation-modal-enabled': false,
  // Ingredients show what they would add to the price.
  'DEZO-5026-customization-upsell-pricing-enabled': false,
  // A new quantity sends a dish's changes as the order API lists them in `selectedModifiers`.
  'DEZO-5151-use-selected-modifiers-to-edit-line-item-enabled': false,

  // The time between two looks for the times on offer.
  'permanent-bag-wanted-times-polling-interval-milliseconds': 60_000,
  // The time in ms between two reads of the open bag, which others may change. -1 turns that off.
  'DEZO-5406-order-cart-polling-interval': -1,
  // The tips on offer, by order channel.
  'DEZO-1191-permanent-dynamic-tip-values': {},
  // The ids of the restaurants that take tips for pickup, or "all".
  'DEZO-1149-short-target-tipping-by-location-enabled': ['all'],
  // The field for one's own tip fills up from the cents.
  'DEZO-4378-order-updated-tip-input-enabled': false,
  // A link can bring a promo code into the bag.
  'DEZO-4290-promo-code-deep-link-enabled': true,
  // Only customers without an order can enter a promo code.
  'DEZO-2917-reject-promo-code-previous-orders-enabled': true,
  // The menu of a delivery tells about its fees.
  'DEZO-2359-delivery-fee-disclosure-banner': true,
  // How long an order can still be taken back after "Place order", in ms.
  'DEZO-4127-order-playback-config': {},
  // A delivery below the minimum doesn't get to the checkout.
  'DEZO-5341-order-delivery-minimum-block-enabled': false,
  // The bag lists a dish's changes with their quantities.
  'DEZO-5031-detailed-line-item-modifications-enabled': false,
  // On wide screens, extras have a screen of their own after a dish was added.
  'DEZO-4432-upsell-modal-order': false,
  // How many extras are suggested at most.
  'permanent-order-upsell-number-of-products': 6,
  // An experiment: where extras are suggested: "bag-rail-above", "bag-rail-below", "bag-to-checkout-modal" or "control".
  'dezo-5394-order-upsell-placement-experiment': 'control',
  // The app follows an order's payment at the order API, which Cash App needs.
  'DEZO-4828-order-payment-state-polling-enabled': true,
  // The same for gift cards.
  'DEZO-4828-gift-card-payment-state-polling-enabled': true,
  // How often it asks, and how long it waits, in ms.
  'DEZO-4828-order-payment-state-config': {
    pollingInterval: 3000,
    expirationTolerance: 300_000,
    delayedTolerance: 12_000,
  },

  // Several people can fill one bag.
  'DEZO-5355-order-group-ordering-enabled': false,
  // An experiment: the home screen has the brand's other content.
  'DEZO-4917-order-alternative-home-content-enabled': false,
  // The home screen opens with new offers.
  'DEZO-2957-home-offers-modal-enabled': true,
  // Offers that a customer has begun are among them.
  'DEZO-2957-home-in-progress-offers-modal-enabled': true,
  // The rewards page leads to the code for the till.
  'DEZO-5108-scan-to-pay-loyalty-entry-enabled': true,
  // Customers can claim the points of an order at a till afterwards.
  'DEZO-4258-forgot-to-scan-enabled': true,
  // The code on a receipt leads to its points.
  'dezo-4664-enable-receipt-screen': false,
  // The account also has orders from tills, and its own page for gift cards.
  'DEZO-4174-in-store-loyalty-orders-enabled': false,
  // How many days ahead a gift card can be sent.
  'DEZO-1449-in-app-gift-cards-max-schedule-days': 60,
  // Favorites and shared dishes have no price.
  'DEZO-2569-hide-price-on-favorites-and-share': true,
  // Shows the trademark line.
  'dezo-4044-enable-trademark': true,
  // The address of an outside survey about orders, or "Disabled".
  'dezo-4626-momo-rate-order-survey-enabled': 'Disabled',
  // The survey's ids of the restaurants. Those without one have no survey.
  'dezo-4651-momo-poc-restaurant-entity-id-mapping': {},
  // The survey is also for orders from the app, not only for those from tills.
  'dezo-5364-momo-survey-all-digital-orders-enabled': false,

  // No code reads these. They are here for the override editor, which lists this table.
  'DEZO-4466-order-in-app-ota-install-enabled': false,
  'OPS-ca-data-request': true,
  'OTA-update-in-app-checker-initial-check-timeout-ms': 10_000,
  'OTA-update-in-app-checker-polling-interval-ms': 300_000,
  'DEZO-997-live-activities-enabled': true,
  'dezo-3985-usable-net-enabled': true,
  'DEZO-4064-surface-distance-on-location-cards-enabled': true,
  'DEZO-4617-order-search-delivery-locations-by-address-id-enabled': false,
  'DEZO-4848-initial-order-channel-enabled': false,
  'mnu-8339-display-redesign-ingredient-images': true,
  'em-716-personalized-bowl-ux': true,
  'em-873-product-recommendation-card-variant': 'A',
  'DEZO-2439-enable-delivery-price-differentiation-disclosure': true,
  'DEZO-2489-enable-outpost-price-differentiation-disclosure': true,
  'permanent-stripe-payment-method-config': { defaultId: '', pollingDisabledId: '' },
  'DEZO-2365-show-price-on-reorder-rail': true,
  'dezo-2138-challenge-opt-in-url-query-params-poc': true,
};

/** The type that a reader can rely on. The reader itself has to check what a list or a record holds. */
type Served<Value> = Value extends readonly unknown[]
  ? readonly unknown[]
  : Value extends object
    ? Readonly<Record<string, unknown>>
    : Value;

export type FeatureFlagKey = keyof typeof defaults;

export type FeatureFlags = { readonly [Key in FeatureFlagKey]: Served<(typeof defaults)[Key]> };

/** Every flag of the app, with the value that it has without the flag service and without an override. */
export const featureFlagDefaults: FeatureFlags = defaults;
