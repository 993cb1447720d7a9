import { triggerHapticFeedback } from './triggerHapticFeedback';
import { triggerHapticNotificationFeedback } from './triggerHapticNotificationFeedback';

it.each([triggerHapticFeedback, triggerHapticNotificationFeedback])('leaves browsers alone', async (trigger) => {
  const vibrate = jest.fn();
  Object.assign(navigator, { vibrate });
  await trigger();
  expect(vibrate).not.toHaveBeenCalled();
});
