export const MIXPANEL_USER_PROPERTY_NAMES = {
  name: '$name',
  email: '$email',
  trackingUuid: '$braze_external_id',
  appVersion: 'app_version',
} as const;
