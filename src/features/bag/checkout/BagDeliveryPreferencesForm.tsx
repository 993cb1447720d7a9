import { useUpdateDeliveryPreferences } from '@/domain/bag/deliveryPreferences';
import type { DeliveryPreferences, PreparedCart } from '@/domain/bag/preparedCart';
import {
  DeliveryPreferencesFormFields,
  DeliveryPreferencesTitle,
  useDeliveryPreferencesForm,
} from '@/features/addresses/delivery-details/DeliveryPreferencesForm';

interface BagDeliveryPreferencesFormProps {
  cart: Pick<PreparedCart, 'deliveryOrderDetail' | 'deliveryPreferences'>;
  onSubmit: (preferences: DeliveryPreferences) => void;
}

/** The form for how the courier hands over this order. It closes when the order API has saved the preferences. */
export function BagDeliveryPreferencesForm({ cart, onSubmit }: BagDeliveryPreferencesFormProps) {
  const { isUpdatingDeliveryPreferences, updateDeliveryPreferences } = useUpdateDeliveryPreferences();
  const form = useDeliveryPreferencesForm({
    preferences: cart.deliveryPreferences,
    onSave: async (preferences) => {
      if (await updateDeliveryPreferences(cart, preferences)) onSubmit(preferences);
    },
  });
  return (
    <>
      <DeliveryPreferencesTitle />
      <DeliveryPreferencesFormFields {...form} isSubmitting={isUpdatingDeliveryPreferences} />
    </>
  );
}
