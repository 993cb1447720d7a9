import assert from 'node:assert/strict';

import { onPhones, startAsJune } from './phones.ts';

const settings = {
  BRAZE_APP_ID_ANDROID: 'android-key',
  BRAZE_APP_ID_IOS: 'ios-key',
  BRAZE_APP_SDK_ENDPOINT: 'sdk.braze.example',
};

const news = 'https://ostrel.example/news';

onPhones('the tap on a push opens its page once, and the pushes end with the session', async (restart, platform) => {
  const push = { payload_type: 'push_opened', timestamp: 1, braze_properties: { uri: news } };
  const phone = await startAsJune(restart, { settings, push });
  const { calls } = phone.messaging;
  const findCall = (pattern: RegExp) => phone.until(() => calls.find((call) => pattern.test(call)), String(pattern));
  assert.equal(calls.includes('initialize ["ios-key","sdk.braze.example"]'), platform === 'ios');
  await findCall(/^changeUser .*1001"/);
  await findCall(/^setEmail \["regular@example.com"\]/);

  phone.open('ostrel-order://add-gift-card?giftCardId=NjAxOTpQSU4');
  await findCall(/^logCustomEvent \["deep_link_opened".*giftCardId=\[hidden\]/);
  phone.open('ostrel-order://scan-at-checkout');
  await phone.see('Scan Only');
  await phone.settle();
  const count = phone.requests.length;
  phone.emit('pushNotificationEvent', {
    payload_type: 'push_received',
    braze_properties: { order_status: 'IN_STORE_COMPLETED' },
  });
  await phone.until(() => phone.requests.length > count, 'look at the credit after the order');
  // The phone itself opens a push's own link.
  const tap = { payload_type: 'push_opened', timestamp: 2, url: news, braze_properties: { uri: news } };
  phone.emit('pushNotificationEvent', tap);
  await phone.settle();
  assert.deepEqual(phone.openedUrls, [news]);

  phone.open('ostrel-order://account/menu');
  await phone.press('Sign out');
  await phone.tellPage({ type: 'LOGOUT_SUCCESS' });
  await findCall(/^wipeData/);
  assert.match(
    calls.slice(calls.indexOf('wipeData []')).join(),
    /^wipeData \[\],enableSDK \[\],.*addListener \["pushNotificationEvent"\]/,
  );
  assert.ok(!calls.join().includes('NjAx'));
});
