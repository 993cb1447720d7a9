const defaults = {
  'permanent-forced-app-update-enabled': false,
  'OPS-enable-maintenance-mode': false,
  'permanent-debug-menu-enabled': false,
  'permanent-feature-flag-overrides-enabled': false,
  'permanent-order-crash-option-enabled': false,
  'OTA-update-in-app-checker-enabled': false,
  'OTA-update-is-force-update-enabled': false,
  'DEZO-4466-order-in-app-ota-polling-interval': 60,

  'permanent-appsflyer-enabled': false,
  'permanent-sierra-enabled': false,
  'OPS-contentful-enabled': true,
  'permanent-contentful-preview-enabled': false,
  'DEZO-5071-aws-waf-enabled': true,
  'DEZO-5018-radar-braze-integration-enabled': true,
  'DEZO-4898-radar-geofence-enabled': false,
  'DEZO-3466-braze-live-activities-enabled': false,
  'XP-3232-permanent-order-to-healthkit-enabled': true,
  'DEZO-5381-order-is-brand-icon-enabled': false,

  'dezo-2041-auth-hybrid-flow': false,
  'DEZO-3186-enable-zip-code-field': true,
  'OPS-ca-data-request': true,
  'DEZO-3674-enable-notification-preference-center': false,
  'DEZO-3514-allow-order-status-email-preferences': false,
  'DEZO-4251-order-feedback-notifications-enabled': true,
  'DEZO-4251-order-feedback-notification-delay': 30,
  'DEZO-5256-geofencing-primer-variant': 'disabled',

  'dezo-4731-radar-pickup-autocomplete': false,
  'dezo-4823-enable-radar-delivery-address-predictions': false,
  'DEZO-4859-base-location-radius-config': { SMALLEST: 3, SMALL: 7, MEDIUM: 15, LARGE: 40, XLARGE: 200 },
  'DEZO-4212-too-far-location-threshold-in-miles': -1,
  'DEZO-4064-surface-prediction-distance-on-location-cards-enabled': false,

  'DEZO-3094-menu-top-down-categories-enabled': true,
  'DEZO-5095-order-reorder-rail-on-menu-enabled': false,
  'DEZO-3623-remote-dietary-restrictions-enabled': true,
  'DEZO-5135-allergen-compliance-enabled': true,
  'DEZO-4497-order-product-details-page-enabled': false,
  'DEZO-4498-product-details-carousel-variation': 'BASE_IMAGE_FIRST',
  'DEZO-4323-order-macronutrients-enabled': true,
  'DEZO-4762-modification-group-helper-text-enabled': true,
  'DEZO-4030-free-cyo-toppings-message-enabled': true,
  'MNU-9207-pdp-premium-top-display': false,
  'DEZO-4275-order-cancel-confirmation-modal-enabled': false,
  'DEZO-5026-customization-upsell-pricing-enabled': false,
  'DEZO-5151-use-selected-modifiers-to-edit-line-item-enabled': false,

  'permanent-bag-wanted-times-polling-interval-milliseconds': 60_000,
  'DEZO-5406-order-cart-polling-interval': -1,
  'DEZO-1191-permanent-dynamic-tip-values': {},
  'DEZO-1149-short-target-tipping-by-location-enabled': ['all'],
  'DEZO-4378-order-updated-tip-input-enabled': false,
  'DEZO-4290-promo-code-deep-link-enabled': true,
  'DEZO-2917-reject-promo-code-previous-orders-enabled': true,
  'DEZO-2359-delivery-fee-disclosure-banner': true,
  'DEZO-4127-order-playback-config': {},
  'DEZO-5341-order-delivery-minimum-block-enabled': false,
  'DEZO-5031-detailed-line-item-modifications-enabled': false,
  'DEZO-4432-upsell-modal-order': false,
  'permanent-order-upsell-number-of-products': 6,
  'dezo-5394-order-upsell-placement-experiment': 'control',
  'DEZO-4828-order-payment-state-polling-enabled': true,
  'DEZO-4828-gift-card-payment-state-polling-enabled': true,
  'DEZO-4828-order-payment-state-config': {
    pollingInterval: 3000,
    expirationTolerance: 300_000,
    delayedTolerance: 12_000,
  },

  'DEZO-5355-order-group-ordering-enabled': false,
  'DEZO-4917-order-alternative-home-content-enabled': false,
  'DEZO-2957-home-offers-modal-enabled': true,
  'DEZO-2957-home-in-progress-offers-modal-enabled': true,
  'DEZO-5108-scan-to-pay-loyalty-entry-enabled': true,
  'DEZO-4258-forgot-to-scan-enabled': true,
  'dezo-4664-enable-receipt-screen': false,
  'DEZO-4174-in-store-loyalty-orders-enabled': false,
  'DEZO-1449-in-app-gift-cards-max-schedule-days': 60,
  'DEZO-2569-hide-price-on-favorites-and-share': true,
  'dezo-4044-enable-trademark': true,
  'dezo-4626-momo-rate-order-survey-enabled': 'Disabled',
  'dezo-4651-momo-poc-restaurant-entity-id-mapping': {},
  'dezo-5364-momo-survey-all-digital-orders-enabled': false,

  // No code reads these. They are here for the override editor, which lists this table.
  'DEZO-4466-order-in-app-ota-install-enabled': false,
  'OTA-update-in-app-checker-initial-check-timeout-ms': 10_000,
  'OTA-update-in-app-checker-polling-interval-ms': 300_000,
  'DEZO-997-live-activities-enabled': true,
  'dezo-3985-usable-net-enabled': true,
  'DEZO-2107-auth-use-prefer-ephemeral-session': true,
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
