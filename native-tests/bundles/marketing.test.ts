import assert from 'node:assert/strict';

import { onPhones, type Restart } from './phones.ts';

async function startWith(restart: Restart, flag: string, settings: Record<string, string>) {
  const { kept } = restart();
  kept.stores.set('ostrel-order', new Map([['FEATURE_FLAG_OVERRIDES', JSON.stringify({ [flag]: true })]]));
  const phone = restart({ settings });
  await phone.see('Log in or join');
  return phone;
}

onPhones('Radar learns where a guest is who permits that, and then what the guest does', async (restart) => {
  const phone = await startWith(restart, 'DEZO-4898-radar-geofence-enabled', { RADAR_SDK_KEY: 'key' });
  const find = (path: string) => phone.outside.find(({ url }) => url === `https://api.radar.io/v1/${path}`);
  phone.open('ostrel-order://hudson-square/menu');
  await phone.see('Salads');
  await phone.settle();
  assert.equal(find('track') ?? find('events'), undefined);

  phone.side.expoModules.ExpoLocation.getForegroundPermissionsAsync = async () => ({ status: 'granted' });
  phone.leave();
  await phone.settle();
  phone.comeBack();
  const track = await phone.until(() => find('track'), 'position');
  const { deviceId, ...place } = JSON.parse(track.body);
  assert.equal(`${place.latitude} ${place.longitude}`, '40.72 -74');
  // The phone is offline for all companies.
  await phone.until(() => phone.troubles.splice(0).join().includes('Track failed'), 'complaint');

  phone.open('ostrel-order://gramercy/menu');
  const { body } = await phone.until(() => find('events'), 'conversion');
  assert.deepEqual([JSON.parse(body).deviceId, JSON.parse(body).name], [deviceId, 'menu_viewed']);
});

onPhones('the owner learns which advertisement brought a guest', async (restart) => {
  const settings = { APPSFLYER_API_KEY: 'key', MIXPANEL_PROJECT_TOKEN: 'project' };
  const phone = await startWith(restart, 'permanent-appsflyer-enabled', settings);
  await phone.until(() => phone.side.attribution?.devKey === 'key', "start of the company's package");
  phone.emit('onInstallConversionDataLoaded', JSON.stringify({ data: { media_source: 'poster' } }));
  const report = /appsflyer\.conversion.*poster/;
  await phone.until(() => phone.outside.some(({ body }) => report.test(body)), 'report of the source');
});
