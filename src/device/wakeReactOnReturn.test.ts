it('lets React work on after a return to a page whose browser has lost its message', () => {
  let isLost = true;
  const port1 = { onmessage() {} };
  const port2 = { postMessage: () => isLost || port1.onmessage() };
  const MessageChannel = jest.fn(() => ({ port1, port2 }));
  Object.assign(window, { MessageChannel });
  jest.resetModules();
  require('./wakeReactOnReturn');
  const { unstable_scheduleCallback, unstable_NormalPriority } = require('scheduler');
  // Other libraries' channels stay as they are.
  expect(window.MessageChannel).toBe(MessageChannel);

  const work = jest.fn();
  unstable_scheduleCallback(unstable_NormalPriority, work);
  isLost = false;
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  expect(work).toHaveBeenCalledTimes(1);
});
