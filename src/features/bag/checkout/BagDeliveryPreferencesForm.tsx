import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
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
  const { sent, updateDeliveryPreferences } = useUpdateDeliveryPreferences(cart);
  const checkIfStillHere = useCheckIfStillHere();
  const form = useDeliveryPreferencesForm({
    preferences: sent ?? cart.deliveryPreferences,
    onSave: async (deliveryPreferences) => {
      if (!(await updateDeliveryPreferences(deliveryPreferences))) return;
      onSaved({ addressId: cart.addressId, deliveryPreferences });
      if (checkIfStillHere()) onClose();
    },
  });
  return (
    <>
      <DeliveryPreferencesTitle />
      <DeliveryPreferencesFormFields {...form} isSubmitting={sent !== undefined} />
    </>
  );
}
