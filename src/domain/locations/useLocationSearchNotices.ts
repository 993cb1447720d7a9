/*
 * Shows and removes the banners for failed steps of the location search. Each failure has a name
 * in a table, which gives the banner's palette and text, and the name also yields the banner's id.
 * The banners themselves live in the shared stack from the context, so this hook keeps no state.
 */
import { useIntl } from 'react-intl';

import { useNoticeBannersStackContext } from '@/plinth/notices';

/**
 * Shared by the failures that have no more specific advice to give.
 */
const tryAgain = { id: 'H+maWh', defaultMessage: 'Something went wrong. Please try again in a few moments.' };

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
} as const;

/**
 * Derived from the table, so a new entry is accepted at once, and a name without an entry doesn't
 * compile.
 */
type NoticeName = keyof typeof notices;

/**
 * Showing and removing must build the same id, or a banner could no longer be found by its name.
 */
const getId = (name: NoticeName) => `location-search.notice_banner.${name}`;

export function useLocationSearchNotices() {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  return {
    /** Tells the customer what failed, once however often it fails. */
    showNotice(name: NoticeName): void {
      // The text is formatted at the moment of the call, in the locale of the last render.
      const { palette, message } = notices[name];
      push({ id: getId(name), palette, text: formatMessage(message) }, true);
    },
    removeNotice: (name: NoticeName) => remove(getId(name)),
  };
}
