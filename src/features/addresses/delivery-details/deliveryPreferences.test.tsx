import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { DeliveryPreferencesSelector } from './DeliveryPreferencesSelector';

const save = jest.fn();
let finishSaving: () => void;

function Address() {
  const [isSaving, setIsSaving] = useState(false);
  finishSaving = () => setIsSaving(false);
  return (
    <DeliveryPreferencesSelector
      submitting={isSaving}
      onSave={(preferences) => {
        save(preferences);
        setIsSaving(true);
      }}
    />
  );
}

const press = (role: string, name: string) => act(async () => fireEvent.click(screen.getByRole(role, { name })));

it('passes on the choice and the notes, and closes when they are saved', async () => {
  fakeOrderApi({});
  await renderInApp(<Address />);
  screen.getByText('Leave At Door');
  await press('button', 'Edit delivery details');
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();

  await press('radio', 'Drop-off option, meet outside');
  const notes = 'x'.repeat(128);
  fireEvent.change(screen.getByTestId('delivery.preferences.notes'), { target: { value: notes } });
  screen.getByText('128/128');
  await press('button', 'Save Delivery Preferences');
  expect(save).toHaveBeenCalledWith({ type: 'CURBSIDE', notes });

  screen.getByRole('dialog', { name: 'Delivery preferences' });
  await act(async () => finishSaving());
  await act(async () => {});
  expect(screen.queryByTestId('delivery.preferences.save-button')).toBeNull();
});

it('chooses the door by default', async () => {
  fakeOrderApi({});
  await renderInApp(<Address />);
  await press('button', 'Edit delivery details');
  await press('button', 'Save Delivery Preferences');
  expect(save).toHaveBeenLastCalledWith({ type: 'LEAVE_AT_DOOR', notes: '' });
});
