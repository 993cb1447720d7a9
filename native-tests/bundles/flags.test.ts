import { onPhones } from './phones.ts';

onPhones('the flag service learns the version, as only old ones are made to update', async (restart) => {
  const phone = restart({ settings: { LAUNCHDARKLY_MOBILE_KEY: 'mobile' } });
  await phone.until(() => phone.outside.some(({ url }) => url.includes('launchdarkly')), 'request to the service');
  await phone.settle();
  // Who leaves the app has the service's client send what it has gathered.
  phone.leave();
  const report = /"ld_application":\{[^}]*"version":"1\.0\.0"/;
  await phone.until(() => phone.outside.some(({ body }) => report.test(body)), 'report of the version');
});
