import { fireEvent, screen } from '@testing-library/react-native';

import { setStoredText } from '@/device/storage/storage';

import { open, press, see, signIn } from './phone';

it('starts a group order and shows its link', async () => {
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'DEZO-5355-order-group-ordering-enabled': true }));
  await signIn();
  await open('/group-ordering/create');
  await see('Your name, shown to your group');
  await fireEvent.changeText(screen.getByLabelText('Group order name'), 'Lunch');
  await press('button', 'Choose location');
  await press('button', 'Location result for Hudson Square');
  await see('Pickup location');
  await press('button', 'Send invites');
  await see(/\/g\/\w+$/);
  await press('button', 'Email');
  await press('button', 'Done');
  await see('Anything else?');
});
