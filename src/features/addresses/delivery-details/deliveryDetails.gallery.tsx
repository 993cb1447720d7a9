import { useState } from 'react';

import type { DeliveryPreferences } from '@/domain/bag/preparedCart';
import { Specimen, Specimens } from '@/plinth/gallery/Specimens';

import { DeliveryFeeDisclosure } from './DeliveryFeeDisclosure';
import { DeliveryPreferencesSelector } from './DeliveryPreferencesSelector';

export const title = 'Deliveries: parts in reserve';

const fee = 'Thanks for choosing delivery. $3.99 goes directly to our delivery partner. Tips are separate + optional.';

export default function DeliveryDetailsGallery() {
  const [preferences, setPreferences] = useState<DeliveryPreferences>();
  const [isSaving, setIsSaving] = useState(false);
  const save = (next: DeliveryPreferences) => {
    setIsSaving(true);
    setTimeout(() => {
      setPreferences(next);
      setIsSaving(false);
    }, 600);
  };
  return (
    <Specimens title="On a page about a delivery">
      <Specimen label="DeliveryFeeDisclosure" isWide>
        <DeliveryFeeDisclosure text={fee} />
      </Specimen>
      <Specimen label="DeliveryPreferencesSelector" isWide>
        <DeliveryPreferencesSelector preferences={preferences} submitting={isSaving} onSave={save} />
      </Specimen>
    </Specimens>
  );
}
