/*
 * Looks up the location that warns by its slug and shows its title and description in a dialog.
 * Both ways of closing end in onClose, and the confirmed location goes to onConfirm.
 */
import type { LocationResult } from '@/domain/locations/LocationResult';
import { Modal } from '@/ui/modal/Modal';
import { useModalClearNoticeBannersOnClose } from '@/ui/modal/useModalClearNoticeBannersOnClose';

import { LocationWarningContent, type LocationWarningContentProps } from './LocationWarningContent';

interface LocationWarningModalProps extends Pick<LocationWarningContentProps, 'onClose' | 'onConfirm'> {
  /**
   * Must hold the location with the given slug, as the texts, id and name are read from here.
   */
  locations: readonly LocationResult[];
  /** Of the location that warns. */
  restaurantSlug?: string;
}

/** Some locations are easily mistaken for others, or hard to get into: the customer confirms that they mean this one. */
export function LocationWarningModal({ locations, restaurantSlug, onClose, onConfirm }: LocationWarningModalProps) {
  // Takes the first match. Without one, the texts fall back to empty ones, while the slug is still
  // passed on as given.
  const location = locations.find((candidate) => candidate.restaurantSlug === restaurantSlug);
  const title = location?.warningDialogTitle ?? '';
  // Visible is fixed, so the parent shows and hides the dialog by mounting and unmounting it.
  return (
    <Modal visible size="medium" fitHeight animationType="fade" accessibilityLabel={title} onRequestClose={onClose}>
      <LocationWarningContent
        locationWarningTitle={title}
        locationWarningDescription={location?.warningDialogDescription ?? ''}
        restaurantId={location?.restaurantId}
        restaurantSlug={restaurantSlug}
        restaurantName={location?.restaurantName}
        onClose={useModalClearNoticeBannersOnClose(onClose)}
        onConfirm={onConfirm}
      />
    </Modal>
  );
}
