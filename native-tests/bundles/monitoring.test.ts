import assert from 'node:assert/strict';

import { onPhones } from './phones.ts';

const settings = {
  DD_RUM_APPLICATION_ID: 'application',
  DD_RUM_CLIENT_TOKEN: 'client',
  MIXPANEL_PROJECT_TOKEN: 'project',
};

onPhones('what ends the app is reported at the next start, without the secrets in it', async (restart) => {
  const link = 'ostrel-order://add-gift-card?giftCardId=NjAxOTpQSU4';
  let phone = restart({ settings, link });
  await phone.see('Join or sign in');
  phone.side.crash(new Error(`No card behind ${link}`));
  assert.match(phone.troubles.splice(0).join(), /crash/);

  phone = restart({ settings });
  const find = (text: string) => phone.outside.find(({ body }) => body.includes(text));
  const report = await phone.until(() => find('No card behind'), 'report of the crash');
  assert.match(report.url, /^https:\/\/browser-intake-datadoghq\.com\/api\/v2\/logs\?.*client/);
  await phone.until(() => find('app.deep_link.opened'), 'event of the run before');
  assert.equal(find('NjAx'), undefined);
});
