import { useEffect, useEffectEvent, useState } from 'react';

import { useUpdateDeliveryPreferences } from '@/domain/bag/deliveryPreferences';
import type { AddressPreferences, PreparedCart } from '@/domain/bag/preparedCart';
import {
  DeliveryPreferencesFormFields,
  DeliveryPreferencesTitle,
  useDeliveryPreferencesForm,
} from '@/features/addresses/delivery-details/DeliveryPreferencesForm';

interface BagDeliveryPreferencesFormProps {
  cart: AddressPreferences & Pick<PreparedCart, 'deliveryOrderDetail'>;
  /** Is called once the order API has saved the preferences, also when the guest has closed the form meanwhile. */
  onSaved: (saved: AddressPreferences) => void;
  onClose: () => void;
}

/** The form for how the courier hands over this order. It closes when its preferences are saved. */
export function BagDeliveryPreferencesForm({ cart, onSaved, onClose }: BagDeliveryPreferencesFormProps) {
  const { isUpdatingDeliveryPreferences, getDeliveryPreferences, updateDeliveryPreferences } =
    useUpdateDeliveryPreferences();
  // A form that was closed before ignores this, so it doesn't close the next one.
  const [isSaved, setIsSaved] = useState(false);
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (isSaved) close();
  }, [isSaved]);

  const form = useDeliveryPreferencesForm({
    preferences: getDeliveryPreferences(cart),
    onSave: async (deliveryPreferences) => {
      if (!(await updateDeliveryPreferences(cart, deliveryPreferences))) return;
      onSaved({ addressId: cart.addressId, deliveryPreferences });
      setIsSaved(true);
    },
  });
  return (
    <>
      <DeliveryPreferencesTitle />
      <DeliveryPreferencesFormFields {...form} isSubmitting={isUpdatingDeliveryPreferences} />
    </>
  );
}
